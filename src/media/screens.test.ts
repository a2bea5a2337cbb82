import { afterEach, beforeEach, expect, it, vi } from 'vitest';
import { answerWith } from '../../tests/unit/backEnd';
import { frame } from '../../tests/unit/frame';
import { openScreen } from '../../tests/unit/screen';
import { later, stopTime } from '../../tests/unit/time';
import { beViewer } from '../../tests/unit/viewer';
import { wear } from '../../tests/unit/wear';
import { queryClient } from '../core/data/client';
import { knownContent } from '../core/utilities/knownContent';
import BookScreen from './books/BookScreen';
import ChapterScreen from './books/ChapterScreen';
import GuideScreen from './guide/GuideScreen';
import MultiIframeScreen from './hosted/MultiIframeScreen';
import ThirdPartyMultiScreen from './hosted/ThirdPartyMultiScreen';
import ThirdPartyScreen from './hosted/ThirdPartyScreen';
import FullScreenLivePlayer from './live/FullScreenLivePlayer';
import LiveStreamScreen from './live/LiveStreamScreen';
import FullScreenNewsPlayer from './news/FullScreenNewsPlayer';
import NewsScreen from './news/NewsScreen';
import { playerPlaces } from './player/places';
import { guideChannels } from './queries';

// Requests are tried again at once.
vi.mock('../base/pause', () => ({ pause: () => new Promise((resolve) => setTimeout(resolve, 1)) }));

const phone = vi.hoisted(() => ({ turned: [] as string[], shared: [] as { url?: string }[], adverts: 0 }));
vi.mock('../platform/adverts', () => ({ adverts: { load: () => ((phone.adverts += 1), new Promise(() => undefined)) } }));
vi.mock('../platform/orientation', async (real) => {
  const { orientation } = await real<typeof import('../platform/orientation')>();
  return { orientation: { ...orientation, lock: async (wanted: string) => void phone.turned.push(wanted) } };
});
vi.mock('../platform/share', () => ({ share: { open: async (shared: object) => (phone.shared.push(shared), 'copied') } }));

const DETAILS = 'POST zemblo/drives/videos/v-ferry-x';
const ferry = { _id: 'ferry', title: 'Night Ferry', playable: true, webhookResponse: { playerUrl: '/embed?ferry' } };

beforeEach(async () => {
  for (const level of ['warn', 'error'] as const) vi.spyOn(console, level).mockImplementation(() => undefined);
  queryClient.clear();
  Object.assign(frame, { page: undefined, told: [] });
  Object.assign(phone, { turned: [], shared: [], adverts: 0 });
  playerPlaces.keep('v-ferry-x', 0);
  wear();
  await beViewer('asha');
});
afterEach(() => void vi.useRealTimers());

it('the guide plays a channel and says what is on, and plays another one at a press', async () => {
  vi.useFakeTimers({ toFake: ['Date'], now: Date.UTC(2027, 0, 3, 12, 30) });
  const programme = (title: string, from: number, to: number) => ({
    _id: `${title}${from}`,
    title,
    startAt: `2027-01-03T${from}:00:00`,
    endAt: `2027-01-03T${to}:00:00`,
  });
  const channel = (_id: string, more: object) => ({ _id, title: `Channel ${_id}`, playerUrl: `/embed?${_id}`, ...more });
  const channels = [
    channel('one', { description: 'News', videos: [programme('Morning', 10, 12), programme('Noon', 12, 14), programme('Night', 14, 16)] }),
    channel('two', { description: 'Sea', timezone: 'Asia/Kolkata', videos: [] }),
  ];
  const sent = await answerWith({ 'GET epg/program/all-videos': () => Response.json({ data: channels, count: 2, status: { code: 200 } }) });
  const { lines, press, cover, uncover, words } = openScreen(GuideScreen);
  await vi.waitFor(() => expect(frame.page?.address).toContain('/embed?one'));
  expect(lines().join(' | ')).toBe(
    'EPG | Channel one | Noon | 12:00 PM - 02:00 PM, London time | Channel one | London time | ENDED | Morning | 10:00 AM - 12:00 PM | ' +
      'Streaming Now | Noon | 12:00 PM - 02:00 PM | Sunday | Night | 02:00 PM - 04:00 PM | Channel two | No programme',
  );
  frame.page = undefined;
  press('Channel two, no programme');
  expect(frame.page!.address).toContain('/embed?two');
  expect(words()).toContain('Sea');
  expect(words()).not.toContain('Streaming Now');

  // Behind another screen nothing plays; its address may be another one later.
  channels[1]!.playerUrl = '/embed?renewed';
  frame.page!.onLoad!();
  frame.page!.onMessage!({ refused: true });
  await vi.waitFor(() => expect(frame.page!.address).toContain('/embed?renewed'));
  expect(sent).toHaveLength(2);
  frame.page!.onMessage!({ fullscreen: true });
  frame.page!.onMessage!({ fullscreen: false });
  frame.page!.onMessage!({ fullscreen: true });
  cover();
  expect(phone.turned).toEqual(['landscape', 'portrait', 'landscape', 'portrait']);
  frame.page = undefined;
  uncover();
  expect(frame.page!.address).toContain('/embed?renewed');
});

