/*
 * Plays a viewer's presses against the browser's version of the page history. TabHistory acts as
 * the browser: it keeps the entries and announces steps by popstate. The tests open pages through
 * the patched history, as a router would, lay covers over them, and then look at who was asked to
 * close, which pages were to be drawn, or what the address says. Timers are faked, so a step shows
 * only after press() or an explicit advance.
 */
import { afterEach, beforeEach, expect, it, vi } from 'vitest';
import type { PageHistory } from './contract';

interface Entry {
  state: unknown;
  url: string;
}

/** A browser's history of one tab. It tells of a step some time after it was asked for. */
class TabHistory {
  entries: Entry[] = [{ state: null, url: 'http://localhost:4000/' }];
  at = 0;
  get length() {
    return this.entries.length;
  }
  get state() {
    return this.entries[this.at]!.state;
  }
  pushState(state: unknown, _title: string, url?: string | URL) {
    this.entries.splice(this.at + 1);
    this.entries.push({ state: null, url: window.location.href });
    this.at += 1;
    // Called through the prototype: guard() puts the app's own replaceState on the instance, and
    // this.replaceState would run that one.
    TabHistory.prototype.replaceState.call(this, state, '', url);
  }
  replaceState(state: unknown, _title: string, url?: string | URL) {
    this.entries[this.at] = { state, url: new URL(url ?? '', window.location.href).href };
    window.location.href = this.entries[this.at]!.url;
  }
  go(steps: number) {
    setTimeout(() => {
      if (!this.entries[this.at + steps]) return;
      this.at += steps;
      window.location.href = this.entries[this.at]!.url;
      window.dispatchEvent(Object.assign(new Event('popstate'), { state: this.state }));
    });
  }
}

let tab: TabHistory;
let pageHistory: PageHistory;
/** The pages that the router was told to draw. */
let drawn: unknown[];
const draw = () => void drawn.push((tab.state as { id: string } | null)?.id);
const open = (id: string) => history.pushState({ id }, '', `/${id}`);
const press = async (steps: number) => {
  // The viewer's press must bypass history.go, which guard() replaces with one that counts the
  // covers' entries in.
  TabHistory.prototype.go.call(tab, steps);
  // Long enough for several steps in a row and for the 300 ms after which a cover that stayed gets
  // its entry back.
  await vi.advanceTimersByTimeAsync(1000);
};
const address = () => window.location.pathname + window.location.search;

/** The page begins, perhaps again. */
async function start() {
  vi.resetModules();
  ({ pageHistory } = await import('.'));
  // A reload leaves nobody who listened.
  vi.stubGlobal('window', Object.assign(new EventTarget(), { location: window.location }));
  // Goes before the router's listener, so that it can stop an event before draw hears it.
  pageHistory.guard();
  window.addEventListener('popstate', draw);
}

beforeEach(async () => {
  vi.useFakeTimers();
  // The module calls the browser's operations on History.prototype, so the class is needed as well
  // as the instance.
  vi.stubGlobal('History', TabHistory);
  vi.stubGlobal('history', (tab = new TabHistory()));
  vi.stubGlobal('location', window.location);
  window.location.href = 'http://localhost:4000/';
  await start();
  drawn = [];
  history.replaceState({ id: 'home' }, '', '/home');
});
afterEach(() => {
  vi.useRealTimers();
  vi.unstubAllGlobals();
});

it('the way back closes what lies over a page, the topmost first, and then leaves the page', async () => {
  open('film');
  const closed: string[] = [];
  const ends = new Map<string, () => void>();
  const cover = (name: string) =>
    ends.set(
      name,
      pageHistory.cover(() => (closed.push(name), ends.get(name)!())),
    );
  cover('people');
  cover('share');
  await press(-1);
  expect([closed, drawn]).toEqual([['share'], []]);
  await press(-1);
  expect([closed, drawn, address()]).toEqual([['share', 'people'], [], '/film']);
  await press(-1);
  expect([drawn, address()]).toEqual([['home'], '/home']);
});

