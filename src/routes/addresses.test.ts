/*
 * Puts route params through the address code and back, using the app's real route table. Two
 * helpers wrap `linkingConfig`: one writes a route as a path, the other reads a path into a name
 * and params, with `plainAddress` tidying it before the library parses it. The later groups
 * resolve full links against the app's own host and check which first words open the phone app.
 * The cases share no state, so their order doesn't matter.
 */
import { findFocusedRoute } from '@react-navigation/core';
import { describe, expect, it, vi } from 'vitest';
import { linkingConfig, readAddress } from './addresses';
import { linkWords } from './linkWords';

// The same operations without the container, which needs a device.
vi.mock('@react-navigation/native', () => import('@react-navigation/core'));

const write = (name: string, params?: object) =>
  linkingConfig.getPathFromState({ index: 0, routes: [{ name, params }] }, linkingConfig.config);
/**
 * A path that fits no route gives no state, and that `undefined` is handed on in place of the
 * pair.
 */
const read = (path: string) => {
  const state = linkingConfig.getStateFromPath(path, linkingConfig.config);
  const route = state && findFocusedRoute(state);
  return route && [route.name, route.params];
};

describe('addresses', () => {
  it.each([
    ['home', undefined, '/'],
    ['content', { title: 'the-harbour', id: 'v-1-2' }, '/content/the-harbour/v-1-2'],
    // A title without Latin letters leaves none for the address.
    ['content', { title: '', id: 'v-1-2' }, '/content/-/v-1-2'],
    ['channel', { title: 'news', channelId: 'n1' }, '/channel/news/n1'],
    ['reels', { reelId: 'r1' }, '/reels/-/r1'],
    ['reels', undefined, '/reels'],
    ['packages', { id: '5' }, '/packages/5'],
    ['packages', { id: '5', forDevices: true }, '/packages/5?forDevices=true'],
    ['watch', { title: 'a', id: 'v-1-2', trailer: true, currentTime: 12.5 }, '/watch/a/v-1-2?currentTime=12.5&trailer=true'],
    ['donations', { contentId: 'c1', isReel: false }, '/donations/c1/false'],
    ['pages', { key: 'terms-and-conditions' }, '/terms-and-conditions'],
    ['third-party', { slug: 'games' }, '/~/games'],
    ['search', { data: { SearchedText: 'rain & sun' } }, '/search?SearchedText=rain%20%26%20sun'],
  ])('%s %j can be read back', (name, params, path) => {
    expect(write(name, params)).toBe(path);
    // Params come back as `undefined` when an address carries none, as with "/reels", so the
    // default lets both sides compare as `{}`.
    const [readName, readParams = {}] = read(path)!;
    // An empty title is written as "-" and dropped on reading, so `{ title: '', id: 'v-1-2' }`
    // returns with the id alone. A `false` does survive, because "false" is read as a flag.
    const plain = Object.fromEntries(Object.entries(params ?? {}).filter(([, value]) => value !== ''));
    expect([readName, readParams]).toEqual([name, plain]);
  });

  it('leave out what they can not carry', () => {
    // `onPress` and `content` have no kind in the route table, and `genre` has one but no value,
    // so none of them leaves a trace in the query.
    expect(write('browse', { title: 'new', id: 'p1', genre: undefined, onPress: () => 1, content: [{}] })).toBe('/browse/new/p1');
    // The required `id` has no value here, so "-" holds its place; the path would otherwise be one
    // part short of its form.
    expect(write('shorts-reels', { shortSeries: { _id: 's1' } })).toBe('/shorts-reels/-');
    expect(write('search', { data: { SearchedText: {} } })).toBe('/search');
  });

  it('are checked before a screen reads them', () => {
    // "soon" is no finite number and "maybe" no flag, so both are dropped, while `contentUrl`
    // isn't among the kinds that `watch` accepts.
    expect(read('/watch/a/v-1-2?currentTime=soon&trailer=maybe&contentUrl=javascript:alert(1)')).toEqual([
      'watch',
      { title: 'a', id: 'v-1-2' },
    ]);
    // The word "undefined" counts as no value. With nothing else kept, the params as a whole are
    // `undefined` and not an empty object.
    expect(read('/shorts-reels/undefined')).toEqual(['shorts-reels', undefined]);
  });

  it('of an older form still lead where they did', () => {
    expect(read('/content?title=a&id=v-1-2')).toEqual(['content', { title: 'a', id: 'v-1-2' }]);
    // The empty title becomes "-" in the path, and `currentTime` stays in the query, from which it
    // returns as a number.
    expect(read('/watch?title=&id=v-1-2&currentTime=12')).toEqual(['watch', { id: 'v-1-2', currentTime: 12 }]);
    // A title alone names nothing that could open.
    expect(read('/content?title=a')?.[0]).toBe('pages');
    // Splitting drops the empty part, which leaves one. As it looks like a content key, it is
    // taken for the id and not the title.
    expect(read('/content//v-1-2')).toEqual(['content', { id: 'v-1-2' }]);
  });

  it.each([
    ['/home', 'home', undefined],
    ['/Index.html?from=mail', 'home', undefined],
    ['/SEARCH//', 'search', undefined],
    ['/search?q=rain+%26+sun', 'search', { data: { SearchedText: 'rain & sun' } }],
    ['/Content//the-harbour/v-A-2/', 'content', { title: 'the-harbour', id: 'v-A-2' }],
    ['/newsfullscreen?id=v-1', 'NewsFullScreen', { id: 'v-1' }],
  ])('as people type them: %s', (path, ...expected) => {
    // Capitals are mended in the first word alone: "Content" becomes "content", but the key
    // "v-A-2" keeps its own.
    expect(read(path)).toEqual(expected);
  });

  it('of one part are a page of the customer unless a route has that name', () => {
    expect(read('/search')?.[0]).toBe('search');
    // `content` needs a title and an id, so the bare word falls through to the `:key` form.
    expect(read('/content')).toEqual(['pages', { key: 'content' }]);
    expect(read('/no/such/page/here')).toBeUndefined();
  });
});

