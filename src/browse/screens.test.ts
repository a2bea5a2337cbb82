/*
 * Opens the home, channel and whole-list screens against canned answers and checks the lines,
 * buttons and navigation calls that come out. A test hands `answerWith` a map from method and path
 * to answer, opens a screen at a given width, and polls with `soon` until the asynchronous reads
 * have settled. The map stays live after that, so changing one of its entries decides what a later
 * retry receives. The query cache, the stored data and `Channel.listed` outlive a single test and
 * are therefore reset before the next one.
 */
import { createElement } from 'react';
import { beforeEach, expect, it, vi } from 'vitest';
import { answerWith } from '../../tests/unit/backEnd';
import { openScreen } from '../../tests/unit/screen';
import { soon } from '../../tests/unit/time';
import { film } from '../../tests/unit/titles';
import { beViewer } from '../../tests/unit/viewer';
import { wear } from '../../tests/unit/wear';
import { queryClient } from '../core/data/client';
import { ContinueWatchingContext } from '../core/lists/ContinueWatchingContext';
import { WatchLaterContext } from '../core/lists/WatchLaterContext';
import { Channel } from '../services/clients/Channel';
import { NativeStorage } from '../services/store/NativeStorage';
import ChannelScreen from './ChannelScreen';
import HomeScreen from './HomeScreen';
import MorePlaylistScreen from './MorePlaylistScreen';

// Its own test tells what stands in it.
vi.mock('../chrome/footer/Footer', () => ({ Footer: () => createElement('Text', null, 'Foot') }));

/**
 * The id is the name in lower case, so `list('New', 'Ferry')` gets the id `new`. `content` holds
 * one film for each further argument.
 */
const list = (name: string, ...titles: string[]) => ({
  _id: name.toLowerCase(),
  name,
  showName: true,
  content: titles.map((title) => film(title)),
});
/**
 * Stands in both bars, while `series` below lacks `showOnAppBottomBar`. The test of channels with
 * and without a tab turns on that difference.
 */
const films = {
  _id: 'films',
  name: 'Films',
  showOnAppTopBar: true,
  showOnAppBottomBar: true,
  playlists: [list('New', 'Ferry'), list('Old', 'Salt')],
};
const series = { _id: 'series', name: 'Series', showOnAppTopBar: true, playlists: [list('Long', 'Rivers')] };
const PHONE = 390;

// What one test has read would otherwise answer the next one in place of its own map.
// `Channel.listed` is a static field, which clearing the query client does not touch. The question
// for languages is not switched on here, so that it adds no navigation call to the other tests.
beforeEach(async () => {
  for (const level of ['log', 'warn', 'error'] as const) vi.spyOn(console, level).mockImplementation(() => undefined);
  queryClient.clear();
  await NativeStorage.cleanDB();
  Channel.listed = undefined;
  wear({ trailerCarousel: false, screens: { home: true }, sidebar: false });
  await beViewer('asha');
});

/**
 * The listing comes from one path and the content of a channel from another, so a screen that
 * shows rows needs both entries.
 */
const CHANNELS = { 'GET channels': [films, series], 'GET zemblo/channels/films': films, 'GET zemblo/channels/series': series };

// Both widths must behave alike except for the footer: `width > PHONE` is false for 390 and true
// for 1280.
it.each([PHONE, 1280])('home in a window %d wide shows the first channel, and another one when that is chosen', async (width) => {
  await answerWith(CHANNELS);
  const screen = openScreen(HomeScreen, {}, width);
  await soon(() => expect(screen.lines()).toEqual(expect.arrayContaining(['Films', 'Series', 'New', 'Ferry', 'Old', 'Salt'])));
  await soon(() => expect(screen.lines().includes('Foot')).toBe(width > PHONE));
  screen.press('Series');
  await soon(() => expect(screen.lines()).toContain('Rivers'));
  // Needs no polling, since the line before has already waited until the new channel was drawn.
  expect(screen.lines()).not.toContain('Salt');
  // Another channel begins at its top, the first one is there already.
  expect(screen.scrolls).toEqual([{ y: 0, animated: false }]);
});

