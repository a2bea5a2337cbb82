import { createElement } from 'react';
import { afterEach, beforeEach, expect, it, vi } from 'vitest';
import { createDrawing } from '../../../tests/unit/draw';
import { dataStore } from '../../core/context/dataStore';
import { IsDesktopContext } from '../../core/form';
import { completeTheme } from '../../core/theme/deriveTheme';
import { useBottomTabs } from './useBottomTabs';

/**
 * `vi.mock` is lifted above the imports, so what its factory uses has to be hoisted as well.
 */
const app = vi.hoisted(() => ({ channels: undefined as object[] | undefined }));
vi.mock('../../core/data/useRecord', () => ({
  // Without a query, as on a desktop, it stays at `loading` whatever the channels are.
  useRecord: (query?: object) => ({ data: query && app.channels, state: query && app.channels ? 'ready' : 'loading' }),
}));
beforeEach(() => void vi.useFakeTimers());
afterEach(() => void vi.useRealTimers());

it('the bar waits for its channels, so that no tab moves under a finger, but not for good', async () => {
  dataStore.mount();
  dataStore.set({ themeConfig: completeTheme({ screens: { home: true, search: true, more: true } }) });
  // Each call makes a separate drawing with its own timer; the returned function draws it again
  // and reads the latest result.
  const open = (isDesktop = false) => {
    let bar!: ReturnType<typeof useBottomTabs>;
    const Bar = () => ((bar = useBottomTabs()), null);
    const { draw } = createDrawing(() => createElement(IsDesktopContext, { value: isDesktop }, createElement(Bar)));
    return () => (draw({}), { names: bar.tabs.map(({ options }) => options.displayName), settled: bar.settled });
  };
  const late = open();
  expect(late()).toEqual({ names: ['Home', 'Search', 'More'], settled: false });
  // 4500 ms is past the hook's limit of 4000, though the channels are still loading.
  await vi.advanceTimersByTimeAsync(4500);
  expect(late().settled).toBe(true);
  app.channels = [{ _id: 'kids', name: 'Kids' }];
  // A fresh drawing is settled at once, without its timer, because the channels are there.
  expect(open()()).toEqual({ names: ['Home', 'Kids', 'Search', 'More'], settled: true });
  expect(open(true)().names).toEqual([]);
});
