import { Toast } from '../base/Toast';
import { DataContext } from '../core/context/DataContext';
import { requireUser, type SignInRequest } from '../core/hooks/requireUser';
import { useOptimisticToggle } from '../core/hooks/useOptimisticToggle';
import { useWatchLater } from '../core/lists/WatchLaterContext';
import { decodeContentId } from '../core/utilities/contentKey';
import { getSeries } from '../core/utilities/contentLoading';
import type { ContentRecord } from '../services/records';

/** The list keeps a series as the series service knows it. */
async function listEntry(key: string, content: ContentRecord): Promise<ContentRecord | undefined> {
  const { contentType, contentId } = decodeContentId(key);
  return contentType === 'series' && contentId ? getSeries(contentId) : content;
}

/**
 * Whether an item is in the viewer's own list, and a press that puts it there or takes it out. A guest is led to the
 * sign-in, and comes back to `returnTo`.
 */
export function useWatchLaterToggle(
  key: string,
  content: ContentRecord | undefined,
  returnTo?: SignInRequest['returnTo'],
): [boolean, () => void] {
  const { addToWatchLater, removeFromWatchLater } = useWatchLater((list) => ({
    addToWatchLater: list.addToWatchLater,
    removeFromWatchLater: list.removeFromWatchLater,
  }));
  const isListed = useWatchLater((list) => Boolean(content && list.alreadyInWatchLater(content)));

  const [isAdded, toggle] = useOptimisticToggle(isListed, async (wanted) => {
    const entry = await listEntry(key, content!);
    const happened = entry && (wanted ? await addToWatchLater(entry) : await removeFromWatchLater(entry));
    if (!happened) Toast.showWarning('Something went wrong. Try again.');
    return Boolean(happened);
  });

  const press = () => {
    if (!content) return;
    if (content.live) DataContext.get().showToaster("Live Streaming Can't be added to Watch Later");
    else if (requireUser({ returnTo })) void toggle();
  };
  return [isAdded, press];
}
