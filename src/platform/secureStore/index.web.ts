import { browserStore } from '../storage/browserStore';
import type { SharedStore } from '../storage/contract';

/** A sign-in that has begun, or waits for something, may be taken up with what is in these. They must not outlive the tab. */
const TAB_ONLY = new Set(['pendingUser', 'tempSocialUser', 'emailOrPhone', 'userId']);

const PREFIX = 'vantor-secure:';
const lasting = browserStore(() => window.localStorage, PREFIX);
const tab = browserStore(() => window.sessionStorage, PREFIX);
const home = (key: string) => (TAB_ONLY.has(key) ? tab : lasting);

/** A browser has no keychain: its own storage is the best there is. */
export const secureStore = {
  get: (key) => home(key).get(key),
  set: (key, value) => home(key).set(key, value),
  remove: (key) => home(key).remove(key),
  keys: async () => [...(await lasting.keys()), ...(await tab.keys())],
  clear: async () => void (await Promise.all([lasting.clear(), tab.clear()])),
  watch(key, listener) {
    // A browser tells only the tabs that did not make the change; without a key, all entries have gone.
    const hear = (change: StorageEvent) => {
      if (change.storageArea === window.localStorage && (change.key === null || change.key === PREFIX + key)) listener();
    };
    window.addEventListener('storage', hear);
    return () => window.removeEventListener('storage', hear);
  },
} satisfies SharedStore;
