/*
 * Plays the sign-in from the viewer's side: the name, the password, the code and the list of
 * devices. Each test lays down answers for the requests by name, opens a screen and works it by
 * its labels, then looks at the words shown, the steps recorded in went, the toasts in told and
 * the requests in sent. Some tests keep their answers in a variable and change an entry midway,
 * which the next request then meets. Storage, query cache, store and theme are shared by all
 * tests, so they are put back before each one.
 */
import { act } from 'react';
import { beforeEach, expect, it, vi } from 'vitest';
import { answerWith } from '../../tests/unit/backEnd';
import { ACCOUNT, CODE, lena, LOGIN, PROOF, refusal, RESET } from '../../tests/unit/lena';
import { openScreen } from '../../tests/unit/screen';
import { later, soon, stopTime } from '../../tests/unit/time';
import { beViewer } from '../../tests/unit/viewer';
import { wear } from '../../tests/unit/wear';
import { PlatformUtility } from '../base/PlatformUtility';
import { dataStore } from '../core/context/dataStore';
import { queryClient } from '../core/data/client';
import { announce } from '../platform/announce';
import { smsCode } from '../platform/smsCode';
import { socialSignIn } from '../platform/socialSignIn';
import type { ThemeConfig } from '../services/records';
import { SocketUtility } from '../services/socket/SocketUtility';
import { NativeStorage } from '../services/store/NativeStorage';
import { storedUser } from '../services/store/session';
import DevicesListScreen from './devices/DevicesListScreen';
import LoginScreen2 from './login/LoginScreen2';
import OTPScreen from './otp/OTPScreen';
import SetPasswordScreen from './password/SetPasswordScreen';

const emailOrPhone = lena.username;
/**
 * Counts the requests of exactly this name; many tests use it to show that a double submit was
 * sent once.
 */
const asked = (sent: { name: string }[], request: string) => sent.filter(({ name }) => name === request).length;

beforeEach(async () => {
  // One test stops the clock, and the next must not inherit that.
  vi.useRealTimers();
  vi.restoreAllMocks();
  // Has to follow restoreAllMocks, which would take these silent consoles away again.
  for (const level of ['log', 'warn', 'error'] as const) vi.spyOn(console, level).mockImplementation(() => undefined);
  // Names, devices and sessions that an earlier test stored would otherwise lead a later one to
  // another page.
  await NativeStorage.cleanDB();
  queryClient.clear();
  dataStore.set({ user: null, isUserAuthorized: false });
  wear();
});

// The columns are the typed name, the theme, and the message to expect. The back end answers 500
// in every row, yet only the last row expects the message for that.
it.each([
  ['nothing', '', {}, 'Please fill in the field'],
  ['no name', 'lena', {}, 'Invalid email or phone number'],
  [
    'a name before the terms',
    emailOrPhone,
    { signUpTandC: true, screens: { termsAndCondition: true } },
    'Please accept terms and conditions.',
  ],
  ['a name while the back end is in trouble', emailOrPhone, {}, 'Something went wrong. Try again.'],
])('whoever types %s is told so, and keeps it', async (_what, name, theme, problem) => {
  await answerWith({ [CODE]: 500 });
  wear(theme as Partial<ThemeConfig>);
  const { press, type, field, went, words } = openScreen(LoginScreen2);
  const FIELD = 'Enter Phone Number or Email ID';
  const say = vi.spyOn(announce, 'message');
  // Just the row whose theme has the key signUpTandC expects the terms to be mentioned at all.
  expect(words().includes('Terms')).toBe('signUpTandC' in theme);
  type(FIELD, name);
  press('Next');
  await soon(() => expect(words()).toContain(problem));
  // The name is still in the field and no step was taken.
  expect([field(FIELD).value, went]).toEqual([name, []]);
  // Whoever hears the page hears of it too.
  await soon(() => expect(say).toHaveBeenCalledWith(problem));
  // The button reads "Please wait..." during a request, so the return of "Next" shows that the
  // form is ready. Only then does a typed letter have to clear the message.
  await soon(() => expect(words()).toContain('Next'));
  type(FIELD, 'l');
  expect(words()).not.toContain(problem);
});

