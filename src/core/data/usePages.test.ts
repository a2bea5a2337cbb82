/*
 * Runs readingOf() and readPages() on the app's own queryClient through an observer, as the hook
 * would, but without React. The back end is the array of records, which a test changes under an
 * open list, and the page numbers asked for are noted to show what was read anew. Tests either
 * wait for the list to settle in real time or move a fake clock themselves.
 */
import { InfiniteQueryObserver, onlineManager } from '@tanstack/react-query';
import { beforeEach, expect, it, vi } from 'vitest';
import { eventBus } from '../../base/eventBus';
import { queryClient } from './client';
import { keepData } from './useWantsNews';
import { readingOf, readPages, type ListView, type PagesQuery } from './usePages';

interface Entry {
  _id: string;
}

const SIZE = 10;
const entries = (count: number, name = 'old') => Array.from({ length: count }, (_none, index): Entry => ({ _id: `${name} ${index}` }));

let records: Entry[];
let asked: number[];
let isDown: boolean;
// The tests share one key, so a list left in the cache would be the start of the next test.
beforeEach(() => {
  queryClient.clear();
  asked = [];
  isDown = false;
  vi.useRealTimers();
});

const inPages: PagesQuery<Entry> = {
  key: ['list'],
  // Past the end this gives an empty page, which ends the list, and not undefined, which counts as
  // a failure.
  async readPage(page) {
    asked.push(page);
    if (isDown) throw new Error('Down');
    return records.slice(page * SIZE, (page + 1) * SIZE);
  },
  size: SIZE,
  fresh: 0,
};

/** A list as a screen holds it, without the screen. */
function open(query = inPages) {
  // One object for as long as the list is open: see() writes to it and the reading of pages looks
  // at it. Until something is seen, all pages count as seen.
  const view: ListView = { from: 0, to: Infinity, isCatchingUp: false };
  const observer = new InfiniteQueryObserver(queryClient, readingOf(query, view));
  const end = observer.subscribe(() => undefined);
  const list = () => {
    // Options are made anew at each look, as at each drawing, for they depend on whether the list
    // has data by now.
    observer.setOptions(readingOf(query, view));
    return readPages(query, view, observer.getCurrentResult());
  };
  async function settled() {
    // Under fake timers this would wait until somebody moves the clock, so those tests do without
    // it.
    while (list().isReading) await new Promise(setImmediate);
  }
  const shown = () => list().items.map(({ _id }) => _id);
  return {
    end,
    list,
    settled,
    shown,
    async readOn(pages = Infinity) {
      // While a page is on its way more() answers false, which would end the loop too early.
      await settled();
      for (let count = 0; count < pages && (await list().more()); count += 1);
    },
    /** Looks at a window of the list until nothing in it has to be read anew. */
    async see(from: number, to: number) {
      // One look may not be enough: a page that comes back changed makes all later ones outdated,
      // also those in the same window.
      for (let isStill = false; !isStill;) {
        const count = asked.length;
        list().see(from, to);
        await settled();
        isStill = count === asked.length;
      }
    },
  };
}

/**
 * 46 is no multiple of the page size, so known items land in the middle of other pages: "old 0"
 * moves from the top of page 0 to the seventh place of page 4.
 */
const CHANGES = {
  'nothing happens': (held: Entry[]) => held,
  'a few come': (held: Entry[]) => [...entries(3, 'new'), ...held],
  'a whole page comes': (held: Entry[]) => [...entries(SIZE, 'new'), ...held],
  'many pages come': (held: Entry[]) => [...entries(46, 'new'), ...held],
  'some go': (held: Entry[]) => held.filter((_entry, index) => index % 4),
  'they change places': (held: Entry[]) => held.toReversed(),
  'all go': () => [],
};
const changes = Object.entries(CHANGES);

// Ten records are exactly one full page, whose end shows only by an empty page after it; a
// thousand make a hundred pages.
it.each([0, 1, SIZE, 1000].flatMap((count) => changes.map(([name, change]) => ({ count, name, change }))))(
  'of $count, when $name: the list has an end, each thing once, and is as new for who comes back',
  async ({ count, change }) => {
    records = entries(count);
    const screen = open();
    await screen.readOn(3);
    records = change(records);
    await screen.readOn();
    expect(screen.list().hasMore).toBe(false);
    expect(new Set(screen.shown()).size).toBe(screen.shown().length);

    void screen.list().again();
    await screen.settled();
    // Pages out of sight keep what they held, so the list is as new only after all of it was
    // looked at. Windows of 0.06 in steps of 0.05 overlap and leave no gap.
    for (let top = 0; top < 1; top += 0.05) await screen.see(top, top + 0.06);
    await screen.readOn();
    expect(screen.shown()).toEqual(records.map(({ _id }) => _id));
    screen.end();
  },
);

