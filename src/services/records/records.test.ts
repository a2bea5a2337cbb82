/*
 * Gives the readers records as a back end might send them, whole or damaged, and compares what
 * comes out. A bad value should cost no more than its own place: a member is left out, a list
 * entry is dropped or a default stands in, and the record itself is refused where something it
 * needs is absent. The theme cases go a step further and hand the result of `configuration` to
 * `deriveLook`, whose defaults must fill what reading took away. `film` is shared and copied by
 * spreading, so no case changes it for another.
 */
import { expect, it } from 'vitest';
import { deriveLook } from '../../core/theme/deriveTheme';
import { configuration } from './configuration';
import { content, series } from './content';
import { coupon, listedOrder, order, packageRecord } from './orders';
import { deviceLimits } from './people';
import { channel, playlist } from './playlists';

const film = { _id: 'f1', title: 'Night Train', type: 'video' };

// 1767225600000 lies above the 1e10 of `moment` and becomes an ISO text; 1917 lies below it and
// becomes '1917'. Among the genres null and {} are dropped, while 7 stays as '7', since `text`
// takes finite numbers.
it.each([
  ['as it should be', film, film],
  ['null is missing', { ...film, description: null, seasons: null }, film],
  ['a wrong type is missing', { ...film, genres: 'Comedy', description: { en: 'A train' }, blurHash: 'L02rs' }, film],
  [
    'numbers are texts, and texts numbers, where they can be',
    { ...film, title: 1917, ageRating: 18, currentTime: '12.5' },
    { ...film, title: '1917', ageRating: '18', currentTime: 12.5 },
  ],
  [
    'switches and dates come in other forms',
    { ...film, isNews: 'false', live: '1', createdAt: 1767225600000, releaseDate: 1917 },
    { ...film, isNews: false, live: true, createdAt: '2026-01-01T00:00:00.000Z', releaseDate: '1917' },
  ],
  ['a bad entry costs its own place', { ...film, genres: ['Crime', null, 7, {}] }, { ...film, genres: ['Crime', '7'] }],
  ['what nobody has described stays', { ...film, ownField: { a: 1 } }, { ...film, ownField: { a: 1 } }],
  ['without an id', { title: 'Nobody' }, undefined],
  ['no record at all', 'film', undefined],
])('a film, %s', (_name, given, expected) => {
  // toEqual passes over members that are undefined, so a member left out and one set to undefined
  // count as the same here.
  expect(content(given)).toEqual(expected);
});

it('a channel keeps its rows, and they their films, beside damaged ones', () => {
  // The first two are no records and go. In row 'a' the film without an _id goes, in 'b' a content
  // that is no list becomes an empty one, and 'd' gets its content from `videos`.
  const rows = [
    null,
    'row',
    { _id: 'a', name: 'New', content: [film, null, { title: 'lost' }] },
    { _id: 'b', name: 'Old', content: 'none' },
    { _id: 'd', name: 'Alike', videos: [film] },
  ];
  expect(channel({ _id: 'c', name: 'Home', playlists: rows })?.playlists).toEqual([
    { _id: 'a', name: 'New', content: [film] },
    { _id: 'b', name: 'Old', content: [] },
    expect.objectContaining({ name: 'Alike', content: [film] }),
  ]);
});

it('a book keeps every page as it came, also of chapters without a name', () => {
  const pages = [{ text: { ops: [] }, image: { url: 'a.png' } }, 'plain words', { text: 'words' }];
  // The middle one has no _id and is dropped; the first has no title and stays.
  const chapters = [{ _id: 'a', pages }, { title: 'Between' }, { _id: 'b', title: 'One', pages }];
  expect(content({ ...film, type: 'book', content: chapters })?.content).toEqual([
    { _id: 'a', pages },
    { _id: 'b', title: 'One', pages },
  ]);
});

it('creators to follow and banners may have no id, and a person no name', () => {
  const creators = [{ creatorDetails: { _id: 'c1', name: 'Lena' }, isSubscribed: true }, { creatorDetails: { name: 'Sam' } }, null];
  // The first takes its _id from creatorDetails; the second has none there and gets '1', its index
  // in the list. toMatchObject also compares the length, so null must be gone.
  expect(playlist({ type: 'trending-creators', content: creators })?.content).toMatchObject([{ ...creators[0], _id: 'c1' }, { _id: '1' }]);
  expect(playlist({ type: 'multiBannerAds', content: [{ link: 'https://a.example' }] })?.content).toHaveLength(1);
  expect(content({ ...film, casts: [{ _id: 'p1' }] })?.casts).toEqual([{ _id: 'p1', name: '' }]);
});