// Each row after the first hides one way in and expects the other ways to remain, in the same
// order.
it.each([
  ['all', {}, ['Next', 'Sign In With Google', 'SSO Login']],
  ['no form', { hideLoginFields: true }, ['Sign In With Google', 'SSO Login']],
  ['no provider', { hideSocialLogin: true }, ['Next', 'SSO Login']],
  ['no single sign-on', { hideSSOLogin: true }, ['Next', 'Sign In With Google']],
])('of the ways in a customer offers %s', async (_which, loginConfiguration, ways) => {
  // The platform agrees to any provider here, so a missing button can only come from the
  // customer's configuration.
  vi.spyOn(socialSignIn, 'offers').mockReturnValue(true);
  const sent = await answerWith({});
  wear({ loginConfiguration }, { social: { google: true }, ssoLogin: { status: true, keycloak: { status: true } } } as never);
  const { buttons, press, told } = openScreen(LoginScreen2);
  expect(buttons()).toEqual(ways);
  if (!ways.includes('SSO Login')) return;
  press('SSO Login');
  // No answer was laid down for this request, so it fails. The toast and the single entry in sent
  // show that the press reached the back end once.
  await soon(() => expect(told).toEqual(['Something Went Wrong']));
  expect(sent.map(({ name }) => name)).toEqual(['GET yox-config//sso/keycloak/auth-url']);
});

// The clock is stopped, so the waiting time passes only where the test moves it on.
it("the form appears with the customer's picture, from one step to the next at once, and waits no longer than a moment", async () => {
  stopTime();
  const open = (backgroundImage: string) => {
    wear({}, { backgroundImage });
    const { views } = openScreen(LoginScreen2);
    // The styles of the outermost view are merged from left to right, as a later one overrides an
    // earlier one; the form counts as seen at full opacity.
    return { views, isSeen: () => Object.assign({}, ...views('View')[0]!.style).opacity === 1 };
  };
  const first = open('/ground.webp');
  expect(first.isSeen()).toBe(false);
  act(() => first.views('img')[0]!.onLoad({ currentTarget: {} }));
  // The second opening has had no load event of its own. It is seen at once because the same
  // picture was loaded for the first.
  expect([first.isSeen(), open('/ground.webp').isSeen()]).toEqual([true, true]);
  const slow = open('/slow.webp');
  // The slow picture never reports its load. After 1000 ms the form is still hidden, after 2000 ms
  // it is there, so the limit lies between the two.
  await later(1000);
  expect(slow.isSeen()).toBe(false);
  await later(1000);
  expect(slow.isSeen()).toBe(true);
});

// Walks through both ways to accept in one go: ticking, unticking, and then opening the terms.
it('the terms are accepted by a press, or by reading them', () => {
  wear({
    signUpTandC: true,
    screens: { termsAndCondition: true },
    alias: { signUpTandCString: 'Going on, you accept our' },
  } as Partial<ThemeConfig>);
  const { keyboardAt, press, went, words } = openScreen(LoginScreen2, { emailOrPhone });
  const WARNING = 'Please accept terms';
  expect(words()).toContain('Going on, you accept our Terms');
  press('Next');
  expect(words()).toContain(WARNING);
  press('Accept the terms and conditions');
  // The tick removes the warning and puts the keyboard into the name field, so the viewer can go
  // on typing.
  expect([words().includes(WARNING), keyboardAt()]).toEqual([false, 'Enter Phone Number or Email ID']);
  // A second press takes the acceptance back, which is why "Next" warns again.
  press('Accept the terms and conditions');
  press('Next');
  expect(words()).toContain(WARNING);
  press('Terms & Conditions');
  expect(words()).not.toContain(WARNING);
  // The terms page is the sole step, so neither press on "Next" got past the warning.
  expect(went).toEqual([['navigate', 'pages', { key: 'terms-and-conditions', title: 'Terms and conditions' }]]);
});

it('whoever gets in in another tab has nothing left to do at the form', () => {
  wear({ loginConfiguration: {} });
  const { buttons, went } = openScreen(LoginScreen2);
  expect([buttons(), went]).toEqual([['Next'], []]);
  // Signing in through the shared store stands for the other tab; the open form notices it and
  // goes back without a press.
  act(() => dataStore.set({ user: lena, isUserAuthorized: true }));
  expect(went).toEqual([['goBack']]);
});

