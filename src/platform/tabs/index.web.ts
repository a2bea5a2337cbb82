import type { Tabs } from './contract';

/** A tab that the device has put to sleep keeps its turn. */
const PATIENCE = 5000;

/** One for both: a channel does not hear itself. A browser that keeps nothing for pages may refuse them this too. */
function openChannel() {
  try {
    return new BroadcastChannel('vantor');
  } catch {
    return undefined;
  }
}
const news = openChannel();

export const tabs = {
  async inTurn(name, task, isUrgent = false) {
    // Browsers know turns only where the page came by a safe road.
    const locks = navigator.locks as LockManager | undefined;
    if (!locks) return task();
    if (isUrgent) {
      const running = task();
      locks.request(name, () => running).catch(() => undefined);
      return running;
    }
    const waiting = new AbortController();
    const timer = setTimeout(() => waiting.abort(), PATIENCE);
    let begun: ReturnType<typeof task> | undefined;
    try {
      await locks.request(name, { signal: waiting.signal }, () => {
        clearTimeout(timer);
        return (begun = task());
      });
    } catch {
      // A browser that keeps nothing for pages refuses turns too. What the task itself has thrown is in its promise.
      if (!waiting.signal.aborted) begun ??= task();
    }
    return begun;
  },

  tell: () => news?.postMessage(null),
  hear: (listener) => news?.addEventListener('message', listener),
} satisfies Tabs;
