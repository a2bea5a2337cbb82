import type { ContentDetailsReply } from '../../services/records';
import { takeFirstTitle } from '../../services/firstTitle';
import { SDKFactory } from '../../services/SDKFactory';
import { storedUser } from '../../services/store/session';
import { decodeContentId } from '../utilities/contentKey';
import { ContinueWatchingUtility } from '../utilities/ContinueWatchingUtility';
import { knownContent } from '../utilities/knownContent';
import { queryClient } from './client';
import type { RecordQuery } from './useRecord';

type Details = Partial<ContentDetailsReply>;

async function ask(key: string): Promise<Details | undefined> {
  const asked = takeFirstTitle(key);
  if (asked) return asked;
  const user = await storedUser();
  return new SDKFactory().create('zemblo').getContentDetails(key, user?._id ?? '');
}

const onTheirWay = new Map<string, Promise<Details | undefined>>();

/** Details that a screen is waiting for, for whoever wants to know them too: with an episode comes its whole series. */
export const detailsOnTheirWay = (key: string) => onTheirWay.get(key);

/** What a content key stands for, as the viewer of this device may see it. */
export function loadDetails(key: string): Promise<Details | undefined> {
  const answer = ask(key).finally(() => {
    if (onTheirWay.get(key) === answer) onTheirWay.delete(key);
  });
  onTheirWay.set(key, answer);
  return answer;
}

/** The same for a query that may have them already: a title that shows or plays stays when a later answer is empty. */
export async function loadDetailsFor(queryKey: readonly unknown[], key: string): Promise<Details | undefined> {
  const details = await loadDetails(key);
  return details?.content ? details : queryClient.getQueryData<Details>(queryKey);
}

const keyOf = (key: string) => ['content', key];

/** The same for a page: what its card knew shows at once, and every visit asks again, for a film was watched or bought. */
export function contentDetails(key: string): RecordQuery<Details> {
  const content = knownContent.find(decodeContentId(key).contentId);
  return {
    key: keyOf(key),
    // What was watched a moment ago is part of the answer.
    read: () => ContinueWatchingUtility.settled().then(() => loadDetailsFor(keyOf(key), key)),
    meanwhile: content && { content },
    forAll: true,
    showsPlace: true,
  };
}

/** The item as its page has read it, for who would not ask for it. */
export const shownContent = (key: string) => queryClient.getQueryData<Details>(keyOf(key))?.content;

/** Takes the item as it is after a change that the back end has confirmed. */
export const changeContent = (key: string, content: Details['content']) =>
  void queryClient.setQueryData<Details>(keyOf(key), (details) => ({ ...details, content }));
