/*
 * Checks the rules of the search without drawing a screen: the list a result stands in, the tabs,
 * the matching of people, what the queries keep and how a result is opened. The plain functions
 * are called directly, and the queries read from answers prepared by answerWith. openResult leaves
 * its traces in NativeStorage and dataStore, where the test looks for them.
 */
import { expect, it, vi } from 'vitest';
import { createPlatformUtility } from '../base/PlatformUtility';
import { answerWith } from '../../tests/unit/backEnd';
import { dataStore } from '../core/context/dataStore';
import { mayGoOn } from '../core/data/mayGoOn';
import type { CastRecord, ContentRecord } from '../services/records';
import { SearchService } from '../services/SearchService';
import { NativeStorage } from '../services/store/NativeStorage';
import { findCast, matchesFirst } from './castRow';
import { listOfResult } from './listOfResult';
import { openResult } from './openResult';
import { casts, mostSearched, results } from './queries';
import { searchTabs } from './searchTabs';

// Nothing here navigates, and the container needs a device.
vi.mock('@react-navigation/native', () => import('@react-navigation/core'));

const item = { _id: 'x', title: 'Rain' } as ContentRecord;

// The content page asks for its neighbours with the text only where the list's name says that it was searched for.
it.each([
  ['videos', '', item, { list: 'app_rp' }],
  ['videos', 'rain', item, { list: 'x_vsp', text: 'rain' }],
  ['series', 'rain', item, { list: 'x_ssp', text: 'rain' }],
  ['shortReel', 'rain', item, { list: 'x_vsp', text: 'rain' }],
  ['audios', 'rain', item, { list: 'x_asp', text: 'rain' }],
  ['news', 'rain', item, { list: 'x_sp' }],
  ['books', 'rain', item, { list: 'x' }],
  ['casts', 'mira', item, { list: 'c1_cp' }],
  ['casts', 'mira', { ...item, isAudio: true }, { list: 'x_asp', text: 'Rain' }],
] as const)('a result on the tab %s for "%s" stands in the right list', (tab, text, found, expected) => {
  // Each case gets the cast c1 and the app's id, though they count only on the tab casts and
  // without a text. So a list that wrongly used one of them would show.
  expect(listOfResult(found, { tab, text, castId: 'c1' }, 'app')).toEqual(expected);
});

it('shows the tabs of the theme, short series only on phones', () => {
  const theme = {
    searchTabs: { shortReel: true, books: true, videos: true, news: false, channels: true },
    iconText: { videosTab: 'Films' },
  };
  const labels = (platform: 'android' | 'web') =>
    searchTabs(
      theme,
      createPlatformUtility(platform, () => 400),
    ).map(({ label }) => label);
  // The order is that of searchTabs: shortReel is first in the theme and last here. news is
  // switched off, and channels gives no tab although it is on.
  expect(labels('android')).toEqual(['Films', 'Books', 'Short series']);
  expect(labels('web')).toEqual(['Films', 'Books']);
  expect(
    searchTabs(
      {},
      createPlatformUtility('web', () => 400),
    ),
  ).toEqual([]);
});

it('finds people by any part of their name, and takes every letter as it is', () => {
  const people = ['Anil (Jr.)', 'Mira Sen', 'Amir'].map((name, index) => ({ _id: String(index), name })) as CastRecord[];
  const names = (text: string) => matchesFirst(people, text).map(({ name }) => name);
  // Case does not matter. Mira Sen and Amir both contain the text and keep their order; Anil
  // follows, because nobody is left out.
  expect(names('MIR')).toEqual(['Mira Sen', 'Amir', 'Anil (Jr.)']);
  // As a regular expression this text would throw for its open bracket; it has to be compared as
  // plain text.
  expect(names('(jr.')).toEqual(['Anil (Jr.)', 'Mira Sen', 'Amir']);
  const namesakes = [{ _id: 'a', name: 'Amira' }, ...people];
  // Amira stands first and contains "Amir" too, but the very name wins over a part of one.
  expect(findCast(namesakes, 'Amir')?.name).toBe('Amir');
  expect(findCast(people, '.*')).toBeUndefined();
});

