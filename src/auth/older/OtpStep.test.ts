/*
 * Checks which steps OtpStep takes after a code is entered, and in which order. The session calls
 * are replaced by functions that write to a shared log, and the components by plain names. Each
 * case sets the service's answer, types a code, submits, and compares the log and the warning.
 */
import type { ReactElement } from 'react';
import { beforeEach, expect, it, vi } from 'vitest';
import { createDrawing } from '../../../tests/unit/draw';
import { OtpStep } from './OtpStep';

/**
 * The vi.mock factories are lifted above the imports, so what they use has to be hoisted as well.
 */
const steps = vi.hoisted(() => ({
  log: [] as string[],
  verified: undefined as { token: string } | undefined,
  // Gives the device case an owner; without a deviceId the component does not ask for one.
  codeUserId: async () => 'lena',
  /** What each step does is tested with it. Here only their order counts. */
  note: (name: string) =>
    vi.fn(async (...given: unknown[]) => void steps.log.push([name, ...given.filter((each) => typeof each === 'string')].join(' '))),
}));
// A component mocked as a string becomes the element's type, which lets the test find it by name
// below.
vi.mock('../../platform/form', () => ({ Form: 'Form', onReturn: (run: unknown) => run }));
vi.mock('../../platform/smsCode', () => ({ smsCode: { getOtp: async () => undefined } }));
vi.mock('../../component/UI/input/Input', () => ({ Input: 'Input' }));
vi.mock('../../component/UI/input/FieldError', () => ({ FieldError: 'FieldError' }));
vi.mock('../../core/text/Text', () => ({ Text: 'Text' }));
vi.mock('../form/SubmitButton', () => ({ SubmitButton: 'SubmitButton' }));
vi.mock('../form/useNavigator', () => ({ useNavigator: () => ({}) }));
vi.mock('./StepHeading', () => ({ StepHeading: 'StepHeading' }));
// The rest of the module stays real and just codeUserId is replaced.
vi.mock('../../services/store/session', async (real) => ({ ...(await real<object>()), codeUserId: steps.codeUserId }));
vi.mock('../../session/oneTimeCode', () => ({
  sendOtp: vi.fn(),
  SpentCode: class extends Error {},
  // The answer is read at the time of the call, so each case can set its own.
  verifyOtpV2: async () => steps.verified,
}));
vi.mock('../../session/signDeviceOut', () => ({ signDeviceOut: steps.note('out'), tellDevice: vi.fn() }));
vi.mock('../../session/resumeSignIn', () => ({ loginPendingUser: steps.note('in') }));
vi.mock('../../session/signIn', () => ({ loginWithOTPProcess: vi.fn() }));

beforeEach(() => void (steps.log = []));

// In the second case the empty token does not matter: with a device and the user 'lena',
// signDeviceOut logs 'out lena television' and loginPendingUser logs 'in', as its arguments are
// not strings. In the last case there is neither device nor token, so an error is thrown and ends
// as the general warning.
it.each([
  ['a wrong code', 'television', undefined, [], 'Wrong OTP!'],
  ['the code of who makes room for this device', 'television', { token: '' }, ['out lena television', 'in'], ''],
  ['the code of who wants a new password', undefined, { token: 'proof' }, ['password proof'], ''],
  ['a code that leads nowhere', undefined, { token: '' }, [], 'Something went wrong. Try again.'],
])('%s', async (_what, deviceId, verified, expected, warning) => {
  steps.verified = verified;
  const onVerified = (token: string) => void steps.log.push(`password ${token}`);
  const { draw } = createDrawing<Parameters<typeof OtpStep>[0], { children: ReactElement<Record<string, never>>[]; onSubmit: () => void }>(
    OtpStep,
  );
  // Draws afresh at each call, so the handlers found in it see the current state.
  const look = () => draw({ account: 'lena@example.com', signsIn: false, deviceId, onVerified });
  const part = (name: string) => look().children.find((each) => each?.type === name)!.props as Record<string, unknown>;
  // The space checks the clean-up too. Submitting waits until the field shows 1234, because a
  // handler from an earlier drawing would still hold an empty code.
  (part('Input').onChangeText as (text: string) => void)('12 34');
  await vi.waitFor(() => expect(part('Input').value).toBe('1234'));
  look().onSubmit();
  await vi.waitFor(() => expect([steps.log, part('FieldError').text]).toEqual([expected, warning]));
});
