import type { Tabs } from './contract';

/** A tab that the device has put to sleep keeps its turn. */
const PATIENCE = 5000;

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
    } catch (error) {
      if (!waiting.signal.aborted) throw error;
    }
    return begun;
  },
} satisfies Tabs;
