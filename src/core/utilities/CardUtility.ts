import { PlatformUtility } from '../../base/PlatformUtility';
import { windowWidth } from '../../platform/target';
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
/** Customers count the cards of a whole desktop. From here down, a narrower window shows fewer of the same size. */
const WHOLE_DESKTOP = 1100;

function getNumberOfCardsForWeb(settings: CardSettings): number {
  if (PlatformUtility.isMobileWeb()) return forApp(settings);
  const { numberOfCardsForWeb: number = 6 } = settings;
  const share = Math.min(1, windowWidth() / WHOLE_DESKTOP);
  return Math.max(Math.min(number, 2), Math.round(number * share));
}

/** The start nearest to the offset, the earlier of two equally near ones. */
const findClosestCard = (offset: number, starts: number[]): number | undefined =>
  starts.length ? starts.reduce((kept, start) => (Math.abs(start - offset) < Math.abs(kept - offset) ? start : kept)) : undefined;

export const CardUtility = {
  getNumberOfCards: (settings: CardSettings = {}) => (PlatformUtility.isWeb() ? getNumberOfCardsForWeb(settings) : forApp(settings)),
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
