/*
 * Tests rows as a viewer meets them: `Playlist` is drawn with a theme, a list and a window width,
 * and then its words, buttons, pictures and icons are read or pressed. `wear` sets the theme and
 * is called before `show` draws. Where a press leads is read from `screen.went`, which holds the
 * navigation calls, and from a spy on `browser.open` for ways out of the app. Cache, storage and
 * back-end answers are set anew before each test, so that none leans on another.
 */
import { createElement } from 'react';
import { beforeEach, expect, it, vi } from 'vitest';
import { answerWith } from '../../tests/unit/backEnd';
import { openScreen } from '../../tests/unit/screen';
import { soon } from '../../tests/unit/time';
import { beViewer } from '../../tests/unit/viewer';
import { wear } from '../../tests/unit/wear';
import { queryClient } from '../core/data/client';
import { useAppNavigation } from '../routes/navigation';
import type { ContentRecord, PlaylistRecord, ThemeConfig } from '../services/records';
import { browser } from '../platform/browser';
import { NativeStorage } from '../services/store/NativeStorage';
import { RowPlaces } from './LazyRows';
import { Playlist } from './Playlist';
import type { RowProps } from './RowProps';

/**
 * The duration of 100 seconds is what the tables expect as `01:40`. The two thumbnails differ in
 * name, so that a test can tell whether the wide or the tall one was drawn.
 */
const known = {
  type: 'video',
  horizontalThumbnail: '/media/h.webp',
  verticalThumbnail: '/media/v.webp',
  genres: ['Drama', 'Sea'],
  videoMetadata: { duration: 100 },
};
const ferry = {
  ...known,
  _id: 'ferry',
  title: 'Ferry',
  description: 'Nobody sleeps.',
  videoviews: 3,
  userInfo: { _id: 'mira', name: 'Mira', img: '/media/mira.webp' },
};
/**
 * One item for each kind that cards treat differently: a film with everything, a series, a news
 * item whose summary stands where others have a description, and a film without a picture, whose
 * name is shown even if the row asks for no names. The series has a season because a hero would
 * leave it out otherwise.
 */
const films: ContentRecord[] = [
  ferry,
  { ...known, _id: 'salt', title: 'Salt', type: 'series', seasons: [{ _id: 'one', content: [] }] },
  { ...known, _id: 'flood', title: 'Flood', isNews: true, newsSummary: 'It rains.' },
  // Nobody has made a picture of it.
  { _id: 'mill', title: 'Mill', type: 'video' },
];

const PHONE = 390;
const DESKTOP = 1280;
type Shown = Partial<PlaylistRecord>;
/**
 * Whatever a case gives in `playlist` replaces the fields of a list of four films, and `row` is
 * spread last, so a case names only what it is about.
 */
function show(playlist: Shown, row: Partial<RowProps> = {}, width = PHONE) {
  const list = { _id: 'new', name: 'New films', content: films, ...playlist } as PlaylistRecord;
  // `useAppNavigation` is a hook and has to run while the screen is being drawn, so a function is
  // handed over and not a finished element.
  return openScreen(() => createElement(Playlist, { playlist: list, navigation: useAppNavigation(), ...row }), {}, width);
}

beforeEach(async () => {
  // Spies of the previous test are undone first; in the opposite order this would also undo the
  // silenced console.
  vi.restoreAllMocks();
  for (const level of ['log', 'error'] as const) vi.spyOn(console, level).mockImplementation(() => undefined);
  // The client is shared by the tests here, so a cached answer would outlive its test. The two
  // cases about Mira's followers, for example, ask the same address and expect different answers.
  queryClient.clear();
  await NativeStorage.cleanDB();
  await answerWith({});
  await beViewer('asha');
});

