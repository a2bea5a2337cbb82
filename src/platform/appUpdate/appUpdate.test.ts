/*
 * Tests the phone's `appUpdate` module against a faked store. The shared `phone` object sets what
 * the mocks report, such as the platform and the newest build, and collects the addresses that
 * were opened. Android goes through the in-app update library, the iPhone through a fetched
 * lookup.
 */
import { beforeEach, expect, it, vi } from 'vitest';
import type { UpdateProgress } from './contract';

/** An installed app and what its phone's store has of it. */
const phone = vi.hoisted(() => ({
  platformName: 'android',
  newest: 7,
  isLeftInMiddle: false,
  listeners: [] as ((news: object) => void)[],
  opened: [] as string[],
}));
vi.mock('../target', () => phone);
vi.mock('react-native', () => ({ Linking: { openURL: async (address: string) => void phone.opened.push(address) } }));
vi.mock('../../base/settings', () => ({ settings: {} }));
vi.mock('expo-application', () => ({ applicationId: 'app.vantor', nativeApplicationVersion: '1.2.0', nativeBuildVersion: '7' }));
vi.mock('sp-react-native-in-app-updates', () => ({
  IAUInstallStatus: { INSTALLED: 4, DOWNLOADING: 2 },
  IAUAvailabilityStatus: { DEVELOPER_TRIGGERED: 3 },
  IAUUpdateKind: { IMMEDIATE: 1 },
  default: class {
    addStatusUpdateListener = (listener: (news: object) => void) => void phone.listeners.push(listener);
    /**
     * The newest build passes through the module's own converter and is then compared with
     * `curVersion` as text. Availability 3 matches the faked `DEVELOPER_TRIGGERED`, an update that
     * has already begun.
     */
    checkNeedsUpdate = async ({ curVersion, toSemverConverter }: { curVersion: string; toSemverConverter(build: number): string }) => ({
      shouldUpdate: toSemverConverter(phone.newest) > curVersion,
      other: { updateAvailability: phone.isLeftInMiddle ? 3 : 1 },
    });
    /**
     * An update left in the middle cannot be started again here, which sends the module to the
     * store's page. Otherwise each listener hears of 30 out of 120 bytes, which is the 25 expected
     * below, and then of the finished installation.
     */
    async startUpdate() {
      if (phone.isLeftInMiddle) throw new Error('It has begun.');
      for (const tell of phone.listeners) {
        tell({ status: 2, bytesDownloaded: 30, totalBytesToDownload: 120 });
        tell({ status: 4 });
      }
    }
  },
}));

/** Without its ending it would be the browser's. */
const PHONE = './index.ts';
const load = async () => ((await import(PHONE)) as typeof import('./index')).appUpdate;

beforeEach(() => {
  vi.resetModules();
  Object.assign(phone, { platformName: 'android', newest: 7, isLeftInMiddle: false, opened: [] });
});

it('Android: a newer build is offered and brought, and one that was left in the middle is found in the store', async () => {
  const appUpdate = await load();
  expect(await appUpdate.isAvailable()).toBe(false);
  phone.newest = 8;
  expect(await appUpdate.isAvailable()).toBe(true);
  const heard: UpdateProgress[] = [];
  // Pressed twice, it tells once.
  await appUpdate.start(() => heard.push({}));
  // Clears what the first start told. If its callback were still heard during the second, empty
  // objects would stand among the two expected entries.
  heard.length = 0;
  await appUpdate.start((progress) => heard.push(progress));
  expect(heard).toEqual([{ downloaded: 25 }, { installed: true }]);
  expect(phone.opened).toEqual([]);

  // The newest build equals the installed one again, so the offer rests on the unfinished update
  // alone.
  Object.assign(phone, { newest: 7, isLeftInMiddle: true });
  expect(await appUpdate.isAvailable()).toBe(true);
  await appUpdate.start(() => undefined);
  expect(phone.opened).toEqual(['market://details?id=app.vantor']);
});

it('iPhone: a newer version is offered, and its page in the store opens', async () => {
  phone.platformName = 'ios';
  const appUpdate = await load();
  // Gives results only to a lookup that ends with this app's id; any other address finds nothing.
  const answer = (...results: object[]) =>
    vi.stubGlobal('fetch', async (address: string) =>
      Response.json({ results: address.endsWith('lookup?bundleId=app.vantor') ? results : [] }),
    );
  // With no results there is neither a version to compare nor a page to open, so both calls must
  // reject.
  answer();
  await expect(appUpdate.isAvailable()).rejects.toThrow('does not know');
  await expect(appUpdate.start(() => undefined)).rejects.toThrow('no page');
  answer({ version: '1.2.0', trackViewUrl: 'https://store.example/app' });
  expect(await appUpdate.isAvailable()).toBe(false);
  // As text "1.10.0" sorts before "1.2.0"; the offer appears only if the parts are compared as
  // numbers, 10 against 2.
  answer({ version: '1.10.0', trackViewUrl: 'https://store.example/app' });
  expect(await appUpdate.isAvailable()).toBe(true);
  await appUpdate.start(() => undefined);
  expect(phone.opened).toEqual(['https://store.example/app']);
});
