import { browserStore } from '../storage/browserStore';
import type { KeyValueStore } from '../storage/contract';

/** May hold a typed password, which must not outlive the tab. */
const TAB_ONLY = new Set(['pendingUser']);

const lasting = browserStore(() => window.localStorage, 'vantor-secure:');
const tab = browserStore(() => window.sessionStorage, 'vantor-secure:');
const home = (key: string) => (TAB_ONLY.has(key) ? tab : lasting);

/** A browser has no keychain: its own storage is the best there is. */
export const secureStore = {
  get: (key) => home(key).get(key),
  set: (key, value) => home(key).set(key, value),
  remove: (key) => home(key).remove(key),
  keys: async () => [...(await lasting.keys()), ...(await tab.keys())],
  clear: async () => void (await Promise.all([lasting.clear(), tab.clear()])),
} satisfies KeyValueStore;