it('a series has its name under all that screens look for', () => {
  expect(series({ _id: 's', seriesName: 'Night Train' })).toMatchObject({ title: 'Night Train', name: 'Night Train', seasons: [] });
});

it.each([
  ['lumen.example', 'https://lumen.example'],
  ['http://lumen.example/', 'http://lumen.example/'],
  ['/', '/'],
])('an app at %s is shared as one at %s', (appUrl, shared) => {
  expect(configuration({ _id: 'app', appUrl })?.appUrl).toBe(shared);
});

it('what a customer says of a list leaves it its titles', () => {
  const defaultPlaylists = { watchLater: { name: 'Mine', showHorizontal: true, content: [] } };
  // Laid over a list, an empty `content` would wipe out its titles, so it must not come through.
  expect(configuration({ _id: 'app', defaultPlaylists })?.defaultPlaylists).toEqual({ watchLater: { name: 'Mine', showHorizontal: true } });
});

it('a link at the foot needs no title where it has another name', () => {
  const links = [{ key: 'aboutUs', alias: 'Who we are', status: true }];
  expect(configuration({ _id: 'app', theme: { footerLinks: links } })?.theme?.footerLinks).toMatchObject(links);
});

it.each([
  ['none', null],
  ['a text', 'dark'],
  ['members that are null', { screens: null, iconText: null, alias: null, badges: null, palette: null, loginConfiguration: null }],
  [
    'members that are something else',
    { screens: [], iconText: 'Home', alias: 3, badges: ['a'], palette: 'red', sidebar: 'yes', bgConfig: 1 },
  ],
  [
    'colours that are none',
    { palette: ['#123456', null, {}, 7, 'url(x)'], gradient: ['#111', '#222', null, '#444', '#555'], bottomPanelColor: {} },
  ],
])('the app has a look with a theme of %s', (_name, theme) => {
  // The `!` holds because the _id is there: a bad theme must not cost the configuration.
  const { themeConfig, colorPallete, gradient } = deriveLook(configuration({ _id: 'app', theme })!, 'web');
  expect(Object.values(colorPallete).every((colour) => /^#[0-9a-f]{6}$/i.test(colour))).toBe(true);
  // Also where the third of five colours is null: the gap is filled, not closed up.
  expect(gradient).toHaveLength(5);
  expect(themeConfig.iconText.home).toBe('Home');
  expect(themeConfig.alias.share).toBe('Share');
  expect(themeConfig.sidebar).toBe(true);
});

it('nothing is sold for a price that is not there, nor by a coupon that is for nothing, nor paid without a sum', () => {
  const payments = [{ currency: 'INR', value: '499' }, { currency: 'USD', value: null }, { value: 0 }];
  // '499' becomes 499 and a real 0 stays 0, but a value of null is left out, so a missing price
  // can't pass for a free one.
  expect(packageRecord({ _id: 'p', payments })).toEqual({
    _id: 'p',
    name: '',
    validity: 0,
    // Nobody has put it on sale.
    status: 0,
    payments: [{ currency: 'INR', value: 499 }, { currency: 'USD' }, { currency: '', value: 0 }],
  });
  expect(coupon({ _id: 'c', discount: { percent: 50 } })).toBeUndefined();
  const old = { _id: 'o', hrId: 'ORD1' };
  // The same order without an amount is refused by `order` and taken by `listedOrder`, which fills
  // in status and currency.
  expect([order(old), order({ ...old, amount: '499' })?.amount]).toEqual([undefined, 499]);
  expect(listedOrder(old)).toMatchObject({ ...old, status: '', currency: 'INR' });
});

it('nobody is held to a limit of devices that is not there', () => {
  // 'many' is no number, so maxDevices is left out; 1 is read as true and '2' as 2.
  expect([{}, { restrictionEnabled: null, maxDevices: 'many' }, { restrictionEnabled: 1, maxDevices: '2' }].map(deviceLimits)).toEqual([
    { restrictionEnabled: false },
    { restrictionEnabled: false },
    { restrictionEnabled: true, maxDevices: 2 },
  ]);
});
