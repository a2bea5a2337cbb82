/*
 * Opens the whole player screen as on an Android phone and checks the order in which the bars
 * hide, the view is counted and the phone turns. The mocked platform modules write into one list,
 * `phone.done`, so calls to different modules can be compared in sequence. The fake phone can also
 * refuse to turn, which shows how long leaving waits. Timers are faked, and `later` moves the time
 * on.
 */
import { afterEach, beforeEach, expect, it, vi } from 'vitest';
import { answerWith } from '../../tests/unit/backEnd';
import '../../tests/unit/frame';
import { openScreen } from '../../tests/unit/screen';
import { later, stopTime } from '../../tests/unit/time';
import { beViewer } from '../../tests/unit/viewer';
import { wear } from '../../tests/unit/wear';
import { queryClient } from '../core/data/client';
import type { Orientation } from '../platform/orientation/contract';

/**
 * Hoisted code runs before the imports, so the device is set by the time the screen's modules
 * load, and the mocks find `phone` ready.
 */
const phone = vi.hoisted(() => {
  process.env.VANTOR_DEVICE = 'android';
  return { done: [] as unknown[], turned: new Set<(now: Orientation) => void>(), lies: 'portrait' as Orientation, turns: true };
});
vi.mock('../platform/analytics', () => ({ analytics: { log: async (...event: unknown[]) => void phone.done.push(event) } }));
vi.mock('../platform/statusBar', async (real) => ({
  ...(await real<object>()),
  systemBars: { setImmersive: async (on: boolean) => void phone.done.push(on ? 'whole screen' : 'bars') },
}));
vi.mock('../platform/orientation', () => ({
  orientation: {
    canLock: true,
    // Each wish is noted, but listeners hear of it only when the phone really turns: one that lies
    // so already, or has `turns` off, stays silent.
    async lock(wanted: Orientation) {
      phone.done.push(wanted);
      if (wanted === phone.lies || !phone.turns) return;
      phone.lies = wanted;
      phone.turned.forEach((hear) => hear(wanted));
    },
    current: async () => phone.lies,
    watch(hear: (now: Orientation) => void) {
      phone.turned.add(hear);
      return () => phone.turned.delete(hear);
    },
  },
}));

import PlayerScreen from './PlayerScreen';

const DETAILS = 'POST zemblo/drives/videos/v-ferry-x';
const ferry = { _id: 'ferry', title: 'Night Ferry', playable: true, webhookResponse: { playerUrl: '/embed?ferry' } };

beforeEach(async () => {
  for (const level of ['warn', 'error'] as const) vi.spyOn(console, level).mockImplementation(() => undefined);
  queryClient.clear();
  // `done` is replaced here and not emptied; the mocks read it through `phone`, so they see the
  // new list.
  Object.assign(phone, { done: [], lies: 'portrait', turns: true });
  phone.turned.clear();
  wear();
  await beViewer('asha');
  stopTime();
});
afterEach(() => void vi.useRealTimers());

it('an Android phone lies down for a film, counts it, and stands up before its screen is left', async () => {
  await answerWith({ [DETAILS]: { content: ferry } });
  const { cover, press, uncover, went } = openScreen(PlayerScreen, { id: 'v-ferry-x' }, 390);
  // Takes out what it returns, so each expectation sees just what came since the last one.
  const happened = async () => {
    await later(200);
    return phone.done.splice(0);
  };
  const viewing = ['content_view', { contentType: 'video', id: 'ferry', name: 'Night Ferry' }];
  expect(await happened()).toEqual(['whole screen', viewing, 'landscape']);
  cover();
  expect(await happened()).toEqual(['portrait', 'bars']);
  uncover();
  // Counted views are arrays and the rest are strings, so the filter leaves the screen's own
  // changes.
  expect((await happened()).filter((event) => typeof event === 'string')).toEqual(['whole screen', 'landscape']);
  // From here the wish to stand up is noted but no turn follows, so the screen is still there
  // after 200 ms.
  phone.turns = false;
  press('Back');
  expect([await happened(), went]).toEqual([['portrait', 'bars'], []]);
  // The turn is now reported by hand, and that alone lets the screen go back, well before the
  // limit of 500 ms.
  phone.turned.forEach((hear) => hear('portrait'));
  await later();
  expect(went).toEqual([['goBack']]);
});

it('a film that is upright leaves the phone as it is; one that tells of no turn is left all the same', async () => {
  await answerWith({ [DETAILS]: { content: { ...ferry, isPortrait: true } } });
  const { press, went } = openScreen(PlayerScreen, { id: 'v-ferry-x' }, 390);
  // The film is upright and so is the phone: no turn will ever be reported, and leaving depends on
  // the timer.
  await later(200);
  expect(phone.lies).toBe('portrait');
  press('Back');
  // 400 ms is still under the limit of 500; the 200 more below pass it.
  await later(400);
  expect(went).toEqual([]);
  await later(200);
  expect(went).toEqual([['goBack']]);
});
