/*
 * Draws the whole content page over canned back end answers and compares the texts, buttons, icons
 * and navigation steps that come out. A test first sets the answers and the theme, then opens the
 * screen, waits with `soon` until the page has arrived, and presses buttons by their accessible
 * names. Answers are keyed by method and path, and a test may change that object later to let the
 * same request end differently. The query cache, the stores and the signed-in viewer are shared by
 * all tests, so they are set anew before each one.
 */
import { createElement } from 'react';
import { beforeEach, expect, it, vi } from 'vitest';
import { answerWith } from '../../tests/unit/backEnd';
import { openScreen } from '../../tests/unit/screen';
import { soon } from '../../tests/unit/time';
import { beViewer } from '../../tests/unit/viewer';
import { wear } from '../../tests/unit/wear';
import { dataStore } from '../core/context/dataStore';
import { queryClient } from '../core/data/client';
import { ContinueWatchingContext } from '../core/lists/ContinueWatchingContext';
import { documents } from '../platform/documents';
import type { ThemeConfig } from '../services/records';
import { NativeStorage } from '../services/store/NativeStorage';
import ContentScreen from './ContentScreen';

// The header is reduced to one text, so a wide page shows "Top bar" as its first line and no other
// header content gets into the compared lists.
vi.mock('../chrome/header/Header', () => ({ Header: () => createElement('Text', null, 'Top bar') }));

/**
 * Each value is chosen to be recognisable once it is formatted: 600 seconds become "10:00", 4.26
 * becomes "4.3", and the title gets its capital only on the page. `views` and `videoviews` differ
 * on purpose, since layout 4 prints the 7 and the creator layouts print the 12.
 */
const ferry = {
  _id: 'ferry',
  title: 'night ferry',
  type: 'video',
  playable: true,
  description: 'Nobody sleeps.',
  genres: ['Drama', 'Sea'],
  ageRating: '12+',
  releaseDate: '2024-02-02',
  videoMetadata: { duration: 600 },
  totalRating: 4.26,
  views: 7,
  videoviews: 12,
  trailerUrl: '/media/trailer.mp4',
  attachments: [{ url: 'https://files.example/map.pdf' }],
  casts: [{ _id: 'anna', name: 'Anna', designation: 'Captain' }],
  userInfo: { _id: 'mira', name: 'Mira' },
};
/**
 * The first season claims six episodes but brings five, which leaves one to be fetched. Only
 * "Ford" has a date, a length and a position, 50 of 100 seconds, so it alone reads as half
 * watched. The second season has neither title nor total: it is called "Season 2" after its place
 * and offers nothing more to load.
 */
const rivers = {
  _id: 'rivers',
  title: 'Two Rivers',
  type: 'series',
  playable: true,
  seasons: [
    {
      _id: 'one',
      title: 'Upper course',
      totalEpisodes: 6,
      content: ['Source', 'Ford', 'Mill', 'Weir', 'Lock'].map((title, place) => ({
        _id: `e${place + 1}`,
        title,
        type: 'video',
        ...(title === 'Ford' && { releaseDate: '2024-02-02', videoMetadata: { duration: 100 }, currentTime: 50 }),
      })),
    },
    { _id: 'two', content: [{ _id: 'back', title: 'Back', type: 'video' }] },
  ],
};
/**
 * The list shown below the title. Its status of 1 matters: with 0 the same list stays hidden.
 */
const more = { _id: 'more', name: 'More of it', status: 1, content: [{ _id: 'salt', title: 'Salt', type: 'video' }] };
const DETAILS = 'POST zemblo/drives/videos/v-ferry-tonight';
/**
 * Answers for the film's address, whatever content is passed in. Tests spread this into larger
 * sets, where a key written after the spread replaces the one from here.
 */
const page = (content: object, playlist: object = more) => ({
  [DETAILS]: { content, recommendations: { playlist } },
  'GET channels': [{ _id: 'films', name: 'Films' }],
});
const open = (width?: number, id = 'v-ferry-tonight') => openScreen(ContentScreen, { id }, width);

// The spies are restored first, because doing it after the loop would bring the real console back.
// The rest empties what outlives a single test: cached answers, the list of started titles, the
// interaction flag and the device storage. The viewer is signed in last, after the storage was
// wiped.
beforeEach(async () => {
  vi.restoreAllMocks();
  for (const level of ['log', 'error'] as const) vi.spyOn(console, level).mockImplementation(() => undefined);
  queryClient.clear();
  ContinueWatchingContext.get().setContinueWatchingPlaylist({ _id: 'continue_watching', name: '', content: [] } as never);
  dataStore.set({ interaction: false } as never);
  await NativeStorage.cleanDB();
  await beViewer('asha');
});

