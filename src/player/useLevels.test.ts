import { beforeEach, expect, it, vi } from 'vitest';
import { createDrawing } from '../../tests/unit/draw';
import type { PlayerControl } from '../playback/hosted/HostedPlayer';
import { useLevels } from './useLevels';

/**
 * `press` and `finish` are filled in by the mocks below; until then they do nothing.
 */
const phone = vi.hoisted(() => ({ done: [] as string[], press: (_level: number) => {}, finish: () => {} }));
vi.mock('../platform/brightness', () => ({
  brightness: {
    // Stays pending until the test calls `finish`, and is noted only then. That makes a slow
    // change, which restoring has to wait for.
    set: (level: number) => new Promise<void>((resolve) => (phone.finish = () => (phone.done.push(`bright ${level}`), resolve()))),
    restore: async () => void phone.done.push('as before'),
  },
}));
vi.mock('../platform/volume', () => ({
  volume: {
    set: async (level: number) => void phone.done.push(`loud ${level}`),
    watch(listener: (level: number) => void) {
      phone.press = listener;
      return () => void (phone.press = () => {});
    },
  },
}));
const player = { current: { page: { post: (message: object) => phone.done.push(JSON.stringify(message)) } } as unknown as PlayerControl };

function open() {
  let levels!: ReturnType<typeof useLevels>;
  const { draw, leave } = createDrawing(() => {
    levels = useLevels(player);
    return null;
  });
  draw({});
  return { levels, leave };
}
/**
 * A short real wait that lets pending promises run.
 */
const settled = () => new Promise((resolve) => setTimeout(resolve, 5));

beforeEach(() => void (phone.done.length = 0));

it('the player follows the phone’s own keys, and the phone a finger on the film, whose brightness ends with it', async () => {
  const { levels, leave } = open();
  phone.press(0.4);
  levels.setVolume(0.7);
  levels.setBrightness(0.2);
  leave();
  // The listener is gone after leaving, so this press must not show up in the list.
  phone.press(0.9);
  await settled();
  // Its last change is still on the way, and would come after that.
  expect(phone.done).toEqual(['{"setVolume":"0.4"}', 'loud 0.7']);
  phone.finish();
  await settled();
  expect(phone.done.slice(2)).toEqual(['bright 0.2', 'as before']);
});

// Restoring hangs on the promise of the last change; with no change there is none, and the phone
// is not touched.
it('a brightness that nobody has changed stays as it is', async () => {
  open().leave();
  await settled();
  expect(phone.done).toEqual([]);
});
