import { beforeEach, vi } from 'vitest';
import configuration from '../../app.config';

/** The browser's storage and address, as far as plain modules use them. */
class MemoryStorage implements Storage {
  [name: string]: unknown;
  get length() {
    return Object.keys(this).length;
  }
  key(index: number) {
    return Object.keys(this)[index] ?? null;
  }
  getItem(key: string) {
    return Object.hasOwn(this, key) ? (this[key] as string) : null;
  }
  setItem(key: string, value: string) {
    this[key] = String(value);
  }
  removeItem(key: string) {
    delete this[key];
  }
  clear() {
    for (const key of Object.keys(this)) delete this[key];
  }
}

const window = Object.assign(new EventTarget(), {
  // As the page server writes them.
  __SETTINGS__: configuration.extra!.settings,
  history: { state: null },
  location: new URL('http://localhost:4000/') as unknown as Location,
  innerWidth: 1280,
  innerHeight: 800,
  visualViewport: { width: 1280, height: 800, scale: 1 },
  localStorage: new MemoryStorage(),
  sessionStorage: new MemoryStorage(),
});
// No page lies around the app.
Object.assign(window, { parent: window });
// Newer Nodes have some of these themselves, and keep them from being assigned.
for (const [name, value] of Object.entries({
  window,
  navigator: { onLine: true, userAgent: 'Chrome' },
  localStorage: window.localStorage,
  sessionStorage: window.sessionStorage,
}))
  Object.defineProperty(globalThis, name, { value, configurable: true, writable: true });

// What comes by itself takes longer than the usual second on a busy machine.
const { waitFor } = vi;
vi.waitFor = (check, options) => waitFor(check, { timeout: 20000, ...(typeof options === 'number' ? { timeout: options } : options) });

beforeEach(() => {
  window.localStorage.clear();
  window.sessionStorage.clear();
});