it('the guide goes with the time, and its channel plays on wherever the next answer puts it', async () => {
  stopTime();
  vi.setSystemTime(Date.UTC(2027, 0, 3, 11, 58));
  const programme = (title: string, from: number) => ({
    _id: title,
    title,
    startAt: `2027-01-03T${from}:00:00`,
    endAt: `2027-01-03T${from + 2}:00:00`,
  });
  const channels = ['one', 'two'].map((_id) => ({
    _id,
    title: _id,
    playerUrl: `/embed?${_id}`,
    videos: [programme('Noon', 10), programme('Night', 12)],
  }));
  const sent = await answerWith({ 'GET epg/program/all-videos': () => Response.json({ data: channels, count: 2, status: { code: 200 } }) });
  const { cover, lines, views, words } = openScreen(GuideScreen);
  await later();
  // The row begins with what is on.
  const first = () => views('Carousel')[0]!.firstItem;
  expect(first()).toBe(0);
  expect([lines()[2], words().split('Streaming Now')[1]!.slice(0, 4)]).toEqual(['Noon', 'Noon']);
  await later(3 * 60000);
  expect([lines()[2], words().split('Streaming Now')[1]!.slice(0, 5)]).toEqual(['Night', 'Night']);
  expect(first()).toBe(1);
  channels.reverse();
  await later(8 * 60000);
  expect([sent.length, frame.page!.address]).toEqual([2, expect.stringContaining('/embed?one')]);
  cover();
  await later(30 * 60000);
  expect(sent).toHaveLength(2);
});

it('the guide ends with its last channel', async () => {
  const sent = await answerWith({ 'GET epg/program/all-videos': () => Response.json({ data: [], count: 25, status: { code: 200 } }) });
  for (const page of [0, 1, 2]) expect(await guideChannels.readPage(page)).toEqual([]);
  expect(sent).toHaveLength(2);
});

it('a guest has no guide; one that did not come is asked for again', async () => {
  await answerWith({});
  const { lines, press } = openScreen(GuideScreen);
  await vi.waitFor(() => expect(lines()).toContain('No Content Available'));
  press('Try again');
  await beViewer();
  const { went } = openScreen(GuideScreen);
  expect(went).toMatchObject([['dispatch', { type: 'RESET', payload: { routes: [{ name: 'home' }] } }]]);
});

it('an article’s film goes on where its link says, also over the whole screen', async () => {
  await answerWith({ [DETAILS]: { content: { ...ferry, description: 'It sails.', isNews: true } } });
  const { buttons, press, went } = openScreen(NewsScreen, { id: 'v-ferry-x', currentTime: 61 });
  await vi.waitFor(() => press('Play video'));
  expect(frame.page!.address).toBe('/embed?ferry&autoplay=1&startTime=61');
  frame.page!.onLoad!();
  frame.page!.onMessage!({ currentTime: 70, duration: 600 });
  press('Full screen');
  // A page that the app's script runs in does that by itself.
  frame.page!.onMessage!({ key: 'value' });
  await vi.waitFor(() => expect(buttons()).not.toContain('Full screen'));
  expect(went).toEqual([['navigate', 'NewsFullScreen', { id: 'v-ferry-x', title: 'Night Ferry', currentTime: 70 }]]);
});

