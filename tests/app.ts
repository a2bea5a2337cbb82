import { test as base, expect, type Page } from '@playwright/test';
import { appHeaders, appRequest } from '../src/services/base/appRequest';
import { startServer } from './startServer';

interface SentRequest {
  method: string;
  path: string;
  query: Record<string, string>;
  headers: Record<string, string>;
  body: unknown;
  time: number;
}

interface Charge {
  hrId?: string;
  gateway: string;
  amount: number;
  currency: string;
  renews?: boolean;
}

/** The demo back end's control door. */
export class Demo {
  constructor(readonly origin: string) {}

  /** The same server under a name that no other test uses. What it remembers by host it does not know here. */
  get otherOrigin(): string {
    return this.origin.replace('localhost', '127.0.0.1');
  }

  private async ask<Answer>(method: string, path: string, body?: unknown): Promise<Answer> {
    const reply = await fetch(`${this.origin}/__demo/${path}`, {
      method,
      headers: { 'Content-Type': 'application/json' },
      ...(body !== undefined && { body: JSON.stringify(body) }),
    });
    if (!reply.ok) throw new Error(`${method} ${path}: ${reply.status} ${await reply.text()}`);
    const text = await reply.text();
    return (text ? JSON.parse(text) : undefined) as Answer;
  }

  reset = () => this.ask('POST', 'reset');
  /** A JSON merge patch: null takes a key out. */
  configure = (patch: object) => this.ask<{ _id: string }>('PATCH', 'configuration', patch);
  records = <Entry>(collection: string) => this.ask<Entry[]>('GET', `records/${collection}`);
  put = (collection: string, id: string, record: object) => this.ask('PUT', `records/${collection}/${id}`, record);
  remove = (collection: string, id: string) => this.ask('DELETE', `records/${collection}/${id}`);
  /** The next matching requests fail, answer `body`, or answer late. */
  fault = (fault: { method?: string; path: string; status?: number; body?: unknown; delay?: number; times?: number }) =>
    this.ask('POST', 'faults', fault);
  heal = () => this.ask('DELETE', 'faults');
  requests = () => this.ask<SentRequest[]>('GET', 'requests');
  forget = () => this.ask('DELETE', 'requests');
  /** What the app has asked that no app should. */
  refusals = () => this.ask<string[]>('GET', 'refusals');
  /** What gateways have taken, each charge by itself. */
  payments = () => this.ask<Charge[]>('GET', 'payments');
  /** The shop hears of money so many milliseconds late; with 0 at once, also of what it has not heard of yet. */
  confirmAfter = (time: number) => this.ask('PATCH', 'payments', { confirmAfter: time });
}

/** A request to the back end as the app would send it, from outside the app. */
export async function askAsApp(demo: Demo, method: string, path: string, { token, body }: { token?: string; body?: object } = {}) {
  const appId = (await demo.configure({}))._id;
  const own = { 'Content-Type': 'application/json', ...appHeaders(appId, 'web'), ...(token && { authorization: token }) };
  const { url, headers } = appRequest(`${demo.origin}/api/${path}`, appId, own);
  return fetch(url, { method, headers, body: body && JSON.stringify(body) });
}

/** Signs one of the demo's people in as the sign-in page does, for the visits that follow. */
export async function signInAs(page: Page, demo: Demo, username = 'asha@example.com', password = 'secret1') {
  const reply = await askAsApp(demo, 'POST', 'ott/users/login', { body: { username, password } });
  const { data } = (await reply.json()) as { data: { _id: string; token: string; deviceId: string } };
  await page.goto('/sitemap.xml');
  await page.evaluate((user) => {
    const entries = {
      'vantor-secure:user': user,
      'vantor-secure:authorization': user.token,
      'vantor:deviceId': user.deviceId,
    };
    for (const [key, value] of Object.entries(entries)) localStorage.setItem(key, JSON.stringify(value));
  }, data);
  await demo.forget();
}

/** Turns the wheel for as long as it takes. */
export async function scrollUntil(page: Page, step: number, isThere: () => Promise<boolean>) {
  const { width, height } = page.viewportSize()!;
  await page.mouse.move(width / 2, height * 0.6);
  await expect(async () => {
    await page.mouse.wheel(0, step);
    expect(await isThere()).toBe(true);
  }).toPass({ timeout: 60000, intervals: [50] });
}