// Each case gives theme, list, row and width, then three strings with what is to be seen: the
// lines of text, the names of the buttons, and the pictures followed by the icons. Order counts in
// all three, so a part that moves within a card fails just like one that is missing.
it.each<[Partial<ThemeConfig>, Shown, Partial<RowProps>, number, string, string, string]>([
  [
    {},
    { showName: true, showDescription: true, showGenre: true, showTime: true },
    {},
    PHONE,
    'New films | See more | Ferry | Nobody sleeps. | Drama ᐧ Sea | 01:40 | Series | Salt | Drama ᐧ Sea | 01:40 | Flood | It rains. | Drama ᐧ Sea | 01:40 | Mill',
    'New filmsSee more | New films | More from New films | Video tileFerry | Video title | Video tileSalt | Video title | Video tileFlood | Video title | Video tileMill | Video title',
    'v v v badge vertical',
  ],
  [
    {},
    { type: 'top 10' },
    {},
    PHONE,
    'New films | See more | 1 | 2 | 3 | Mill | 4',
    'New filmsSee more | New films | More from New films | Video tileFerry | Video tileSalt | Video tileFlood | Video tileMill',
    'v v v vertical',
  ],
  [
    { badges: { top10: '/media/ten.webp' } },
    { type: 'top 10', showHorizontal: true },
    { showMore: true },
    DESKTOP,
    'New films | Mill',
    'New films | New films | Video tileFerry | Video tileSalt | Video tileFlood | Video tileMill',
    'h h h horizontal',
  ],
  [
    { alias: { genrePlaylist: 'Moods' } },
    { type: 'genres', content: [{ _id: 'sea', name: 'Sea', title: '', isGenre: true }] },
    {},
    PHONE,
    'Moods | Sea',
    'Moods | Video tileSea',
    '',
  ],
  [
    { contentComponents: { videoCard: 5 } },
    { showName: true },
    {},
    DESKTOP,
    'New films | Ferry | Series | Salt | Flood | Mill',
    'New films | New films | Video titleFerry | Video title | Video titleSalt | Video title | Video titleFlood | Video title | Video titleMill | Video title',
    'v v badge v vertical',
  ],
  [
    { creatorMode: true },
    {},
    {},
    PHONE,
    'New films | See more | Ferry | Mira | 3 views | Series | Mill | Unknown Creator | 0 views',
    'New filmsSee more | New films | More from New films | Video tileFerry | Ferry by Mira | Video tileSalt | Video tileFlood | Video tileMill | MillUnknown Creator0 views',
    'v v v badge vertical',
  ],
  [
    { creatorMode: true },
    {},
    {},
    DESKTOP,
    'New films | Ferry | Mira | 3 | 01:40 | Series | Mill | Unknown Creator',
    'New films | New films | Video titleFerry | Mira | FerryMira | Video tileSalt | Video tileFlood | Video titleMill | MillUnknown Creator',
    'v mira v v badge vertical horizontal eye clock',
  ],
  [
    { creatorMode: true, creatorType: 1 },
    { numberOfCardsForApp: 1 },
    {},
    PHONE,
    'New films | See more | Ferry | Mira | 3 | 01:40 | Series | Mill | Unknown Creator',
    'New filmsSee more | New films | More from New films | Video tileFerry | Ferry by Mira | Video tileSalt | Video tileFlood | Video tileMill | MillUnknown Creator',
    'v mira v v badge vertical horizontal eye clock',
  ],
  [
    { creatorMode: true },
    { content: [{ ...films[1]!, userInfo: ferry.userInfo }] },
    {},
    PHONE,
    'New films | Series | Salt | Mira | 0 views',
    'New films | Video tileSalt | Salt by Mira',
    'v',
  ],
  [
    {},
    { showName: true, showDescription: true, showGenre: true, showTime: true },
    { isHero: true },
    DESKTOP,
    'New films | Ferry | Nobody sleeps. | Drama ᐧ Sea | 01:40 | Salt | Drama ᐧ Sea | 01:40 | Flood | It rains. | Drama ᐧ Sea | Mill',
    'FerryNobody sleeps.Drama ᐧ Sea01:40 | SaltDrama ᐧ Sea01:40 | FloodIt rains.Drama ᐧ Sea | Mill',
    'h h h horizontal',
  ],
  [
    {},
    { showName: true, showDescription: true, showGenre: true, showTime: true, heroPlaylistType: 'default' },
    { isHero: true },
    PHONE,
    'New films | Ferry | Nobody sleeps. | Drama ᐧ Sea | 01:40 | Series | Salt | Drama ᐧ Sea | 01:40 | Flood | It rains. | Drama ᐧ Sea | 01:40 | Mill',
    'Video thumbnail Ferry | Video title | Video thumbnail Salt | Video title | Video thumbnail Flood | Video title | Video thumbnail Mill | Video title',
    'v v badge v vertical',
  ],
  [
    {},
    { showHorizontal: true },
    { isHero: true },
    PHONE,
    'New films | Series | Mill',
    'Video thumbnail Ferry | Video thumbnail Salt | Video thumbnail Flood | Video thumbnail Mill | Slide 1 of 4 | Slide 2 of 4 | Slide 3 of 4 | Slide 4 of 4',
    'h h badge h horizontal',
  ],
  [
    { creatorMode: true },
    {},
    { isHero: true, visibleName: false },
    PHONE,
    '3 | 01:40 | Ferry | Mira | 01:40 | Salt | Unknown Creator | 01:40 | Flood | Unknown Creator | Mill | Unknown Creator',
    'Video thumbnail Ferry | Mira | FerryMira | Video thumbnail Salt | SaltUnknown Creator | Video thumbnail Flood | FloodUnknown Creator | Video thumbnail Mill | MillUnknown Creator',
    'v mira v horizontal v horizontal vertical horizontal eye clock clock clock',
  ],
  [
    {},
    { showName: true, showDescription: true, content: films.slice(0, 1) },
    { isHero: true },
    700,
    'New films | Ferry | Nobody sleeps.',
    'FerryNobody sleeps.',
    'h',
  ],
  [
    { creatorMode: true },
    { showHorizontal: true, numberOfCardsForApp: 2, content: [{ ...films[1]!, userInfo: ferry.userInfo }] },
    {},
    PHONE,
    'New films | Series',
    'New films | Video tileSalt',
    'h',
  ],
])('with %j, the list %j as a row %j in a window %d wide', async (theme, playlist, row, width, ...seen) => {
  wear(theme);
  const screen = show(playlist, row, width);
  // Shortens a picture to its file name without the ending, so `/media/h.webp` becomes `h`. A
  // picture whose source is inline data has no such name and counts as `badge`.
  const pictures = () => screen.views('img').map(({ src }) => (src.startsWith('data:') ? 'badge' : /(\w+)(\.webp)?$/.exec(src)![1]));
  const shown = () => [screen.lines().join(' | '), screen.buttons().join(' | '), [...pictures(), ...screen.icons()].join(' ')];
  await soon(() => expect(shown()).toEqual(seen));
});