it('an article that was left goes on where it was, not where its link says', async () => {
  await answerWith({ [DETAILS]: { content: ferry } });
  playerPlaces.keep('v-ferry-x', 90);
  const { press } = openScreen(NewsScreen, { id: 'v-ferry-x', currentTime: 61 });
  await vi.waitFor(() => press('Play video'));
  expect(frame.page!.address).toContain('startTime=90');
});

it('the film of an article closes with its screen, but for the whole one that it has opened itself', async () => {
  await answerWith({ [DETAILS]: { content: ferry } });
  const { buttons, cover, press, uncover, tab } = openScreen(NewsScreen, { id: 'v-ferry-x' });
  await vi.waitFor(() => press('Play video'));
  expect(tab()).toBe('Night Ferry');
  cover();
  uncover();
  await vi.waitFor(() => press('Play video'));
  press('Full screen');
  cover();
  uncover();
  await vi.waitFor(() => expect(buttons()).toContain('Full screen'));
  cover();
  uncover();
  await vi.waitFor(() => expect(buttons()).toContain('Play video'));
  press('Share');
  await vi.waitFor(() => expect(phone.shared).toMatchObject([{ url: expect.stringMatching(/content\/night-ferry\/v-ferry-x$/) }]));
});

it.each([
  [true, 1],
  [false, 0],
])('adverts come in the film of an article if it lives from them: %s', async (AVOD, asked) => {
  wear({ screens: { admobAds: true } } as object, { adMobAdInterval: 2 });
  await answerWith({ [DETAILS]: { content: { ...ferry, AVOD } } });
  const { press } = openScreen(NewsScreen, { id: 'v-ferry-x' });
  await vi.waitFor(() => press('Play video'));
  frame.page!.onLoad!();
  for (const currentTime of [1, 2, 3, 4]) frame.page!.onMessage!({ currentTime, duration: 600 });
  expect(phone.adverts).toBe(asked);
});

it('without the back end an article is read as its card knew it', async () => {
  await answerWith({ 'POST zemblo/drives/videos/v-sail-x': 500 });
  knownContent.remember({ _id: 'sail', title: 'Sail', description: 'It sails at nine.' } as never);
  openScreen(NewsScreen, { id: 'v-sail-x' });
  // While a newer one may come, nobody begins to read.
  expect(frame.page).toBeUndefined();
  await vi.waitFor(() => expect(frame.page?.html).toContain('It sails at nine.'));
});

it.each([
  [FullScreenNewsPlayer, 'startTime=61&show=full_screen,pip,play', 'v-ferry-news'],
  [FullScreenLivePlayer, 'autoplay=1&show=full_screen,pip,play', 'v-ferry-live'],
])('a film that fills the screen begins where the small one was, and leads back to it', async (screen, address, id) => {
  wear({}, { videoAppId: 'tv' });
  await answerWith({ [`POST zemblo/drives/videos/${id}`]: { content: { ...ferry, encodeId: '7' } } });
  const { cover, press, went, tab } = openScreen(screen, { id, currentTime: 61 });
  await vi.waitFor(() => expect(frame.page?.address).toContain(address));
  expect(tab()).toBe('Night Ferry');
  frame.page!.onLoad!();
  expect(frame.told[0]).toEqual({ videoId: '7', videoAppId: 'tv' });
  frame.page!.onMessage!({ currentTime: 75, duration: 600 });
  expect(playerPlaces.find(id)).toBe(75);
  frame.page!.onMessage!({ fullscreen: true });
  press('Back');
  cover();
  frame.page!.onMessage!({ fullscreen: true });
  expect(went).toEqual([['goBack'], ['goBack']]);
});

