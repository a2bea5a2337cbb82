/*
 * Draws the hook in a small test component and checks two things: who is offered a change of
 * password, and where the viewer is led after asking for a code. The back end, the theme and the
 * stored flags are set for each case, while navigation is a mock whose calls are compared.
 */
import { beforeEach, expect, it, vi } from 'vitest';
import { answerWith } from '../../../tests/unit/backEnd';
import { createDrawing } from '../../../tests/unit/draw';
import { Toast } from '../../base/Toast';
import { dataStore } from '../../core/context/dataStore';
import type { UserRecord } from '../../services/records';
import { NativeStorage } from '../../services/store/NativeStorage';
import { useChangePassword } from './useChangePassword';

/**
 * isFocused has to say true, since the hook navigates only while its screen is still in front.
 */
const navigation = vi.hoisted(() => ({ isFocused: () => true, navigate: vi.fn() }));
vi.mock('../../routes/navigation', () => ({ useAppNavigation: () => navigation }));
const asha = { _id: 'asha', username: 'asha@example.com' } as UserRecord;

/**
 * Gives back a function, not the value: the hook returns a new object on each drawing, and a
 * caller that waits for isBusy needs the latest.
 */
async function open(user: UserRecord = asha) {
  let change: ReturnType<typeof useChangePassword>;
  const { draw } = createDrawing(() => ((change = useChangePassword(user)), null));
  draw({});
  // The hook offers nothing until it has read the single sign-on flags from storage, so the test
  // waits for that.
  await new Promise((resolve) => setTimeout(resolve, 30));
  return () => change;
}

beforeEach(() => {
  for (const level of ['log', 'warn', 'error'] as const) vi.spyOn(console, level).mockImplementation(() => undefined);
  dataStore.mount();
  dataStore.set({ themeConfig: { loginMethod: 'loginWithPassword' } as never });
});

it('a password is offered to be changed by those who have one here', async () => {
  expect((await open())()).toBeDefined();
  expect((await open({ ...asha, isSocialAuthVerified: true }))()).toBeUndefined();
  // Without a username, number or address there is no name to send a code to.
  expect((await open({ _id: 'asha' }))()).toBeUndefined();
  for (const flag of ['ssoEnabled', 'ssoLogin'] as const) {
    await NativeStorage.setItem(flag, true);
    expect((await open())(), flag).toBeUndefined();
    // Taken away again so that the next flag is tested alone, and the case after the loop without
    // either.
    await NativeStorage.removeItem(flag);
  }
  dataStore.set({ themeConfig: { loginMethod: 'loginWithOTP' } as never });
  expect((await open())()).toBeUndefined();
});

it.each([
  ['leads to where it is typed', { _id: 'asha' }, true],
  ['that went to somebody else leads nowhere', { _id: 'ben' }, false],
  ['that could not be sent leads nowhere', 500, false],
])('a code %s', async (_what, answer, leadsOn) => {
  await answerWith({ 'POST ott/users/v2/auth': answer });
  const warn = vi.spyOn(Toast, 'showWarning').mockClear();
  navigation.navigate.mockClear();
  const change = await open();
  change()!.start();
  // Each case ends in exactly one of the two, a navigation or a warning, so their sum tells when
  // it is over.
  await vi.waitFor(() => expect(navigation.navigate.mock.calls.length + warn.mock.calls.length).toBe(1), 5000);
  expect(navigation.navigate.mock.calls).toEqual(
    leadsOn ? [['otp', { emailOrPhone: asha.username, otpAlreadySent: true, changingPassword: true }]] : [],
  );
  // Busy ends after success and failure alike, or the button would stay blocked.
  await vi.waitFor(() => expect(change()!.isBusy).toBe(false));
});