/**
 * A list with a single film in it. The given fields replace those of an ordinary one, so each case
 * shows just what makes its item lead elsewhere.
 */
const one = (item: Partial<ContentRecord>): Shown => ({ content: [{ ...known, _id: 'one', title: 'One', ...item }] });
/**
 * The id joins the kind, the item and the list it was opened from: `v-one-new` is the video `one`
 * in the list `new`, and a series begins with `s`. The titles are made fit for an address, so `New
 * films` turns into `new-films`.
 */
const PAGE = ['push', 'content', { id: 'v-one-new', title: 'one' }];
const MORE = ['push', 'browse', { id: 'new', title: 'new-films' }];
/** The desktop's plain card. */
const PLAIN = { contentComponents: { videoCard: 5 } };
const CREATORS = { creatorMode: true };

// A case names what is pressed, the button's accessible name, the list and the one navigation call
// expected. Where that is `undefined` the press must do nothing, as with a film that plays already
// or is just being opened.
it.each<[string, string, Shown, unknown, Partial<RowProps>?, Partial<ThemeConfig>?, number?]>([
  ['a film', 'Video tileOne', one({}), PAGE],
  ['its words', 'Video title', { ...one({}), showName: true }, PAGE],
  ['a series', 'Video tileOne', one({ type: 'series' }), ['push', 'content', { id: 's-one-new', title: 'one' }]],
  ['a genre', 'Video tileOne', one({ isGenre: true, name: 'Sea' }), ['push', 'browse', { id: 'one_gn', title: 'sea' }]],
  ['a reel', 'Video tileOne', one({ isReel: true }), ['push', 'reels', { reelId: 'one' }]],
  [
    'a short series',
    'Video tileOne',
    one({ isReel: true, isShortReel: true }),
    ['navigate', 'shorts-reels', expect.objectContaining({ id: 'one' })],
  ],
  ['what plays already', 'Video tileOne', one({}), undefined, { playIcon: 'one' }],
  ['what is being opened', 'Video tileOne', one({}), undefined, { selectedContentId: 'one' }],
  ['an advert that leads nowhere', 'Video tileOne', one({ link: '' }), undefined],
  ['the title over a list', 'New films', {}, MORE],
  ['the way to all of it', 'More from New films', {}, MORE],
  ['a plain card', 'Video titleOne', one({}), PAGE, {}, PLAIN, DESKTOP],
  ['a plain card of what plays already', 'Video titleOne', one({}), undefined, { playIcon: 'one' }, PLAIN, DESKTOP],
  ['a plain card of what is being opened', 'Video titleOne', one({}), undefined, { selectedContentId: 'one' }, PLAIN, DESKTOP],
  ['a slide', 'Video thumbnail One', one({}), PAGE, { isHero: true }],
  ['a desktop’s slide', 'One', one({}), PAGE, { isHero: true }, {}, DESKTOP],
  ['a creator’s film', 'Video tileOne', one({}), PAGE, {}, CREATORS],
  ['the one who made it', 'Ferry by Mira', { content: [ferry] }, ['navigate', 'creator', { creatorId: 'mira' }], {}, CREATORS],
])('a press on %s leads where it belongs', async (_what, name, playlist, way, row, theme, width) => {
  // Ways out of the app are watched as well, so a press that opens an outside address can't pass
  // for one that leads nowhere.
  const outside = vi.spyOn(browser, 'open').mockResolvedValue(undefined);
  wear(theme);
  const screen = show(playlist, row, width);
  await soon(() => screen.press(name));
  // Compares the whole list of calls: a press that navigates twice, say from the card and again
  // from something inside it, fails too.
  expect([screen.went, outside.mock.calls]).toEqual([way ? [way] : [], []]);
});