export const PHONE = { width: 390, height: 844 };
export const DESKTOP = { width: 1280, height: 800 };

interface Options {
  /** The build: the web app, or the app as a phone in a browser. */
  device: '' | 'android';
  /** The demo's second customer, who has set up next to nothing. */
  sparse: boolean;
}

interface Fixtures {
  demo: Demo;
  phone: Page;
  desktop: Page;
  /** The phone app is shown with an Android phone's, the one with three buttons, unless a journey asks for others. */
  edges: keyof typeof EDGES;
}

interface WorkerFixtures extends Options {
  server: Demo;
}

/** What a phone's own bars, camera and corners cover, in points. */
export const EDGES = {
  none: { top: 0, right: 0, bottom: 0, left: 0 },
  android: { top: 24, right: 0, bottom: 48, left: 0 },
  iphone: { top: 59, right: 0, bottom: 34, left: 0 },
  iphoneLying: { top: 0, right: 59, bottom: 21, left: 59 },
};

const IN_EDGE = 'Pressed where a phone has its own bars: ';

/** What lies there is the system's, and hears of no finger. */
function watchEdges([word, edges]: readonly [string, (typeof EDGES)['none']]) {
  if (window !== top) return;
  const hear = ({ clientX: x, clientY: y, target }: PointerEvent) => {
    const isClear = x >= edges.left && y >= edges.top && x < innerWidth - edges.right && y < innerHeight - edges.bottom;
    if (!isClear) console.debug(`${word}${location.pathname} ${x},${y} ${(target as Element).outerHTML.slice(0, 300)}`);
  };
  addEventListener('pointerdown', hear, { capture: true });
}

const TOO_WIDE = 'Wider than the window: ';

function watchWidth(word: string) {
  if (window !== top || document.contentType !== 'text/html') return;
  const reach = (element: Element) => element.getBoundingClientRect().right;
  let looks = 0;
  setInterval(() => {
    looks = document.documentElement.scrollWidth > innerWidth + 1 ? looks + 1 : 0;
    // A page follows its window a moment later.
    if (looks < 3) return;
    const widest = [...document.body.querySelectorAll('*')].reduce((one, other) => (reach(other) > reach(one) ? other : one));
    console.debug(`${word}${location.pathname} ${widest.outerHTML.slice(0, 300)}`);
  }, 250);
}

/** Each worker has a server of its own, so tests run side by side; each test begins with the seed. */
export const test = base.extend<Fixtures, WorkerFixtures>({
  device: ['', { option: true, scope: 'worker' }],
  sparse: [false, { option: true, scope: 'worker' }],

  server: [
    async ({ device, sparse }, use) => {
      const { origin, stop } = await startServer(device, ...(sparse ? ['--sparse'] : []));
      await use(new Demo(origin));
      stop();
    },
    { scope: 'worker' },
  ],

  demo: async ({ server }, use) => {
    await server.reset();
    await use(server);
    expect(await server.refusals()).toEqual([]);
  },

  baseURL: async ({ server }, use) => use(server.origin),

  edges: [async ({ device }, use) => use(device ? 'android' : 'none'), { option: true }],

  /** Whatever a journey is about: nothing fails unseen, the page never gets wider than its window, and no phone's edge is pressed. */
  page: async ({ page, edges }, use) => {
    const faults = new Set<string>();
    page.on('pageerror', ({ stack, message }) => faults.add(stack ?? message));
    page.on('console', (line) => [TOO_WIDE, IN_EDGE].some((word) => line.text().startsWith(word)) && faults.add(line.text()));
    await page.addInitScript(watchWidth, TOO_WIDE);
    const insets = EDGES[edges];
    const browser = await page.context().newCDPSession(page);
    await browser.send('Emulation.setSafeAreaInsetsOverride', { insets });
    await page.addInitScript(watchEdges, [IN_EDGE, insets] as const);
    await use(page);
    expect([...faults]).toEqual([]);
  },

  phone: async ({ demo, page }, use) => {
    void demo;
    await page.setViewportSize(PHONE);
    await use(page);
  },

  desktop: async ({ demo, page }, use) => {
    void demo;
    await page.setViewportSize(DESKTOP);
    await use(page);
  },
});

export { expect };
