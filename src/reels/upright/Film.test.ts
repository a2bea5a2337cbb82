import { useImperativeHandle, type Ref } from 'react';
import { afterEach, beforeEach, expect, it, vi } from 'vitest';
import { createDrawing } from '../../../tests/unit/draw';
import type { VideoFailure, VideoMoment } from '../../platform/video/contract';
import { Film } from './Film';

interface Player {
  ref: Ref<object>;
  source: string;
  muted: boolean;
  onPicture(): void;
  onMoment(moment: VideoMoment): void;
  onWaiting(isWaiting: boolean): void;
  onFailure(failure: VideoFailure): void;
  onEnd(): void;
}

/**
 * Vitest lifts the mocks above the imports, so the state they write to has to be hoisted with
 * them.
 */
const app = vi.hoisted(() => ({
  player: undefined as Player | undefined,
  hasStill: false,
  hasFailed: false,
  isLoading: false,
  done: [] as string[],
}));
vi.mock('react-native', () => ({ StyleSheet: { create: (styles: object) => styles }, View: 'View' }));
vi.mock('../../component/UI/spinner/Spinner', () => ({
  Spinner() {
    app.isLoading = true;
    return null;
  },
}));
vi.mock('../../component/UI/image/ImageComponent', () => ({
  ImageComponent() {
    app.hasStill = true;
    return null;
  },
}));
vi.mock('./Unplayable', () => ({
  Unplayable() {
    app.hasFailed = true;
    return null;
  },
}));
vi.mock('../../platform/video', () => ({
  Video(player: Player) {
    app.player = player;
    useImperativeHandle(player.ref, () => ({
      play: () => app.done.push('play'),
      pause: () => app.done.push('pause'),
      seek: (to: number) => app.done.push(`seek ${to}`),
    }));
    return null;
  },
}));

type Props = Partial<Parameters<typeof Film>[0]>;
const moment = (position: number): VideoMoment => ({ position, duration: 60, buffered: 0 });

function open(first: Props = {}) {
  const { draw } = createDrawing(Film);
  let now: Props = { source: 'far', isCurrent: true, isPlaying: true, isMuted: false, renew: async () => undefined, ...first };
  const look = (change: Props = {}) => {
    now = { ...now, ...change };
    // The mocks only ever set these, so each draw starts from nothing and the result tells of that
    // draw alone. `done` stays, and a test empties it itself.
    Object.assign(app, { player: undefined, hasStill: false, hasFailed: false, isLoading: false });
    draw(now as Parameters<typeof Film>[0]);
    return app;
  };
  look();
  return look;
}

beforeEach(() => {
  app.done.length = 0;
  vi.useFakeTimers();
});
afterEach(() => void vi.useRealTimers());

// The picture alone does not lift the still: the viewer must be there too. On leaving, the effect
// that pauses stands before the one that rewinds, hence that order.
it('a film gets ready behind its still, silent, and is rewound once its viewer has gone on', () => {
  const look = open({ isCurrent: false });
  expect([app.player?.muted, app.hasStill, app.isLoading, app.done.includes('play')]).toEqual([true, true, false, false]);
  app.player!.onPicture();
  expect(look().hasStill).toBe(true);
  expect(look({ isCurrent: true })).toMatchObject({ hasStill: false, player: { muted: false } });
  expect(app.done.at(-1)).toBe('play');
  app.player!.onWaiting(true);
  expect(look().isLoading).toBe(true);
  app.player!.onWaiting(false);
  expect(look().isLoading).toBe(false);
  app.player!.onMoment(moment(9));
  app.done.length = 0;
  look({ isCurrent: false });
  expect(app.done).toEqual(['pause', 'seek 0']);
});

// The failure at 9 seconds starts a pause of 1000 ms, then attempt 1 takes the source instead of
// the copy. The failure stays in sight until the new player has a picture.
it('what lies on the phone plays first; when that fails, its source goes on from the same place', async () => {
  const look = open({ copy: 'near' });
  expect([app.player?.source, app.isLoading]).toEqual(['near', true]);
  app.player!.onPicture();
  app.player!.onMoment(moment(9));
  app.player!.onFailure('gone');
  expect(look()).toMatchObject({ hasFailed: true, isLoading: false });
  app.done.length = 0;
  await vi.advanceTimersByTimeAsync(1000);
  expect(look().player?.source).toBe('far');
  expect(app.done).toEqual(['seek 9', 'play']);
  app.player!.onPicture();
  expect(look().hasFailed).toBe(false);
});

// Once seen, 'far' is kept though the record now says 'another'. Stream 1 has shown nothing yet,
// so it takes 'fine' and seeks to 9 before it plays.
it('a film that shows keeps its player, whatever its record says, until another quality is chosen', () => {
  const look = open();
  app.player!.onPicture();
  expect(look({ source: 'another' }).player?.source).toBe('far');
  app.player!.onMoment(moment(9));
  app.done.length = 0;
  expect(look({ source: 'fine', stream: 1 }).player?.source).toBe('fine');
  expect(app.done).toEqual(['seek 9', 'play']);
  expect(look({ source: undefined, stream: 2 })).toMatchObject({ player: undefined, hasFailed: true });
});
