import { expect, it, vi } from 'vitest';
import { createDrawing } from '../../../../tests/unit/draw';
import { useTurn } from './useTurn';

vi.mock('../../../base/PlatformUtility', () => ({ PlatformUtility: { isIOS: () => true } }));

/** A window whose owner wants it to show or not. */
function createWindow() {
  let [isShown, onGone] = [false, () => {}];
  const { draw, leave } = createDrawing(({ isWanted }: { isWanted: boolean }) => (([isShown, onGone] = useTurn(isWanted)), null));
  draw({ isWanted: false });
  return { want: (isWanted: boolean) => void draw({ isWanted }), leave, gone: () => onGone(), isShown: () => isShown };
}
const moment = () => new Promise((resolve) => setTimeout(resolve, 30));

it('an iPhone’s window waits until the one before has gone, however that went', async () => {
  const [first, second] = [createWindow(), createWindow()];
  first.want(true);
  await vi.waitFor(() => expect(first.isShown()).toBe(true));
  first.want(false);
  expect(first.isShown()).toBe(false);
  second.want(true);
  await moment();
  expect(second.isShown()).toBe(false);
  first.gone();
  await vi.waitFor(() => expect(second.isShown()).toBe(true));

  // It was taken away with its screen, and nobody tells when it has gone.
  second.leave();
  first.want(true);
  await moment();
  expect(first.isShown()).toBe(false);
  await vi.waitFor(() => expect(first.isShown()).toBe(true), 2000);

  // Wanted no more before its turn came, it never shows, and keeps nobody waiting.
  first.want(false);
  const third = createWindow();
  third.want(true);
  third.want(false);
  first.gone();
  await moment();
  expect(third.isShown()).toBe(false);
  first.want(true);
  await moment();
  expect(first.isShown()).toBe(true);
  first.want(false);
  third.want(true);
  expect(third.isShown()).toBe(false);
  first.gone();
  await vi.waitFor(() => expect(third.isShown()).toBe(true));
});
