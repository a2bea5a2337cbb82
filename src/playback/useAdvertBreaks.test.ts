/*
 * Plays a film second by second to the hook and reads from one list, `app.done`, in which order
 * adverts are loaded, the film paused, the advert shown and the film resumed. An advert is due
 * after ten seconds seen; it is loaded at one report and shown at the next. Tests end an advert
 * through `app.closeAdvert` and leave the player through `app.blur` or `leave`.
 */
import { afterEach, beforeEach, expect, it, vi } from 'vitest';
import { createDrawing } from '../../tests/unit/draw';
import type { PlayerControl } from './hosted/HostedPlayer';
import { useAdvertBreaks } from './useAdvertBreaks';

const app = vi.hoisted(() => ({ done: [] as string[], isOn: true, blur: () => {}, closeAdvert: () => {}, failures: 0 }));
vi.mock('../routes/navigation', () => ({
  useAppNavigation: () => navigation,
}));
/**
 * One object for all draws: the hook's effect depends on it, and a new one each time would restart
 * the count.
 */
const navigation = vi.hoisted(() => ({
  addListener(_event: string, listener: () => void) {
    app.blur = listener;
    return () => void (app.blur = () => {});
  },
}));
vi.mock('../core/context/DataContext', () => ({
  DataContext: { get: () => ({ themeConfig: { screens: { admobAds: app.isOn } }, adMobAdInterval: 10 }) },
}));
vi.mock('../core/utilities/AdMobUtility', () => ({ AdMobUtility: { getAdUnitIdByPlatform: (kind: string) => kind } }));
vi.mock('../platform/adverts', () => ({
  adverts: {
    async load(kind: string) {
      app.done.push(kind);
      // Counts down with each request, so the first `failures` requests fail and later ones
      // succeed.
      if (app.failures-- > 0) throw new Error('None');
      // Stays open until the test calls `closeAdvert`, as the film must wait that long.
      return { show: () => new Promise<void>((resolve) => (app.done.push('advert'), (app.closeAdvert = resolve))) };
    },
  },
}));

const film = { isPaused: false, play: () => app.done.push('play'), pause: () => app.done.push('pause') };

function watch() {
  let tell = (_position: number) => {};
  const player = { current: film as unknown as PlayerControl };
  const { draw, leave } = createDrawing(({ isOn }: { isOn: boolean }) => {
    tell = useAdvertBreaks(isOn, player);
    return null;
  });
  draw({ isOn: true });
  /** The film tells each second where it is. */
  const see = async (from: number, to: number) => {
    for (let second = from; second <= to; second += 1) {
      tell(second);
      await vi.advanceTimersByTimeAsync(0);
    }
    // Lets the hook's short wait before an advert run out.
    await vi.advanceTimersByTimeAsync(1000);
  };
  return { see, draw, leave };
}

beforeEach(() => {
  Object.assign(app, { done: [], isOn: true, failures: 0 });
  film.isPaused = false;
  vi.spyOn(console, 'error').mockImplementation(() => undefined);
  vi.useFakeTimers();
});
afterEach(() => void vi.useRealTimers());

it('an advert comes when enough was seen, the film waits for its end, and the next one takes as long', async () => {
  const { see } = watch();
  await see(1, 9);
  // What was skipped was not seen.
  await see(500, 500);
  expect(app.done).toEqual([]);
  await see(501, 502);
  expect(app.done).toEqual(['rewarded', 'pause', 'advert']);
  app.closeAdvert();
  // 503 arrives while the advert is still closing and is not counted. With 502 and 504 to 511 nine
  // seconds are seen, so 512 loads the next.
  await see(503, 511);
  expect(app.done).toEqual(['rewarded', 'pause', 'advert', 'play']);
  await see(512, 514);
  expect(app.done.slice(4)).toEqual(['rewarded', 'pause', 'advert']);
});

it.each(['is covered', 'is gone'])(
  'none covers a film that its viewer has paused, and none follows whoever has left when its screen %s',
  async (how) => {
    const { see, leave } = watch();
    film.isPaused = true;
    await see(1, 12);
    expect(app.done).toEqual(['rewarded']);
    film.isPaused = false;
    // The advert that was held back is kept: it shows now without a second 'rewarded' request.
    await see(13, 13);
    expect(app.done).toEqual(['rewarded', 'pause', 'advert']);
    if (how === 'is gone') leave();
    else app.blur();
    // The advert closes after the viewer has left, so no 'play' may follow.
    app.closeAdvert();
    await see(14, 60);
    expect(app.done).toHaveLength(3);
  },
);

// After four failures the count starts again from zero, so seconds 11 and 12 ask for nothing more.
it.each<[string, number, boolean, string[]]>([
  ['asks for the lesser kind after a failure', 1, true, ['rewarded', 'rewarded-interstitial', 'pause', 'advert']],
  ['is given up after four failures', 4, true, ['rewarded', ...Array.from({ length: 3 }, () => 'rewarded-interstitial')]],
  ['is not wanted by a customer without adverts', 0, false, []],
])('an advert %s', async (_what, failures, isOn, done) => {
  Object.assign(app, { failures, isOn });
  await watch().see(1, 12);
  expect(app.done).toEqual(done);
});

it('none comes to a film that is paused in the same moment, and none is asked for once the player was left', async () => {
  const { see } = watch();
  await see(1, 10);
  // Not awaited yet: the report at 11 has begun the wait before the advert, and the pause falls
  // into it.
  const moment = see(11, 11);
  film.isPaused = true;
  await moment;
  expect(app.done).toEqual(['rewarded']);
  film.isPaused = false;
  app.done = [];
  const left = watch();
  // Reaches the second player, whose listener replaced the first one's.
  app.blur();
  await left.see(1, 30);
  expect(app.done).toEqual([]);
});
