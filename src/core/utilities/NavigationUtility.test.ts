/*
 * Checks which operation, route and parameters an item leads to. A fake navigator notes its calls
 * in one shared list, each entry being the operation's name followed by its arguments, and the
 * tests compare that list. The platform is faked as a browser that is not a desktop one until a
 * test sets the flag; the list and the flag are reset before each test.
 */
import { beforeEach, describe, expect, it, vi } from 'vitest';
import type { ContentRecord } from '../../services/records';
import { NavigationUtility } from './NavigationUtility';

// The same actions without the container, which needs a device.
vi.mock('@react-navigation/native', () => import('@react-navigation/core'));
const device = vi.hoisted(() => ({ isDesktop: false }));
// The flag is read at each call and not once, so a test can switch it long after the import.
vi.mock('../../base/PlatformUtility', () => ({
  PlatformUtility: { isDesktopWeb: () => device.isDesktop, isWeb: () => true, isNative: () => false, select: () => 0 },
}));

/**
 * As long as a back-end id, which is why the audio rows below expect '_ap' after it. A short id
 * such as 'p' would stay as it is.
 */
const LIST = 'a'.repeat(24);
const item = (fields: object = {}): ContentRecord => ({ _id: 'c1', title: 'Night Train', type: 'video', ...fields });
const done: unknown[][] = [];
const does =
  (name: string) =>
  (...args: unknown[]) =>
    void done.push([name, ...args]);
const navigator = {
  ...Object.fromEntries(['navigate', 'push', 'replace', 'reset', 'goBack', 'dispatch'].map((name) => [name, does(name)])),
  canGoBack: () => false,
};

beforeEach(() => {
  done.length = 0;
  device.isDesktop = false;
});

describe('an item leads to', () => {
  // Set for each row, so that among these items only the live one shows what the setting does.
  const upright = { themeConfig: { portraitPlay: true } };
  it.each([
    ['its page', item(), 'push', 'content', `v-c1-${LIST}`],
    ['a series page without a type', item({ type: undefined }), 'push', 'content', `s-c1-${LIST}`],
    ['the upright player when live', item({ live: true }), 'push', 'live-stream', `v-c1-${LIST}`],
    ['the audio player', item({ isAudio: true }), 'push', 'music', `a-c1-${LIST}_ap`],
    ['the album in place of this screen', item({ type: 'album', replaceScreen: true }), 'replace', 'music', `m-c1-${LIST}_ap`],
    ['the reader in place of this screen', item({ type: 'book', replaceScreen: true }), 'replace', 'book', `b-c1-${LIST}`],
    ['the reader', item({ type: 'book' }), 'push', 'book', `b-c1-${LIST}`],
  ])('%s', (_, content, operation, route, id) => {
    // The replace argument is false here, so a 'replace' in a row comes from the item's own
    // replaceScreen.
    NavigationUtility.navigate(navigator, content, LIST, false, upright);
    expect(done).toEqual([[operation, route, { title: 'night-train', id }]]);
  });

  it('its series when an episode of it was left part-way', () => {
    const episode = item({ seriesId: 's1', seriesName: 'The Station' });
    // The same episode goes through two lists, and only 'continue_watching' turns it into its
    // series.
    for (const list of ['continue_watching', LIST]) NavigationUtility.navigate(navigator, episode, list);
    expect(done).toEqual([
      ['push', 'content', { title: 'the-station', id: 's-s1-continue_watching' }],
      ['push', 'content', { title: 'night-train', id: `v-c1-${LIST}` }],
    ]);
  });

  it('an ordinary page when live on a desktop', () => {
    device.isDesktop = true;
    // The theme still asks for upright play; the desktop overrules it, and the replace argument is
    // kept.
    NavigationUtility.navigate(navigator, item({ live: true }), LIST, true, upright);
    expect(done[0]?.slice(0, 2)).toEqual(['replace', 'content']);
  });
});