// The third column is the customer's theme, the second goes into the answer about the account. A
// login by code can come from either: from the account the device is passed on, from the theme it
// is not.
it.each([
  ['their password', { passwordAvailable: true }, {}, ['set-password', { emailOrPhone, deviceId: 'tv' }]],
  ['a code, to choose one', {}, {}, ['otp', { emailOrPhone, deviceId: 'tv' }]],
  ['a code that signs in', { loginMethod: 'loginWithOTP' }, {}, ['otp', { emailOrPhone, deviceId: 'tv', loginWithOTP2: true }]],
  ['a code, as everybody here', {}, { loginMethod: 'loginWithOTP' }, ['otp', { emailOrPhone, loginWithOTP2: true }]],
])('after their name people are led to %s', async (_what, start, theme, next) => {
  await answerWith({ [CODE]: { _id: 'lena', ...start } });
  wear(theme as Partial<ThemeConfig>);
  const { press, submit, went } = openScreen(LoginScreen2, { emailOrPhone, deviceId: 'tv' });
  press('Next');
  // The submit follows the press at once, and still a single step is expected.
  submit();
  await soon(() => expect(went).toEqual([['replace', ...next]]));
  // The name is stored as well, because a page that is loaded anew has to find it there.
  expect(await NativeStorage.getItem('emailOrPhone')).toBe(emailOrPhone);
});

// The last column counts the login requests. "abc" is stopped by its length, so its 404 is never
// asked for; the other three reach the back end once each.
it.each([
  ['that is too short', 'abc', 404, 'Password must be at least 4 characters', 0],
  ['that is wrong', 'secret', refusal(401, 'Invalid password'), 'Invalid credentials', 1],
  ['of a closed account', 'secret', refusal(401, 'This account is closed.'), 'This account is closed.', 1],
  ['that nobody looked at', 'secret', 500, 'Login failed. Try again.', 1],
])('a password %s is told beside its field', async (_what, password, answer, reason, times) => {
  const sent = await answerWith({ [LOGIN]: answer });
  const { press, type, field, went, words } = openScreen(SetPasswordScreen, { emailOrPhone });
  type('Enter Password', password);
  press('Next');
  await soon(() => expect(words()).toContain(reason));
  // Whatever the reason, the password stays in its field and the viewer stays on the page.
  expect([asked(sent, LOGIN), field('Enter Password').value, went]).toEqual([times, password, []]);
});

it('a password leads in, or on to another one', async () => {
  const sent = await answerWith({ ...ACCOUNT, [LOGIN]: lena });
  const { field, press, submit, told, type, went, words } = openScreen(SetPasswordScreen, { emailOrPhone });
  // 51 characters are one more than allowed, so the message comes while typing, without a submit.
  type('Enter Password', 'a'.repeat(51));
  expect(words()).toContain('Password cannot exceed 50 characters');
  type('Enter Password', 'secret');
  expect(words()).not.toContain('Password cannot');
  expect(field('Enter Password')).toMatchObject({ secureTextEntry: true, autoComplete: 'current-password' });
  press('Show password');
  expect(field('Enter Password').secureTextEntry).toBe(false);
  press('Go back');
  press('Forget Password?');
  // Taking the steps out with splice empties the record, so that the check after the login sees
  // only what came later.
  expect(went.splice(0)).toEqual([
    ['replace', 'login', { emailOrPhone }],
    ['replace', 'otp', { emailOrPhone, isForgetPassword: true }],
  ]);
  press('Next');
  expect(words()).toContain('Please wait...');
  // Submitted while the button still says to wait; the count below shows that this sent nothing.
  submit();
  await soon(() => expect(went).toEqual([['goBack']]));
  expect(asked(sent, LOGIN)).toBe(1);
  expect([told, (await storedUser())?._id]).toEqual([['Login Successfully'], 'lena']);
});

