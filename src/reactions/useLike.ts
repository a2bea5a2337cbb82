import { Toast } from '../base/Toast';
import { DataContext } from '../core/context/DataContext';
import { queryClient, tellOtherTabs } from '../core/data/client';
import { readRecord, useRecord, type RecordQuery } from '../core/data/useRecord';
import { requireUser } from '../core/hooks/requireUser';
import { useUserAuthenticated } from '../core/hooks/ThemeHooks';
import { stay } from '../services/base/stay';
import type { ContentRecord } from '../services/records';
import { SDKFactory } from '../services/SDKFactory';

interface Likable extends Pick<ContentRecord, '_id' | 'appId' | 'orgId' | 'likes'> {
  /** Its record says how many likes it has: nobody else is asked. */
  isCounted?: boolean;
}

interface Liking {
  isLiked: boolean;
  count: number;
}

const FRESH = 30000;

const client = () => new SDKFactory().create('likes');

const keyOf = (_id: string) => ['likes', _id];

/** Somebody's like of the item has been changed elsewhere than by `useLike`. */
export const readLikesAgain = (_id: string) => queryClient.invalidateQueries({ queryKey: keyOf(_id) });

/** Kept for each viewer apart: an answer that comes after a sign-out belongs to nobody who is here. */
const likingOf = ({ _id, likes, isCounted }: Likable, userId = ''): RecordQuery<Liking> => {
  const key = [...keyOf(_id), userId];
  return {
    key,
    async read() {
      const [isLiked, count] = await Promise.all([client().getLikedStatus(_id), isCounted ? likes : client().getLikesCount(_id)]);
      // The record was read before the viewer's last press.
      const before = isCounted && queryClient.getQueryData<Liking>(key);
      return { isLiked, count: before ? before.count + Number(isLiked) - Number(before.isLiked) : Number(count) || 0 };
    },
    fresh: FRESH,
    meanwhile: likes === undefined ? undefined : { isLiked: false, count: Number(likes) || 0 },
  };
};

/** Items whose last press is still on its way to the back end. */
const changing = new Set<string>();

/**
 * Turns a like around at once. The back end hears of it one request after the other, until it holds what shows; when
 * it refuses, heart and count go back.
 */
async function toggleLike(item: Likable, userId: string | undefined) {
  const { signal } = stay;
  const { key, meanwhile } = likingOf(item, userId);
  const shown = () => queryClient.getQueryData<Liking>(key);
  // Who presses before the answer is there may have liked it long ago.
  if (!shown()) await readRecord(likingOf(item, userId)).catch(() => undefined);
  // An answer that was asked for before the press would undo it.
  await queryClient.cancelQueries({ queryKey: key });

  let held = shown() ?? meanwhile ?? { isLiked: false, count: 0 };
  const isLiked = !held.isLiked;
  queryClient.setQueryData<Liking>(key, { isLiked, count: Math.max(0, held.count + (isLiked ? 1 : -1)) });
  const id = key.join();
  if (changing.has(id)) return;
  changing.add(id);

  const { configuration } = DataContext.get();
  let wanted = shown();
  try {
    while (wanted && wanted.isLiked !== held.isLiked && !signal.aborted) {
      if (wanted.isLiked) await client().likeVideo(item._id, item.appId ?? configuration?._id, item.orgId ?? configuration?.orgId);
      else await client().unlikeVideo(item._id);
      tellOtherTabs();
      held = wanted;
      wanted = shown();
    }
  } catch (error) {
    console.error('error while changing a like: ', error);
    if (!signal.aborted && shown()?.isLiked !== held.isLiked) {
      queryClient.setQueryData(key, held);
      Toast.showError(`Failed to ${held.isLiked ? 'unlike' : 'like'} video. Please try again.`);
    }
  } finally {
    changing.delete(id);
  }
}

/** The viewer's like of an item and the number of all likes: one state, wherever the item shows. */
export function useLike(item: Likable) {
  const [, userId] = useUserAuthenticated();
  const { data, isWhole } = useRecord(likingOf(item, userId));
  return {
    isLiked: data?.isLiked ?? false,
    count: data?.count ?? 0,
    /** The back end has told it. */
    isKnown: isWhole,
    /** Leads a guest to the sign-in. */
    toggle: () => void (requireUser() && toggleLike(item, userId)),
  };
}
