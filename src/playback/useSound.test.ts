/*
 * Checks how a player gets on with the shared `sound`, by drawing useSound in a bare component
 * with a faked navigation. The fake keeps the blur listener in `app`, so a test can leave the
 * screen at will, and each call of the player's stop leaves its name in `app.stopped`.
 */
import { beforeEach, expect, it, vi } from 'vitest';
import { createDrawing } from '../../tests/unit/draw';
import { sound } from './sound';
import { useSound } from './useSound';

const app = vi.hoisted(() => ({ blur: () => {}, stopped: [] as string[] }));
const navigation = {
  addListener(_event: string, listener: () => void) {
    app.blur = listener;
    return () => void (app.blur = () => {});
  },
};
vi.mock('../routes/navigation', () => ({ useAppNavigation: () => navigation }));

/** A player on a screen; what it does to stop may change with each drawing. */
function open() {
  let tell = (_isHeard: boolean) => {};
  const { draw, leave } = createDrawing(({ name }: { name: string }) => {
    tell = useSound(() => app.stopped.push(name));
    return null;
  });
  draw({ name: 'film' });
  // Goes through the variable, so that a test that has drawn again still speaks with the newest
  // function.
  return { draw, leave, tell: (isHeard: boolean) => tell(isHeard) };
}

beforeEach(() => {
  sound.stop();
  app.stopped = [];
});

it('a player that is heard stops when its screen is left, and when something else begins', () => {
  const { draw, tell } = open();
  tell(true);
  expect([sound.isOn, app.stopped]).toEqual([true, []]);
  // The stop given with the newest drawing counts: blur notes 'same film' and not 'film'.
  draw({ name: 'same film' });
  app.blur();
  expect([sound.isOn, app.stopped]).toEqual([false, ['same film']]);
  tell(true);
  sound.begin({ stop: () => undefined });
  expect(app.stopped).toEqual(['same film', 'same film']);
});

it('one that has stopped, or is there no longer, is in nobody’s way', () => {
  const { leave, tell } = open();
  tell(true);
  tell(false);
  expect(sound.isOn).toBe(false);
  tell(true);
  leave();
  expect([sound.isOn, app.stopped]).toEqual([false, []]);
});