// Four titles with `showHorizontal` earn a button to the whole list; the rows `Large` and `Few`,
// with one title apiece, do not.
it('further rows are drawn as they want it, and long ones lead to their whole list', async () => {
  const many = { ...list('Many', 'Salt', 'Weir', 'Reef', 'Lock'), showHorizontal: true };
  const rows = [list('New', 'Ferry'), { ...list('Large', 'Mill'), type: 'hero' }, list('Few', 'Dune'), many];
  await answerWith({ 'GET channels': [films], 'GET zemblo/channels/films': { ...films, playlists: rows } });
  const screen = openScreen(HomeScreen, {}, PHONE);
  await soon(() => expect(screen.buttons()).toEqual(expect.arrayContaining(['Video thumbnail Mill', 'More from Many'])));
  // Comes after the wait on purpose: before the rows are drawn a missing button would prove
  // nothing.
  for (const name of ['Large', 'Few']) expect(screen.buttons()).not.toContain(`More from ${name}`);
});

// The answer for the channel itself names neither Salt nor Reef. Both are put into their contexts
// before the screen opens, and the empty row `x_cw` from the back end gives what was begun its
// place.
it('home shows what its viewer has begun, and what they keep for later', async () => {
  await answerWith({
    'GET channels': [films],
    'GET zemblo/channels/films': { ...films, playlists: [list('New', 'Ferry'), { _id: 'x_cw', name: '', content: [] }] },
    'POST ott/watch-later': true,
  });
  await WatchLaterContext.get().addToWatchLater(film('Reef') as never);
  ContinueWatchingContext.get().setContinueWatchingPlaylist({
    _id: 'continue_watching',
    name: 'Go on',
    content: [film('Salt', { currentTime: 50 })],
  } as never);
  const screen = openScreen(HomeScreen, {}, PHONE);
  await soon(() => expect(screen.buttons()).toEqual(expect.arrayContaining(['Video tileSalt', 'Video tileReef'])));
});

it('home without any channel asks for them again', async () => {
  const answers: Record<string, unknown> = { 'GET channels': [] };
  await answerWith(answers);
  const screen = openScreen(HomeScreen, {}, PHONE);
  await soon(() => expect(screen.lines()).toContain('No Data Available'));
  // Fills the same object that `answerWith` was given. A new object would leave the screen with
  // the empty list.
  Object.assign(answers, CHANNELS);
  screen.press('Try again');
  await soon(() => expect(screen.lines()).toContain('Ferry'));
});

// The last column holds the navigation calls expected. An empty one means that the screen stays,
// and then Ferry must be seen, which is what `!ways.length` says.
it.each([
  ['a channel with a tab stays', 'films', films, []],
  ['one without is home’s', 'series', series, [['reset', { index: 0, routes: [{ name: 'home' }] }]]],
  ['one that is gone leads home', 'gone', undefined, [['reset', { index: 0, routes: [{ name: 'home' }] }]]],
])('%s', async (_what, channelId, channel, ways) => {
  await answerWith({ 'GET channels': [films, series], [`GET zemblo/channels/${channelId}`]: channel });
  const screen = openScreen(ChannelScreen, { channelId }, PHONE);
  // Both facts stand in one comparison, so polling goes on until they hold together.
  await soon(() => expect([screen.went, screen.lines().includes('Ferry')]).toEqual([ways, !ways.length]));
});

