/*
 * Runs the queries of the media screens against prepared answers, and compares both what they send
 * and what they make of the reply. The guide's test fills the query cache first, because
 * renewChannel looks there for the page that holds the channel.
 */
import { expect, it } from 'vitest';
import { answerWith, beSignedIn } from '../../tests/unit/backEnd';
import { queryClient } from '../core/data/client';
import { book, donations, guideChannels, hostedPages, renewChannel } from './queries';

it('gets one channel another address, wherever it stands in the guide', async () => {
  const channel = (id: string, key: number) => ({ _id: id, title: id, videos: [], playerUrl: `/embed6?channel=${id}&key=${key}` });
  const known = [[channel('a', 1)], [channel('b', 1), channel('c', 1)]];
  queryClient.setQueryData([...guideChannels.key], { pages: known, pageParams: [0, 1] });
  const sent = await answerWith({ 'GET epg/program/all-videos': [channel('b', 2), channel('c', 2)] });
  await renewChannel('c');
  // Channel c stands in the second cached page, so page 1 is the only one asked for.
  expect(sent.map(({ query }) => query.pageNumber)).toEqual(['1']);
  const { pages } = queryClient.getQueryData<{ pages: { playerUrl?: string }[][] }>([...guideChannels.key])!;
  // The last character of each address is its key. The answer brings a new b as well, but only the
  // channel asked for is replaced: a and b keep 1, c gets 2.
  expect(pages.flat().map(({ playerUrl }) => playerUrl?.at(-1))).toEqual(['1', '1', '2']);
});

it('asks for a book in the name of whoever has bought it', async () => {
  await beSignedIn('u1');
  const sent = await answerWith({ 'POST zemblo/drives/videos/b-1-x': { content: { _id: '1', title: 'The Long Road', playable: true } } });
  expect((await book('b-1-x').read())?.playable).toBe(true);
  expect(sent[0]!.query.userId).toBe('u1');
});

it('shows the newest donation first, and only the pages that are switched on', async () => {
  const page = (title: string, status: number) => ({ _id: title, title, url: `https://${title}.example`, status });
  await answerWith({
    'GET orders/video/v1/getUsers': ['o1', 'o2'].map((orderId) => ({ _id: orderId, orderId, amount: 51 })),
    'GET yox-config/app/multi-iframes': [{ _id: 'set', iframes: [page('on', 1), page('off', 0)] }],
  });
  // The answer lists o1 first; the query turns the order round.
  expect((await donations('v1').read())?.map(({ orderId }) => orderId)).toEqual(['o2', 'o1']);
  expect((await hostedPages.read())?.iframes?.map(({ title }) => title)).toEqual(['on']);
});
