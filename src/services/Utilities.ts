import { addAlpha } from '../base/addAlpha';
import { AppConstants } from '../base/AppConstants';
import type { PlaylistRecord } from './records';

interface Identified {
  _id: string;
}

/** Small operations on the records that the back end sends. */
export const Utilities = {
  addAlpha,

  /** Both lists as one, each id once at its first place. Where both know it, the second list's item counts. */
  replaceSameIds<Item extends Identified>(first: Item[], second: Item[]): Item[] {
    const items = new Map(first.map((item) => [item._id, item]));
    for (const item of second) items.set(item._id, item);
    return [...items.values()];
  },

  /** What the second list adds to the first, each id once. */
  filterSameIds<Item extends Identified>(first: Identified[], second: Item[]): Item[] {
    const seen = new Set(first.map(({ _id }) => _id));
    return second.filter(({ _id }) => !seen.has(_id) && seen.add(_id));
  },

  /** Fills in the pictures that a card can't do without. */
  appendDefaultThumbnails(playlist: PlaylistRecord) {
    for (const item of playlist.content) {
      item.horizontalThumbnail ||= AppConstants.defaultHorizontalThumbnail;
      item.verticalThumbnail ||= AppConstants.defaultVerticalThumbnail;
    }
  },

  isSeries: (item: { type?: string }) => item.type !== 'video',
};
