/*
 * Drives the two older sign-in screens as a viewer would, by typing, pressing and reading the
 * words, against a back end whose answers each test sets. What counts is what the viewer sees,
 * which requests went out, where the navigation led and who is stored afterwards. Each test starts
 * with an empty store, nobody signed in and a place in India; those that need something else
 * change it before they open the screen.
 */
import { beforeEach, expect, it, vi } from 'vitest';
import { answerWith } from '../../../tests/unit/backEnd';
import { ACCOUNT, CODE, lena, LOGIN, PROOF, refusal, RESET } from '../../../tests/unit/lena';
import { openScreen } from '../../../tests/unit/screen';
import { later, soon, stopTime } from '../../../tests/unit/time';
import { beViewer } from '../../../tests/unit/viewer';
import { wear } from '../../../tests/unit/wear';
import { eventBus } from '../../base/eventBus';
import { LocationCurrency } from '../../services/clients/LocationCurrency';
import { SocketUtility } from '../../services/socket/SocketUtility';
import { NativeStorage } from '../../services/store/NativeStorage';
import { storedUser } from '../../services/store/session';
import LoginScreen from './LoginScreen';
import VerifyOtpScreen from './VerifyOtpScreen';

const { username } = lena;

beforeEach(async () => {
  // Clock and spies are put back first, as a test may have left them changed; the new spies below
  // would otherwise be undone too.
  vi.useRealTimers();
  vi.restoreAllMocks();
  for (const level of ['log', 'warn', 'error'] as const) vi.spyOn(console, level).mockImplementation(() => undefined);
  await NativeStorage.cleanDB();
  await beViewer();
  wear();
  beIn('India');
});
/** It is asked for once, and then known. */
const beIn = (country: string) =>
  vi.spyOn(LocationCurrency.prototype as unknown as { getPlace(): Promise<object> }, 'getPlace').mockResolvedValue({ country });

const FIELD = 'Email/Phone';

it('one screen takes the name and the password, and says what is wrong with each', async () => {
  // Kept in a variable because the test changes the login answer on the way and counts on the next
  // request finding the new one.
  const answers: Record<string, unknown> = {
    ...ACCOUNT,
    [CODE]: { _id: 'lena', passwordAvailable: true },
    [LOGIN]: refusal(401, 'Invalid password'),
  };
  const sent = await answerWith(answers);
  const paid = vi.fn();
  const end = eventBus.on('PAYMENTLOGIN', paid);
  const { field, press, told, type, went, words } = openScreen(LoginScreen, {
    comeBack: true,
    prevRoute: 'news',
    id: 'n1',
    title: 'Today',
  });
  // Nothing has been typed yet, so the empty name is refused.
  press('Next');
  await soon(() => expect(words()).toContain('Provide Email/Mobile'));
  type(FIELD, 'le na');
  // The blank is dropped from the name, and typing takes the message away.
  expect([words().includes('Provide'), field(FIELD).value]).toEqual([false, 'lena']);
  press('Next');
  await soon(() => expect(words()).toContain('Wrong Email/Mobile'));
  type(FIELD, username);
  // These 51 letters don't get into the field: the name typed before is still the one that is
  // sent, and it is there again after Change.
  type(FIELD, 'l'.repeat(51));
  press('Next');
  await soon(() => expect(words()).toContain('lena....@example.com'));
  press('Change');
  expect(field(FIELD).value).toBe(username);
  press('Next');
  await soon(() => expect(words()).toContain('Password'));
  press('Next');
  expect(words()).toContain('Password is required!');
  // Three letters, one short of the minimum.
  type('Password', 'abc');
  press('Next');
  expect(words()).toContain('Password must be minimum 4 letters long!');
  // The first round keeps the refusal with 401, which blames the password; the second answers 500,
  // which must not.
  for (const [answer, problem] of [
    [answers[LOGIN], 'Wrong Password!'],
    [500, 'Something went wrong. Try again.'],
  ]) {
    answers[LOGIN] = answer;
    type('Password', 'sec ret');
    expect(words()).not.toContain('!');
    press('Next');
    expect(words()).toContain('Please wait...');
    await soon(() => expect(words()).toContain(problem));
    // The button reads Next again only when the attempt is over, and the following round has to
    // press it.
    await soon(() => expect(words()).toContain('Next'));
  }
  answers[LOGIN] = lena;
  press('Next');
  await soon(() => expect(told).toContain('Login successful!'));
  // The news page comes back with its item in place of the sign-in, and the payment event has
  // fired exactly once.
  expect([went, (await storedUser())?._id, paid.mock.calls.length]).toEqual([
    [['replace', 'news', { id: 'n1', title: 'Today' }]],
    'lena',
    1,
  ]);
  // The password was typed as "sec ret" and goes out without its blank.
  expect(sent.find(({ name }) => name === LOGIN)!.body).toMatchObject({ username, password: 'secret' });
  end();
});

