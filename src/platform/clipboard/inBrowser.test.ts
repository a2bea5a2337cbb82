/*
 * Checks the way of copying that needs no clipboard object: a field is filled, marked, copied and
 * removed, and the focus returns to the button.
 */
import { afterEach, expect, it, vi } from 'vitest';
import { clipboard } from '.';

afterEach(() => void vi.unstubAllGlobals());

it('where a browser gives pages no clipboard, what is marked is copied, beside what was pressed', async () => {
  let copied = '';
  // Marking takes the value of that moment, so the text must be in the field before `select` is
  // called.
  const field = { value: '', style: {}, select: () => void (copied = field.value), remove: vi.fn() };
  const button = { parentElement: { append: vi.fn() }, focus: vi.fn() };
  const execCommand = vi.fn(() => true);
  vi.stubGlobal('navigator', {});
  vi.stubGlobal('document', { createElement: () => field, activeElement: button, execCommand });
  await clipboard.copy('a link');
  expect([copied, button.parentElement.append.mock.calls, field.remove.mock.calls.length, button.focus.mock.calls.length]).toEqual([
    'a link',
    [[field]],
    1,
    1,
  ]);
  execCommand.mockReturnValue(false);
  await expect(clipboard.copy('a link')).rejects.toThrow('copies nothing');
});