it('what has closed by itself costs no press, and does not open again by the way forward', async () => {
  open('film');
  const close = vi.fn();
  // Opened and closed at once, it leaves an entry behind. The next press lands on the film's entry
  // and goes one further by itself.
  pageHistory.cover(close, ['season', 2])();
  expect(address()).toBe('/film');
  await press(-1);
  expect([drawn, address()]).toEqual([['home'], '/home']);
  await press(1);
  await press(1);
  expect([address(), close.mock.calls]).toEqual(['/film', []]);
  expect(pageHistory.back()).toBe(true);
  await vi.advanceTimersByTimeAsync(1000);
  expect(address()).toBe('/home');
});

it('what closes in between, or first, leaves the press to what still lies over the page', async () => {
  open('film');
  const asked: string[] = [];
  const cover = (name: string) => pageHistory.cover(() => asked.push(name));
  const [endMenu, , endShare] = [cover('menu'), cover('people'), cover('share')];
  endShare();
  endMenu();
  // The press lands with 2 entries over the page, then 1, then 0. Only there are the covers, one,
  // more than the entries, so "people" is asked.
  await press(-1);
  expect([asked, drawn]).toEqual([['people'], []]);
});

it('what lies over all pages, such as paying, is still asked first after the page below has gone back', async () => {
  open('film');
  const ask = vi.fn();
  pageHistory.cover(ask);
  history.go(-1);
  await vi.advanceTimersByTimeAsync(1000);
  expect([drawn, ask.mock.calls]).toEqual([['home'], []]);
  // The cover got a new entry over home after 300 ms, so this press uses up that one and home
  // stays.
  await press(-1);
  expect([address(), ask.mock.calls.length]).toEqual(['/home', 1]);
});

it('a bank’s pages that have gone with their window cost no press', async () => {
  open('film');
  const end = pageHistory.cover(() => undefined);
  // Pages in a frame are steps of the tab, and the app is told of none.
  tab.entries.push(tab.entries[tab.at]!, tab.entries[tab.at]!);
  // The tab now has 5 entries and had 3 when the cover opened: 2 are strange, so end() goes back
  // 3, from entry 4 to the film's at 1.
  tab.at += 2;
  end();
  await vi.advanceTimersByTimeAsync(1000);
  await press(-1);
  expect([drawn, address()]).toEqual([['home'], '/home']);
});

it('a page keeps the address that it was given while something lay over it', async () => {
  open('search');
  const end = pageHistory.cover(() => end());
  // This is written on the cover's entry; the one below still says /search until the viewer comes
  // back to it.
  history.replaceState({ id: 'search' }, '', '/search?text=sea');
  await press(-1);
  expect(address()).toBe('/search?text=sea');
});

it('what does not close keeps its place, and the next press asks it again', async () => {
  open('form');
  const ask = vi.fn();
  pageHistory.cover(ask);
  for (const times of [1, 2]) {
    await press(-1);
    expect([ask.mock.calls.length, address(), drawn]).toEqual([times, '/form', []]);
  }
});

it('the app’s own arrow goes back within the app alone, whatever has opened over the page', async () => {
  expect(pageHistory.back()).toBe(false);
  // The entry left behind has 1 before it and 1 over the page: nothing of the app lies before the
  // page itself.
  pageHistory.cover(() => undefined)();
  expect(pageHistory.back()).toBe(false);
  open('film');
  pageHistory.cover(() => undefined)();
  expect(pageHistory.back()).toBe(true);
  await vi.advanceTimersByTimeAsync(1000);
  expect(drawn).toEqual(['home']);
});

it('an address names what lies over its page until that has closed, or the page is loaded anew', async () => {
  open('film');
  const end = pageHistory.cover(() => undefined, ['season', 2]);
  expect(address()).toBe('/film?season=2');
  end();
  expect(address()).toBe('/film');
  // Takes the entry that the first cover left, so only its address is rewritten.
  pageHistory.cover(() => undefined, ['season', 3]);
  expect(address()).toBe('/film?season=3');
  await start();
  expect(address()).toBe('/film');
  // The next page takes the place of what had opened.
  open('plans');
  await press(-1);
  expect(address()).toBe('/film');
});
