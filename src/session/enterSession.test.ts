import { beforeEach, expect, it, vi } from 'vitest';
import { answerWith } from '../../tests/unit/backEnd';
import { SDK } from '../services/base/SDK';
import { User } from '../services/clients/User';
import { NativeStorage } from '../services/store/NativeStorage';
import { storedUser } from '../services/store/session';
import { beginSignIn } from './beginSignIn';
import { enterSession, savePlatformAndCountry } from './enterSession';

const asha = { _id: 'asha', token: 'hers', deviceId: 'new', platforms: ['android'], country: 'India' };

beforeEach(async () => {
  vi.spyOn(console, 'error').mockImplementation(() => undefined);
  SDK.clearAuthorization();
  await NativeStorage.cleanDB();
});

let isFocused = true;
it.each([
  ['the newest', 'signedIn', () => undefined],
  ['one during which whoever was here has left', 'signedIn', () => SDK.clearAuthorization()],
  ['one that another followed', 'givenUp', () => void beginSignIn()],
  ['one whose screen was left', 'givenUp', () => void (isFocused = false)],
  ['one during which somebody has signed in in another tab', 'givenUp', () => SDK.setAuthorization('theirs')],
])('of several attempts to sign in %s is %s', async (_which, kind, meanwhile) => {
  await answerWith({ 'DELETE ott/users/devices/late/user/asha': 500 });
  SDK.setAuthorization('before');
  isFocused = true;
  const take = beginSignIn({ navigate: () => undefined, isFocused: () => isFocused });
  meanwhile();
  expect(take({ kind: 'signedIn', user: { ...asha, deviceId: 'late' } }).kind).toBe(kind);
  // A login that nobody goes on with is given back in its own name, however long that takes.
  const letters = () => NativeStorage.getItem<object[]>('outbox');
  if (kind === 'givenUp') await vi.waitFor(async () => expect(await letters()).toMatchObject([{ authorization: 'hers' }]));
  else expect(await letters()).toBeNull();
});

it.each([
  ['somebody else', { _id: 'ravi', token: 'his', deviceId: 'old' }, ['DELETE ott/users/devices/old/user/ravi']],
  ['herself on another login', { _id: 'asha', token: 'earlier', deviceId: 'old' }, ['DELETE ott/users/devices/old/user/asha']],
  ['herself on the same', { _id: 'asha', token: 'earlier', deviceId: 'new' }, []],
])('whoever signs in after %s leaves no login behind', async (_whom, before, left) => {
  const sent = await answerWith(Object.fromEntries([...left, 'PUT ott/users/asha/platforms'].map((name) => [name, true])));
  await User.saveAuthDetails(before);
  await enterSession(asha);
  expect(await storedUser()).toMatchObject({ _id: 'asha' });
  await vi.waitFor(() => expect(sent.filter(({ name }) => /^DELETE.*(old|new)/.test(name)).map(({ name }) => name)).toEqual(left));
  // The back end learns of a platform that is new to it, and keeps the others.
  expect(sent.find(({ name }) => name.endsWith('platforms'))?.body).toEqual({ platforms: ['android', 'web'] });
});

it('the back end learns where a newcomer comes from, and not where others travel', async () => {
  const PLACE = { 'GET payment/currency/get-local-currency': { country: 'Spain' } };
  const sent = await answerWith({ ...PLACE, 'PUT ott/users/new/country': true });
  savePlatformAndCountry({ ...asha, platforms: ['web'] });
  savePlatformAndCountry({ _id: 'new', platforms: ['web'] });
  await vi.waitFor(() => expect(sent.find(({ name }) => name.endsWith('country'))).toMatchObject({ body: { country: 'Spain' } }));
  expect(sent.filter(({ name }) => name.startsWith('PUT')).map(({ name }) => name)).toEqual(['PUT ott/users/new/country']);
});
