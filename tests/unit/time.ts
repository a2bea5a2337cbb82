import { vi } from 'vitest';

/** Time stands still but for `later`. What comes without waiting, such as answers and drawings, comes as in the app. */
export const stopTime = () => vi.useFakeTimers({ toFake: ['setTimeout', 'clearTimeout', 'setInterval', 'clearInterval', 'Date'] });

const STEPS = 20;

/** So many milliseconds, and whatever they bring. */
export async function later(milliseconds = 100) {
  for (let step = 0; step < STEPS; step += 1) {
    await vi.advanceTimersByTimeAsync(milliseconds / STEPS);
    await new Promise((resolve) => setImmediate(resolve));
  }
}

/** Waits for what comes by itself. */
export const soon = <Result>(check: () => Result) => vi.waitFor(check, { interval: 10 });
