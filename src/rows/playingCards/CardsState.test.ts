/*
 * Tests what the cards of a playing row share: which address a card plays, how loud the row is,
 * and what a press opens. Platform, navigation and sound are mocked, and the mocks read from and
 * write to one object, `app`, which is reset before each test. `open` draws the provider around a
 * card that does nothing but hand out the shared state, so that a test can call its functions
 * directly.
 */
import { createElement } from 'react';
import { afterEach, beforeEach, expect, it, vi } from 'vitest';
import { answerWith, beSignedIn } from '../../../tests/unit/backEnd';
import { createDrawing } from '../../../tests/unit/draw';
import type { ContentRecord, PlaylistRecord } from '../../services/records';
import { CardsStateProvider, useCardsState } from './CardsState';

/**
 * `vi.mock` is moved above the imports, so the object that its factories use is hoisted along with
 * it.
 */
const app = vi.hoisted(() => ({ isWeb: true, done: [] as unknown[], heard: [] as boolean[], hush: () => {} }));
vi.mock('../../base/PlatformUtility', () => ({
  PlatformUtility: { isWeb: () => app.isWeb, isMobileWeb: () => false, isNative: () => !app.isWeb },
}));
vi.mock('../../core/context/DataContext', () => ({ DataContext: { get: () => ({}) } }));
vi.mock('../../core/utilities/NavigationUtility', () => ({
  NavigationUtility: {
    navigateToPlayer: (_navigation: object, key: string) => app.done.push(['plays', key]),
    navigateToContent: async (_navigation: object, { _id }: ContentRecord) => void app.done.push(['page', _id]),
  },
}));
vi.mock('../../playback/useSound', () => ({
  useSound(stop: () => void) {
    // Keeps the callback with which the provider mutes itself, so that a test can play the part of
    // another sound by calling `app.hush()`.
    app.hush = stop;
    return tell;
  },
}));
const tell = (isHeard: boolean) => void app.heard.push(isHeard);
vi.mock('../../routes/navigation', () => ({ useAppNavigation: () => undefined }));
vi.mock('../../services/environment/webEnvironment', async (original) => ({
  ...(await original<object>()),
  getPlayerUrl: () => '/player',
}));

/**
 * Each source has its own address, so the expected string tells which one was chosen.
 */
const film = {
  _id: 'ferry',
  title: 'Night Ferry',
  type: 'video',
  webhookResponse: { playerUrl: '/embed?1', accessUrl: 'hls/playlist.m3u8' },
  trailer: { playerUrl: '/clip?1', accessUrl: 'clip/playlist.m3u8' },
  trailerUrl: 'trailer.mp4',
} as ContentRecord;

function open(trailers = false) {
  let state!: ReturnType<typeof useCardsState>;
  const Card = () => {
    state = useCardsState();
    return null;
  };
  const { draw, leave } = createDrawing(CardsStateProvider);
  const look = () => draw({ playlist: { _id: 'list' } as PlaylistRecord, trailers, children: createElement(Card) });
  look();
  return {
    leave,
    // Draws again before it reads: a state taken earlier would still hold the old `muted`.
    now: () => {
      look();
      return state;
    },
  };
}

beforeEach(() => void Object.assign(app, { isWeb: true, done: [], heard: [] }));
afterEach(() => void vi.useRealTimers());

const TRAILER = '/player?sourceUrl=trailer.mp4&controls=1&autoplay=1&muted=1';

it.each<[string, { user?: string; playable?: boolean; trailers?: boolean; isWeb?: boolean }, string]>([
  ['the trailer to a guest', { playable: true }, TRAILER],
  ['the trailer to whom it is not open', { user: 'asha' }, TRAILER],
  ['the film to whom it is open', { user: 'asha', playable: true }, '/embed?1&autoplay=1&muted=1'],
  ['the trailer in a row of trailers', { user: 'asha', playable: true, trailers: true }, '/clip?1&controls=1&autoplay=1&muted=1'],
  ['the trailer in a phone’s row of trailers', { user: 'asha', playable: true, trailers: true, isWeb: false }, 'clip/playlist-plain.m3u8'],
  ['the film on a phone', { user: 'asha', playable: true, isWeb: false }, 'hls/playlist-plain.m3u8'],
  ['the trailer to a guest’s phone', { playable: true, isWeb: false }, 'trailer.mp4'],
])('a card plays %s', async (_what, { user, playable = false, trailers, isWeb = true }, address) => {
  app.isWeb = isWeb;
  await beSignedIn(user);
  // A guest gets the trailer even with `playable: true`, because the access check ends at the
  // missing user and never asks.
  await answerWith({ 'GET drives/videos/ferry/playable': { playable } });
  expect(await open(trailers).now().addressOf(film)).toBe(address);
});

it('the row is as loud as its viewer wants, until something else is heard', async () => {
  await beSignedIn();
  const { now } = open();
  now().setMuted(false);
  expect([now().muted, app.heard]).toEqual([false, [true]]);
  expect(await now().addressOf(film)).not.toContain('muted');
  app.hush();
  expect(now().muted).toBe(true);
});

it('several presses open one thing, and none does after the row has gone', async () => {
  await beSignedIn();
  vi.useFakeTimers();
  const { now, leave } = open();
  now().onPlay(film);
  now().onPlay(film);
  // A press waits 400 ms and the next one replaces it, so 500 ms see the single remaining timer
  // run. The async variant also lets the promises behind the press settle.
  await vi.advanceTimersByTimeAsync(500);
  // `splice(0)` empties the list as it reads it, so the second half starts from nothing.
  expect(app.done.splice(0)).toEqual([['page', 'ferry']]);
  now().onPlay(film);
  leave();
  await vi.advanceTimersByTimeAsync(500);
  expect(app.done).toEqual([]);
});
