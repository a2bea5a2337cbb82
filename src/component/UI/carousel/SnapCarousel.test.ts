/*
 * Draws the real carousel with twelve slides of 100 in a window of 400, and checks where it comes
 * to rest, which slides are built and which arrows show. Tests move it by arrow, handle or focus,
 * let the stopped clock run on, and then read the indexes told to the onSnapToItem spy. Such a
 * reading also uses them up, so the order of the readings matters.
 */
import { act, createElement, type ComponentType } from 'react';
import { beforeEach, expect, it, vi } from 'vitest';
import { openScreen } from '../../../../tests/unit/screen';
import { later, stopTime } from '../../../../tests/unit/time';

import { focusWalk } from '../../../platform/focusWalk';
import type { SnapCarouselHandle } from './SnapCarousel';

/**
 * Loads the real module even where a mock is registered for it.
 */
const { SnapCarousel } = await vi.importActual<{ SnapCarousel: ComponentType<object> }>('./SnapCarousel');

/**
 * The space after each number keeps the slides apart in the joined text of the screen.
 */
const slides = Array.from({ length: 12 }, (_none, index) => `${index} `);
function open(props: object, width = 1280) {
  const [onIndexChange, onSnapToItem] = [vi.fn(), vi.fn()];
  const row = {
    data: slides,
    renderItem: (slide: string) => slide,
    sliderWidth: 400,
    itemWidth: 100,
    onIndexChange,
    onSnapToItem,
    ...props,
  };
  const screen = openScreen(() => createElement(SnapCarousel, row), {}, width);
  return { ...screen, onIndexChange, onSnapToItem };
}

/** Where it has come to rest since it was asked last. */
const rested = async ({ onSnapToItem }: ReturnType<typeof open>) => {
  // Outlasts the 100 ms without a scroll event after which the carousel counts as resting.
  await later(500);
  // Emptying the list of calls makes the next reading start afresh; no new rest gives an empty
  // array.
  return onSnapToItem.mock.calls.splice(0).flat();
};

beforeEach(() => {
  vi.restoreAllMocks();
  vi.spyOn(console, 'error').mockImplementation(() => undefined);
  stopTime();
});

it('arrows turn a row by what it shows, to its end, and round where it comes round', async () => {
  const row = open({ arrows: 'kept' });
  // Slides far from the window are not built yet.
  expect([row.words(), row.buttons()]).toEqual(['0 1 2 3 4 ', ['Next']]);
  // A page is one slide less than the window shows, 4 - 1 = 3, so the last slide in sight becomes
  // the first. Now awake around 3, the row builds up to slide 10.
  row.press('Next');
  expect([await rested(row), row.buttons(), row.words().includes('8 ')]).toEqual([[3], ['Previous', 'Next'], true]);
  row.press('Next');
  expect(await rested(row)).toEqual([6]);
  row.press('Previous');
  expect(await rested(row)).toEqual([3]);
  expect(row.onIndexChange.mock.calls).toEqual([[3], [6], [3]]);
  for (const comesRound of [false, true]) {
    const end = open({ arrows: 'kept', comesRound, firstItem: 8 });
    // The carousel starts out as not at its end and finds that out when it first rests, so the
    // arrows are read after this wait.
    await rested(end);
    expect(end.buttons()).toEqual(comesRound ? ['Previous', 'Next'] : ['Previous']);
    if (comesRound) end.press('Next');
    // Without coming round nothing was pressed, and standing at the starting slide is not told.
    expect(await rested(end)).toEqual(comesRound ? [0] : []);
  }
});

it('who holds a row sends it to any slide, such as a press on its dots', async () => {
  const ref = { current: undefined as SnapCarouselHandle | undefined };
  const row = open({ ref });
  ref.current!.snapToItem(7);
  expect([await rested(row), row.words().includes('7 ')]).toEqual([[7], true]);
});

it('its arrows come with the mouse of a desktop', async () => {
  for (const width of [1280, 390]) {
    const { buttons, views } = open({}, width);
    const mouse = async (event: 'onPointerEnter' | 'onPointerLeave') => {
      act(() =>
        views('View')
          .find((view) => view[event])!
          [event]({ nativeEvent: { pointerType: 'mouse' } }),
      );
      // Longer than the 120 ms that a mouse has to stay before it counts as a visit.
      await later(500);
      return buttons();
    };
    expect([buttons(), await mouse('onPointerEnter'), await mouse('onPointerLeave')]).toEqual([[], width > 1000 ? ['Next'] : [], []]);
  }
});

it('a row stands where it was left, as far as it still reaches, and a slide in the middle has room on both sides', () => {
  const scroller = (props: object) => open(props).views('ScrollView')[0]!;
  expect(scroller({ firstItem: 5 }).contentOffset).toEqual({ x: 500, y: 0 });
  // The last offset is 12 * 100 - 400 = 800, so slide 30 is cut down to slide 8.
  expect(scroller({ firstItem: 30 }).contentOffset).toEqual({ x: 800, y: 0 });
  expect(scroller({}).snapToOffsets.slice(-5)).toEqual([700, 800, 800, 800, 800]);
  expect(scroller({ data: slides.slice(0, 2) }).snapToOffsets).toEqual([0, 0]);
  // The room on each side is (400 - 300) / 2 = 50, and the last slide rests at 11 * 300 = 3300.
  const middle = scroller({ align: 'center', itemWidth: 300 });
  expect([middle.contentContainerStyle, middle.snapToOffsets.at(-1)]).toEqual([{ paddingHorizontal: 50 }, 3300]);
});

it('the slide that the keyboard comes to shows whole', async () => {
  const row = open({});
  const reach = async (slide: number | undefined) => {
    vi.spyOn(focusWalk, 'reached').mockReturnValue(slide);
    act(() =>
      row
        .views('View')
        .find(({ onFocus }) => onFocus)!
        .onFocus({}),
    );
    return rested(row);
  };
  // Four slides show whole. From 0, slide 3 needs no move; slide 4 moves the row to 4 - 4 + 1 = 1,
  // and slide 9 to 6. Slide 2 then lies before 6 and becomes the first itself.
  expect([await reach(3), await reach(4), await reach(9), await reach(undefined), await reach(2)]).toEqual([[], [1], [6], [], [2]]);
});
