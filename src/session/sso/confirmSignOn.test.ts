import { expect, it, vi } from 'vitest';
import { answerWith } from '../../../tests/unit/backEnd';
import { User } from '../../services/clients/User';
import { NativeStorage } from '../../services/store/NativeStorage';
import { storedUser } from '../../services/store/session';
import { confirmSignOn } from './confirmSignOn';

it.each([
  ['knows them', () => Response.json({ status: true, refresh_token: 'next' }), 'asha', 'next'],
  ['knows them no more', () => Response.json({ status: false }), undefined, null],
  ['does not answer', 503, 'asha', 'earlier'],
])('whom a single sign-on brought stays, unless it says otherwise: it %s', async (_what, answer, userId, token) => {
  for (const level of ['warn', 'error'] as const) vi.spyOn(console, level).mockImplementation(() => undefined);
  await answerWith({ 'POST ott/users//sso/isAuth': answer });
  await User.saveAuthDetails({ _id: 'asha', token: 'hers' });
  await NativeStorage.setItem('ssoLogin', true);
  await NativeStorage.setItem('kc_refresh_token', 'earlier');
  await confirmSignOn();
  expect((await storedUser())?._id).toBe(userId);
  expect(await NativeStorage.getItem('kc_refresh_token')).toBe(token);
});