it('people without a name can not be looked for; a short page of films is not the last, where a service has pages', async () => {
  await answerWith({ 'GET drives/casts': [{ _id: 'a' }, { _id: 'b', name: 'Mira Sen' }] });
  expect(await casts.read()).toMatchObject([{ name: 'Mira Sen' }]);
  // Both kinds have a page of one item. For videos the size is 1, so the page counts as full and
  // another may follow; for news it is Infinity, which no page can reach.
  expect((['videos', 'news'] as const).map((kind) => mayGoOn([[item]], results('rain', kind, false).size))).toEqual([true, false]);
});

it('keeps each kind apart from what its service finds beside it', () => {
  const found = [
    { _id: 'film' },
    { _id: 'seen', isReel: true, reelViews: 3 },
    { _id: 'new', isReel: true, reelViews: 0 },
    { _id: 'empty', seasons: [] },
  ];
  const ids = (kind: 'videos' | 'reels' | 'series') => SearchService.only(kind, found as never).map(({ _id }) => _id);
  // A reel that nobody has seen yet, with 0 views, counts among the videos as well as the reels;
  // one with 3 views is a reel only. An empty list of seasons makes no series, so that item stays
  // with the videos.
  expect(ids('videos')).toEqual(['film', 'new', 'empty']);
  expect(ids('reels')).toEqual(['seen', 'new']);
  expect(ids('series')).toEqual([]);
});

it('before a search it shows what is trending, else what is rated best, and nothing to listen to or to read', async () => {
  const films = [{ _id: 'film' }, { _id: 'song', isAudio: true }, { _id: 'article', isNews: true }];
  const answers: Record<string, unknown> = {
    'GET kesp/trendings/playlist': { _id: 't', name: 'Trending', status: 1, content: films },
    'GET drives/videos/highest-rated': [{ _id: 'best' }],
  };
  await answerWith(answers);
  // read is called directly and not through the query cache, so the second call asks again in
  // spite of the five minutes.
  const shown = async () => (await mostSearched.read())!.content.map(({ _id }) => _id);
  expect(await shown()).toEqual(['film']);
  // The content is still there; status 0 alone is enough to turn to the best rated.
  answers['GET kesp/trendings/playlist'] = { _id: 't', name: 'Trending', status: 0, content: films };
  expect(await shown()).toEqual(['best']);
});

it('what was found opens where the words are said, and its page knows what was searched for', async () => {
  dataStore.mount();
  const navigation = { push: vi.fn(), navigate: vi.fn() };
  const said = { ...item, type: 'video', webhookResponse: { playerUrl: 'https://play.example/x?startTime=61' } } as ContentRecord;
  await openResult(navigation as never, said, { tab: 'videos', text: 'rain' });
  expect(await NativeStorage.getItem('search')).toBe('rain');
  // The address is kept because it contains startTime, and the id beside it tells which film it
  // belongs to.
  expect(dataStore.get()).toMatchObject({ searchedContentPlayerUrl: said.webhookResponse!.playerUrl, searchedContentId: 'x' });
  // The next one begins at its beginning.
  await openResult(
    navigation as never,
    { ...said, webhookResponse: { playerUrl: 'https://play.example/x' } },
    { tab: 'videos', text: 'rain' },
  );
  // openResult writes the address even when there is no moment to begin at. Otherwise the one of
  // the film before would still be there.
  expect(dataStore.get().searchedContentPlayerUrl).toBe('');
});

it('a list known by its name alone holds every kind, the newest first, also when one failed', async () => {
  vi.spyOn(console, 'error').mockReturnValue();
  // Each kind answers with one item named after itself, so the ids below tell which kinds arrived.
  // audios fails and is simply absent; news has the later date and comes first, while videos and
  // series share a date.
  const readPage = vi.spyOn(SearchService, 'readPage').mockImplementation(async (_text, kind) => {
    if (kind === 'audios') throw new Error('No answer.');
    return [{ _id: kind, createdAt: kind === 'news' ? '2026-02' : '2026-01', seasons: [{}] }] as never;
  });
  const found = await SearchService.getVideosAudiosNewsSeries('Best of (2024)');
  expect(found.map(({ _id }) => _id)).toEqual(['news', 'videos', 'series']);
  // The spy sits on the shared SearchService and would otherwise answer for whatever is run after
  // it.
  readPage.mockRestore();
});