describe('a link from elsewhere', () => {
  const appUrl = 'https://lumen.example';
  it.each([
    ['https://WWW.Lumen.example/content/the-harbour/v-1-2?from=mail', { name: 'content', params: { title: 'the-harbour', id: 'v-1-2' } }],
    ['https://lumen.example/browse/new/p1', { name: 'browse', params: { title: 'new', id: 'p1' } }],
    ['//lumen.example/packages?id=5&note=two%20words', { name: 'packages', params: { id: '5' } }],
    ['https://lumen.example/reels?reelId=r1', { name: 'reels', params: { reelId: 'r1' } }],
    ['https://lumen.example/channel?title=sport&channelId=c1', { name: 'channel', params: { title: 'sport', channelId: 'c1' } }],
    ['https://lumen.example/donations?contentId=c1&isReel=true', { name: 'donations', params: { contentId: 'c1', isReel: true } }],
    ['https://lumen.example/creator?creatorId=c1', { name: 'creator', params: { creatorId: 'c1' } }],
    ['https://lumen.example/packages/5', { name: 'packages', params: { id: '5' } }],
    ['/my-list/7_wl', { name: 'my-list', params: { id: '7_wl' } }],
    ['https://lumen.example', { name: 'home', params: undefined }],
    ['https://elsewhere.example/packages', undefined],
    ['https://lumen.example.evil.example/packages', undefined],
    ['https://lumen.example/no/such/page/here', undefined],
    ['javascript:alert(1)', undefined],
  ])('%s is %j here', (address, target) => {
    expect(readAddress(address, appUrl)).toEqual(target);
    expect(readAddress(address, `${appUrl}/`)).toEqual(target);
  });
});

it('a phone opens links to what people share, and leaves the way back from a sign-in to the browser', () => {
  for (const word of ['content', 'reels', 'search']) expect(linkWords).toContain(word);
  // Home has an empty path and so no first word, and "auth-callback" isn't in the route table at
  // all.
  for (const word of ['', 'home', 'auth-callback', 'no-internet', 'not-found']) expect(linkWords).not.toContain(word);
  expect(linkWords.filter((word) => word.startsWith(':'))).toEqual([]);
});