it('a picture that does not come leaves the name in its place', () => {
  wear();
  const screen = show({ content: [ferry] });
  expect(screen.lines()).not.toContain('Ferry');
  // The failure of the image is reported by hand, through the handler that the card gave it. The
  // name was not among the lines before, because this row doesn't ask for names.
  screen.views('img')[0]!.onError({ currentTarget: { style: {} } });
  return soon(() => expect(screen.lines()).toContain('Ferry'));
});

// The viewer signed in before each test is `asha`, so the list of followers alone decides which
// label is right.
it.each([
  ['Subscribe', []],
  ['Subscribed', ['asha']],
])('the card of a creator says "%s" where %j follow them, and leads to them', async (label, subscriberIds) => {
  wear({ creatorMode: true });
  const mira = { _id: 'mira', name: 'Mira', creator: { subscribers: { subscriberIds } } };
  // The back end answers with the same record that the list item carries, so both agree on who
  // follows her.
  await answerWith({ 'GET users/creator/mira': mira });
  const screen = show({ type: 'trending-creators', content: [{ _id: 'c', title: '', creatorDetails: mira }] } as never);
  await soon(() => expect(screen.lines()).toEqual(['New films', 'Mira', label]));
  // What is done steps back behind what can be done.
  const [ground] = screen.views('LinearGradient')[0]!.colors;
  // Compares two booleans, so each case checks something: the grey has to be there for
  // `Subscribed` and must not be there for `Subscribe`.
  expect(ground === '#696969').toBe(label === 'Subscribed');
  expect(screen.buttons()).toContain(`${label} to Mira`);
  screen.press('Mira');
  expect(screen.went).toEqual([['navigate', 'creator', { creatorId: 'mira' }]]);
});

it('a host of its own answers for its cards, and hears of each that opens', () => {
  wear();
  const heard = vi.fn();
  const held = show({ ...one({}), showName: true }, { onLongPress: heard });
  // The picture and the words below it are two buttons, and a long press on either has to hand
  // over the same item.
  for (const name of ['Video tileOne', 'Video title']) held.part(name, 'onLongPress').onLongPress();
  expect(heard.mock.calls.map(([, item]) => item._id)).toEqual(['one', 'one']);
  heard.mockClear();
  show(one({}), { onPress: heard }).press('Video tileOne');
  expect(heard.mock.lastCall).toMatchObject([{ _id: 'one' }, 'video']);
  show(one({}), { beforeContentNavigation: heard }).press('Video tileOne');
  // One call came from `onPress` and one from `beforeContentNavigation`, counted since the mock
  // was cleared. A host that heard of one press twice would make it three.
  expect(heard).toHaveBeenCalledTimes(2);
});

