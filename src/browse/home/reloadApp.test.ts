/*
 * Pulls at home with the viewer included, against a back end that either answers or fails. The
 * mocked loaders write to `taken` as they are called, so one array shows both what was refreshed
 * and in which order. The stored configuration then shows whether the old copy was replaced.
 */
import { beforeEach, expect, it, vi } from 'vitest';
import { answerWith } from '../../../tests/unit/backEnd';
import { AppConstants } from '../../base/AppConstants';
import { NativeStorage } from '../../services/store/NativeStorage';
import { reloadApp } from './reloadApp';

/**
 * Vitest lifts `vi.mock` above the imports, so what the factories write to has to be hoisted as
 * well.
 */
const taken = vi.hoisted(() => [] as unknown[]);
// Only phones have a list that can be pulled.
vi.mock('../../platform/target', async (original) => ({ ...(await original<object>()), platformName: 'android' }));
vi.mock('../../core/data/channels', () => ({ refreshChannels: async () => void taken.push('channels') }));
vi.mock('../../core/context/DataContext', () => ({
  DataContext: {
    get: () => ({
      getConfigData: async ({ appName }: { appName: string }) => void taken.push(appName),
      refreshUserAuth: async () => void taken.push('viewer'),
    }),
  },
}));

beforeEach(async () => {
  vi.spyOn(console, 'error').mockImplementation(() => undefined);
  taken.length = 0;
  await NativeStorage.setItem('configuration', { _id: 'app', appName: 'Old' }, true);
});

// With status 500 no fresh configuration is had, so `reloadConfiguration` ends before it resets
// the cache: 'Old' stays stored and no name is taken. The error is only logged, which is why the
// channels and the viewer still follow.
it.each<[string, unknown, string, string[]]>([
  ['brings everything up to date', [{ _id: 'app', appName: 'New' }], 'New', ['New', 'channels', 'viewer']],
  ['takes nothing away while the back end is in trouble', 500, 'Old', ['channels', 'viewer']],
])('a pull at home %s', async (_what, answer, appName, expected) => {
  await answerWith({ [`GET yox-config/${AppConstants.appId}`]: answer });
  await reloadApp(true);
  expect(taken).toEqual(expected);
  expect(await NativeStorage.getItem('configuration', true)).toMatchObject({ appName });
});
