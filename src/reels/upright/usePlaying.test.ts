/*
 * Checks when a film plays and when it is heard. The mocks catch the listeners that the hook
 * registers for other sounds, focus, the space key and the app's state; a test calls them as
 * events and reads the result after another draw.
 */
import { beforeEach, expect, it, vi } from 'vitest';
import { drawHook } from '../../../tests/unit/draw';
import { usePlaying } from './usePlaying';

/**
 * The empty functions are placeholders until the hook, once drawn, puts its own listeners there.
 */
const app = vi.hoisted(() => ({
  isAndroid: true,
  heard: [] as boolean[],
  hush: () => {},
  focus: () => {},
  pressSpace: () => {},
  move: (_state: string) => {},
}));
vi.mock('react-native', () => ({
  AppState: {
    addEventListener(_event: string, listener: typeof app.move) {
      app.move = listener;
      return { remove: () => void (app.move = () => {}) };
    },
  },
}));
vi.mock('../../base/PlatformUtility', () => ({ PlatformUtility: { isAndroid: () => app.isAndroid } }));
vi.mock('../../core/data/useIsSeen', () => ({ useIsSeen: () => true }));
vi.mock('../../platform/spaceKey', () => ({ spaceKey: { listen: (press: () => void) => void (app.pressSpace = press) } }));
vi.mock('../../playback/useSound', () => ({
  useSound(stop: () => void) {
    app.hush = stop;
    return hear;
  },
}));
/**
 * One function for every draw: the hook's effect depends on it, so `heard` gains an entry only
 * when audibility changes.
 */
const hear = (isHeard: boolean) => void app.heard.push(isHeard);
const navigation = { addListener: (_event: string, listener: () => void) => void (app.focus = listener) };
vi.mock('../../routes/navigation', () => ({ useAppNavigation: () => navigation }));

function open() {
  const { now: film, draw } = drawHook(() => usePlaying(true));
  draw({});
  // Gives the pair of playing and in front as it stands after the event.
  const after = (news: () => void) => {
    news();
    draw({});
    return [film.isPlaying, film.isInFront];
  };
  return { after };
}

beforeEach(() => void (app.heard.length = 0));

// Five entries: the start, then one for each of the four events.
it('a film stops for what else begins to sound, and plays again for whoever comes back', () => {
  const { after } = open();
  expect(after(app.hush)).toEqual([false, true]);
  expect(after(app.focus)).toEqual([true, true]);
  expect(after(app.pressSpace)).toEqual([false, true]);
  expect(after(app.pressSpace)).toEqual([true, true]);
  expect(app.heard).toEqual([true, false, true, false, true]);
});

// 'inactive' silences the film but leaves it playing; 'background' stops it on Android only. So
// after 'active' Android gives false and the other true.
it.each([
  [true, false],
  [false, true],
])('outside of its app it is silent; back there it plays by itself on an iPhone alone (Android: %s)', (isAndroid, plays) => {
  app.isAndroid = isAndroid;
  const { after } = open();
  expect(after(() => app.move('inactive'))).toEqual([true, false]);
  expect(app.heard.at(-1)).toBe(false);
  after(() => app.move('background'));
  expect(after(() => app.move('active'))).toEqual([plays, true]);
});
