/*
 * Checks which rows a list builds while its window scrolls, that the whole keeps its height as
 * rows come and go, and when those who listen to scrolling are told. A helper draws numbered rows
 * inside a `ScrollNews` of its own, so the lines on the screen are the numbers of the built rows.
 * The tests scroll and then wait, because building goes through timers and animation frames.
 */
import { createElement } from 'react';
import { beforeEach, expect, it, vi } from 'vitest';
import { openScreen } from '../../tests/unit/screen';
import { later, soon, stopTime } from '../../tests/unit/time';
import { wear } from '../../tests/unit/wear';
import { LazyPage } from './LazyPage';
import { LazyRows } from './LazyRows';
import { createScrollNews, ScrollNews } from './ScrollNews';

/**
 * While no height has changed, row n begins at n × 200: an offset of 10000 is the top of row 50.
 */
const rowsOf = (count: number, height = 200) =>
  Array.from({ length: count }, (_none, place) => ({
    key: `row ${place}`,
    height,
    draw: () => createElement('Text', null, String(place)),
    shape: createElement('Shape'),
  }));

beforeEach(() => wear());

function open(count: number) {
  const news = createScrollNews();
  const rows = rowsOf(count);
  const screen = openScreen(() => createElement(ScrollNews, { value: news }, createElement(LazyRows, { rows })), {}, 390);
  const built = () => screen.lines().map(Number);
  const scroll = (y: number) => {
    // The list measures itself while `scrolled` runs, so the window's position has to be set
    // first.
    window.scrollY = y;
    news.scrolled(y);
  };
  return { built, scroll, screen, news };
}
/** All that is drawn, built or not, is as high as the list. */
const heightOf = ({ views }: ReturnType<typeof openScreen>) =>
  views('View').reduce((sum, { style, onLayout }) => sum + (onLayout ? 200 : Number(Object(style).height ?? 0)), 0);

// A hundred rows are more than `MANY`, so those far away share one stretch of free room. The sum
// of heights must count that too: 100 × 200 = 20000.
it('rows are there before they are come to, and one that is far away gives its place back', async () => {
  const { built, scroll, screen } = open(100);
  expect(built()).toEqual([0, 1, 2, 3, 4]);
  // Five rows fill the window. The first look, 100 ms after drawing, adds one window's height
  // below, which reaches row 8.
  await soon(() => expect(built().at(-1)).toBe(8));
  scroll(10000);
  await soon(() => expect([built()[0]! > 30, built().includes(50), built().includes(58)]).toEqual([true, true, true]));
  expect(heightOf(screen)).toBe(20000);
  scroll(0);
  await soon(() => expect([built()[0], built().at(-1)! < 30]).toEqual([0, true]));
  expect(heightOf(screen)).toBe(20000);
});

it('a row that was built keeps its own height when it has gone', async () => {
  const { built, scroll, screen } = open(100);
  await soon(() => expect(built().at(-1)).toBe(8));
  screen
    .views('View')
    .find(({ onLayout }) => onLayout)!
    .onLayout({ nativeEvent: { layout: { height: 500 } } });
  scroll(10000);
  // Row 0 must be given back first, since the sum takes a built row as 200. Its empty place then
  // counts 500: 500 + 99 × 200 = 20300.
  await soon(() => expect(built()[0]).toBeGreaterThan(30));
  expect(heightOf(screen)).toBe(20300);
});

it('who scrolls is heard while they do and where they come to rest, by nobody who has gone', async () => {
  stopTime();
  const news = createScrollNews();
  const heard = vi.fn();
  const end = news.listen(heard);
  news.scrolled(200);
  expect(heard).toHaveBeenCalledTimes(1);
  news.scrolled(250);
  news.scrolled(260);
  expect(heard).toHaveBeenCalledTimes(1);
  // 250 and 260 are less than 120 from the 200 last told, so each only starts the wait of 150 ms
  // again. Together they give one call.
  await later(200);
  expect(heard).toHaveBeenCalledTimes(2);
  // Back by as much as counts.
  news.scrolled(70);
  // Coming to rest leaves the last told offset at 200, and 70 is 130 away from it.
  expect(heard).toHaveBeenCalledTimes(3);
  end();
  vi.useRealTimers();

  const listening = new Set<() => void>();
  const value = {
    ...news,
    listen(listener: () => void) {
      listening.add(listener);
      return () => void listening.delete(listener);
    },
  };
  const screen = openScreen(() => createElement(ScrollNews, { value }, createElement(LazyRows, { rows: rowsOf(3) })));
  expect(listening.size).toBe(1);
  screen.leave();
  expect(listening.size).toBe(0);
});

it.each([390, 1280])(
  'in a window %d wide a page has its head once, builds what is scrolled to, and asks for more at its end',
  async (width) => {
    const more = vi.fn(async () => true);
    const list = { hasMore: true, isReading: false, moreFailed: false, more };
    const page = { label: 'Everything', head: createElement('Text', null, 'Head'), rows: rowsOf(20), list } as never;
    const screen = openScreen(() => createElement(LazyPage, page), {}, width);
    expect(screen.lines().filter((line) => line === 'Head')).toHaveLength(1);
    const view = screen.views('ScrollView').at(-1)!;
    view.onLayout({ nativeEvent: { layout: { height: 800 } } });
    // Twenty rows of 200 make 4000. With 800 in view, 3200 is the furthest offset, where the last
    // row shows and more is asked for.
    view.onContentSizeChange(width, 4000);
    await soon(() => expect(screen.lines()).toContain('8'));
    expect(more).not.toHaveBeenCalled();
    window.scrollY = 3200;
    view.onScroll({ nativeEvent: { contentOffset: { y: 3200 } } });
    await soon(() => expect([screen.lines().at(-1), more.mock.calls.length > 0]).toEqual(['19', true]));
  },
);