/**
 * One width on either side of the limit between the narrow and the wide layout. The narrow pages
 * have a "Back" button, the wide ones have the top bar instead.
 */
const PHONE = 390;
const DESKTOP = 1280;

// Each row gives a theme, a window width, the expected lines and the expected buttons, both in
// reading order. An unset `rating` is not the same as `false`: layout 0 without it still has the
// Rating button but prints no "Rating: 4.3", while `false` in layout 2 takes the button away as
// well.
it.each<[Partial<ThemeConfig>, number, string, string]>([
  [
    { playerPage: 0 },
    PHONE,
    'U/A 12+ | 2024 ・ 10:00 | Night ferry | Nobody sleeps. | Drama | • | Sea | Trailer | My List | Rating | Share | Attachments | Cast | Anna | Captain | More of it | Salt',
    'Back | Play video | Video genre | Video genre | Trailer | Trailer | My List | My List | Rating | Rating | Share | Share | Attachments | AnnaCaptain | More of it | Video tileSalt',
  ],
  [
    { playerPage: 0, rating: true },
    DESKTOP,
    'Top bar | Night ferry | U/A 12+ | 2024 ・ 10:00 | Rating: 4.3 | Drama | • | Sea | Nobody sleeps. | Start Watching | Trailer | My List | Rating | Share | Attachments | Cast | Anna | Captain | More of it | Salt',
    'Video genre | Video genre | Play video | Trailer | Trailer | My List | My List | Rating | Rating | Share | Share | Attachments | AnnaCaptain | More of it | Video tileSalt',
  ],
  [
    { playerPage: 1, rating: true, alias: { parentalGuidance: 'From', crewCast: 'People', startWatching: 'Go', trailer: 'Clip' } },
    PHONE,
    'From 12+ | Night ferry | 2024 • 10:00 | Rating: 4.3 | Drama | • | Sea | Nobody sleeps. | Go | Clip | My List | Rating | Attachments | People | Anna | Captain | More of it | Salt',
    'Back | Share | Video genre | Video genre | Play video | Clip | Clip | My List | My List | Rating | Rating | Attachments | AnnaCaptain | More of it | Video tileSalt',
  ],
  [
    { playerPage: 2, rating: false },
    PHONE,
    'Night ferry | Included With | Start Watching | Trailer | My List | Nobody sleeps. | Drama | • | Sea | U/A 12+ | 2024 • 10:00 | Attachments | Cast | Anna | Captain | More of it | Salt',
    'Back | Share | Play video | Trailer | Trailer | My List | My List | Video genre | Video genre | Attachments | AnnaCaptain | More of it | Video tileSalt',
  ],
  [
    { playerPage: 3 },
    DESKTOP,
    'Top bar | U/A 12+ | Night ferry | 2024 • 10:00 | Drama | • | Sea | Nobody sleeps. | Trailer | Start Watching | My List | Rating | Attachments | Cast | Anna | Captain | More of it | Salt',
    'Video genre | Video genre | Trailer | Play video | My List | My List | Rating | Rating | Attachments | Share | AnnaCaptain | More of it | Video tileSalt',
  ],
  [
    { playerPage: 4, rating: true },
    PHONE,
    'Drama | Sea | 4.3 | 2024 | 7 | • 10:00 • | Trailer | Night ferry | U/A 12+ | Nobody sleeps. | Attachments | Cast | Anna | Captain | More of it | Salt',
    'Back | Play video | Drama | Sea | Rated 4.3. Rate this | Trailer | My List | Share | Attachments | AnnaCaptain | More of it | Video tileSalt',
  ],
  [
    { playerPage: 4, rating: true, likes: true },
    DESKTOP,
    'Top bar | Night ferry | 2024 | 7 | Drama | Sea | U/A 12+ | 10:00 | Rating: 4.3 | Nobody sleeps. | Trailer | Start Watching | Attachments | Cast | Anna | Captain | More of it | Salt',
    'Like | Drama | Sea | Trailer | Play video | My List | Share | Rating | Attachments | AnnaCaptain | More of it | Video tileSalt',
  ],
  [
    { creatorMode: true, playerPage: 1 },
    DESKTOP,
    'Top bar | Night ferry | Start Watching | Mira | Subscribe | My List | 12 Views | Trailer | Nobody sleeps. | Drama | • | Sea | 2024 • 10:00 | Cast | Anna | Captain | More of it | Salt | Unknown Creator',
    'Play video | Mira | Subscribe | My List | My List | Trailer | Trailer | Video genre | Video genre | Share | AnnaCaptain | More of it | Video titleSalt | SaltUnknown Creator',
  ],
  [
    { creatorMode: true, creatorType: 1, likes: true },
    PHONE,
    '12 | 10:00 | Night ferry | Trailer | Play now | Mira | Subscribe | 0 likes | Share | Add to list | Nobody sleeps. | Cast | Anna | Captain',
    'Back | Home | Trailer | Play now | Mira | Subscribe | 0 likes | Share | Add to list | AnnaCaptain',
  ],
  [
    { creatorMode: true, creatorType: 1 },
    DESKTOP,
    'Top bar | Night ferry | 12 | 10:00 | Trailer | Play now | Mira | Subscribe | Share | Add to list | Nobody sleeps. | Cast | Anna | Captain',
    'Trailer | Play now | Mira | Subscribe | Share | Add to list | AnnaCaptain',
  ],
])('a page with %j in a window %d wide says what is known, in its order, and offers what can be done', async (theme, width, ...seen) => {
  await answerWith(page(ferry));
  wear(theme);
  const screen = open(width);
  // Both lists are compared in one expectation, so the wait ends only when texts and buttons are
  // right at the same moment. `seen` holds the last two columns of the row.
  await soon(() => expect([screen.lines(), screen.buttons()].map((each) => each.join(' | '))).toEqual(seen));
  // The tab keeps the title as it was delivered, while the page writes it with a capital.
  expect(screen.tab()).toBe('night ferry');
});

