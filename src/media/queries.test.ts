import { expect, it } from 'vitest';
import { answerWith } from '../../tests/unit/backEnd';
import { queryClient } from '../core/data/client';
import { guideChannels, renewChannel } from './queries';

it('gets one channel another address, wherever it stands in the guide', async () => {
  const channel = (id: string, key: number) => ({ _id: id, title: id, videos: [], playerUrl: `/embed6?channel=${id}&key=${key}` });
  const known = [[channel('a', 1)], [channel('b', 1), channel('c', 1)]];
  queryClient.setQueryData([...guideChannels.key], { pages: known, pageParams: [0, 1] });
  const sent = await answerWith({ 'GET epg/program/all-videos': [channel('b', 2), channel('c', 2)] });
  await renewChannel('c');
  expect(sent.map(({ query }) => query.pageNumber)).toEqual(['1']);
  const { pages } = queryClient.getQueryData<{ pages: { playerUrl?: string }[][] }>([...guideChannels.key])!;
  expect(pages.flat().map(({ playerUrl }) => playerUrl?.at(-1))).toEqual(['1', '1', '2']);
});
