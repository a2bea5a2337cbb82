/*
 * Checks with fake timers that an open search closes about a second after its screen was left, not
 * by merely staying open. It must also not close once the component itself is gone. Icons, hooks
 * and navigation are replaced.
 */
import { expect, it, vi } from 'vitest';
import { createDrawing } from '../../../tests/unit/draw';
import { SearchBar } from './SearchBar';

/**
 * Holds the blur listeners, so that the test can call them as navigation would.
 */
const left = vi.hoisted(() => new Set<() => void>());
vi.mock('react-native', async (importOriginal) => ({ ...(await importOriginal<object>()), TextInput: 'TextInput', View: 'View' }));
vi.mock('../../component/UI/icon/Icon', () => ({ Icon: () => null }));
vi.mock('../../core/hooks/ThemeHooks', () => ({
  useColorPalette: () => ({ buttonColor: '#000000', iconColor: '#ffffff' }),
  useTextStyles: () => ({}),
}));
const navigation = {
  addListener(_: 'blur', listener: () => void) {
    left.add(listener);
    return () => left.delete(listener);
  },
};
vi.mock('../../routes/navigation', () => ({ useAppNavigation: () => navigation }));

it('a book that was left is whole again a little later', () => {
  vi.useFakeTimers();
  const onClose = vi.fn<() => void>();
  const { draw, leave } = createDrawing(SearchBar);
  draw({ text: 'One', onChange: () => undefined, onClose });
  vi.advanceTimersByTime(5000);
  left.forEach((tell) => tell());
  // 900 ms is short of the 1000 that the bar waits, and the next 200 pass it.
  vi.advanceTimersByTime(900);
  expect(onClose).not.toHaveBeenCalled();
  vi.advanceTimersByTime(200);
  expect(onClose).toHaveBeenCalledOnce();
  // Starts a second timer, which leaving has to clear: the count stays at one.
  left.forEach((tell) => tell());
  leave();
  vi.advanceTimersByTime(5000);
  expect(onClose).toHaveBeenCalledOnce();
  expect(left.size).toBe(0);
  vi.useRealTimers();
});