// The same layouts for a title with no genres, date, length, cast or trailer address. No empty
// heading, separator or "Rating:" may be left over. A missing creator is still named, as "Unknown
// Creator", but can't be pressed, so that name is missing from the buttons.
it.each<[Partial<ThemeConfig>, number, string, string]>([
  [
    { playerPage: 0, rating: true },
    PHONE,
    'Salt | My List | Rating | Share',
    'Back | Play video | My List | My List | Rating | Rating | Share | Share',
  ],
  [
    { playerPage: 1, rating: true },
    DESKTOP,
    'Top bar | Salt | Start Watching | My List | Rating',
    'Play video | My List | My List | Rating | Rating | Share',
  ],
  [
    { playerPage: 2 },
    PHONE,
    'Salt | Included With | Start Watching | My List | Rating',
    'Back | Share | Play video | My List | My List | Rating | Rating',
  ],
  [
    { playerPage: 3 },
    DESKTOP,
    'Top bar | Salt | Start Watching | My List | Rating',
    'Play video | My List | My List | Rating | Rating | Share',
  ],
  [{ playerPage: 4, rating: true }, PHONE, 'Salt', 'Back | Play video | My List | Share'],
  [
    { creatorMode: true, playerPage: 1 },
    DESKTOP,
    'Top bar | Salt | Start Watching | Unknown Creator | My List | 0 Views',
    'Play video | My List | My List | Share',
  ],
  [
    { creatorMode: true, creatorType: 1 },
    PHONE,
    'Salt | Trailer | Play now | Unknown Creator | Share | Add to list',
    'Back | Home | Trailer | Play now | Share | Add to list',
  ],
])('a page with %j in a window %d wide says nothing of what is not known', async (theme, width, ...seen) => {
  // The list stays switched on and only loses its items, so its heading has to go because it is
  // empty and not because of its status. The zero views are sent explicitly: the creator layout
  // prints "0 Views", layout 4 prints no number.
  await answerWith(page({ _id: 'ferry', title: 'Salt', type: 'video', playable: true, views: 0 }, { ...more, content: [] }));
  wear(theme);
  const screen = open(width);
  await soon(() => expect([screen.lines(), screen.buttons()].map((each) => each.join(' | '))).toEqual(seen));
});

/**
 * What the player is opened with: the id of the page itself and the title in its address form,
 * "night ferry" turned into "night-ferry".
 */
const FILM = { id: 'v-ferry-tonight', title: 'night-ferry' };
const CREATORS = { creatorMode: true, creatorType: 1 };
// The last column is the one step expected: the kind of navigation, the route and its parameters.
// Both genres bear the name "Video genre" and the press lands on the second, hence "Sea". Ids are
// put together from parts: "salt" in the list "more" becomes "v-salt-more".
it.each<[string, Partial<ThemeConfig>, unknown[]]>([
  ['Play video', { playerPage: 0 }, ['navigate', 'watch', FILM]],
  ['Play video', { playerPage: 1 }, ['navigate', 'watch', FILM]],
  ['Play now', CREATORS, ['navigate', 'watch', FILM]],
  ['Trailer', { playerPage: 0 }, ['navigate', 'watch', { ...FILM, trailer: true }]],
  ['Trailer', { playerPage: 4 }, ['navigate', 'watch', { ...FILM, trailer: true }]],
  ['Video genre', { playerPage: 1 }, ['push', 'search', { data: { SearchedText: 'Sea' } }]],
  ['Drama', { playerPage: 4 }, ['push', 'browse', { id: 'g1_gn', title: 'drama' }]],
  ['Mira', CREATORS, ['navigate', 'creator', { creatorId: 'mira' }]],
  ['Home', CREATORS, ['reset', { index: 0, routes: [{ name: 'home' }] }]],
  ['AnnaCaptain', CREATORS, ['push', 'cast', { castId: 'anna', contentId: 'v-ferry-tonight' }]],
  ['Video tileSalt', { playerPage: 1 }, ['push', 'content', { id: 'v-salt-more', title: 'salt' }]],
])('a press on "%s" of a page with %j leads on', async (name, theme, way) => {
  // The film knows its genres by name only. The id in "g1_gn" can come from nowhere but this
  // answer.
  await answerWith({ ...page(ferry), 'GET genres': [{ _id: 'g1', name: 'Drama' }] });
  wear(theme);
  const screen = open(PHONE);
  // "Captain" belongs to the cast, near the end of the page. Once it is there, the buttons above
  // it can be pressed. Most tests below wait for it for the same reason.
  await soon(() => expect(screen.lines()).toContain('Captain'));
  screen.press(name);
  // The whole list is compared, so a second navigation caused by the same press would fail the
  // test.
  await soon(() => expect(screen.went).toEqual([way]));
});

