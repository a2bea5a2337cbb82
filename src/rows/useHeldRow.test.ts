/*
 * Checks that `useHeldRow` finds the right row again after the window's width changes, and how far
 * it asks the list to scroll. `open` draws the hook in a component that shows nothing, collects
 * what it passes to `moved`, and lets a test play the scrolling list by `stand` and the turned
 * window by `drawIn`. A test has to call `stand` before `drawIn`, as the hook can bring back only
 * a row it was told about.
 */
import { beforeEach, expect, it, vi } from 'vitest';
import { createDrawing } from '../../tests/unit/draw';
import { createRowHeights } from './rowHeights';
import { useHeldRow } from './useHeldRow';

/**
 * `vi.mock` is lifted above the imports, so the object its factory refers to is hoisted as well.
 * Setting the width draws nothing by itself.
 */
const window = vi.hoisted(() => ({ width: 390 }));
vi.mock('../core/providers/DimensionsProvider', () => ({ useWindowWidth: () => window.width }));

const row = (key: string, height = 100, first?: number) => ({ key, height, first });
type Row = ReturnType<typeof row>;

function open(first: Row[]) {
  const moved: number[] = [];
  const heights = createRowHeights();
  // Replaced at each drawing. The functions returned below read it when called, so they reach the
  // latest rows and not those of the first drawing.
  let held!: ReturnType<typeof useHeldRow>;
  const { draw } = createDrawing(({ rows }: { rows: Row[] }) => {
    held = useHeldRow(rows, heights, (above) => moved.push(above));
    return null;
  });
  draw({ rows: first });
  return {
    moved,
    stand: (above: number) => held.stand(above),
    heldKey: () => held.heldKey,
    drawIn(width: number, rows: Row[]) {
      // The width has to change before the drawing, because the mocked hook reads it while the
      // component renders.
      window.width = width;
      draw({ rows });
    },
  };
}

beforeEach(() => void (window.width = 390));

it('a window of another width goes on with the row that stood at its edge, once', () => {
  const list = open(['a', 'b', 'c'].map((key) => row(key)));
  // Row c begins at 200, so it stands 10 above the edge. At three times the height that becomes
  // 30, and with 600 of rows before it the list has to go to 630.
  list.stand(210);
  const higher = ['a', 'b', 'c'].map((key) => row(key, 300));
  list.drawIn(1280, higher);
  // As far below the edge as it was, in a row that is three times as high.
  expect([list.heldKey(), list.moved]).toEqual(['c', [630]]);
  // Other rows come, and nobody is taken back.
  list.drawIn(1280, [...higher, row('d')]);
  expect(list.moved).toHaveLength(1);
});

it('in a grid it is the row that holds the same card; at the list’s beginning nothing moves', () => {
  const grid = (columns: number) => Array.from({ length: 12 / columns }, (_none, line) => row(String(line), 100, line * columns));
  const list = open(grid(2));
  list.stand(0);
  list.drawIn(1280, grid(6));
  expect(list.moved).toEqual([]);
  list.drawIn(390, grid(2));
  // Row 4 begins exactly at 400 and its first card is number 8. In six columns the last row
  // beginning at or before card 8 is row 1, with card 6, and it begins at 100.
  list.stand(400);
  list.drawIn(1280, grid(6));
  expect([list.heldKey(), list.moved]).toEqual(['1', [100]]);
});
