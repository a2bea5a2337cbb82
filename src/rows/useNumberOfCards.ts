import { useWindowWidth } from '../core/providers/DimensionsProvider';
import { CardUtility } from '../core/utilities/CardUtility';
import type { PlaylistRecord } from '../services/records';

/** How many cards of a row this window shows beside each other. Another width may have room for more. */
export function useNumberOfCards(playlist: PlaylistRecord): number {
  useWindowWidth();
  return CardUtility.getNumberOfCards(playlist);
}