it.each([
  ['My List', { playerPage: 1 }, 'check'],
  ['Add to list', CREATORS, 'checkmark'],
])('"%s" keeps the title for later, and takes it out again', async (name, theme, sign) => {
  // The first attempt is refused, to show that a failed save leaves the button as it was. The
  // object is kept at hand because its entries are exchanged further down.
  const answers: Record<string, unknown> = { ...page(ferry), 'POST ott/watch-later': 500 };
  const sent = await answerWith(answers);
  wear(theme);
  const screen = open(PHONE);
  await soon(() => expect(screen.lines()).toContain('Captain'));
  // The pressed state and the icon have to agree. Checking them together catches a button that
  // changes its sign but still tells a screen reader the old state.
  const becomes = (isKept: boolean) =>
    soon(() => expect([screen.part(name, 'aria-pressed')['aria-pressed'], screen.icons().includes(sign)]).toEqual([isKept, isKept]));
  screen.press(name);
  await soon(() => expect(screen.told).toEqual(['Something went wrong. Try again.']));
  await becomes(false);
  // Changed in place, so the screen that is already open gets the new answers. The path of the
  // DELETE names the viewer, the kind of title and its id: asha, video, ferry.
  Object.assign(answers, { 'POST ott/watch-later': true, 'DELETE ott/watch-later/asha/video/ferry': true });
  screen.press(name);
  // Two, because the refused attempt was sent as well. Waiting for the second request keeps the
  // next press from coming before this one has gone out.
  await soon(() => expect(sent.filter(({ name }) => name.startsWith('POST ott')).length).toBe(2));
  await becomes(true);
  screen.press(name);
  await soon(() => expect(sent.some(({ name }) => name.startsWith('DELETE'))).toBe(true));
  await becomes(false);
});

// Each of these presses needs an account: playing, keeping, rating and subscribing. The themes
// differ only so that the button in question is on the page.
it.each<[string, Partial<ThemeConfig>]>([
  ['Play video', { playerPage: 1 }],
  ['My List', { playerPage: 1 }],
  ['Rating', { playerPage: 1, rating: true }],
  ['Subscribe', { creatorMode: true, playerPage: 1 }],
])('"%s" leads a guest to the sign-in, and from there back to the title', async (name, theme) => {
  // Called without a name, this replaces the viewer from `beforeEach` with a guest.
  await beViewer();
  await answerWith(page({ ...ferry, playable: false }));
  wear(theme);
  const screen = open();
  await soon(() => expect(screen.lines()).toContain('Captain'));
  screen.press(name);
  await soon(() => expect(screen.went.at(-1)).toEqual(['navigate', 'login']));
  // The way back is stored as JSON text, hence the parsing. It holds the id and nothing else, so a
  // title or a position saved along with it would fail here.
  expect(JSON.parse((await NativeStorage.getItem<string>('lastTempUrl'))!)).toEqual({ id: FILM.id });
});

