import { useImperativeHandle, type Ref } from 'react';
import { afterEach, beforeEach, expect, it, vi } from 'vitest';
import { createDrawing } from '../../../tests/unit/draw';
import type { PlayerNews } from '../../playback/hosted/playerNews';
import type { ContentRecord } from '../../services/records';
import HostedReel from './HostedReel';

/**
 * The part of the player's props that the tests use: they call onLoad and onNews themselves, as
 * the page would.
 */
interface Player {
  ref: Ref<object>;
  onLoad(): void;
  onNews(news: PlayerNews): void;
}

/**
 * Vitest moves vi.mock above the imports, so what the factories share has to be hoisted as well or
 * it would not exist yet.
 */
const app = vi.hoisted(() => ({ player: undefined as Player | undefined, hasStill: false, done: [] as unknown[] }));
vi.mock('react-native', () => ({ StyleSheet: { create: (styles: object) => styles } }));
vi.mock('../../component/UI/image/ImageComponent', () => ({
  ImageComponent() {
    app.hasStill = true;
    return null;
  },
}));
vi.mock('../../playback/hosted/HostedPlayer', () => ({
  HostedPlayer(player: Player) {
    app.player = player;
    useImperativeHandle(player.ref, () => ({
      play: () => app.done.push('play'),
      pause: () => app.done.push('pause'),
      hush: (isHushed: boolean) => app.done.push(isHushed ? 'silent' : 'heard'),
      page: { post: (message: unknown) => app.done.push(message) },
    }));
    return null;
  },
}));
vi.mock('../queries', () => ({ readingTimeOf: () => undefined, renewReel: async () => void app.done.push('renewed') }));
vi.mock('../upright/Film', () => ({ STILL: 430 }));
vi.mock('../upright/Unplayable', () => ({ Unplayable: () => null }));

const reel = { _id: 'rain', title: 'Rain', webhookResponse: { playerUrl: '/embed6?1' } } as ContentRecord;

/**
 * Each look keeps the props of the one before and changes only those named. The player and the
 * still are forgotten before the draw, so what is found afterwards comes from this draw and not
 * from an earlier one.
 */
function open() {
  let now = { reel, isCurrent: true, isPlaying: true, isMuted: true, onMute: (isMuted: boolean) => void app.done.push({ isMuted }) };
  const { draw } = createDrawing(HostedReel);
  const look = (change: Partial<typeof now> = {}) => {
    now = { ...now, ...change };
    Object.assign(app, { player: undefined, hasStill: false });
    draw(now);
    return app;
  };
  look();
  return look;
}

beforeEach(() => {
  // Emptied in place, because the mocks push into this very array.
  app.done.length = 0;
  vi.useFakeTimers();
});
afterEach(() => void vi.useRealTimers());

it('a reel’s page does as the feed says, from its beginning on, and tells it what its viewer does in it', () => {
  const look = open();
  app.done.length = 0;
  app.player!.onLoad();
  // Sound is off here, so no unmute follows the two orders.
  expect(app.done.splice(0)).toEqual(['play', 'silent']);
  look({ isMuted: false });
  expect(app.done.splice(0)).toEqual(['play', 'heard', 'unmute']);
  look({ isPlaying: false });
  // One changed wish repeats the whole set of orders, hence unmute again beside the pause.
  expect(app.done.splice(0)).toEqual(['pause', 'heard', 'unmute']);
  app.player!.onNews({ isMuted: true });
  // It begins again for as long as somebody looks.
  app.player!.onNews({ ended: true });
  expect(app.done).toEqual([{ isMuted: true }, 'play']);
});

it('its still stays until the film moves, and while another address is asked for', async () => {
  const look = open();
  expect(look().hasStill).toBe(true);
  app.player!.onNews({ currentTime: 0.3 });
  expect(look()).toMatchObject({ hasStill: false });
  // A refusal wins over the time that comes with it: 9 seconds would otherwise take the still
  // away.
  app.player!.onNews({ isRefused: true, currentTime: 9 });
  expect(look().hasStill).toBe(true);
  await vi.advanceTimersByTimeAsync(1000);
  look();
  await vi.advanceTimersByTimeAsync(10);
  expect(app.done).toContain('renewed');
  expect(look({ isCurrent: false })).toMatchObject({ player: undefined, hasStill: true });
});