// The first three rows have no answer laid down, since the form itself finds the problem. The
// others get as far as the back end: one reply without a proof, one refusal with a reason, one
// failure.
it.each([
  ['half of it', 'secret', '', {}, 'Please enter both fields'],
  ['three letters', 'abc', 'abc', {}, 'Password is too short'],
  ['two different ones', 'secret', 'Secret', {}, 'Passwords do not match'],
  ['the old one', 'secret', 'secret', { [RESET]: { verified: false } }, 'Password may be same as old one.'],
  ['one with a spent proof', 'secret', 'secret', { [RESET]: refusal(400, 'Expired') }, 'Expired'],
  ['one that gets no answer', 'secret', 'secret', { [RESET]: 500 }, 'Something went wrong'],
])('whoever chooses as their new password %s is told so', async (_what, first, second, answers, problem) => {
  await answerWith(answers);
  const { press, type, went, words } = openScreen(SetPasswordScreen, {
    emailOrPhone,
    token: 'proof',
    newUser: true,
    changingPassword: true,
  });
  type('Enter Password', first);
  type('Confirm Password', second);
  press('Next');
  await soon(() => expect(words()).toContain(problem));
  await soon(() => expect(words()).toContain('Next'));
  // A 500 is no verdict on the password or the proof, so another code is offered only for the two
  // real refusals.
  const isRefused = RESET in answers && answers[RESET] !== 500;
  expect(words().includes('Get another code')).toBe(isRefused);
  if (isRefused) press('Get another code');
  expect(went).toEqual(isRefused ? [['replace', 'otp', { emailOrPhone, isForgetPassword: true }]] : []);
  // One letter in either field is enough to clear the message, whether it came from the form or
  // from the back end.
  type('Confirm Password', 'l');
  expect(words()).not.toContain(problem);
});

// The flag changes nothing but the toast; the request and the way in are the same for both rows.
it.each([
  [true, 'Password Changed Successfully'],
  [false, 'Signup Successful'],
])('a new password leads in (of an account that had one: %s)', async (changingPassword, said) => {
  const sent = await answerWith({ ...ACCOUNT, [RESET]: { verified: true }, [LOGIN]: lena });
  const { field, press, submit, told, type, went } = openScreen(SetPasswordScreen, {
    emailOrPhone,
    token: 'proof',
    newUser: true,
    changingPassword,
  });
  // Four letters are the shortest password that the form lets through.
  type('Enter Password', 'luna');
  type('Confirm Password', 'luna');
  expect(field('Enter Password').autoComplete).toBe('new-password');
  press('Go back');
  expect(went.splice(0)).toEqual([['replace', 'login', { emailOrPhone }]]);
  press('Next');
  submit();
  // The list holds this one toast only: the login that follows a new password does not add its own
  // "Login Successfully".
  await soon(() => expect(told).toEqual([said]));
  expect([went, (await storedUser())?._id]).toEqual([[['goBack']], 'lena']);
  expect(asked(sent, RESET)).toBe(1);
  // The first request of all carries the proof from the route, next to the name and the password.
  expect(sent[0]).toMatchObject({ query: { resetPassword: 'true' }, body: { token: 'proof', username: emailOrPhone, password: 'luna' } });
});

// The address says that a password is to be created but has no token. The screen leaves for the
// code page in its opening effect, so the step can be checked without waiting.
it('a code is proved anew where its proof went with the page', async () => {
  const { went } = openScreen(SetPasswordScreen, { emailOrPhone, newUser: true, changingPassword: true });
  expect(went).toEqual([['replace', 'otp', { emailOrPhone, isForgetPassword: true }]]);
});

/**
 * Types one digit into each box in turn, as a viewer would; the boxes count from 1, the index from
 * 0.
 */
const enter = ({ type }: ReturnType<typeof openScreen>, code: string) =>
  [...code].forEach((digit, index) => type(`Digit ${index + 1}`, digit));
/**
 * Reads the four boxes as one text. Emptied boxes add nothing, so a cleared code reads as an empty
 * text.
 */
const digits = ({ field }: ReturnType<typeof openScreen>) => [1, 2, 3, 4].map((place) => field(`Digit ${place}`).value).join('');

// The third column is merged into the answer to the code. A login in it means that the account has
// a password, so the next page asks for that one, unless the viewer came because they forgot it.
it.each([
  [
    'who forgot their password, to a new one',
    { isForgetPassword: true },
    { deviceId: 'd1', token: 'a login' },
    { changingPassword: true, newUser: true },
  ],
  ['who is new, to their first one', {}, {}, { changingPassword: false, newUser: true }],
  ['who has one, to it', {}, { deviceId: 'd1', token: 'a login' }, { changingPassword: false, newUser: false }],
])('a code leads whoever types it, %s', async (_who, params, login, next) => {
  const sent = await answerWith({ [CODE]: { _id: 'lena' }, [PROOF]: { _id: 'lena', ...login }, [RESET]: { token: 'proof' } });
  const screen = openScreen(OTPScreen, { emailOrPhone, ...params });
  expect(screen.words()).toContain(emailOrPhone);
  // Pressed with all boxes empty, to see the complaint that the first digits then remove.
  screen.press('Next');
  expect(screen.words()).toContain('Please enter a valid 4-digit OTP');
  enter(screen, '1234');
  expect(screen.words()).not.toContain('valid 4-digit');
  screen.press('Next');
  await soon(() => expect(screen.told).toEqual([' OTP Verified']));
  expect(screen.went).toEqual([['replace', 'set-password', { token: 'proof', emailOrPhone, ...next }]]);
  // Nobody pressed anything for this request: opening the page sends it.
  expect(sent.find(({ name }) => name === CODE)).toMatchObject({ query: { newPass: 'true' }, body: { username: emailOrPhone } });
  expect(sent.find(({ name }) => name === PROOF)!.body).toEqual({ code: '1234' });
});