it('a title that its viewer has no right to is offered to them, and so are its episodes', async () => {
  await answerWith({
    ...page({ ...ferry, playable: false }),
    'POST zemblo/drives/videos/s-rivers-tonight': { content: { ...rivers, playable: false }, recommendations: {} },
  });
  wear({ playerPage: 1 });
  // Two screens are open at once from here on. Each keeps its own record of steps and offers,
  // which is why the results are compared in pairs.
  const film = open();
  await soon(() => expect(film.lines()).toContain('Captain'));
  film.press('Play video');
  const series = open(DESKTOP, 's-rivers-tonight');
  await soon(() => expect(series.lines()).toContain('Episodes'));
  series.press('Play S1E1 Source');
  // For an episode it is the series that is offered: the press was on S1E1, yet the offer carries
  // the id of the series page.
  expect([film.bill(), series.bill()]).toMatchObject([{ contentId: 'v-ferry-tonight' }, { contentId: 's-rivers-tonight' }]);
  expect([film.went, series.went]).toEqual([[], []]);

  // Once it was paid for, the same press plays it.
  await answerWith({ ...page(ferry), 'POST zemblo/drives/videos/s-rivers-tonight': { content: rivers, recommendations: {} } });
  // The new answers, with `playable` true, have to be in place before the payment ends, because
  // the page then learns from them that it may play.
  film.endPaying();
  // The press is repeated inside the wait. Until the new right has arrived, a press leads to no
  // navigation, so the step is recorded once, by the first press that is allowed to play.
  await soon(() => {
    film.press('Play video');
    expect(film.went).toEqual([['navigate', 'watch', FILM]]);
  });
  series.endPaying();
  await soon(() => {
    series.press('Play S1E1 Source');
    // An episode's id is made of its own id, that of its season and the series' id without its
    // "s-": e1, one and rivers-tonight give "e-e1-one-rivers-tonight".
    expect(series.went).toMatchObject([['navigate', 'watch', { id: 'e-e1-one-rivers-tonight' }]]);
  });
});

it.each([
  ['0 likes', '1 likes', PHONE, CREATORS],
  ['0 Likes', '1 Likes', DESKTOP, { creatorMode: true, playerPage: 1 }],
])('a heart, "%s", turns red when it is pressed', async (name, then, width, theme) => {
  await answerWith({ ...page(ferry), 'POST kesp/likes': true });
  wear({ ...theme, likes: true });
  const screen = open(width);
  await soon(() => expect(screen.lines()).toContain('Captain'));
  // Taken before the press, while the icon is still the outline. Afterwards the icon has another
  // name, so its colour could no longer be looked up under this one.
  const [before] = screen.colours('heart-outline');
  screen.press(name);
  await soon(() => expect(screen.colours('heart')).toHaveLength(1));
  expect(screen.colours('heart')).not.toEqual([before]);
  // The count is part of the button's name, so after the press it is found only as "1 likes" or "1
  // Likes".
  expect(screen.part(then, 'aria-pressed')['aria-pressed']).toBe(true);
});

// A rating of 0 counts as none: the star says "Rate this" and not "Rated 0. Rate this". Without
// that case a title nobody has rated would offer no way to begin.
it('a star asks for the first rating too', async () => {
  await answerWith(page({ ...ferry, totalRating: 0 }));
  wear({ playerPage: 4, rating: true });
  const screen = open(PHONE);
  await soon(() => expect(screen.buttons()).toContain('Rate this'));
});

it('a film that can be supported leads to the amounts', async () => {
  await answerWith(page({ ...ferry, donation: [{ _id: 'd', amount: 50 }] }));
  wear({ playerPage: 1 });
  const screen = open(PHONE);
  await soon(() => expect(screen.lines()).toContain('Donation'));
  screen.press('Donation');
  // Support opens the same dialog as a purchase. The flag is what tells the two apart.
  expect(screen.bill()).toMatchObject({ contentId: 'v-ferry-tonight', isDonationScreen: true });
});

it('the comments on a page are those on its title', async () => {
  const sent = await answerWith(page(ferry));
  wear({ playerPage: 1, commentSection: true, interaction: true } as never);
  const screen = open(PHONE);
  await soon(() => expect(screen.lines()).toContain('Captain'));
  // The request carries the content's own id, "ferry", and not the id from the route,
  // "v-ferry-tonight".
  await soon(() => expect(sent.map(({ name }) => name)).toContain('GET zemblo/content/interaction/ferry'));
});

it.each([
  ['v-ferry-tonight', 4],
  ['s-rivers-tonight', 2],
])('among creators the page of %s begins its comments with %d of them', async (id, count) => {
  // Five comments are delivered, more than either page shows at first, so the 4 and the 2 come
  // from the page and not from the answer.
  const comments = [1, 2, 3, 4, 5].map((place) => ({ _id: `c${place}`, userName: 'Ravi', message: `Remark ${place}` }));
  // The comments are given as functions, so each request gets a fresh Response. A body can be read
  // only once, and a shared one would fail its second reader.
  await answerWith({
    ...page(ferry),
    'POST zemblo/drives/videos/s-rivers-tonight': { content: rivers, recommendations: {} },
    'GET comments-v2/comments/ferry': () => Response.json({ totalComments: 5, comments }),
    'GET comments-v2/comments/rivers': () => Response.json({ totalComments: 5, comments }),
  });
  wear({ ...CREATORS, commentSection: true } as never);
  const screen = open(PHONE, id);
  await soon(() => expect(screen.lines().filter((line) => line.startsWith('Remark'))).toHaveLength(count));
});

