/*
 * Checks the way from params to an address and back, and the tab titles expected for a set of
 * routes. Two small helpers call the linking config on plain values, so nothing is rendered. The
 * real route table is used, so a changed path or param kind there shows up here.
 */
import { findFocusedRoute } from '@react-navigation/core';
import { describe, expect, it, vi } from 'vitest';
import { formatDocumentTitle } from './formatDocumentTitle';
import { linkingConfig } from './linkingConfig';

// The same operations without the container, which needs a device.
vi.mock('@react-navigation/native', () => import('@react-navigation/core'));

const write = (name: string, params?: object) =>
  linkingConfig.getPathFromState({ index: 0, routes: [{ name, params }] }, linkingConfig.config);
/**
 * Gives name and params alone, as the library adds fields of its own to a route. An address that
 * matches nothing gives undefined.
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
    ['watch', { title: 'a', id: 'v-1-2', trailer: true, currentTime: 12.5 }, '/watch/a/v-1-2?currentTime=12.5&trailer=true'],
    ['donations', { contentId: 'c1', isReel: false }, '/donations/c1/false'],
    ['pages', { key: 'terms-and-conditions' }, '/terms-and-conditions'],
    ['third-party', { slug: 'games' }, '/~/games'],
    ['search', { data: { SearchedText: 'rain & sun' } }, '/search?SearchedText=rain%20%26%20sun'],
  ])('%s %j can be read back', (name, params, path) => {
    expect(write(name, params)).toBe(path);
    // `fromAddress` returns undefined when no param is left, as for "home", hence the default.
    const [readName, readParams = {}] = read(path)!;
    // An empty string is written as "-" and dropped on reading, so it can't be expected back.
    const plain = Object.fromEntries(Object.entries(params ?? {}).filter(([, value]) => value !== ''));
    // Types count as well: 12.5 has to return as a number and the flag as a boolean, while the id
    // "5" stays text.
    expect([readName, readParams]).toEqual([name, plain]);
  });

  it('leave out what they can not carry', () => {
    expect(write('browse', { title: 'new', id: 'p1', genre: undefined, onPress: () => 1, content: [{}] })).toBe('/browse/new/p1');
    // A required part is filled with "-" even at the end of a path. Optional ones are filled only
    // before a part that has a value, which is why "reels" without params is just "/reels".
    expect(write('shorts-reels', { shortSeries: { _id: 's1' } })).toBe('/shorts-reels/-');
    expect(write('search', { data: { SearchedText: {} } })).toBe('/search');
  });

  it('are checked before a screen reads them', () => {
    // "soon" is no finite number and "maybe" matches neither form of a flag, so both are dropped;
    // so is a name that the row doesn't declare.
    expect(read('/watch/a/v-1-2?currentTime=soon&trailer=maybe&contentUrl=javascript:alert(1)')).toEqual([
      'watch',
      { title: 'a', id: 'v-1-2' },
    ]);
    // The word "undefined" is treated as no value, and with nothing left the params are undefined,
    // not an empty object.
    expect(read('/shorts-reels/undefined')).toEqual(['shorts-reels', undefined]);
  });

  it('of an older form still lead where they did', () => {
    expect(read('/content?title=a&id=v-1-2')).toEqual(['content', { title: 'a', id: 'v-1-2' }]);
    // The empty title turns into "-" on the way and then disappears. `currentTime` is no part of
    // the path, so it stays in the query and is read as the number 12.
    expect(read('/watch?title=&id=v-1-2&currentTime=12')).toEqual(['watch', { id: 'v-1-2', currentTime: 12 }]);
  });

  it('of one part are a page of the customer unless a route has that name', () => {
    expect(read('/search')?.[0]).toBe('search');
    // Without an id in the query `olderAddress` changes nothing, and the single part falls to the
    // customer's pages.
    expect(read('/content')).toEqual(['pages', { key: 'content' }]);
    expect(read('/no/such/page/here')).toBeUndefined();
  });
});

describe('the title of the browser tab', () => {
  const configuration = { appName: 'Lumen', seoConfig: { home: { title: 'Films and series' } } };
  const themeConfig = { iconText: { privacyPolicy: 'Privacy', contactUs: 'Contact', ThirdPartyIframe: 'Games' } };

  // The app's name comes first for "home" and last elsewhere. A title in the options is used as it
  // is; a route without one can fall back to its own name, with a capital first and the rest in
  // small letters.
  it.each([
    ['home', {}, {}, 'Lumen - Films and series'],
    ['pages', { key: 'content-policy' }, {}, 'Privacy - Lumen'],
    ['pages', { key: 'help' }, {}, 'Contact - Lumen'],
    ['pages', { key: 'nothing-known' }, {}, 'Lumen'],
    ['third-party', {}, {}, 'Games'],
    ['content', {}, { title: 'Night Train' }, 'Night Train - Lumen'],
    ['content', {}, {}, 'Lumen'],
    ['my-list', {}, {}, 'My-list - Lumen'],
    ['LiveFullScreen', {}, {}, 'Livefullscreen - Lumen'],
  ])('%s %j', (name, params, options, title) => {
    // The last argument takes the place of the data context that the app passes.
    expect(formatDocumentTitle(options, { name, params }, { configuration, themeConfig })).toBe(title);
  });
});