it('a forgotten password is replaced on the same screen', async () => {
  const answers: Record<string, unknown> = {
    ...ACCOUNT,
    [CODE]: { _id: 'lena', passwordAvailable: true },
    [PROOF]: { _id: 'lena' },
    [RESET]: { token: 'proof', verified: false },
    [LOGIN]: lena,
  };
  await answerWith(answers);
  const { press, told, type, went, words } = openScreen(LoginScreen);
  type(FIELD, username);
  press('Next');
  // The press is inside the wait, as the button comes only with the password step.
  await soon(() => press('Forgot Password'));
  expect(words()).toContain('Account Verification');
  press('Next');
  expect(words()).toContain('OTP is required!');
  type('Enter OTP', '12a');
  type('Enter OTP', '12 345');
  expect(words()).not.toContain('required');
  press('Next');
  await soon(() => expect(told).toEqual(['OTP Verified']));
  await soon(() => expect(words()).toContain('Set a Password'));
  type('Set a Password', 'secret');
  press('Next');
  await soon(() => expect(words()).toContain('New and Old password cannot be same !'));
  await soon(() => expect(words()).toContain('Next'));
  // Until now the answer was verified: false, which the screen tells as old and new password being
  // the same. The password typed before is sent again as it stands.
  answers[RESET] = { verified: true };
  press('Next');
  // Opened without a page to return to, the screen simply goes back.
  await soon(() => expect(went).toEqual([['goBack']]));
  await soon(() => expect(told.at(-1)).toBe('Password updated successfully!'));
});

// Both rows type the same number from Spain. With the flag off it is refused without a question to
// the back end; with it on, one request asks whether the number is known, and the password step
// follows.
it.each([
  ['only addresses', false, 'Enter your email address', 'Wrong Email', 0],
  ['also a number that is known', true, FIELD, 'Password', 1],
])('whoever is abroad gives %s', async (_what, isTangerineSupported, placeholder, words, asked) => {
  wear({}, { isTangerineSupported } as never);
  const sent = await answerWith({ 'POST ott/users/user-exists': true });
  beIn('Spain');
  const screen = openScreen(LoginScreen);
  // Typing is tried until the field with this placeholder is there, since the placeholder depends
  // on the country.
  await soon(() => screen.type(placeholder, '971501234567'));
  await soon(() => {
    screen.press('Next');
    expect(screen.words()).toContain(words);
  });
  expect(sent.filter(({ name }) => name.endsWith('user-exists'))).toHaveLength(asked);
});

it('a code on a screen of its own leads to a password', async () => {
  await answerWith({ [PROOF]: { _id: 'lena' }, [RESET]: { token: 'proof' } });
  // No name step runs before this screen, so the test stores the user's id itself.
  await NativeStorage.setItem('userId', 'lena');
  const { press, type, went, words } = openScreen(VerifyOtpScreen, { emailOrPhone: username });
  expect(words()).toContain(username);
  type('Enter OTP', '1234');
  press('Next');
  await soon(() => expect(went).toEqual([['replace', 'set-password', { emailOrPhone: username, token: 'proof', newUser: true }]]));
});

// A signed-in viewer is sent back at once. With changingPassword the screen stays, opens on the
// code for the given username, and offers no way to change the account.
it('whoever is in already has nothing to do there, unless they change their password', async () => {
  await beViewer('lena');
  expect(openScreen(LoginScreen).went).toEqual([['goBack']]);
  const change = openScreen(LoginScreen, { changingPassword: true, username });
  expect([change.went, change.words()]).toEqual([[], expect.stringContaining('lena....@example.com')]);
  expect(change.buttons()).not.toContain('Change');
});

it('a code signs in by itself, takes the place of a device, and is asked for again', async () => {
  wear({ loginMethod: 'loginWithOTP' } as never);
  const sent = await answerWith({
    ...ACCOUNT,
    [CODE]: { _id: 'lena', loginMethod: 'loginWithOTP' },
    'POST ott/users/lena/otp/login': lena,
  });
  const tell = vi.spyOn(SocketUtility, 'emit');
  // With the clock stopped, the minute before another code may be asked for passes in one step.
  stopTime();
  const { press, submit, type, words } = openScreen(LoginScreen, { deviceId: 'tv' });
  type(FIELD, username);
  press('Next');
  await later();
  expect(words()).toContain('Resend OTP in 59 seconds');
  await later(60000);
  press('Resend OTP');
  type('Enter OTP', '1234');
  press('Next');
  // A second submit follows the press at once; still just one login request may go out, as checked
  // below.
  submit();
  await later();
  // One code was asked for by Next, the other by Resend OTP.
  expect(sent.filter(({ name }) => name === CODE)).toHaveLength(2);
  expect(sent.filter(({ name }) => name.endsWith('otp/login')).map(({ body }) => body)).toEqual([
    expect.objectContaining({ code: '1234', deviceId: 'tv' }),
  ]);
  await later(5000);
  expect((await storedUser())?._id).toBe('lena');
  // The device named when the screen was opened is told to sign out once the user is in.
  expect(tell).toHaveBeenCalledWith('send_logout_request', expect.objectContaining({ deviceId: 'tv' }));
});