it('a desktop has its seasons beside each other', async () => {
  await answerWith({ 'POST zemblo/drives/videos/s-rivers-tonight': { content: rivers, recommendations: {} } });
  wear({ playerPage: 1 });
  const screen = open(DESKTOP, 's-rivers-tonight');
  await soon(() => expect(screen.lines()).toContain('Ford'));
  // Read anew on each call, since the selection moves. The second season has no title and goes by
  // its number.
  const chosen = () => ['Upper course', 'Season 2'].map((name) => screen.part(name)['aria-selected']);
  expect(chosen()).toEqual([true, false]);
  screen.press('Season 2');
  // With no recommendations the episodes end the page, so the last two lines are the title and the
  // number of the second season's only episode.
  expect([chosen(), screen.lines().slice(-2)]).toEqual([
    [false, true],
    ['Back', 'S2E1'],
  ]);
});

it('a series goes on where it was left, and nothing small plays beside its page', async () => {
  // A position in the third episode. The series and season ids tie it to this page. The button
  // then says "Resume" and leads to e3, where it would otherwise start with e1.
  const left = { _id: 'e3', seriesId: 'rivers', seasonId: 'one', currentTime: 50 };
  ContinueWatchingContext.get().setContinueWatchingPlaylist({ _id: 'continue_watching', name: '', content: [left] } as never);
  dataStore.set({ showMiniPlayer: true });
  await answerWith({ 'POST zemblo/drives/videos/s-rivers-tonight': { content: rivers, recommendations: {} } });
  wear({ playerPage: 1 });
  const screen = open(PHONE, 's-rivers-tonight');
  await soon(() => expect(screen.lines()).toContain('Resume'));
  screen.press('Play video');
  expect(screen.went).toMatchObject([['navigate', 'watch', { id: 'e-e3-one-rivers-tonight' }]]);
  // The flag was set to true before the page opened, so only the page itself can have turned it
  // off.
  expect(dataStore.get().showMiniPlayer).toBe(false);
});

// The viewer is asha. Her own review makes the button say "Review", while one by ben alone makes
// it say "Logs".
it.each([
  ['Review', 'asha'],
  ['Logs', 'ben'],
])('where reviews are taken, the button says "%s" when %s has written one', async (name, _id) => {
  await answerWith({ ...page(ferry), 'GET zemblo/content/interaction/ferry': [{ user: { _id }, interaction: {} }] });
  wear({ playerPage: 1 });
  dataStore.set({ interaction: true } as never);
  const screen = open(PHONE);
  await soon(() => expect(screen.lines()).toContain(name));
});

it('a film tells who made it as they are called by now', async () => {
  // The film itself still carries the name "Mira". The separate answer about the creator has the
  // newer one, and that must win.
  await answerWith({ ...page(ferry), 'GET users/creator/mira': { _id: 'mira', name: 'Mira Rao' } });
  wear(CREATORS);
  const screen = open(PHONE);
  await soon(() => expect(screen.lines()).toContain('Mira Rao'));
});

it('a creator’s series shows its episodes', async () => {
  await answerWith({ 'POST zemblo/drives/videos/s-rivers-tonight': { content: rivers, recommendations: {} } });
  wear(CREATORS);
  const screen = open(PHONE, 's-rivers-tonight');
  await soon(() => expect(screen.lines()).toContain('Ford'));
});

// The film stays `playable` here, so the restriction has to outweigh the right to play. The notice
// takes its wording from the theme.
it.each<[number, string, Partial<ThemeConfig>]>([
  [PHONE, 'Play video', { playerPage: 1 }],
  [DESKTOP, 'Play video', { playerPage: 1 }],
  [PHONE, 'Play now', CREATORS],
])('in a window %d wide, what may not be shown here says so, and "%s" plays nothing', async (width, name, theme) => {
  await answerWith(page({ ...ferry, restricted: true }));
  wear({ ...theme, alias: { geoRestrictionText: 'Not in your country' } });
  const screen = open(width);
  await soon(() => expect(screen.lines()).toContain('Captain'));
  expect(screen.lines()).toContain('Not in your country');
  screen.press(name);
  expect(screen.went).toEqual([]);
});

it('a title that does not come says so, not before, and is asked for again', async () => {
  let answer: ((code: number) => void) | undefined;
  // Written after the spread, so it replaces the details from `page`. The request stays open until
  // the test calls `answer` with a status code.
  const answers: Record<string, unknown> = { ...page({}), [DETAILS]: () => new Promise((end) => (answer = end)) };
  await answerWith(answers);
  wear();
  const screen = open(PHONE);
  // `answer` is undefined until the request has gone out. Calling it too early throws, and the
  // wait tries again.
  await soon(() => answer!(404));
  // Looked at without waiting: the refusal hasn't reached the page yet, and a page that is still
  // loading shows shapes without any text.
  expect(screen.lines()).toEqual([]);
  await soon(() => expect(screen.lines()).toContain('No Content Available'));
  Object.assign(answers, page(ferry));
  screen.press('Try again');
  await soon(() => expect(screen.lines()).toContain('Night ferry'));
});

