import type { Browser, BrowserContext } from '@playwright/test';

/** A visitor's phone connection on an ordinary day. */
const SLOW_4G = { offline: false, latency: 150, downloadThroughput: 1.44e6 / 8, uploadThroughput: 0.675e6 / 8 };

/** What the browser of somebody who is signed in has kept. */
export type Visitor = Awaited<ReturnType<BrowserContext['storageState']>>;

/** A desktop visitor with nothing cached yet, and ways to slow the processor and the connection down. */
export async function openPage(browser: Browser, visitor?: Visitor) {
  const context = await browser.newContext({ viewport: { width: 1280, height: 800 }, storageState: visitor });
  const page = await context.newPage();
  // The compiler that runs these files marks functions with a helper of its own, which no page has.
  await page.addInitScript('globalThis.__name = (value) => value');
  const session = await context.newCDPSession(page);
  await session.send('Performance.enable');
  return {
    page,
    slowDown: (rate: number) => session.send('Emulation.setCPUThrottlingRate', { rate }),
    async useSlow4G() {
      await session.send('Network.enable');
      await session.send('Network.emulateNetworkConditions', SLOW_4G);
    },
    /** Seconds that the page's main thread has worked, and what it holds after a clean-up. */
    async measure() {
      await session.send('HeapProfiler.collectGarbage');
      const { metrics } = await session.send('Performance.getMetrics');
      const read = (wanted: string) => metrics.find(({ name }) => name === wanted)!.value;
      return { work: read('TaskDuration'), memory: read('JSHeapUsedSize'), elements: read('Nodes') };
    },
    close: () => context.close(),
  };
}