// Tries says how many wrong entries it takes until the code is spent: five for a plain 400, one
// for a 429. Zero marks answers that leave the code usable, and these are sent once.
it.each([
  ['is wrong', 400, 'Wrong OTP', '', 5],
  ['is spent', 429, '', 'This code can no longer be used.', 1],
  ['is looked at by nobody', 500, 'OTP Verification Failed ', '', 0],
  ['is right and leads nowhere', { _id: 'lena' }, ' OTP Verified', '', 0],
])('a code that %s', async (_what, answer, said, problem, tries) => {
  await answerWith({ [CODE]: { _id: 'lena' }, [PROOF]: answer });
  const screen = openScreen(OTPScreen, { emailOrPhone });
  for (let attempt = 1; attempt <= Math.max(1, tries); attempt += 1) {
    // Checked at the start of every round, so the code must hold through four wrong entries and be
    // spent only after the fifth.
    expect(screen.words()).not.toContain('can no longer');
    enter(screen, '1234');
    screen.press('Next');
    // The next round has to wait for the form to be ready, as a press during the request is
    // ignored.
    await soon(() => expect(screen.words()).toContain('Next'));
  }
  // A refused code is cleared from the boxes. One that nobody looked at, or that was right, stays.
  expect([screen.told[0] ?? '', digits(screen)]).toEqual([said, tries ? '' : '1234']);
  expect(screen.words()).toContain(tries ? 'This code can no longer be used.' : problem);
  expect(screen.went).toEqual([]);
});

/**
 * The stack with nothing but home in it, which is what a sign-in leaves when no earlier page was
 * noted.
 */
const HOME = ['reset', { index: 0, routes: [{ name: 'home' }] }];
const IN = 'POST ott/users/lena/otp/login';
/**
 * Its year is what the list is later searched for, to see that the date is shown.
 */
const television = { _id: 'tv', deviceName: 'Television', deviceType: 'Android TV', createdAt: '2026-01-05T10:00:00Z' };
const OUT = 'DELETE ott/users/devices/tv/user/lena';

// The second column names a device that has to make room. With one the viewer ends at home,
// without one they go back to where they were, and a refusal takes no step.
it.each([
  ['alone', undefined, lena, 'Login Successfully', [['goBack']]],
  ['and takes the place of a device', 'tv', lena, 'Login Successfully', [HOME]],
  ['unless it is wrong', undefined, refusal(400, 'Wrong OTP'), 'Wrong OTP', []],
  ['unless it is spent', undefined, refusal(429, 'Too often'), 'Too often', []],
])('a code signs in %s', async (_how, deviceId, answer, said, steps) => {
  const sent = await answerWith({ ...ACCOUNT, [CODE]: { _id: 'lena' }, [IN]: answer });
  // Noted in every row, to show that a sign-in with a device clears the note and one without
  // leaves it alone.
  await NativeStorage.setItem('deleted-device', 'tv');
  dataStore.set({ showSidebar: false });
  const tell = vi.spyOn(SocketUtility, 'emit');
  const screen = openScreen(OTPScreen, { emailOrPhone, loginWithOTP2: true, deviceId });
  expect(screen.keyboardAt()).toBe('Digit 1');
  enter(screen, '12');
  // Two digits fill boxes 1 and 2, and the keyboard has moved on to the third.
  expect(screen.keyboardAt()).toBe('Digit 3');
  enter(screen, '1234');
  screen.press('Next');
  screen.submit();
  await soon(() => expect(screen.told).toEqual([said]));
  await soon(() => expect(screen.words()).toContain('Next'));
  const isIn = answer === lena;
  expect([screen.went, (await storedUser())?._id, digits(screen)]).toEqual([steps, isIn ? 'lena' : undefined, isIn ? '1234' : '']);
  expect(screen.words().includes('can no longer be used')).toBe(said === 'Too often');
  // Press and submit came one after the other, yet the code may go out just once, since a second
  // use could be refused.
  expect(sent.filter(({ name }) => name === IN).map(({ body }) => body)).toEqual([expect.objectContaining({ code: '1234' })]);
  expect((sent.find(({ name }) => name === IN)!.body as { deviceId?: string }).deviceId).toBe(deviceId);
  expect(await NativeStorage.getItem('deleted-device')).toBe(deviceId ? null : 'tv');
  // The device itself hears that it is out.
  expect(tell.mock.calls.flatMap(([event, payload]) => (event === 'send_logout_request' ? [payload] : []))).toEqual(
    deviceId ? [expect.objectContaining({ userId: 'lena', deviceId })] : [],
  );
});