it.each([
  ['opens', true, []],
  ['can not be fetched', false, ['Failed to download the file']],
  ['can not be shown here', new Error('No app'), ['You may not have a proper app for viewing this content']],
])('an attachment %s', async (_how, answer, told) => {
  // The three rows are the three ways opening can end: true is silent, false means the file could
  // not be fetched, and a throw means that nothing on the device can show it.
  const opened = vi.spyOn(documents, 'open').mockImplementation(async () => {
    if (answer instanceof Error) throw answer;
    return answer;
  });
  await answerWith(page(ferry));
  wear({ playerPage: 1 });
  const screen = open(PHONE);
  await soon(() => expect(screen.lines()).toContain('Captain'));
  screen.press('Attachments');
  screen.press('map.pdf');
  // One press more, of a thumb that trembles.
  screen.press('map.pdf');
  await soon(() => expect(screen.lines()).not.toContain('map.pdf'));
  // One call for two presses. Only the first two arguments are compared, the address and the file
  // name taken from its end; whatever else is passed along doesn't matter here.
  expect([opened.mock.calls.length, opened.mock.lastCall!.slice(0, 2), screen.told]).toEqual([
    1,
    ['https://files.example/map.pdf', 'map.pdf'],
    told,
  ]);
});

it('a list that is switched off is not shown', async () => {
  await answerWith(page(ferry, { ...more, status: 0 }));
  wear({ playerPage: 1 });
  const screen = open();
  // The absence below means something only once the page is drawn. On an empty page it would hold
  // as well.
  await soon(() => expect(screen.lines()).toContain('Captain'));
  expect(screen.lines()).not.toContain('More of it');
});

it('a series shows one season, a few episodes at a time, each as far as it was seen', async () => {
  const LATER = 'GET series/v2/rivers/seasons/one';
  const answers: Record<string, unknown> = {
    'POST zemblo/drives/videos/s-rivers-tonight': { content: rivers, recommendations: {} },
    [LATER]: 404,
  };
  const sent = await answerWith(answers);
  wear({ playerPage: 1 });
  const screen = open(PHONE, 's-rivers-tonight');
  // Picks out the number lines of the episodes, such as "S1E2 • 2024 • 01:40", and so counts the
  // episodes on show.
  const episodes = () => screen.lines().filter((line) => /^S\dE/.test(line));
  await soon(() => expect(episodes()).toHaveLength(5));
  // "Ford" is the one episode with details: its 100 seconds read "01:40". An episode without them
  // has its bare number.
  expect([episodes()[1], screen.lines().slice(0, 3)]).toEqual(['S1E2 • 2024 • 01:40', ['Two Rivers', '2 Seasons', 'Start Watching']]);
  screen.press('Play S1E2 Ford, 50 % watched');
  // `splice(0)` returns the steps so far and empties the record, so each later check sees only
  // what came after it. The position of 50 seconds goes along to the player.
  expect(screen.went.splice(0)).toEqual([['navigate', 'watch', { id: 'e-e2-one-rivers-tonight', title: 'ford', currentTime: 50 }]]);

  screen.press('View More');
  // The first fetch is refused with a 404. The button has to remain, or the sixth episode could
  // not be reached any more.
  await soon(() => expect([screen.told, screen.lines().includes('View More')]).toEqual([['Something went wrong. Try again.'], true]));
  answers[LATER] = { content: [{ _id: 'e6', title: 'Mouth', type: 'video' }] };
  screen.press('View More');
  await soon(() => expect(episodes()).toHaveLength(6));
  // Pages count from zero: the five episodes that came with the series are page 0, so the sixth is
  // on page 1. The last request is taken because the refused one is in the record too.
  expect(sent.findLast(({ name }) => name === LATER)!.query).toMatchObject({ pageNumber: '1', pageSize: '5' });
  screen.press('View Less');
  expect(episodes()).toHaveLength(5);
  // They are here already.
  answers[LATER] = 404;
  screen.press('View More');
  // Any new request would now be refused and add a second message. The count of one, checked
  // without waiting, shows that the sixth episode was kept while it was folded away.
  expect([episodes().length, screen.told.length]).toEqual([6, 1]);
  screen.press('SourceS1E1');
  expect(screen.went.splice(0)).toMatchObject([['navigate', 'watch', { id: 'e-e1-one-rivers-tonight' }]]);

  // On a phone the seasons hide behind a button named after the current one. Pressing it brings up
  // the choices, where the first season has its own title.
  screen.press('Season 1');
  expect(['Upper course', 'Season 2'].map((name) => screen.part(name)['aria-selected'])).toEqual([true, false]);
  screen.press('Season 2');
  await soon(() => expect(episodes()).toEqual(['S2E1']));
  // Nor has it any of what was read of the other one.
  expect(screen.buttons()).not.toContain('View More');
  // The title of the first season stood only among the choices, so its absence shows that they
  // have closed.
  expect(screen.lines()).not.toContain('Upper course');
  screen.press('Play S2E1 Back');
  expect(screen.went).toEqual([['navigate', 'watch', { id: 'e-back-two-rivers-tonight', title: 'back' }]]);
});

