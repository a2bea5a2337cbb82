/*
 * Tests the navigator, the countdown and the request for a code by running each hook in a bare
 * drawing. Fake timers move the clock, and one shared object stands in for the focus, the text
 * message and the sender of codes. Each navigation step is written to its list as a string, so
 * order and number can be compared.
 */
import { afterEach, beforeEach, expect, it, vi } from 'vitest';
import { createDrawing } from '../../../tests/unit/draw';
import { useCodeRequest } from '../otp/useCodeRequest';
import { useCountdown } from './useCountdown';
import { useNavigator } from './useNavigator';

/**
 * Hoisted because the mock factories run before this module's own constants exist, and one of them
 * hands out this very object.
 */
const screen = vi.hoisted(() => ({
  isHere: true,
  went: [] as string[],
  sms: undefined as string | undefined,
  sendOtp: vi.fn(async () => undefined),
}));
const step =
  (way: string) =>
  (name = '') =>
    void screen.went.push(`${way} ${name}`.trim());
const navigation = {
  isFocused: () => screen.isHere,
  // These routes count as already open: a replace with one of their names becomes a navigate.
  getState: () => ({ routes: [{ name: 'home' }, { name: 'login' }, { name: 'otp' }] }),
  navigate: step('navigate'),
  replace: step('replace'),
  goBack: step('back'),
  setParams: (params: object) => void screen.went.push(JSON.stringify(params)),
};
vi.mock('../../routes/navigation', async (real) => ({ ...(await real<object>()), useAppNavigation: () => navigation }));
vi.mock('../../platform/smsCode', () => ({ smsCode: { getOtp: async () => screen.sms } }));
vi.mock('../AuthUtility', () => ({ AuthUtility: screen }));

beforeEach(() => {
  vi.useFakeTimers();
  screen.sendOtp.mockReset().mockResolvedValue(undefined);
  // Changed in place: the mocks hold this object, and a new one would not reach them.
  Object.assign(screen, { isHere: true, went: [], sms: undefined });
});
afterEach(() => void vi.useRealTimers());

it('a step of the sign-in goes back to a screen that is there, and moves nobody who has left', () => {
  let navigator!: ReturnType<typeof useNavigator>;
  createDrawing(() => ((navigator = useNavigator()), null)).draw({});
  navigator.replace('login');
  navigator.replace('set-password');
  navigator.goBack();
  // "login" is among the open routes and is returned to; "set-password" is not, so it replaces the
  // screen.
  expect(screen.went).toEqual(['navigate login', 'replace set-password', 'back']);
  screen.isHere = false;
  navigator.replace('set-password');
  navigator.goBack();
  // Still the three steps from before: without focus neither call gets through.
  expect(screen.went).toHaveLength(3);
});

it('counts the seconds that are left, also after the app has slept', async () => {
  let [left, restart] = [0, () => {}];
  const { draw, leave } = createDrawing(() => (([left, restart] = useCountdown(9)), null));
  // Draws again after the time has passed, so that left holds the value of the newest state.
  const after = async (seconds: number) => {
    await vi.advanceTimersByTimeAsync(seconds * 1000);
    draw({});
    return left;
  };
  draw({});
  expect([await after(0), await after(4)]).toEqual([9, 5]);
  // Moves the clock without running timers, as sleep does. The next tick reads the time and finds
  // the 9 seconds long over, so left is 0 and not -56.
  vi.setSystemTime(Date.now() + 60_000);
  expect([await after(1), await after(5)]).toEqual([0, 0]);
  restart();
  // The interval had stopped at zero; restarting has to set it going again, or this would stay at
  // 9.
  expect([await after(0), await after(3)]).toEqual([9, 6]);
  leave();
  // Leaving must clear the interval, which still had 6 seconds to run.
  expect(vi.getTimerCount()).toBe(0);
});

it('a code is asked for once, read from its message, and its failure told to who still waits', async () => {
  const open = async (isSent: boolean) => {
    const events = { isSent, onAsk: vi.fn(), onCode: vi.fn(), onFailure: vi.fn() };
    let request!: ReturnType<typeof useCodeRequest>;
    const { draw, leave } = createDrawing(() => ((request = useCodeRequest('asha', events)), null));
    draw({});
    await vi.advanceTimersByTimeAsync(10);
    return { events, leave, request };
  };
  screen.sms = '1234';
  const first = await open(false);
  expect(screen.sendOtp).toHaveBeenCalledTimes(1);
  expect(first.events.onCode).toHaveBeenCalledWith('1234');
  // A page that is loaded anew waits for the same one.
  expect(screen.went).toEqual(['{"otpAlreadySent":true}']);
  expect(await first.request.isSent()).toBe(true);
  // Opened with isSent, the hook takes the code as sent: the count below stays at 1.
  expect(await (await open(true)).request.isSent()).toBe(true);
  expect(screen.sendOtp).toHaveBeenCalledTimes(1);

  screen.sendOtp.mockRejectedValue(new Error('no answer'));
  const second = await open(false);
  expect(second.events.onFailure).toHaveBeenCalledTimes(1);
  expect(await second.request.isSent()).toBe(false);
  second.request.send();
  // Leaves while the second request is still under way; its failure must not be reported, so the
  // count stays at 1.
  second.leave();
  await vi.advanceTimersByTimeAsync(10);
  expect(second.events.onFailure).toHaveBeenCalledTimes(1);
});