it('whoever comes back to the middle of a list finds what they left, however much has come to its top', async () => {
  records = entries(200);
  const screen = open();
  await screen.readOn();
  screen.list().see(0.5, 0.6);
  const left = screen.shown();
  records = CHANGES['many pages come'](records);
  asked = [];
  await screen.list().again();
  await screen.see(0.5, 0.6);
  expect(screen.shown()).toEqual(left);
  // 200 records make 20 full pages and an empty one, 21 in all. The window from 0.5 to 0.6 covers
  // 10.5 to 12.6 of them, so pages 10 to 12. They now bring items from further up, such as "old
  // 54" on page 10, and the held pages stay in their place.
  expect(asked).toEqual([10, 11, 12]);

  // What is new waits at the top, and from there on all is read anew.
  for (let place = 0.5; place >= 0; place -= 0.05) await screen.see(place, place + 0.1);
  // On the way up the new first page has made everything below it outdated, hence the second walk
  // down.
  for (let place = 0; place < 1; place += 0.05) await screen.see(place, place + 0.1);
  await screen.readOn();
  expect(screen.shown()).toEqual(records.map(({ _id }) => _id));
  screen.end();
});

it('what follows a list that came with its record is read when somebody asks for it, and by a press at once or not at all', async () => {
  records = entries(35);
  const screen = open({ ...inPages, known: records.slice(0, SIZE), start: 1, waits: true, byButton: true, fresh: Infinity });
  expect(screen.list()).toMatchObject({ state: 'ready', hasMore: true, items: records.slice(0, SIZE) });
  await screen.settled();
  expect(asked).toEqual([]);
  expect(await screen.list().more()).toBe(true);
  isDown = true;
  expect(await screen.list().more()).toBe(false);
  expect(screen.list()).toMatchObject({ moreFailed: true, items: records.slice(0, 2 * SIZE) });
  isDown = false;
  await screen.readOn();
  expect(screen.list().items).toEqual(records);
  // Page 0 came with the record. Page 2 fails once without a retry, as somebody pressed for it,
  // and is asked for again; page 3 has five records and is the last.
  expect(asked).toEqual([1, 2, 2, 3]);
  screen.end();
});

it('a list that did not come is no empty one', async () => {
  const screen = open({ ...inPages, readPage: async () => undefined });
  await screen.settled();
  // A first page of a list that does not wait is not retried, so the failure shows at once.
  expect(screen.list().state).toBe('failed');
  screen.end();
});

it('a back end in trouble is asked a few times, and then when there is a connection again', async () => {
  vi.useFakeTimers();
  records = entries(60);
  const screen = open();
  // The first round finds page 0 on its way and asks for nothing; the other five bring pages 1 to
  // 5.
  for (let page = 0; page < 6; page += 1) await Promise.all([screen.list().more(), vi.advanceTimersByTimeAsync(10)]);
  isDown = true;
  asked = [];
  screen
    .list()
    .again()
    .catch(() => undefined);
  // The list looks by itself whenever nothing is being read.
  for (let second = 0; second < 600; second += 1) {
    await vi.advanceTimersByTimeAsync(1000);
    screen.list().see(0, 0.5);
  }
  // One request and four retries, after pauses of 2, 4, 6 and 8 seconds. From then on see() leaves
  // a failed list alone, though it is called each second.
  expect(asked).toEqual([0, 0, 0, 0, 0]);

  isDown = false;
  onlineManager.setOnline(false);
  onlineManager.setOnline(true);
  await vi.advanceTimersByTimeAsync(10);
  // The last look went from 0 to 0.5 of six pages, so pages 0 to 3 are read and the two below
  // wait.
  expect(asked.slice(5)).toEqual([0, 1, 2, 3]);
  screen.end();
});

it('what a resting screen shows stays for as long as its film lasts, and no longer than the screen', async () => {
  vi.useFakeTimers();
  records = entries(5);
  const screen = open();
  await vi.advanceTimersByTimeAsync(10);
  screen.end();
  const letGo = keepData(JSON.stringify(inPages.key));
  // Two hours, far more than the 15 minutes that the cache keeps what nobody uses.
  await vi.advanceTimersByTimeAsync(7200000);
  expect(queryClient.getQueryData(inPages.key)).toMatchObject({ pages: [records] });
  expect(asked).toEqual([0]);
  letGo();
  await vi.advanceTimersByTimeAsync(1000000);
  expect(queryClient.getQueryData(inPages.key)).toBeUndefined();
});

it.each([
  ["a viewer's own list is the next one's", {}, 'shown', ['ravi 0']],
  ['what is the same for everybody stays', { forAll: true, fresh: Infinity }, 'shown', ['asha 0']],
  ['a first page that was on its way is asked for again', {}, 'awaited', ['ravi 0']],
  ['also of a list that is the same for everybody', { forAll: true, fresh: Infinity }, 'awaited', ['ravi 0']],
])('when somebody signs in, %s', async (_what, options, state, expected) => {
  let answer = (_page: Entry[]) => {};
  records = entries(1, 'asha');
  const isAwaited = state === 'awaited';
  const first = new Promise<Entry[]>((resolve) => (answer = resolve));
  let isFirst = true;
  const readPage = async () => {
    // Just the first request hangs; the one after the sign-in is answered at once.
    const isLate = isAwaited && isFirst;
    isFirst = false;
    return isLate ? first : records;
  };
  const screen = open({ ...inPages, ...options, readPage });
  if (!isAwaited) await screen.settled();
  records = entries(1, 'ravi');
  eventBus.emit('LOGIN');
  // The answer for the viewer before arrives after the sign-in, and must not get into the list any
  // more.
  answer(entries(1, 'asha'));
  await vi.waitFor(() => expect(screen.shown()).toEqual(expected));
  await screen.settled();
  // Looked at once more when all is read, in case the late answer has replaced the right one.
  expect(screen.shown()).toEqual(expected);
  screen.end();
});
