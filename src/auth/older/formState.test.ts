/*
 * Checks the pure helpers behind the one-screen sign-in: how an account is shortened, how a typed
 * name is judged, which step the state opens on and where a finished sign-in leads. One case
 * reaches the back end, as building the state can itself send a code.
 */
import { expect, it } from 'vitest';
import { answerWith } from '../../../tests/unit/backEnd';
import { emailOrMobileChecker, readName, stateInitializer, stepOf } from './formState';
import { returnRoute } from './returnRoute';

it.each([
  ['9090909090', '9090909090'],
  ['al@abc.com', 'al@abc.com'],
  ['ann@example.com', 'ann@example.com'],
  ['asha@example.com', 'asha....@example.com'],
  ['a.very.long.name@example.com', 'a.very.lon....@example.com'],
])('%s is shown as %s', (address, shown) => {
  expect(emailOrMobileChecker(address)).toBe(shown);
});

it.each([
  ['9090909090', {}, 'valid'],
  ['9090909090', { showOnlyEmail: true }, 'wrong'],
  ['971501234567', { isInternationalNumberSupported: true }, 'ask'],
  ['+971501234567', { isInternationalNumberSupported: true }, 'wrong'],
])('%s, where %o', (name, accepts, how) => {
  expect(readName(name, { showOnlyEmail: false, isInternationalNumberSupported: false, ...accepts })).toBe(how);
});

it('opens on the step that it is asked for, with the name that this is about', async () => {
  expect(stepOf(stateInitializer({}))).toBe('name');
  const changing = stateInitializer({ changingPassword: true, username: 'a@b.example' });
  expect([stepOf(changing), changing.emailOrMobile]).toEqual(['otp', 'a@b.example']);
  const sent = await answerWith({});
  // Building this state sends the code without waiting for it, so the answers must be in place
  // before, and the request is polled for below.
  const confirming = stateInitializer({ verify: true, username: 'a@b.example' });
  expect([stepOf(confirming), confirming.emailOrMobile]).toEqual(['otp', 'a@b.example']);
  await expect.poll(() => JSON.stringify(sent)).toContain('a@b.example');
  expect(stepOf({ ...stateInitializer({}), showPass: true })).toBe('password');
});

// A known prevRoute wins over nextRoute, as the first row shows. For donations the id travels as
// contentId.
it.each([
  [
    { prevRoute: 'news', nextRoute: 'donations', id: 'n1', title: 'Today' },
    { name: 'news', params: { id: 'n1', title: 'Today' } },
  ],
  [
    { prevRoute: 'live-stream', id: 'l1', title: 'Evening Prayer' },
    { name: 'live-stream', params: { id: 'l1', title: 'Evening Prayer' } },
  ],
  [
    { nextRoute: 'donations', id: 'c1', isLiveScreen: true },
    { name: 'donations', params: { contentId: 'c1', isLiveScreen: true } },
  ],
  [{ prevRoute: 'home' }, undefined],
])('opened with %o it leads to %o', (params, target) => {
  expect(returnRoute(params)).toEqual(target);
});
