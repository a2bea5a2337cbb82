/*
 * Checks which hash a phone keeps, the configuration's or its own, and that only its own is sent
 * to the back end.
 */
import { expect, it, vi } from 'vitest';
import { answerWith } from '../../../tests/unit/backEnd';
import type { ConfigurationRecord } from '../../services/records';
import { NativeStorage } from '../../services/store/NativeStorage';
import { generateAppHash } from './appHash';

vi.mock('../../platform/appSignature', () => ({ appSignature: { read: async () => ['of this app'] } }));

it.each([
  ['registers its own where the back end has none', {}, 'of this app', ['PUT yox-config/app/set-app-hash']],
  ['keeps the one that the back end has', { appHash: 'known' }, 'known', []],
])('a phone %s, so that it can read the codes that come', async (_what, record, kept, expected) => {
  const sent = await answerWith({ 'PUT yox-config/app/set-app-hash': {} });
  // The start asks several times.
  for (let time = 0; time < 2; time += 1)
    await Promise.all([generateAppHash(record as ConfigurationRecord), generateAppHash(record as ConfigurationRecord)]);
  // Four calls make one request at most: two at the same time share a promise, and the second
  // round finds the hash stored.
  expect(sent.map(({ name }) => name)).toEqual(expected);
  expect(await NativeStorage.getItem('appHash')).toBe(kept);
});
