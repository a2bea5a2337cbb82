import type { SpaceKey } from './contract';

/** Whoever walks through the page with the keyboard presses buttons with it, and in a field it is a letter. */
const isTaken = () => Boolean(document.activeElement?.matches('input, textarea, select, [contenteditable], :focus-visible'));

export const spaceKey = {
  listen(listener) {
    const hear = (event: KeyboardEvent) => {
      if (event.key !== ' ' || event.repeat || isTaken()) return;
      // Else the button that was clicked last would be pressed again, or the page scrolled.
      event.preventDefault();
      event.stopPropagation();
      listener();
    };
    window.addEventListener('keydown', hear, { capture: true });
    return () => window.removeEventListener('keydown', hear, { capture: true });
  },
} satisfies SpaceKey;