it('a film that may not fill the screen says so', async () => {
  await answerWith({ [DETAILS]: { content: { ...ferry, playable: false } } });
  const { buttons } = openScreen(FullScreenNewsPlayer, { id: 'v-ferry-x' });
  await vi.waitFor(() => expect(buttons()).toEqual(['Try again', 'Back']));
  expect(frame.page).toBeUndefined();
});

it.each([
  ['may not be read leads back', { ...ferry, playable: false }, [], [['goBack']]],
  ['did not come is asked for again', 500, ['No Content Available', 'Try again', 'Go to Home'], []],
])('an article that %s', async (_what, answer, texts, ways) => {
  await answerWith({ [DETAILS]: typeof answer === 'number' ? answer : { content: answer } });
  const { lines, went } = openScreen(NewsScreen, { id: 'v-ferry-x' });
  await vi.waitFor(() => expect([lines(), went]).toEqual([texts, ways]));
  expect(frame.page).toBeUndefined();
});

it('a live stream sounds on while somebody gives, silent until they are done', async () => {
  await answerWith({
    [DETAILS]: { content: { ...ferry, live: true } },
    'GET orders/video/ferry/getUsers': [
      { orderId: 'n', userName: 'Asha M. Rao', amount: 20 },
      { orderId: 'o', userName: ' ', amount: 50 },
    ],
  });
  const { bill, buttons, endPaying, lines, press, tab, went } = openScreen(LiveStreamScreen, { id: 'v-ferry-x' });
  await vi.waitFor(() =>
    expect(lines().join(' | ')).toBe(
      'Night Ferry | Show Your Appreciation | Donation Received | A | Anonymous | Donated Rs.50 | AR | Asha M. Rao | Donated Rs.20',
    ),
  );
  frame.page!.onLoad!();
  press('Show Your Appreciation');
  expect(bill()).toEqual({ visible: true, contentId: 'v-ferry-x', isLiveScreen: true, isDonationScreen: true });
  expect(frame.told.splice(0).at(-1)).toEqual({ setVolume: 0 });
  endPaying();
  expect(frame.told).toEqual([{ setVolume: 1 }]);
  expect([tab(), buttons()]).toEqual(['Night Ferry', ['Full screen', 'Show Your Appreciation', 'Share']]);
  press('Full screen');
  expect(went).toEqual([['navigate', 'LiveFullScreen', { id: 'v-ferry-x', title: 'Night Ferry' }]]);
});

it('a live stream that has to be paid for shows its picture, and plays once it is', async () => {
  const show = { ...ferry, _id: 'show' };
  const SHOW = 'POST zemblo/drives/videos/v-show-x';
  const answers = { [SHOW]: { content: { ...show, playable: false } }, 'GET orders/video/show/getUsers': [] };
  await answerWith(answers);
  knownContent.remember({ _id: 'show', title: 'Night Ferry' } as never);
  const { bill, buttons, endPaying, lines, press } = openScreen(LiveStreamScreen, { id: 'v-show-x' });
  // Its card doesn't know whether it has to be.
  expect(buttons()).toEqual(['Show Your Appreciation', 'Share']);
  await vi.waitFor(() => press('Play video'));
  expect([bill(), frame.page]).toEqual([{ visible: true, isDonationScreen: false, contentId: 'v-show-x' }, undefined]);
  expect(lines()).toEqual(['Night Ferry', 'Show Your Appreciation']);
  answers[SHOW].content.playable = true;
  endPaying();
  await vi.waitFor(() => expect(frame.page?.address).toBe('/embed?ferry&autoplay=1'));
});

it('a guest signs in before they give for a stream, or pay for it', async () => {
  await beViewer();
  await answerWith({ [DETAILS]: { content: { ...ferry, playable: false } } });
  const { bill, press, went } = openScreen(LiveStreamScreen, { id: 'v-ferry-x' });
  await vi.waitFor(() => press('Play video'));
  press('Show Your Appreciation');
  await vi.waitFor(() =>
    expect(went).toEqual([
      ['navigate', 'login'],
      ['navigate', 'login'],
    ]),
  );
  expect(bill().visible).toBe(false);
});

