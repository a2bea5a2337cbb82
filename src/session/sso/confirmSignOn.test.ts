/*
 * Stores asha as somebody whom a single sign-on brought, lets the back end answer the check, and
 * looks at the stored user, the refresh token and the resets afterwards.
 */
import { expect, it, vi } from 'vitest';
import { answerWith } from '../../../tests/unit/backEnd';
import { dataStore } from '../../core/context/dataStore';
import { User } from '../../services/clients/User';
import { NativeStorage } from '../../services/store/NativeStorage';
import { storedUser } from '../../services/store/session';
import { confirmSignOn } from './confirmSignOn';

// After the answer, each row gives the open screen, then the user, token and resets expected. A
// status of false clears user and token on both screens, but only 'profile' leads home. With a 503
// nothing has been decided, so 'asha' and 'earlier' both remain.
it.each([
  ['knows them', () => Response.json({ status: true, refresh_token: 'next' }), 'profile', 'asha', 'next', []],
  ['knows them no more', () => Response.json({ status: false }), 'profile', undefined, null, ['home']],
  // A film that anybody may see goes on.
  ['knows them no more', () => Response.json({ status: false }), 'content', undefined, null, []],
  ['does not answer', 503, 'profile', 'asha', 'earlier', []],
])('whom a single sign-on brought stays, unless it says otherwise: it %s', async (_what, answer, screen, userId, token, ledTo) => {
  for (const level of ['warn', 'error'] as const) vi.spyOn(console, level).mockImplementation(() => undefined);
  await answerWith({ 'POST ott/users//sso/isAuth': answer });
  await User.saveAuthDetails({ _id: 'asha', token: 'hers' });
  await NativeStorage.setItem('ssoLogin', true);
  await NativeStorage.setItem('kc_refresh_token', 'earlier');
  const reset = vi.fn();
  dataStore.navigationRef.current = { isReady: () => true, getCurrentRoute: () => ({ name: screen }), reset } as never;
  await confirmSignOn();
  expect((await storedUser())?._id).toBe(userId);
  expect(await NativeStorage.getItem('kc_refresh_token')).toBe(token);
  expect(reset.mock.calls.map(([{ routes }]) => routes[0].name)).toEqual(ledTo);
});
