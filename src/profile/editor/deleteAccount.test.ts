/*
 * Runs deleteAccount against a faked back end, push service and network in three cases: no
 * connection, a refusal with 400, and success. Each case compares the request that went out, what
 * is left in storage, the calls to the push service and whether LOGOUT was emitted, so a failed
 * deletion is seen to leave session and languages in place.
 */
import { beforeEach, expect, it, vi } from 'vitest';
import { answerWith, beSignedIn } from '../../../tests/unit/backEnd';
import { eventBus } from '../../base/eventBus';
import { dataStore } from '../../core/context/dataStore';
import { NativeStorage } from '../../services/store/NativeStorage';
import { storedUser } from '../../services/store/session';
import { deleteAccount } from './deleteAccount';

/**
 * Hoisted because vi.mock factories run before ordinary constants of this module exist. identify
 * has to give a promise, since deleteAccount calls catch on its result.
 */
const phone = vi.hoisted(() => ({ isConnected: true, identify: vi.fn(async () => undefined) }));
vi.mock('../../platform/push', () => ({ push: phone }));
vi.mock('../../platform/network', () => ({ network: { isConnected: async () => phone.isConnected, watch: () => () => undefined } }));

beforeEach(async () => {
  for (const level of ['log', 'warn', 'error'] as const) vi.spyOn(console, level).mockImplementation(() => undefined);
  dataStore.mount();
  phone.identify.mockClear();
  await beSignedIn('asha');
  await NativeStorage.setItem('languages', ['hindi']);
});

it.each([
  ['without a connection', false, {}, false],
  ['that the back end keeps', true, 400, false],
  ['that is gone', true, {}, true],
])('an account %s', async (_what, isConnected, answer, isGone) => {
  phone.isConnected = isConnected;
  const sent = await answerWith({ 'PUT ott/users/auth': answer });
  const leave = vi.fn();
  const end = eventBus.on('LOGOUT', leave);
  await deleteAccount();
  end();
  expect(sent.filter(({ name }) => name.startsWith('PUT')).map(({ body }) => body)).toEqual(
    isConnected ? [{ delete: true, _id: 'asha' }] : [],
  );
  // Nothing of it stays here, and its notifications come no more.
  expect([await storedUser(), await NativeStorage.getItem('languages')]).toEqual(isGone ? [null, null] : [expect.anything(), ['hindi']]);
  // [[null]] is one call with the single argument null.
  expect([phone.identify.mock.calls, leave.mock.calls.length > 0]).toEqual([isGone ? [[null]] : [], isGone]);
});
