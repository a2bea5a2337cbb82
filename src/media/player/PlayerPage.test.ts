/*
 * Drives PlayerPage without a real screen or player: the mocked components and the mocked first
 * touch leave their callbacks in the shared app object, and the tests call them. What the
 * component does outwards, its callbacks as well as the messages it posts, lands in app.done in
 * the order it happens. Timers are fake, so each test steps through READY_AFTER by hand.
 */
import { useImperativeHandle, type Ref } from 'react';
import { afterEach, beforeEach, expect, it, vi } from 'vitest';
import { createDrawing } from '../../../tests/unit/draw';
import { READY_AFTER } from '../../playback/hosted/bridgeScript';
import type { PlayerNews } from '../../playback/hosted/playerNews';
import { PlayerPage } from './PlayerPage';

interface Player {
  ref: Ref<object>;
  onLoad(): void;
  onNews(news: PlayerNews): void;
}

/**
 * The calls of vi.mock are moved above the imports; vi.hoisted moves this object up with them, so
 * their factories can refer to it.
 */
const app = vi.hoisted(() => ({
  player: undefined as Player | undefined,
  again: () => {},
  done: [] as unknown[],
  touch: undefined as (() => void) | undefined,
}));
vi.mock('react-native', () => ({ StyleSheet: { create: (styles: object) => styles } }));
vi.mock('../../component/UI/page/Notice', () => ({
  Notice({ action }: { action: { onPress(): void } }) {
    app.again = action.onPress;
    return null;
  },
}));
vi.mock('../../component/UI/Touchable', () => ({ Touchable: () => null }));
// In a browser the component waits for a touch right after the load, and not only once READY_AFTER
// has passed.
vi.mock('../../platform/target', () => ({ inBrowser: true }));
vi.mock('../../platform/firstTouch', () => ({
  firstTouch: {
    wait(touched: () => void) {
      app.touch = touched;
      // An undefined touch therefore means that nobody waits any longer.
      return () => void (app.touch = undefined);
    },
  },
}));
vi.mock('../../playback/hosted/HostedPlayer', () => ({
  HostedPlayer(player: Player) {
    app.player = player;
    useImperativeHandle(player.ref, () => ({ page: { post: (message: unknown) => app.done.push(message) } }));
    return null;
  },
}));

function open(kind: 'live' | 'news') {
  const { draw, leave } = createDrawing(PlayerPage);
  // Clears the player before drawing, so a true result means that this very drawing has rendered
  // it.
  const look = () => {
    app.player = undefined;
    draw({
      kind,
      address: '/embed6?1',
      onFullScreen: () => app.done.push('full'),
      onFullScreenEnd: () => app.done.push('small'),
      onMoment: (seconds) => app.done.push(seconds),
      onRefused: () => app.done.push('refused'),
    });
    return app.player !== undefined;
  };
  look();
  const hear = (news: PlayerNews) => app.player!.onNews(news);
  return { look, leave, hear };
}

beforeEach(() => {
  Object.assign(app, { done: [], touch: undefined });
  vi.useFakeTimers();
});
afterEach(() => void vi.useRealTimers());

it('a film goes on where it was, from its beginning once it is over, and changes its size both ways', () => {
  const { hear } = open('news');
  hear({ currentTime: 61.5, duration: 600 });
  // Less than a second is left, 600 - 599.4 = 0.6, so the place to go on is told as 0 and not as
  // 599.4.
  hear({ currentTime: 599.4, duration: 600 });
  hear({ currentTime: 0 });
  hear({ fullScreen: true });
  hear({ fullScreen: false });
  hear({ isRefused: true });
  expect(app.done).toEqual([61.5, 0, 0, 'full', 'small', 'refused']);
});

it.each([
  ['news', true],
  ['live', false],
] as const)('at its end, of %s, it stays: %s', (kind, stays) => {
  const { look, hear } = open(kind);
  hear({ ended: true });
  expect(look()).toBe(stays);
  if (stays) return;
  app.again();
  expect(look()).toBe(true);
});

it('it gets its sound with the first touch, unless its viewer has given it some, or has left', () => {
  const load = () => {
    const page = open('news');
    app.player!.onLoad();
    // Drops the 'play' that onLoad posts while no bridge has reported, so that only what follows
    // is compared.
    app.done.length = 0;
    return page;
  };
  load();
  app.touch!();
  expect(app.done).toEqual(['unmute']);
  // The page was not there yet.
  app.touch = undefined;
  // The touch was emptied just before, so the one called next can only come from the second wait,
  // which the timer starts.
  vi.advanceTimersByTime(READY_AFTER);
  app.touch!();
  expect(app.done).toEqual(['unmute', 'unmute']);

  // Sound given at 0 has to cancel the early wait and the timer; given after READY_AFTER, it has
  // to end the second wait.
  for (const time of [0, READY_AFTER]) {
    const heard = load();
    vi.advanceTimersByTime(time);
    heard.hear({ isMuted: false });
    vi.advanceTimersByTime(READY_AFTER);
    expect(app.touch).toBeUndefined();
  }

  // Leaving must clear the timer as well, or a wait would begin for a player that is gone.
  load().leave();
  vi.advanceTimersByTime(READY_AFTER);
  expect(app.touch).toBeUndefined();
});