// A failure of the back end says nothing about the code, so the digits stay and a second press on
// "Next" is enough.
it('a code that signs in and is looked at by nobody can be sent again', async () => {
  const answers: Record<string, unknown> = { ...ACCOUNT, [CODE]: { _id: 'lena' }, [IN]: 500 };
  await answerWith(answers);
  const screen = openScreen(OTPScreen, { emailOrPhone, loginWithOTP2: true });
  enter(screen, '1234');
  screen.press('Next');
  await soon(() => expect(screen.told).toHaveLength(1));
  await soon(() => expect(screen.words()).toContain('Next'));
  expect([digits(screen), screen.words().includes('can no longer be used')]).toEqual(['1234', false]);
  // The same answers object is still in use, so the next request already meets the new entry.
  answers[IN] = lena;
  screen.press('Next');
  await soon(() => expect(screen.told.at(-1)).toBe('Login Successfully'));
});

it('the boxes of a code follow the keys, and take it from its message', async () => {
  await answerWith({ [CODE]: { _id: 'lena' } });
  // Resolves once with the code from the message; the screen has to spread it over its four boxes
  // by itself.
  vi.spyOn(smsCode, 'getOtp').mockResolvedValueOnce('5678');
  const screen = openScreen(OTPScreen, { emailOrPhone });
  await soon(() => expect(digits(screen)).toBe('5678'));
  // Sends the key alone, without a change of text, and reports where the keyboard is afterwards.
  const key = (place: number, key: string) => {
    screen.field(`Digit ${place}`).onKeyPress!({ nativeEvent: { key }, preventDefault() {} } as never);
    return screen.keyboardAt();
  };
  // The digit that is there already changes no text.
  expect([key(1, '5'), key(2, '6'), key(2, '9')]).toEqual(['Digit 2', 'Digit 3', 'Digit 3']);
  screen.type('Digit 3', '');
  // Box 3 has just been emptied, so a Backspace there has nothing to delete and moves back to box
  // 2.
  expect([key(4, 'Backspace'), key(3, 'Backspace')]).toEqual(['Digit 3', 'Digit 2']);
});

it('of several looks at a provider the last one counts, until the page is left', () => {
  wear({}, { social: { google: true } } as never);
  vi.spyOn(socialSignIn, 'offers').mockReturnValue(true);
  // The promise never settles, so every look stays open until something aborts it.
  const choose = vi.spyOn(socialSignIn, 'chooseAccount').mockReturnValue(new Promise(() => undefined));
  const { cover, press, words } = openScreen(LoginScreen2);
  // Lists, look by look, whether its signal has been aborted, which also shows how many looks were
  // started.
  const aborted = () => choose.mock.calls.map(([, { signal }]) => signal.aborted);
  expect(words()).toContain('Or use one of the following');
  press('Sign In With Google');
  press('Sign In With Google');
  // The second press came while the first look was open, and started nothing.
  expect([aborted(), choose.mock.calls[0]![0].name]).toEqual([[false], 'google']);
  // Whoever looks back at the page may try anew.
  act(() => choose.mock.calls[0]![1].onLook(true));
  press('Sign In With Google');
  // The third press ends the first look and starts the second one; looking back at the page had
  // only made that possible.
  expect(aborted()).toEqual([true, false]);
  cover();
  expect(aborted()).toEqual([true, true]);
  // Leaving the page ends the open look but not the button: a later press gets a signal of its
  // own.
  press('Sign In With Google');
  expect(aborted()).toEqual([true, true, false]);
});

