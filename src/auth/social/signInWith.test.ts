import { beforeEach, expect, it, vi } from 'vitest';
import { answerWith, beSignedIn } from '../../../tests/unit/backEnd';
import { Toast } from '../../base/Toast';
import { dataStore } from '../../core/context/dataStore';
import type { UserRecord } from '../../services/records';
import { PROVIDERS } from './providers';
import { signInWith } from './signInWith';

/**
 * Hoisted because Vitest moves vi.mock calls above the imports; a plain constant would not be
 * initialised when the factories run.
 */
const elsewhere = vi.hoisted(() => ({
  chooseAccount: vi.fn(),
  socialAuthLoginHandler: vi.fn(),
  navigateToPrevious: vi.fn(),
}));
vi.mock('../../platform/socialSignIn', () => ({ socialSignIn: elsewhere }));
vi.mock('../../session/signIn', () => elsewhere);

/**
 * The real readProfile decodes this middle part of the token, so "sub" must come out as the id
 * "g1" and "name" as the name that is sent.
 */
const claims = btoa(JSON.stringify({ sub: 'g1', email: 'noor@example.com', name: 'Noor Sabine' }));
const google = PROVIDERS.find(({ name }) => name === 'google')!;

/** What comes of a visit to Google: what was kept of it, and whether it leads back. */
async function visit({ token = `head.${claims}.sign`, ownName = '', isAccepted = true, isLeft = false } = {}) {
  const sent = await answerWith({ 'PUT ott/users/noor': { _id: 'noor' } });
  await beSignedIn('noor');
  dataStore.set({ user: { _id: 'noor', name: ownName } as UserRecord });
  elsewhere.chooseAccount.mockResolvedValue(token);
  // With isAccepted false this resolves to false, which signInWith takes as a refusal. The reset
  // also clears the calls of the previous visit, so "asked" counts this one alone.
  elsewhere.socialAuthLoginHandler.mockReset().mockResolvedValue(isAccepted && { user: { _id: 'noor' } });
  elsewhere.navigateToPrevious.mockClear();
  const leaving = new AbortController();
  if (isLeft) leaving.abort();
  await signInWith(google, {} as never, { signal: leaving.signal, onLook: () => undefined });
  // signInWith doesn't await the taking over of the name. Without this pause the PUT might not
  // have been recorded yet.
  await new Promise((resolve) => setTimeout(resolve, 20));
  return {
    asked: elsewhere.socialAuthLoginHandler.mock.calls.length,
    leadsBack: elsewhere.navigateToPrevious.mock.calls.length,
    named: sent.filter(({ name }) => name.startsWith('PUT')).map(({ body }) => (body as UserRecord).name),
  };
}

beforeEach(() => dataStore.mount());

it('an account elsewhere signs in whoever chose it, and names those who have no name here', async () => {
  const say = vi.spyOn(Toast, 'showInfo');
  expect(await visit()).toEqual({ asked: 1, leadsBack: 1, named: ['Noor Sabine'] });
  expect(say.mock.calls).toEqual([['Login Successfully']]);
  // Matches a subset, since the record also carries the profile's name and the device's details.
  expect(elsewhere.socialAuthLoginHandler.mock.calls[0]![0]).toMatchObject({
    authType: 'google',
    id: 'g1',
    email: 'noor@example.com',
    authentication: { idToken: `head.${claims}.sign` },
  });
  expect(await visit({ ownName: 'Noor of the Lake' })).toEqual({ asked: 1, leadsBack: 1, named: [] });
  expect(await visit({ isAccepted: false })).toEqual({ asked: 1, leadsBack: 0, named: [] });
});

it('a window that was closed, and a page that was left, change nothing; a failure is told', async () => {
  const warn = vi.spyOn(Toast, 'showWarning');
  expect(await visit({ token: '' })).toEqual({ asked: 0, leadsBack: 0, named: [] });
  expect(await visit({ isLeft: true })).toEqual({ asked: 0, leadsBack: 0, named: [] });
  expect(warn).not.toHaveBeenCalled();
  // Without a dot the payload is empty, JSON.parse throws on it, and the catch in signInWith shows
  // the warning before the session is asked.
  expect(await visit({ token: 'no token' })).toEqual({ asked: 0, leadsBack: 0, named: [] });
  expect(warn).toHaveBeenCalledWith('Something Went Wrong');
});

it('the back end hears from Facebook what it can ask there', () => {
  const facebook = PROVIDERS.find(({ name }) => name === 'facebook')!;
  expect(facebook.record('t1', { id: 'f1', email: 'noor@example.com', name: 'Noor' })).toEqual({
    token: 't1',
    userId: 'f1',
    email: 'noor@example.com',
  });
});