const chapters = [
  { _id: 'c1', title: 'Harbour', pages: ['p1', 'p2'], description: 'It begins' },
  { _id: 'c2', title: 'Storm', pages: ['p3'] },
];

it('a book opens at its chapters, which are found by their names', async () => {
  await answerWith({ [DETAILS]: { content: { ...ferry, name: 'M. Rao', description: 'Nobody sleeps.', content: chapters } } });
  const { back, lines, press, type, went } = openScreen(BookScreen, { id: 'v-ferry-x' });
  await vi.waitFor(() => expect(lines()).toEqual(['Night Ferry', 'M. Rao', 'Nobody sleeps.', 'Harbour', 'It begins', '1', 'Storm', '3']));
  press('Search chapters');
  type('Search Chapters', 'STO');
  expect(lines()).toEqual(['M. Rao', 'Nobody sleeps.', 'Storm', '3']);
  type('Search Chapters', 'x');
  expect(lines()).toContain('No chapter has this in its name.');
  press('Close search');
  press('Share');
  await vi.waitFor(() => expect(phone.shared).toMatchObject([{ url: expect.stringMatching(/book\/night-ferry\/v-ferry-x$/) }]));
  press('Storm3');
  expect(went).toEqual([['navigate', 'chapter', { title: 'storm', id: 'v-ferry-x', chapter: 'c2' }]]);
  void back;
});

it('a book shows the cover that its card knew, until it comes', async () => {
  await answerWith({ 'POST zemblo/drives/videos/v-tide-x': () => new Promise(() => undefined) });
  knownContent.remember({ _id: 'tide', title: 'Tide', name: 'M. Rao' } as never);
  const { buttons, lines, tab } = openScreen(BookScreen, { id: 'v-tide-x' });
  expect([lines(), tab(), buttons()]).toEqual([['Tide', 'M. Rao'], 'Tide', []]);
});

it('a book that is not bought opens the till, and leads its readers there', async () => {
  await answerWith({ [DETAILS]: { content: { ...ferry, playable: false, content: chapters } } });
  const { bill, press } = openScreen(BookScreen, { id: 'v-ferry-x' });
  await vi.waitFor(() => press('Storm3'));
  expect(bill().contentId).toBe('v-ferry-x');
  const reader = openScreen(ChapterScreen, { id: 'v-ferry-x', title: 'storm', chapter: 'c2' });
  await vi.waitFor(() => expect(reader.went).toEqual([['replace', 'book', { id: 'v-ferry-x', title: 'storm' }]]));
  expect(frame.page).toBeUndefined();
});

it('on a phone the search has a book’s page to itself; a name that is its title stands there once', async () => {
  await answerWith({ [DETAILS]: { content: { ...ferry, name: 'Night Ferry', description: 'Nobody sleeps.', content: chapters } } });
  const { lines, press, tab, type } = openScreen(BookScreen, { id: 'v-ferry-x' }, 390);
  await vi.waitFor(() => expect(lines()).toEqual(['Night Ferry', 'Nobody sleeps.', 'Harbour', 'It begins', '1', 'Storm', '3']));
  expect(tab()).toBe('Night Ferry');
  press('Search chapters');
  type('Search Chapters', 'storm');
  expect(lines()).toEqual(['Storm', '3']);
});

it('a chapter that did not come is asked for again', async () => {
  const answers: Record<string, unknown> = { [DETAILS]: 500 };
  await answerWith(answers);
  const { lines, press } = openScreen(ChapterScreen, { id: 'v-ferry-x', title: 'storm', chapter: 'c2' });
  await vi.waitFor(() => expect(lines()).toContain('Try again'));
  answers[DETAILS] = { content: { ...ferry, content: chapters } };
  press('Try again');
  await vi.waitFor(() => expect(frame.page?.address).toMatch(/page=3$/));
});

