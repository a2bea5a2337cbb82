/*
 * Draws the start-up components one at a time against fake platform modules, to see when an
 * advert, an update offer or an app event comes. The fakes share one mutable object, `phone`: a
 * test sets its fields before a start and reads afterwards what the component did to it. `start`
 * puts the theme into the data store, then draws repeatedly while a fake clock runs.
 */
import { Alert, AppState } from 'react-native';
import { afterEach, beforeEach, expect, it, vi } from 'vitest';
import { createDrawing } from '../../../tests/unit/draw';
import { dataStore } from '../../core/context/dataStore';
import { completeTheme } from '../../core/theme/deriveTheme';
import type { ThemeConfig } from '../../services/records';
import { NativeStorage } from '../../services/store/NativeStorage';
import { AppOpenAds } from './AppOpenAds';
import { Facebook } from './Facebook';
import { InAppUpdateComponent } from './InAppUpdateComponent';

/**
 * Hoisted because vitest moves `vi.mock` calls above the imports, and the factories use this
 * object. It stands in for both the loaded advert (`show`) and the sound (`isOn`).
 */
const phone = vi.hoisted(() => ({
  link: null as string | null,
  isOn: false,
  told: [] as string[],
  // Does nothing until `appUpdate.start` replaces it with the component's own listener; a test
  // then calls it to play the platform's news.
  tell: (_news: { downloaded?: number; installed?: boolean }) => {},
  show: vi.fn(async () => undefined),
}));
vi.mock('../../platform/adverts', () => ({ adverts: { load: async () => phone } }));
vi.mock('../../platform/launchAddress', () => ({ launchAddress: { read: async () => phone.link } }));
vi.mock('../../playback/sound', () => ({ sound: phone }));
vi.mock('../../platform/appUpdate', () => ({
  appUpdate: { isAvailable: async () => true, start: async (tell: typeof phone.tell) => void (phone.tell = tell) },
}));
vi.mock('../../platform/appEvents', () => ({
  appEvents: { start: async (id: string) => void phone.told.push(id), log: async (name: string) => void phone.told.push(name) },
}));
vi.mock('./UpdatePage', () => ({ default: 'UpdatePage' }));

/** The app has started with this theme, and some time has passed. */
async function start(component: () => unknown, theme: ThemeConfig) {
  dataStore.set({ configuration: {} as never, themeConfig: completeTheme(theme) });
  const { draw } = createDrawing<object, { onClose?: () => void; onUpdate: () => void; progress: number } | undefined>(
    component as () => null,
  );
  // Five draws, a second apart: each sees the state that effects, promises and timers left since
  // the one before.
  for (let second = 0; second < 5; second += 1) {
    draw({});
    await vi.advanceTimersByTimeAsync(1000);
  }
  // Draws again when called, so a test sees what has changed since the start.
  return () => draw({});
}

beforeEach(() => {
  vi.useFakeTimers();
  dataStore.mount();
});
afterEach(() => {
  vi.useRealTimers();
  // `told` and `tell` are not reset here, so a test that reads `told` empties it first.
  Object.assign(phone, { link: null, isOn: false });
});

it('an advert meets who comes by themselves, and nobody who came for a title or watches one', async () => {
  const adverts = async (given: object, admobAds = true) => {
    // `given` comes last and wins over the defaults; no case inherits the link or sound of the one
    // before.
    Object.assign(phone, { link: null, isOn: false }, given);
    phone.show.mockClear();
    await start(AppOpenAds, { screens: { admobAds } });
    return phone.show.mock.calls.length;
  };
  expect(await adverts({})).toBe(1);
  expect(await adverts({}, false)).toBe(0);
  expect(await adverts({ link: 'https://lumen.example/content/film/v-1-list' })).toBe(0);
  expect(await adverts({ isOn: true })).toBe(0);
});

it('a newer version is offered where the customer wants that, and once a day to who has closed it', async () => {
  const offer = async (theme: ThemeConfig = { inAppUpdate: true }) => start(InAppUpdateComponent, theme);
  const forced = (await offer({ inAppUpdate: true, inAppForceUpdate: true }))();
  expect(forced).toBeDefined();
  expect(forced!.onClose).toBeUndefined();
  expect((await offer({}))()).toBeUndefined();

  const shown = await offer();
  shown()!.onClose!();
  await vi.advanceTimersByTimeAsync(100);
  expect(shown()).toBeUndefined();
  expect((await offer())()).toBeUndefined();
  // 86,400,000 ms on top of the seconds already run, so the day since closing is surely over.
  await vi.advanceTimersByTimeAsync(24 * 3600_000);
  expect((await offer())()).toBeDefined();
});

it('the network hears of who opens the app, and not of a start that nobody sees', async () => {
  const socialCreds = { facebookAuthCreds: { appEventsAndroidId: 'f1' } };
  await NativeStorage.setItem('configuration', { _id: 'app', socialCreds }, true);
  for (const [state, told] of [
    ['background', ['f1']],
    ['active', ['f1', 'App Opened']],
  ] as const) {
    // Both fakes push into this one list, so the order is checked too: the id first, then the
    // event.
    phone.told = [];
    AppState.currentState = state;
    await start(Facebook, {});
    expect(phone.told).toEqual(told);
  }
});

it('an update tells how far it has come, and that it is there', async () => {
  const alert = vi.spyOn(Alert, 'alert').mockReturnValue();
  const shown = await start(InAppUpdateComponent, { inAppUpdate: true });
  // Must come before `tell`, which has no listener until the update starts.
  shown()!.onUpdate();
  phone.tell({ downloaded: 40 });
  await vi.advanceTimersByTimeAsync(100);
  expect([shown()!.progress, alert.mock.calls.length]).toEqual([40, 0]);
  phone.tell({ installed: true });
  expect(alert).toHaveBeenCalledTimes(1);
});
