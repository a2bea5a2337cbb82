import type { PageHistory } from './contract';

/** What an entry of the browser's history tells of itself. It outlives a reload. */
interface Entry {
  /** The router's name for the page. */
  id?: string;
  /** So many entries of this app lie before it. */
  at: number;
  /** How many entries this page has before this one. Each was made for something that had opened over it. */
  over: number;
  /** What the address names beside the page. */
  place?: string;
}

interface Cover {
  onBack(): void;
  place?: readonly [name: string, value: string | number];
  /** The entry that it has, and the history's length then: frames in it may add steps of their own. */
  over: number;
  length: number;
}

const read = (state: unknown): Entry => ({ at: 0, over: 0, ...(state as Partial<Entry> | null) });

/** Where the viewer stands. During "popstate" the browser is already elsewhere. */
let here: Entry = { at: 0, over: 0 };
/** Whether entries may follow this one: since the last new one the viewer has gone back. */
let mayGoForward = false;
/** What lies over the page, the topmost last. What has closed leaves its entry behind, so there may be fewer than entries. */
const covers: Cover[] = [];

/** The router's latest address for each page. Given while something lay over the page, it is only on that entry. */
const addresses = new Map<string, string>();

/** Runs while the steps of frames that have gone are being taken back. */
let tidying: ReturnType<typeof setTimeout> | undefined;

const address = (place?: Cover['place']) => {
  const url = new URL(window.location.href);
  if (here.place) url.searchParams.delete(here.place);
  if (place) url.searchParams.set(place[0], String(place[1]));
  return url;
};

/** The browser's own operations: the router is given others, which keep count. */
const goBy = (steps: number) => History.prototype.go.call(history, steps);

function write(how: 'pushState' | 'replaceState', entry: Entry, url?: string | URL | null) {
  here = entry;
  if (how === 'pushState') mayGoForward = false;
  History.prototype[how].call(history, entry, '', url);
}

/** What the router writes. */
function take(how: 'pushState' | 'replaceState', entry: Entry, url?: string | URL | null) {
  write(how, entry, url);
  if (entry.id) addresses.set(entry.id, window.location.href);
}

/** The entry that the viewer has come back to may be older than its page's address. */
function catchUp() {
  const latest = here.id && addresses.get(here.id);
  if (latest && !here.place && latest !== window.location.href) write('replaceState', here, latest);
}

/** Nothing lies over the page as the address still says. */
const clearPlace = () => here.place && write('replaceState', { ...here, place: undefined }, address());

/** So long whatever was asked to close by the way back may take. One that stays needs its entry again. */
const CLOSING = 300;

function hear(event: PopStateEvent) {
  const before = here;
  here = read(event.state);
  mayGoForward = true;
  if (tidying) {
    event.stopImmediatePropagation();
    return endTidying();
  }
  catchUp();
  if (!here.id || here.id !== before.id) {
    // What lies over all pages, such as paying, has lost its entry to the page that came between.
    setTimeout(keepAll, CLOSING);
    return undefined;
  }
  // The same page, with more or less over it: nothing that the router would have to draw has changed.
  event.stopImmediatePropagation();
  // What has closed doesn't open again by the way forward.
  if (here.over >= before.over) return clearPlace();
  const top = covers.at(-1);
  // That entry was of something that had closed already: the viewer means what is next, or else the page.
  if (!top) return goBy(-1 - here.over);
  if (covers.length <= here.over) return goBy(-1);
  top.onBack();
  return setTimeout(() => here.id === before.id && keepAll(), CLOSING);
}

/** Gives what lies over the page its entries: those that earlier covers have left, else new ones. */
function keepAll() {
  if (tidying) return;
  while (here.over < covers.length) {
    const cover = covers[here.over]!;
    write('pushState', { ...here, place: cover.place?.[0], at: here.at + 1, over: here.over + 1 }, address(cover.place));
    Object.assign(cover, { over: here.over, length: history.length });
  }
}

/**
 * Back would only go through the steps of frames that have gone from what lies over the page. No browser tells of those, so
 * that the page's own entry is gone back to.
 */
function dropFrames({ over, length }: Cover) {
  const strange = history.length - length - (here.over - over);
  if (strange <= 0 || mayGoForward || tidying) return;
  // Steps that the viewer has gone back in a frame are counted too. A browser that knows the entries by name needs no count.
  const named = (window as { navigation?: Navigation }).navigation;
  const own = named?.entries()[(named.currentEntry?.index ?? 0) - here.over];
  if (named && own) named.traverseTo(own.key).committed?.catch(() => undefined);
  else goBy(-strange - here.over);
  tidying = setTimeout(endTidying, CLOSING);
}

function endTidying() {
  clearTimeout(tidying);
  tidying = undefined;
  keepAll();
}

export const pageHistory = {
  guard() {
    here = read(history.state);
    history.pushState = (state, _title, url) => {
      const entry = { ...state, at: here.at, over: 0 };
      // What lay over the page that is left has no meaning for the next one, which takes its entry.
      if (here.over) take('replaceState', entry, url);
      else take('pushState', { ...entry, at: here.at + 1 }, url);
    };
    history.replaceState = (state, _title, url) => take('replaceState', { ...here, ...state }, url);
    history.go = (steps = 0) => goBy(steps < 0 ? steps - here.over : steps);
    window.addEventListener('popstate', hear, { capture: true });
    // A reload doesn't bring back what had opened: the router is to find the page's own address.
    clearPlace();
  },

  back() {
    // Whoever came from elsewhere stays in the app.
    if (here.at <= here.over) return false;
    history.go(-1);
    return true;
  },

  leave: () => history.go(-1),

  cover(onBack, place) {
    const cover: Cover = { onBack, place, over: here.over, length: history.length };
    const page = here.id;
    covers.push(cover);
    if (here.over < covers.length) keepAll();
    else if (place) write('replaceState', { ...here, place: place[0] }, address(place));
    return () => {
      covers.splice(covers.indexOf(cover), 1);
      // The viewer has gone back from it, or on to another page.
      if (here.id !== page || here.over < cover.over) return;
      if (place && here.place === place[0]) clearPlace();
      dropFrames(cover);
    };
  },

  framesGone() {
    const top = covers.at(-1);
    if (top && here.over >= top.over) dropFrames(top);
  },
} satisfies PageHistory;