// The same advert in three layouts: an ordinary row, a row of sponsors' cards and a single banner.
// Each names its button differently, but all have to ask the same question.
it.each<[string, Partial<ThemeConfig>, Shown, Partial<ContentRecord>]>([
  ['Video tileSoap', {}, {}, {}],
  ['Soap', { screens: { thirdPartyLinks: true } }, { type: 'multiBannerAds', numberOfCardsForApp: 1 }, {}],
  ['Video thumbnail Soap', { multiBannerAds: true }, { type: 'multiBannerAds', layout: 'single' }, {}],
])('an advert, "%s", asks before it leads out of the app', async (name, theme, playlist) => {
  const outside = vi.spyOn(browser, 'open').mockResolvedValue(undefined);
  wear(theme);
  const screen = show({ content: [{ ...known, _id: 'soap', title: 'Soap', link: 'https://soap.example' }], ...playlist });
  screen.press(name);
  await soon(() => expect(screen.words()).toContain('https://soap.example'));
  expect(screen.views('img')[0]!.src).toMatch(/media\/[hv]\.webp/);
  screen.press('No');
  // After a refusal the question is gone, and the next press has to ask again instead of
  // remembering the answer.
  expect(screen.words()).not.toContain('https://soap.example');
  screen.press(name);
  screen.press('Yes');
  expect(screen.words()).not.toContain('https://soap.example');
  // There is one call although the card was pressed twice, since the refused press opened nothing.
  // `went` stays empty because the advert leads to no page of the app.
  expect([outside.mock.calls, screen.went]).toEqual([[['https://soap.example']], []]);
});

// The number is the `autoplay` that the carousel gets, in milliseconds, while a list gives its
// `delay` in seconds: 7 becomes 7000, and no delay at all becomes 3000. Zero means that the row
// stands still, which holds without `autoMove` even if a delay is set, and with a single item even
// if `autoMove` is.
it.each<[string, Shown, Partial<RowProps>, number, Partial<ThemeConfig>?]>([
  ['by itself', { autoMove: true, delay: 7 }, {}, 7000],
  ['after the usual time', { autoMove: true }, {}, 3000],
  ['only when its customer wants that', { delay: 7 }, {}, 0],
  ['only when there is more than the window shows', { autoMove: true, content: films.slice(0, 1) }, {}, 0],
  ['as a hero', { autoMove: true, delay: 7 }, { isHero: true }, 7000],
  ['as a hero, not around one slide', { autoMove: true, content: films.slice(0, 1) }, { isHero: true }, 0],
  ['as banners', { type: 'multiBannerAds', layout: 'single', autoMove: true, delay: 7 }, {}, 7000, { multiBannerAds: true }],
  ['as still banners', { type: 'multiBannerAds', layout: 'single', delay: 7 }, {}, 0, { multiBannerAds: true }],
])('a row moves %s', (_how, playlist, row, delay, theme) => {
  wear(theme);
  // Matching against an array of one also requires that the row draws exactly one carousel.
  expect(show(playlist, row).views('Carousel')).toMatchObject([{ autoplay: delay }]);
});

it('a hero shows the slide whose dot is pressed, and stops when it is asked to', () => {
  wear();
  const screen = show({ autoMove: true, delay: 7, showHorizontal: true }, { isHero: true });
  // Collects the names of all selected buttons on each call, so a dot that keeps its mark after
  // another was pressed would show up as a second name.
  const chosen = () => screen.buttons().filter((name) => screen.part(name).accessibilityState?.selected);
  expect(chosen()).toEqual(['Slide 1 of 4']);
  screen.press('Slide 3 of 4');
  expect(chosen()).toEqual(['Slide 3 of 4']);
  screen.press('Stop the slides');
  expect(screen.views('Carousel')).toMatchObject([{ autoplay: 0 }]);
  screen.press('Let the slides move');
  // Once allowed to move again, the slides go back to the 7 seconds of their list and not to the
  // usual 3.
  expect(screen.views('Carousel')).toMatchObject([{ autoplay: 7000 }]);
});

it('the whole of a top 10 counts on', async () => {
  wear();
  // The film without a picture is left out here, because its name would stand among the numbers.
  const screen = show({ type: 'top 10', content: films.slice(0, 3) }, { vertical: true });
  await soon(() => expect(screen.lines()).toEqual(['1', '2', '3']));
});

it('banners have a dot each', () => {
  wear({ multiBannerAds: true });
  const screen = show({ type: 'multiBannerAds', layout: 'single', content: films.slice(0, 2) });
  screen.press('Slide 2 of 2');
  // Looks at both dots, since the first one also has to lose its mark.
  expect([1, 2].map((place) => screen.part(`Slide ${place} of 2`).accessibilityState.selected)).toEqual([false, true]);
});

