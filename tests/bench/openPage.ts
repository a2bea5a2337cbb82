import type { Browser } from '@playwright/test';

/** A desktop visitor with nothing cached yet, and a way to slow the processor down. */
export async function openPage(browser: Browser) {
  const context = await browser.newContext({ viewport: { width: 1280, height: 800 } });
  const page = await context.newPage();
  // The compiler that runs these files marks functions with a helper of its own, which no page has.
  await page.addInitScript('globalThis.__name = (value) => value');
  const session = await context.newCDPSession(page);
  const slowDown = (rate: number) => session.send('Emulation.setCPUThrottlingRate', { rate });
  return { page, session, slowDown, close: () => context.close() };
}