it('a chapter opens in the reader, which is told the book’s pages', async () => {
  await answerWith({ [DETAILS]: { content: { ...ferry, content: chapters } } });
  openScreen(ChapterScreen, { id: 'v-ferry-x', title: 'storm', chapter: 'c2' });
  await vi.waitFor(() => expect(frame.page?.address).toMatch(/page=3$/));
  frame.page!.onLoad!();
  expect(frame.told).toEqual([{ pages: ['p1', 'p2', 'p3'], index: 3, platform: 'web' }]);
});

const PAGES = 'GET yox-config/app/multi-iframes';
const pages = [
  { title: 'Shop', url: 'https://shop.example/', status: 1 },
  { title: 'Gone', url: 'https://gone.example/', status: 0 },
];

it('the customer’s pages are listed, and only those open, after a question', async () => {
  await answerWith({ [PAGES]: [{ title: 'Pages', iframes: pages }] });
  const list = openScreen(MultiIframeScreen);
  await vi.waitFor(() => expect(list.lines()).toEqual(['Pages', 'Shop']));
  list.press('Shop');
  expect(list.went).toEqual([['navigate', 'third-party-multi', { title: 'Shop', iframeUrl: 'https://shop.example/' }]]);

  const page = openScreen(ThirdPartyMultiScreen, { title: 'Bank', iframeUrl: 'https://shop.example/' });
  await vi.waitFor(() => expect(page.lines()[0]).toBe('Shop'));
  expect(frame.page).toBeUndefined();
  page.press('Yes');
  expect(frame.page).toMatchObject({ address: 'https://shop.example/', title: 'Shop' });

  const strange = openScreen(ThirdPartyMultiScreen, { iframeUrl: 'https://gone.example/' });
  await vi.waitFor(() => expect(strange.lines()).toEqual(['No content available', 'Go to Home']));
});

it('a customer without pages has nothing to try again', async () => {
  await answerWith({ [PAGES]: [] });
  const { lines } = openScreen(MultiIframeScreen);
  await vi.waitFor(() => expect(lines()).toEqual(['No content available', 'Go to Home']));
});

it('the theme’s own page is asked about each time that it is shown, where the theme wants that', async () => {
  wear({ urls: { iframe: 'https://shop.example/' }, iframeScreenConfig: { iframeModel: true } });
  const { cover, press, uncover, went } = openScreen(ThirdPartyScreen);
  expect(frame.page).toBeUndefined();
  press('Yes');
  expect(frame.page).toMatchObject({ address: 'https://shop.example/', title: 'Page' });
  cover();
  frame.page = undefined;
  uncover();
  expect(frame.page).toBeUndefined();
  press('No');
  expect(went).toEqual([['goBack']]);
  for (const [iframe, address] of [
    ['shop.example/new', 'https://shop.example/new'],
    ['', 'http://localhost:4000/hosted/quiz'],
  ] as const) {
    wear({ urls: { iframe } });
    openScreen(ThirdPartyScreen);
    expect(frame.page!.address).toBe(address);
  }
});

it.each([
  ['the guide', GuideScreen],
  ['an article', NewsScreen],
  ['a live stream', LiveStreamScreen],
  ['a book', BookScreen],
  ['a chapter', ChapterScreen],
  ['a film that fills the screen', FullScreenNewsPlayer],
  ['the customer’s pages', MultiIframeScreen],
  ['one of them', ThirdPartyMultiScreen],
])('nobody reads that there is nothing while %s is on its way', async (_what, screen) => {
  const sent = await answerWith({
    [DETAILS]: () => new Promise(() => undefined),
    [PAGES]: () => new Promise(() => undefined),
    'GET epg/program/all-videos': () => new Promise(() => undefined),
  });
  const { buttons, words } = openScreen(screen, { id: 'v-ferry-x', iframeUrl: 'https://shop.example/' });
  await vi.waitFor(() => expect(sent.length).toBeGreaterThan(0));
  await new Promise((resolve) => setTimeout(resolve, 10));
  expect([words(), buttons()]).toEqual([expect.not.stringMatching(/no content/i), expect.not.arrayContaining(['Try again'])]);
});