it('a hero leaves out a series that has no season, and words that nobody wants', () => {
  wear();
  // Its `type` is still `video`, as in `known`; what sets it apart from a film that a hero shows
  // is the empty list of seasons.
  const none = { ...known, _id: 'none', title: 'None', seasons: [] };
  const wide = show({ showHorizontal: true, content: [ferry, none] }, { isHero: true });
  expect(wide.buttons()).not.toContain('Video thumbnail None');
  const tall = show({ heroPlaylistType: 'default', content: [ferry] }, { isHero: true });
  // The list sets none of the flags for name, description, genre or time, so the row's own title
  // is the only text left, and the words below the slide are no button either.
  expect([tall.lines(), tall.buttons()]).toEqual([['New films'], ['Video thumbnail Ferry']]);
});

it('a desktop’s hero stops too', () => {
  wear();
  // Needs no `showHorizontal`, unlike the phone's hero above: in a window this wide the button is
  // there without it.
  const screen = show({ autoMove: true, delay: 7 }, { isHero: true }, DESKTOP);
  screen.press('Stop the slides');
  expect(screen.views('Carousel')).toMatchObject([{ autoplay: 0 }]);
});

it('a sponsor’s own picture comes before those of a film', () => {
  wear({ screens: { thirdPartyLinks: true } });
  // Has four pictures to choose from, of which `file` has to win over the small one and over both
  // thumbnails that `known` brings along.
  const soap = { ...known, _id: 'soap', title: 'Soap', file: '/media/soap.webp', thumbnail: '/media/small.webp' };
  const screen = show({ type: 'multiBannerAds', numberOfCardsForApp: 1, content: [soap] });
  expect(screen.views('img')).toMatchObject([{ src: '/media/soap.webp' }]);
});

it('a plain card says how far it was seen only where the row wants that', () => {
  wear(PLAIN);
  // Gathers the value of each progress bar on the screen; views without one add nothing, so an
  // empty list means that no bar was drawn. With a duration of 100, a film left at 30 seconds has
  // been seen to 30 percent.
  const bars = (row: object) =>
    show(one({ currentTime: 30 }), row, DESKTOP)
      .views('View')
      .flatMap((view) => view['aria-valuenow'] ?? []);
  expect([bars({}), bars({ showProgressBar: true })]).toEqual([[], [30]]);
});

it('a card shows that it is opening, and that it plays', () => {
  wear();
  const parts = (row: object) => show(one({}), row).views('View');
  // The sign of opening is recognised only by the views it adds, so the card is compared with the
  // same one at rest.
  expect(parts({ selectedContentId: 'one' }).length).toBeGreaterThan(parts({}).length);
  const playing = (row: object) => parts(row).some(({ accessibilityLabel }) => accessibilityLabel === 'Playing Video');
  expect([playing({}), playing({ playIcon: 'one' })]).toEqual([false, true]);
});

it('the settings of a list that the app makes by itself count for it', () => {
  // The theme's settings for `continueWatching` reach the list whose id is `continue_watching`,
  // and their delay of 9 goes before the 7 that the list itself carries.
  wear({}, { defaultPlaylists: { continueWatching: { delay: 9 } } } as never);
  expect(show({ _id: 'continue_watching', autoMove: true, delay: 7 }).views('Carousel')).toMatchObject([{ autoplay: 9000 }]);
});

it('a row that is built anew starts where it stood, and at its beginning when that card has gone', () => {
  wear();
  // Lives outside the screens, so it outlasts each of them: `stand` draws a fresh row each time,
  // and this map is the one thing they have in common.
  const places = new Map<string, string>();
  const stand = (content = films) =>
    openScreen(() => createElement(RowPlaces, { value: places }, createElement(Playlist, { playlist: { _id: 'new', name: '', content } })));
  const firstOf = (screen: ReturnType<typeof stand>) => screen.views('Carousel')[0]!;
  // Place 2 is `flood`, and the row is found again by that film, not by the number. Without the
  // first film it starts at 1, where `flood` then stands; in a list of only the first two, `flood`
  // is missing and the row starts at 0.
  firstOf(stand()).onSnapToItem(2);
  expect(firstOf(stand())).toMatchObject({ firstItem: 2 });
  expect(firstOf(stand(films.slice(1)))).toMatchObject({ firstItem: 1 });
  expect(firstOf(stand(films.slice(0, 2)))).toMatchObject({ firstItem: 0 });
  firstOf(stand()).onSnapToItem(0);
  // A row at its beginning needs no entry, so going back to place 0 removes the one that was kept.
  expect(places.size).toBe(0);
});
