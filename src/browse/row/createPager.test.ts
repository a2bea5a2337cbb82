/*
 * Scrolls a pager by hand and checks which pages it asks for and which items it passes on.
 * `listWith` wires it to a loader of the test's choosing and collects the ids it adds. Between
 * them the tests cover the distance per page, the repeat after a failure and the end of a list.
 */
import { expect, it, vi } from 'vitest';
import type { ContentRecord } from '../../services/records';
import { createPager, PAGE_SIZE } from './createPager';

const itemsOf = (page: number, count = PAGE_SIZE) =>
  Array.from({ length: count }, (_none, index) => ({ _id: `${page}-${index}` }) as ContentRecord);

function listWith(loadPage: (page: number) => Promise<ContentRecord[]>) {
  const shown: string[] = [];
  const load = vi.fn(loadPage);
  const pager = createPager({
    loadPage: load,
    add: (items) => void shown.push(...items.map(({ _id }) => _id)),
  });
  return { pager, shown, asked: () => load.mock.calls.map(([page]) => page) };
}

// Page 1 needs an offset beyond 100, so 100 itself asks nothing and 150 does. Page 2 needs more
// than 200, which 250 passes. At 5000 page 3 is asked; its 10 items are fewer than `PAGE_SIZE`, so
// no page 4 follows. That makes 25 + 25 + 10 = 60 items.
it('asks one page for every 100 points and stops after a short one', async () => {
  const { pager, shown, asked } = listWith(async (page) => itemsOf(page, page === 3 ? 10 : PAGE_SIZE));
  for (const offset of [100, 150, 180]) await pager.scrolled(offset);
  expect(asked()).toEqual([1]);
  await pager.scrolled(250);
  expect(asked()).toEqual([1, 2]);
  await pager.scrolled(5000);
  expect(asked()).toEqual([1, 2, 3]);
  expect(shown).toHaveLength(60);
});

// Offset 500 brings page 1 and goes straight on to page 2, which fails. Scrolling to 510 asks it
// again without waiting for the pause, and it fails a second time. The third attempt comes from
// the timer alone, after 4000 ms of faked time, and ends the list with 5 items: 25 + 5 = 30.
it('asks a failed page again, by itself where the scrolling is at its end', async () => {
  vi.useFakeTimers();
  vi.spyOn(console, 'error').mockImplementation(() => undefined);
  let failures = 2;
  const { pager, shown, asked } = listWith(async (page) => {
    if (page === 2 && failures-- > 0) throw new Error('down');
    return itemsOf(page, page === 2 ? 5 : PAGE_SIZE);
  });
  await pager.scrolled(500);
  await pager.scrolled(510);
  expect(asked()).toEqual([1, 2, 2]);
  await vi.runAllTimersAsync();
  vi.useRealTimers();
  expect(asked()).toEqual([1, 2, 2, 2]);
  expect(shown).toHaveLength(30);
});

// The loader's promise stays open until the test resolves it. Meanwhile `loading` turns the second
// scroll away, and `end` marks the pager finished, so the late page is not added.
it('asks one page at a time and drops what arrives for a list that has gone', async () => {
  const answers: ((items: ContentRecord[]) => void)[] = [];
  const { pager, shown, asked } = listWith(() => new Promise((resolve) => answers.push(resolve)));
  const done = pager.scrolled(900);
  void pager.scrolled(950);
  expect(asked()).toEqual([1]);
  pager.end();
  answers[0]!(itemsOf(1));
  await done;
  expect(shown).toEqual([]);
});
