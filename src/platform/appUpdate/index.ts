import { applicationId, nativeApplicationVersion, nativeBuildVersion } from 'expo-application';
import { Linking } from 'react-native';
import type { AndroidInAppUpdateExtras } from 'sp-react-native-in-app-updates';
import { settings } from '../../base/settings';
import { platformName } from '../target';
import type { AppUpdate, UpdateProgress } from './contract';
import { isNewer } from './isNewer';

/** Android: the store knows build numbers alone, so both sides are compared as "2.0.<build>". */
const toVersion = (build: string | number | null) => `2.0.${build ?? 0}`;

let playStore: ReturnType<typeof openPlayStore> | undefined;
let report: (progress: UpdateProgress) => void = () => undefined;

async function openPlayStore() {
  const library = await import('sp-react-native-in-app-updates');
  const { default: Store, IAUInstallStatus } = library;
  const store = new Store(false);
  // Once for all presses of the button: each subscription would tell of the same update.
  store.addStatusUpdateListener(({ status, bytesDownloaded, totalBytesToDownload }) => {
    if (status === IAUInstallStatus.INSTALLED) report({ installed: true });
    if (status === IAUInstallStatus.DOWNLOADING) report({ downloaded: (bytesDownloaded / totalBytesToDownload) * 100 });
  });
  return { store, library };
}

const android: AppUpdate = {
  async isAvailable() {
    const { store, library } = await (playStore ??= openPlayStore());
    const options = { curVersion: toVersion(nativeBuildVersion), toSemverConverter: toVersion };
    const { shouldUpdate, other } = await store.checkNeedsUpdate(options);
    // One that was left in the middle is no longer new to the store, but still missing here.
    return shouldUpdate || (other as AndroidInAppUpdateExtras).updateAvailability === library.IAUAvailabilityStatus.DEVELOPER_TRIGGERED;
  },
  async start(onProgress) {
    report = onProgress;
    const { store, library } = await (playStore ??= openPlayStore());
    try {
      await store.startUpdate({ updateType: library.IAUUpdateKind.IMMEDIATE });
    } catch {
      // One that was left in the middle can't be begun again: its page in the store has it.
      await Linking.openURL(`market://details?id=${applicationId}`);
    }
  },
};

const LOOKUP_HOST = 'https://itunes.apple.com/';
let storePage: string | undefined;

const ios: AppUpdate = {
  async isAvailable() {
    const address = `${settings.appStoreLookupUrl || LOOKUP_HOST}lookup?bundleId=${encodeURIComponent(applicationId ?? '')}`;
    const reply = await fetch(address);
    const { results } = (await reply.json()) as { results: { version?: string; trackViewUrl?: string }[] };
    const [app] = results;
    if (!app) throw new Error('The store does not know the app.');
    storePage = app.trackViewUrl;
    return isNewer(app.version ?? '', nativeApplicationVersion ?? '');
  },
  async start() {
    if (!storePage) throw new Error('The store gave no page of the app.');
    await Linking.openURL(storePage);
  },
};

export const appUpdate = platformName === 'ios' ? ios : android;