// Runs through three screens with one back end: the password meets a full account, the list picks
// a device, and the code completes the login that was begun.
it('a full account makes room: the chosen device goes, and its owner comes in without typing again', async () => {
  const full = { status: { code: 400, message: 'DEVICES_LIMIT_REACHED' }, data: { userId: 'lena', username: emailOrPhone } };
  const answers: Record<string, unknown> = {
    ...ACCOUNT,
    [CODE]: { _id: 'lena' },
    // A function, because the reply needs a body and a status of its own, built anew for each
    // request.
    [LOGIN]: () => Response.json(full, { status: 400 }),
    [PROOF]: { _id: 'lena' },
    'GET ott/users/devices/user/lena': [television, { ...television, _id: 'gone', deviceName: 'Gone', status: 0 }],
    [OUT]: true,
  };
  const sent = await answerWith(answers);
  const password = openScreen(SetPasswordScreen, { emailOrPhone });
  password.type('Enter Password', 'secret');
  password.press('Next');
  await soon(() => expect(password.went).toEqual([['replace', 'devices-list', { pending: true }]]));

  // Whoever else is signed in here neither sees their devices nor signs them out by a press.
  await beViewer('ravi');
  const list = openScreen(DevicesListScreen, { pending: true });
  await soon(() => expect(list.words()).toContain('Television'));
  expect(list.words()).toContain('Maximum device limit reached.');
  expect(list.words()).toContain('2026');
  // This device has status 0 and is left out of the list.
  expect(list.words()).not.toContain('Gone');
  list.press('Log out Television');
  // The press only leads on to a code; the count below shows that the device is not signed out
  // before the owner is proved.
  await soon(() => expect(list.went).toEqual([['navigate', 'otp', { emailOrPhone, continueLogin: true }]]));
  expect(asked(sent, OUT)).toBe(0);

  // From here on the login finds room. The password is not typed a second time.
  answers[LOGIN] = lena;
  const code = openScreen(OTPScreen, { emailOrPhone, continueLogin: true });
  enter(code, '1234');
  code.press('Next');
  await soon(() => expect(code.went[0]).toEqual(HOME));
  expect([asked(sent, OUT), (await storedUser())?._id]).toEqual([1, 'lena']);
  // The list is still open behind the code page, and it goes home too.
  await soon(() => expect(list.went.at(-1)).toEqual(HOME));
});

it('the devices of who is signed in go by a press, all but their own', async () => {
  await beViewer('lena');
  // Marks which entry of the list is this very device: it is labelled as current and offers no
  // logout.
  await NativeStorage.setItem('deviceId', 'own');
  const answers: Record<string, unknown> = {
    ...ACCOUNT,
    'GET ott/users/devices/user/lena': [{ ...television, _id: 'own', deviceName: 'Browser', createdAt: 'once' }, television],
    [OUT]: 403,
  };
  const sent = await answerWith(answers);
  const { press, told, went, words } = openScreen(DevicesListScreen);
  await soon(() => expect(words()).toMatch(/Browser.*Current device.*Television.*Log out/));
  expect(words()).not.toMatch(/Maximum device limit|Invalid/);
  press('Log out Television');
  await soon(() => expect(told).toEqual(['Something went wrong. Try again.']));
  // After the refused logout the device is still listed, so it can be tried again.
  expect(words()).toContain('Television');
  answers[OUT] = true;
  press('Log out Television');
  press('Log out Television');
  await soon(() => expect(words()).not.toContain('Television'));
  // Two logout requests in all: the refused one, and one for the last two presses together.
  expect([words().includes('Browser'), went, asked(sent, OUT)]).toEqual([true, [], 2]);
  expect(await NativeStorage.getItem('deleted-device')).toBeNull();
});

// The last column follows from the two before it: the offer appears only if the biggest package is
// not yet held and the customer's way in is not a code.
it.each([
  ['who can have more devices', {}, false, true],
  ['who holds the biggest already', {}, true, false],
  ['nobody where a code signs in', { loginMethod: 'loginWithOTP' }, false, false],
])('a bigger package is offered beside the devices to %s', async (_whom, theme, isMaxGlobalPackagePurchased, isOffered) => {
  const _id = '5a'.repeat(12);
  await beViewer(_id);
  wear(theme as Partial<ThemeConfig>);
  await answerWith({
    [`GET ott/users/${_id}`]: { ...lena, _id },
    [`GET ott/users/devices/user/${_id}`]: [television],
    [`GET ott/users/${_id}/packages/max-global-package-purchased`]: { isMaxGlobalPackagePurchased },
  });
  const { lines, press, went } = openScreen(DevicesListScreen);
  await soon(() => expect(lines()).toContain('Television'));
  // That something stays away cannot be waited for, so the answer about the package gets a moment
  // to arrive before the lines are read.
  await new Promise((resolve) => setTimeout(resolve, 50));
  expect([lines().includes('Upgrade Your Plan'), lines().includes('OR')]).toEqual([isOffered, isOffered]);
  if (!isOffered) return;
  // The label of the button consists of the last two lines on the screen, joined without a space.
  press(lines().slice(-2).join(''));
  expect(went).toEqual([['navigate', 'packages', { forDevices: true }]]);
});

