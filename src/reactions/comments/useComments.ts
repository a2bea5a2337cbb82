import { skipToken, useQuery, type InfiniteData } from '@tanstack/react-query';
import { Toast } from '../../base/Toast';
import { DataContext } from '../../core/context/DataContext';
import { queryClient, tellOtherTabs } from '../../core/data/client';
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
  const others = (page: Comment[]) => page.filter(({ _id }) => _id !== comment._id);
  queryClient.setQueryData<Pages>(
    key,
    (data) =>
      data && { ...data, pages: data.pages.map((page, index) => [...(index ? [] : [{ ...comment, isNew: true }]), ...others(page)]) },
  );
  queryClient.removeQueries({ queryKey: key.slice(0, 3), type: 'inactive' });
}

interface Sending {
  videoId: string;
  message: string;
  author: string;
  /** The newest ones, as the viewer has them. Nothing while that isn't known. */
  before?: readonly Comment[];
  /** The newest ones, as the back end has them. */
  look(): Promise<Comment[] | undefined>;
  write(): Promise<Comment>;
  /** Puts it into the list. */
  show(comment: Comment): void;
}

/** Comments without an answer, and what stood there before. They may have arrived, and another try would say them twice. */
const unanswered = new Map<string, Pick<Sending, 'message' | 'before'>>();

async function findArrived({ videoId, message, author, look }: Sending): Promise<Comment | undefined> {
  const earlier = unanswered.get(videoId);
  if (!earlier?.before || earlier.message !== message) return undefined;
  const now = await look();
  if (!now) throw new Error('The comments did not come.');
  const known = new Set(earlier.before.map(({ _id }) => _id));
  return now.find((comment) => comment.message.trim() === message.trim() && comment.author === author && !known.has(comment._id));
}

/** Whether it was taken. It is not shown to whoever has come after its writer. */
async function send(sending: Sending): Promise<boolean> {
  const { videoId, message, before, write, show } = sending;
  const { signal } = stay;
  try {
    const comment = (await findArrived(sending)) ?? (await write());
    unanswered.delete(videoId);
    tellOtherTabs();
    if (!signal.aborted) show(comment);
    return true;
  } catch (error) {
    console.error('Error posting comment:', error);
    unanswered.set(videoId, { message, before });
    if (!signal.aborted) Toast.showWarning('Your comment could not be posted. Try again.');
    return false;
  }
}

/** What the back end has kept. */
function kept<Stored extends { _id: string }>(stored: Stored): Stored {
  if (!stored?._id) throw new Error('The answer holds no comment.');
  return stored;
}

const PLAIN_PAGE = 50;
const fromPlain = ({ _id, username, message }: CommentRecord): Comment => ({ _id, author: username || 'Anonymous', message });

/** What is said about a reel or a live stream, newest first. Guests may have their say where the back end lets them. */
export function useComments(videoId: string): Comments {
  const key = ['comments', 'plain', videoId];
  const readPage = async (page: number) =>
    videoId ? (await new SDKFactory().create('comments').getAllComments(videoId, page, PLAIN_PAGE))?.map(fromPlain) : [];
  const pages = usePages<Comment>({ key, readPage, size: PLAIN_PAGE, fresh: FRESH });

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
    return send({
      videoId,
      message,
      author: body.username,
      before: pages.state === 'ready' ? pages.items : undefined,
      look: () => readPage(0),
      write: async () => fromPlain({ ...body, ...kept(await new SDKFactory().create('comments').postComment(body)) }),
      show: (comment) => putFirst(key, comment),
    });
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
  const service = () => new SDKFactory().create('commentsV2');
  const pages = usePages<Comment>({
    key,
    async readPage(page) {
      const reply = await service().getComments(videoId, page, PAGE, order, search);
      if (!search && reply) queryClient.setQueryData(totalKey, Number(reply.totalComments) || 0);
      return reply?.comments?.map(fromPaged);
    },
    size: PAGE,
    start: 1,
    fresh: FRESH,
  });

  const post = async (message: string) => {
    if (!requireUser({ toast: 'You need to login first' }) || !message.trim()) return false;
    const isNewestFirst = order === 'desc' && !search;
    return send({
      videoId,
      message,
      author: (await storedUser())?.name ?? '',
      before: isNewestFirst && pages.state === 'ready' ? pages.items : undefined,
      look: async () => (await service().getComments(videoId, 1, PAGE))?.comments?.map(fromPaged),
      write: async () => fromPaged(kept(await service().postComment(videoId, message.trim()))),
      show(comment) {
        putFirst(key, { ...comment, author: 'You' });
        queryClient.setQueryData<number>(totalKey, (before = 0) => before + 1);
      },
    });
  };
  return { ...pages, videoId, total, post };
}
