import type { PageTurns, Turn } from './contract';
import { createWheelReader } from './createWheelReader';

const KEYS = new Map<string, Turn>(Object.entries({ ArrowDown: 1, PageDown: 1, ArrowUp: -1, PageUp: -1 }));
/** They use the keys themselves, and so does a dialog that lies over the page. */
const TAKES_KEYS = 'input, textarea, select, [contenteditable], [role="slider"], [aria-modal="true"]';

/** The height of a line, for the browsers that count in lines. */
const LINE = 33;

function roll(element: HTMLElement, way: 'deltaX' | 'deltaY', turn: (by: Turn) => void) {
  const readWheel = createWheelReader();
  const read = (event: WheelEvent) => {
    const { deltaX, deltaY } = event;
    // A pinch on a trackpad comes as a wheel too.
    if (event.ctrlKey || way !== (Math.abs(deltaX) > Math.abs(deltaY) ? 'deltaX' : 'deltaY')) return;
    // The browser would come to rest between two pages, or carry on over several.
    event.preventDefault();
    const by = readWheel(event.timeStamp, event[way] * (event.deltaMode ? LINE : 1));
    if (by) turn(by);
  };
  element.addEventListener('wheel', read, { passive: false });
  return () => element.removeEventListener('wheel', read);
}

export const pageTurns = {
  rollAcross: (pages, turn) => roll(pages as unknown as HTMLElement, 'deltaX', turn),

  listen(pages, turn) {
    const element = pages as unknown as HTMLElement;
    const press = (event: KeyboardEvent) => {
      const by = KEYS.get(event.key);
      const isTaken = event.defaultPrevented || event.altKey || event.ctrlKey || event.metaKey || event.shiftKey;
      // Another screen lies over the pages.
      if (
        !by ||
        isTaken ||
        element.closest('[inert]') ||
        (event.target as Element).closest?.(TAKES_KEYS) ||
        document.querySelector('[aria-modal="true"]')
      )
        return;
      event.preventDefault();
      turn(by);
    };
    // A film that plays in a frame takes the keyboard as soon as it is there.
    const takeBack = () =>
      // While it is being handed over nobody can take it.
      setTimeout(() => {
        const frame = document.activeElement as HTMLElement | null;
        if (frame?.matches('iframe') && element.contains(frame)) frame.blur();
      });
    const endRolling = roll(element, 'deltaY', turn);
    document.addEventListener('keydown', press);
    window.addEventListener('blur', takeBack);
    return () => {
      endRolling();
      document.removeEventListener('keydown', press);
      window.removeEventListener('blur', takeBack);
    };
  },
} satisfies PageTurns;
