/*
 * Checks the order of the tabs for different switches, channels and sessions, which tab a stack of
 * routes marks, and how hex colours are turned into transparent ones. All of it runs on plain data
 * without drawing anything. The `hexToRgba` under test is the one from `base/colours`, not the one
 * in this folder.
 */
import { describe, expect, it } from 'vitest';
import { hexToRgba } from '../../base/colours';
import type { ChannelRecord } from '../../services/records';
import { activeTabKey } from './activeTab';
import { configureScreens, type TabSources } from './configureScreens';

/**
 * One channel without a logo and one with its own, so that both ways of choosing a picture are
 * met.
 */
const channels = [
  { _id: 'n1', name: 'News' },
  { _id: 'k1', name: 'Kids', logo: 'https://pictures.example/kids.svg' },
] as ChannelRecord[];
const all = { home: true, reels: true, search: true, more: true, epg: true, quiz: true, iframe: true, multiIframes: true };

/**
 * `rest` replaces whole fields: a `theme` given there would also drop `screens` and the name
 * "Games".
 */
const build = (screens: Record<string, boolean> | undefined, rest: Partial<TabSources> = {}) =>
  configureScreens({
    theme: { screens, iconText: { MultiIframes: 'Games' } },
    bottomChannels: channels,
    isUserAuthorized: true,
    isNative: true,
    ...rest,
  });
const names = (...given: Parameters<typeof build>) =>
  build(...given)
    .map(({ options }) => options.displayName)
    .join(', ');

describe('the tabs', () => {
  // Extra tabs go in before the last two. In the fourth case Home, News, Kids, More are four, so
  // the guide lands at index 2, between the channels; with More alone, 1 - 2 is raised to 0 and it
  // comes first.
  it.each([
    ['everything, on a phone', all, {}, 'Home, News, Kids, Reels, EPG, Quiz, IFrame, Games, Search, More'],
    ['no quiz in a browser', all, { isNative: false }, 'Home, News, Kids, Reels, EPG, IFrame, Games, Search, More'],
    ['nobody signed in', all, { isUserAuthorized: false }, 'Home, News, Kids, Reels, IFrame, Games, Search, More'],
    ['few tabs: the guide goes between the channels', { more: true, home: true, epg: true }, {}, 'Home, News, EPG, Kids, More'],
    ['without home the channels lead', { reels: true, home: false }, {}, 'News, Kids, Reels'],
    ['one tab: the guide comes first', { more: true, epg: true }, { bottomChannels: [] }, 'EPG, More'],
    ['no switches at all', undefined, { bottomChannels: [] }, ''],
  ])('%s', (_name, screens, rest, expected) => {
    expect(names(screens, rest)).toBe(expected);
  });

  it('gives a channel without a logo the film icon', () => {
    // Home stands at index 0, so the slice holds just the two channels.
    expect(
      build(all)
        .map(({ options }) => options.logo)
        .slice(1, 3),
    ).toEqual([expect.stringMatching(/film\.svg$/), 'https://pictures.example/kids.svg']);
  });

  // The search runs from the top of the stack down. `content` is no tab's route and is passed
  // over; a channel is told by its id, not its route name.
  it.each([
    ['a page over home', [{ name: 'home' }, { name: 'content' }], 'home'],
    ['a page over the second channel', [{ name: 'home' }, { name: 'channel', params: { channelId: 'k1' } }, { name: 'content' }], 'k1'],
    ['no tab below', [{ name: 'content' }], undefined],
  ])('marks the tab of %s', (_name, routes, expected) => {
    expect(activeTabKey(routes, build(all))).toBe(expected);
  });
});

it('turns hex colours into transparent ones and nothing else', () => {
  expect(hexToRgba('#ababab', 0.5)).toBe('rgba(171,171,171,0.5)');
  // Short form doubles each digit, in either case: f, A, 0 become ff, AA, 00.
  expect(hexToRgba('#fA0', 1)).toBe('rgba(255,170,0,1)');
  expect(() => hexToRgba('red', 1)).toThrow('Bad Hex');
});
