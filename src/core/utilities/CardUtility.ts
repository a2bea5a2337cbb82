import { PlatformUtility } from '../../base/PlatformUtility';
import type { PlaylistRecord } from '../../services/records';

type CardSettings = Pick<PlaylistRecord, 'numberOfCardsForApp' | 'numberOfCardsForWeb'>;

/** A row of cards that can be made to stop at one of them. */
export interface SnapList {
  /** Where each drawn card starts, in order. */
  cardStarts(): number[];
  offset?: number;
  scrollToOffset(target: { offset: number; animated: boolean }): void;
}

const SNAP_DELAY = 100;
let snap: ReturnType<typeof setTimeout> | undefined;

const forApp = ({ numberOfCardsForApp }: CardSettings) => numberOfCardsForApp ?? 3;
const getNumberOfCardsForWeb = (settings: CardSettings) =>
  PlatformUtility.isMobileWeb() ? forApp(settings) : (settings.numberOfCardsForWeb ?? 6);

/** The start nearest to the offset, the earlier of two equally near ones. */
const findClosestCard = (offset: number, starts: number[]): number | undefined =>
  starts.length
    ? starts.reduce((kept, start) => (Math.abs(start - offset) < Math.abs(kept - offset) ? start : kept))
    : undefined;

export const CardUtility = {
  getNumberOfCards: (settings: CardSettings = {}) =>
    PlatformUtility.isWeb() ? getNumberOfCardsForWeb(settings) : forApp(settings),
  getNumberOfCardsForWeb,
  findClosestCard,

  /** Brings the nearest card into place once a burst of calls is over. */
  implementSnap(list: SnapList) {
    clearTimeout(snap);
    snap = setTimeout(() => {
      const offset = findClosestCard(list.offset ?? 0, list.cardStarts());
      if (offset !== undefined) list.scrollToOffset({ offset, animated: true });
    }, SNAP_DELAY);
  },
};
