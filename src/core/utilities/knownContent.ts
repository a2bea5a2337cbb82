import type { ContentRecord } from '../../services/records';

const LIMIT = 50;
const items = new Map<string, ContentRecord>();

/**
 * The items that were opened last, as their cards knew them: the screen that opens can draw them at once,
 * while the details are on their way.
 */
export const knownContent = {
  remember(item: ContentRecord) {
    items.delete(item._id);
    items.set(item._id, item);
    if (items.size > LIMIT) items.delete(items.keys().next().value!);
  },
  find: (id: string | undefined) => items.get(id ?? ''),
};
