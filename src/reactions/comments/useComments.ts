import { skipToken, useQuery, type InfiniteData } from '@tanstack/react-query';
import { Toast } from '../../base/Toast';
import { DataContext } from '../../core/context/DataContext';
import { queryClient } from '../../core/data/client';
import { usePages, type ReadPages } from '../../core/data/usePages';
import { requireUser } from '../../core/hooks/requireUser';
import { stay } from '../../services/base/stay';
import type { CommentRecord, PagedComment } from '../../services/records';
import { SDKFactory } from '../../services/SDKFactory';
import { storedUser } from '../../services/store/session';

export interface Comment {
  _id: string;
  author: string;
  message: string;
  createdAt?: string;
  /** The viewer has written it a moment ago, and wants to see it. */
  isNew?: boolean;
}

/** The comments on one item, as list and field need them, whichever service holds them. */
export interface Comments extends Omit<ReadPages<Comment>, 'items' | 'pages'> {
  videoId: string;
  items: readonly Comment[];
  /** How many there are; known once the first page has come, and only of the paged service. */
  total?: number;
  /** Whether it was taken. If not, the viewer has been told why, and their words must stay. */
  post(message: string): Promise<boolean>;
}

const FRESH = 30000;

type Pages = InfiniteData<Comment[]>;

/** One's own comment stands first, whatever the order. Other orders of the same list are read again when they are wanted. */
function putFirst(key: readonly unknown[], comment: Comment) {
  queryClient.setQueryData<Pages>(
    key,
    (data) => data && { ...data, pages: data.pages.map((page, index) => (index ? page : [{ ...comment, isNew: true }, ...page])) },
  );
  queryClient.removeQueries({ queryKey: key.slice(0, 3), type: 'inactive' });
}

/** Whether it was taken. `show` puts it into the list, unless its writer has left meanwhile. */
async function send<Sent extends { _id: string }>(sending: Promise<Sent>, show: (comment: Sent) => void): Promise<boolean> {
  const { signal } = stay;
  try {
    const comment = await sending;
    if (!comment?._id) throw new Error('The answer holds no comment.');
    if (!signal.aborted) show(comment);
    return true;
  } catch (error) {
    console.error('Error posting comment:', error);
    if (!signal.aborted) Toast.showWarning('Your comment could not be posted. Try again.');
    return false;
  }
}

const PLAIN_PAGE = 50;
const fromPlain = ({ _id, username, message }: CommentRecord): Comment => ({ _id, author: username || 'Anonymous', message });

/** What is said about a reel or a live stream, newest first. Guests may have their say where the back end lets them. */
export function useComments(videoId: string): Comments {
  const key = ['comments', 'plain', videoId];
  const pages = usePages<Comment>({
    key,
    readPage: async (page) =>
      videoId ? (await new SDKFactory().create('comments').getAllComments(videoId, page, PLAIN_PAGE))?.map(fromPlain) : [],
    size: PLAIN_PAGE,
    fresh: FRESH,
  });

  const post = async (message: string) => {
    const { configuration, themeConfig } = DataContext.get();
    if (!message.trim()) {
      Toast.showInfo(themeConfig?.alias.commentFirstToaster || 'Type your comment first!');
      return false;
    }
    const user = await storedUser();
    const body = {
      message,
      username: user?.name || 'Anonymous',
      userId: user?._id as string,
      appId: configuration?._id,
      videoId,
      orgId: configuration?.orgId,
    };
    return send(new SDKFactory().create('comments').postComment(body), (stored) => putFirst(key, fromPlain({ ...body, ...stored })));
  };
  return { ...pages, videoId, post };
}

export interface CommentFilter {
  order: 'desc' | 'asc';
  search: string;
}

const PAGE = 10;
const fromPaged = ({ _id, userName, message, createdAt }: PagedComment): Comment => ({ _id, author: userName ?? '', message, createdAt });

/** What is said about a title, in either order, and all of it or only what holds a text. Only users have a say. */
export function useTitleComments(videoId: string, { order, search }: CommentFilter = { order: 'desc', search: '' }): Comments {
  const key = ['comments', 'paged', videoId, order, search];
  const totalKey = ['comments', 'total', videoId];
  const { data: total } = useQuery<number>({ queryKey: totalKey, queryFn: skipToken }, queryClient);
  const pages = usePages<Comment>({
    key,
    async readPage(page) {
      const reply = await new SDKFactory().create('commentsV2').getComments(videoId, page, PAGE, order, search);
      if (!search && reply) queryClient.setQueryData(totalKey, Number(reply.totalComments) || 0);
      return reply?.comments?.map(fromPaged);
    },
    size: PAGE,
    start: 1,
    fresh: FRESH,
  });

  const post = async (message: string) => {
    if (!requireUser({ toast: 'You need to login first' }) || !message.trim()) return false;
    return send(new SDKFactory().create('commentsV2').postComment(videoId, message.trim()), (stored) => {
      putFirst(key, { ...fromPaged(stored), author: 'You' });
      queryClient.setQueryData<number>(totalKey, (before = 0) => before + 1);
    });
  };
  return { ...pages, videoId, total, post };
}
