/*
 * Runs the browser's focus walk on plain objects that imitate just the parts of the DOM it
 * touches. A button leads to its step, a step to its neighbours and back to its button, and each
 * focus is noted by its number.
 */
import { expect, it, vi } from 'vitest';
import { focusWalk } from '.';

/** A row of cards, each with a button in it. */
function createRow(length: number) {
  const focused: number[] = [];
  const steps: object[] = [];
  const buttons = Array.from({ length }, (_none, at) => ({
    isSeen: true,
    // Says no to the question for text fields, so that the arrows count.
    matches(selector: string) {
      return selector === ':focus-visible' && this.isSeen;
    },
    focus: () => focused.push(at),
    // Looked up when asked, as the steps are filled in only after the buttons exist.
    closest: () => steps[at],
  }));
  const stepAt = (at: number): object | null =>
    buttons[at]
      ? {
          querySelector: () => buttons[at],
          parentElement: { children: steps },
          // Getters, since two neighbours built at once would build each other without end.
          get nextElementSibling() {
            return stepAt(at + 1);
          },
          get previousElementSibling() {
            return stepAt(at - 1);
          },
        }
      : null;
  steps.push(...buttons.map((_button, at) => stepAt(at)!));
  return { buttons, focused };
}

it('the arrows walk along a row and stop at its ends, where the page may scroll', () => {
  const { buttons, focused } = createRow(2);
  const { onKeyDown } = focusWalk.row as unknown as { onKeyDown(event: object): void };
  const preventDefault = vi.fn();
  const press = (key: string, at: number) => onKeyDown({ key, target: buttons[at], preventDefault });
  press('ArrowRight', 0);
  press('ArrowLeft', 1);
  // From 0 to the right is 1, from 1 to the left is 0, and both keys were kept from scrolling.
  expect([focused, preventDefault.mock.calls.length]).toEqual([[1, 0], 2]);
  // Past either end there is no neighbour, and Enter is no arrow: none of these may move the focus
  // or hold back the key.
  press('ArrowRight', 1);
  press('ArrowLeft', 0);
  press('Enter', 0);
  // This target matches every selector, so it passes for a text field, whose arrows move its
  // cursor.
  onKeyDown({ key: 'ArrowRight', target: { ...buttons[0], matches: () => true }, preventDefault });
  expect([focused, preventDefault.mock.calls.length]).toEqual([[1, 0], 2]);
});

it('a row follows whoever walks with the keyboard, and not the mouse', () => {
  const [, second] = createRow(3).buttons;
  const reached = () => focusWalk.reached({ target: second } as never);
  expect(reached()).toBe(1);
  second!.isSeen = false;
  expect(reached()).toBeUndefined();
});