// The two strings are the pictures and the icons, each in the order they are drawn. Layout 0 shows
// the upright picture alone on a phone and both on a desktop.
it.each<[Partial<ThemeConfig>, number, string, string]>([
  [{ playerPage: 0 }, PHONE, 'tall', 'arrow-back play videocam add star share attachment person'],
  [{ playerPage: 0 }, DESKTOP, 'wide tall', 'playIcon videocam add star share attachment person'],
  [{ playerPage: 1 }, PHONE, 'wide', 'arrow-back share playIcon videocam add star attachment person'],
  [{ playerPage: 1 }, DESKTOP, 'wide', 'playIcon videocam add star attachment share person'],
  [{ playerPage: 3 }, PHONE, 'wide', 'arrow-back share videocam playIcon add star attachment person'],
  [{ playerPage: 4, likes: true }, PHONE, 'tall', 'arrow-back play heart-outline eye videocam add share attachment person'],
  [{ playerPage: 4, likes: true }, DESKTOP, 'wide tall', 'heart-outline eye videocam playIcon add share attachment person'],
  [CREATORS, PHONE, 'quay deck wide', 'arrow-back eye clock person bell share-social-outline add person'],
  [CREATORS, DESKTOP, 'wide quay deck', 'eye clock person bell share-social-outline add person'],
])('a page with %j in a window %d wide shows its pictures and icons', async (theme, width, ...seen) => {
  const thumbnails = { horizontalThumbnail: '/media/wide', verticalThumbnail: '/media/tall' };
  // "mast" appears in none of the rows: the film isn't marked as portrait, so only the horizontal
  // previews are used.
  const previews = { horizontalPreviewThumbnails: ['/media/quay', '/media/deck'], verticalPreviewThumbnails: ['/media/mast'] };
  await answerWith(page({ ...ferry, ...thumbnails, ...previews }));
  wear(theme);
  const screen = open(width);
  // Keeps the name behind "/media/" and drops every picture from elsewhere, since an empty array
  // adds nothing in `flatMap`.
  const pictures = () => screen.views('img').flatMap(({ src }) => /^\/media\/(.*)/.exec(src)?.[1] ?? []);
  await soon(() => expect([pictures().join(' '), screen.icons().join(' ')]).toEqual(seen));
});

// The reverse of what each layout prefers: layout 0 leads with the upright picture on a phone and
// layout 1 with the wide one. With only the other kind at hand, the page has to fall back on it.
it.each([
  [0, 'horizontalThumbnail'],
  [1, 'verticalThumbnail'],
])('page %d of a title that has no other picture leads with its %s', async (playerPage, only) => {
  await answerWith(page({ ...ferry, [only]: '/media/only' }));
  wear({ playerPage });
  const screen = open(PHONE);
  await soon(() => expect(screen.views('img').map(({ src }) => src)).toContain('/media/only'));
});

it.each([
  [PHONE, 'quay', false],
  [PHONE, 'mast', true],
  [DESKTOP, 'mast', true],
])('in a window %d wide a press on the preview "%s" shows it large, until the next one', async (width, name, isPortrait) => {
  // `isPortrait` decides which of the two lists is used, "quay" or "mast". The null before "mast"
  // has to be skipped without leaving a gap or a broken picture.
  await answerWith(page({ ...ferry, isPortrait, horizontalPreviewThumbnails: ['quay'], verticalPreviewThumbnails: [null, 'mast'] }));
  wear(CREATORS);
  const screen = open(width);
  await soon(() => screen.press('Preview picture'));
  // Counts how often the picture is drawn: once as a preview, twice while the large one is open
  // over it.
  const shown = () => screen.views('img').filter(({ src }) => src.endsWith(name)).length;
  await soon(() => expect(shown()).toBe(2));
  screen.press('Close the picture');
  expect(shown()).toBe(1);
  screen.press('Preview picture');
  // The device's back action has to close the large picture just as its own button does.
  screen.back();
  expect(shown()).toBe(1);
});