it('carries only what the player has to know', () => {
  NavigationUtility.navigateToPlayer(navigator, 't-c1-p');
  NavigationUtility.navigateToPodcastPlayer(navigator, item({ videoUrl: 'u' }), { _id: 'p', name: 'Jazz', content: [] });
  expect(done[0]).toEqual(['navigate', 'watch', { id: 't-c1-p' }]);
  // The item has no metadata, so the duration is the usual 120.
  expect(done[1]?.[2]).toMatchObject({ playlistId: 'p', audioId: 'c1', play: true, audio: { url: 'u', album: 'Jazz', duration: 120 } });
});

it.each([
  ['a film', item({ currentTime: 40 }), 'watch'],
  ['news', item({ isNews: true, currentTime: 40 }), 'news'],
])('%s plays where it belongs, from where it was left', (_what, content, route) => {
  for (const replace of [false, true]) {
    // The first call takes a finished key and passes the position on; the second builds the key
    // from the item and the list and sends no position.
    NavigationUtility.navigateToVideoPlayer(navigator, 'v-c1-p', content, replace);
    NavigationUtility.navigateToPlayerWithContent(navigator, content, LIST, replace);
    const way = replace ? 'replace' : 'navigate';
    // splice(0) empties the record as it reads it, so the round with replace starts from nothing.
    expect(done.splice(0)).toEqual([
      [way, route, { title: 'night-train', id: 'v-c1-p', currentTime: 40 }],
      [way, route, { title: 'night-train', id: `v-c1-${LIST}` }],
    ]);
  }
  expect(NavigationUtility.getVideoPlayerPath(content, 'v-c1-p')).toBe(`/${route}?title=night-train&id=v-c1-p&currentTime=40`);
  expect(NavigationUtility.getNavigationPath(content, LIST)).toBe(`/content?title=night-train&id=v-c1-${LIST}`);
});

it('a song and a book take the place of this screen where they are told to', () => {
  // Here the argument asks for the replacement, and not the item as in the rows above.
  NavigationUtility.navigateToAudioPlayer(navigator, item({ isAudio: true }), LIST, true);
  NavigationUtility.navigateToBookReader(navigator, item({ type: 'book' }), LIST, true);
  expect(done.map(([way, route]) => [way, route])).toEqual([
    ['replace', 'music'],
    ['replace', 'book'],
  ]);
});

it('whoever is in goes back, and a guest to the sign-in', () => {
  // Going back is possible for both, so only the authorization decides.
  const back = { ...navigator, canGoBack: () => true };
  NavigationUtility.navigateToLoginOrGoBack(back, { isUserAuthorized: true });
  NavigationUtility.navigateToLoginOrGoBack(back, { isUserAuthorized: false });
  expect(done.map(([way, to]) => [way, to])).toEqual([
    ['goBack', undefined],
    ['navigate', 'login'],
  ]);
});

it('a screen that takes the place of all others still knows what it shows', () => {
  // The parameters have to reappear inside the reset action, since the new stack is built from it
  // alone.
  NavigationUtility.replaceScreen(navigator, 'channel', { channelId: 'c1', title: 'films' });
  const routes = [{ name: 'channel', params: { channelId: 'c1', title: 'films' } }];
  expect(done).toEqual([['dispatch', { type: 'RESET', payload: { index: 0, routes } }]]);
});

it('goes home where there is nothing to go back to', () => {
  NavigationUtility.goBack(navigator);
  expect(done).toEqual([['reset', { index: 0, routes: [{ name: 'home' }] }]]);
});

it('logs what it can not do, and never throws', () => {
  const log = vi.spyOn(console, 'error').mockImplementation(() => undefined);
  const broken = {
    navigate: () => {
      throw new Error('gone');
    },
  };
  NavigationUtility.goBack(null);
  NavigationUtility.navigate(navigator, undefined as never, LIST);
  NavigationUtility.navigateToPlayer(broken, 'v-c1-p');
  NavigationUtility.replaceScreen({}, 'home');
  // One log for each call: no navigator to reset to home, no item to read, a navigate that throws,
  // and a navigator without navigate.
  expect(log).toHaveBeenCalledTimes(4);
  log.mockRestore();
});