it('a pull on a channel reads it again, and ends', async () => {
  const sent = await answerWith(CHANNELS);
  const screen = openScreen(ChannelScreen, { channelId: 'films' }, PHONE);
  // It is on its way, and not empty.
  expect(screen.lines()).not.toContain('No Data Available');
  await soon(() => expect(screen.lines()).toContain('Ferry'));
  // Looks the control up afresh at each call, because a rendered element keeps the props it was
  // made with and would go on telling the old `refreshing`.
  const pull = () => screen.views('ScrollView').find(({ refreshControl }) => refreshControl)!.refreshControl.props;
  const asked = () => sent.filter(({ name }) => name === 'GET zemblo/channels/films').length;
  // Counted after the first load has ended, so that exactly one more request can be put down to
  // the pull.
  const before = asked();
  pull().onRefresh();
  await soon(() => expect([pull().refreshing, asked()]).toEqual([false, before + 1]));
});

it('the first visit to home begins with the question for languages', async () => {
  await answerWith({ ...CHANNELS, 'GET drives/languages': [{ _id: 'en', name: 'English' }] });
  wear({ trailerCarousel: false, screens: { home: true, languages: true }, sidebar: false } as never);
  const screen = openScreen(HomeScreen, {}, PHONE);
  await soon(() => expect(screen.went).toEqual([['navigate', 'languages', { popup: true }]]));
});

it('a whole list has its name, its titles, and says when it did not come', async () => {
  const LIST = 'POST zemblo/drives/videos/v-app-new';
  // A response with status 200 whose body is not JSON must count as a failure too. It is a
  // function because the body of a `Response` can be read just once, and another request needs a
  // new one.
  const answers: Record<string, unknown> = { [LIST]: () => new Response('A proxy') };
  const sent = await answerWith(answers);
  const screen = openScreen(MorePlaylistScreen, { id: 'new' }, PHONE);
  await soon(() => expect(screen.lines()).toContain('No Content Available'));
  answers[LIST] = { recommendations: { playlist: list('New', 'Ferry', 'Salt') } };
  screen.press('Try again');
  // The comparison is exact: the name comes first, then the titles, and nothing else.
  await soon(() => expect(screen.lines()).toEqual(['New', 'Ferry', 'Salt']));
  // All of it is in sight, and no row to be pushed.
  expect(screen.views('Carousel')).toEqual([]);
  expect([screen.tab(), sent.at(-1)!.query.userId]).toEqual(['New', 'asha']);
  screen.press('Video tileSalt');
  expect(screen.went).toEqual([['push', 'content', { id: 'v-salt-new', title: 'salt' }]]);
});

// The heading is put together from the two aliases, `All of` and `Moods`; the list's own name,
// `Sea`, is not shown.
it('a whole genre says that it is one', async () => {
  await answerWith({ 'POST zemblo/drives/videos/v-app-sea_gp': { recommendations: { playlist: list('Sea', 'Ferry') } } });
  wear({ alias: { genrePlaylist: 'Moods', moreFromPlaylist: 'All of' } });
  const screen = openScreen(MorePlaylistScreen, { id: 'sea_gp' }, PHONE);
  await soon(() => expect(screen.lines()).toEqual(['All of Moods', 'Ferry']));
});

it('what was begun has its list on the device; with nothing begun it says so', async () => {
  const sent = await answerWith({});
  // Fills the context before the screen opens, so the lines can be checked at once, without
  // waiting for an answer.
  const show = (content: object[]) => {
    ContinueWatchingContext.get().setContinueWatchingPlaylist({ _id: 'continue_watching', name: 'Go on', content } as never);
    return openScreen(MorePlaylistScreen, { id: 'x_cw' }, PHONE);
  };
  expect(show([]).lines()).toContain('What you begin to watch will be here.');
  const screen = show([film('Ferry', { currentTime: 50 })]);
  expect([screen.buttons().includes('Video tileFerry'), screen.tab()]).toEqual([true, 'More from Go on']);
  // It can be taken out here too.
  expect(screen.part('Video tileFerry', 'onLongPress').onLongPress).toBeInstanceOf(Function);
  // A request sent late would slip past a check made at once, so some real time goes by before the
  // record is searched for any POST.
  await new Promise((resolve) => setTimeout(resolve, 50));
  expect(sent.filter(({ name }) => name.startsWith('POST'))).toEqual([]);
});