// Two cases that must not look alike: a list that failed to load offers another try, while an
// empty one says that there is nothing.
it('whoever has no device here reads so, and may try again where the list does not come', async () => {
  await beViewer('lena');
  const answers: Record<string, unknown> = { ...ACCOUNT, 'GET ott/users/devices/user/lena': 403 };
  await answerWith(answers);
  const { press, words } = openScreen(DevicesListScreen);
  await soon(() => expect(words()).toContain('The devices could not be loaded.'));
  answers['GET ott/users/devices/user/lena'] = [];
  press('Try again');
  await soon(() => expect(words()).toContain('No devices here'));
});

// The kept values are written over the stored name, so null in the fourth row means that no name
// is known. A signed-in viewer stays at the code only if it was sent already, else they are led
// home.
it.each([
  ['of a code finds whose it was', OTPScreen, { otpAlreadySent: true }, {}, emailOrPhone, []],
  ['of a code from the profile finds whose it was', OTPScreen, { otpAlreadySent: true }, { user: lena }, emailOrPhone, []],
  ['of a password finds whose it was', SetPasswordScreen, {}, {}, 'Enter Password', []],
  ['of a code that nobody is to get leads to the sign-in', OTPScreen, {}, { emailOrPhone: null }, '', [['replace', 'login', undefined]]],
  ['of a code leads home who is signed in', OTPScreen, {}, { user: lena }, '', [['navigate', 'home', undefined]]],
])('loaded anew, the page %s', async (_what, screen, params, kept, shown, steps) => {
  const sent = await answerWith({ [CODE]: { _id: 'lena' } });
  for (const [key, value] of Object.entries({ emailOrPhone, ...kept })) await NativeStorage.setItem(key, value);
  const { went, words } = openScreen(screen, params);
  // An empty text in the column demands that the page shows no words at all while it leads away.
  await soon(() => expect([went, words()]).toEqual([steps, shown ? expect.stringContaining(shown) : '']));
  // Loading anew must not send a second code, nor anything else.
  expect(sent).toEqual([]);
});

// The counterpart to the rows above: without the mark in the address the page sends exactly one
// request for a code.
it('a code that had not been sent when its page was loaded anew is asked for', async () => {
  const sent = await answerWith({ [CODE]: { _id: 'lena' } });
  await NativeStorage.setItem('emailOrPhone', emailOrPhone);
  const { words } = openScreen(OTPScreen);
  await soon(() => expect([words(), asked(sent, CODE)]).toEqual([expect.stringContaining(emailOrPhone), 1]));
});

// The question needs three things together: a customer who wants it, no desktop, and no name yet.
// Each row after the first takes away one of them and expects the usual way back.
it.each([
  ['on a phone, who has no name', false, undefined, true, [['replace', 'tell-us-more', undefined]]],
  ['where the customer wants none', false, undefined, false, [['goBack']]],
  ['who has one', false, 'Lena', true, [['goBack']]],
  ['on a desktop', true, undefined, true, [['goBack']]],
])('a newcomer is asked for a name %s', async (_who, isDesktop, name, tellUsMore, steps) => {
  vi.spyOn(PlatformUtility, 'isDesktopWeb').mockReturnValue(isDesktop);
  wear({ screens: { tellUsMore } } as Partial<ThemeConfig>);
  // The name is set in both the profile and the login answer, so that the two cannot disagree
  // about it.
  await answerWith({ ...ACCOUNT, 'GET ott/users/lena': { ...lena, name }, [LOGIN]: { ...lena, name } });
  const { press, type, went } = openScreen(SetPasswordScreen, { emailOrPhone });
  type('Enter Password', 'secret');
  press('Next');
  await soon(() => expect(went).toEqual(steps));
});
