import type { SpaceKey } from './contract';

/** They need it themselves: fields, and a dialog for its buttons. */
const TAKES_KEY = 'input, textarea, select, [contenteditable], [aria-modal="true"] *';

export const spaceKey = {
  listen(listener) {
    // Whoever walks through the page with the keyboard presses its buttons with the space bar.
    let walks = false;
    const point = () => void (walks = false);
    const hear = (event: KeyboardEvent) => {
      if (event.key === 'Tab') walks = true;
      if (event.key !== ' ' || event.repeat || walks || document.activeElement?.matches(TAKES_KEY)) return;
      // Else the button that was clicked last would be pressed again, or the page scrolled.
      event.preventDefault();
      event.stopPropagation();
      listener();
    };
    window.addEventListener('pointerdown', point, { capture: true });
    window.addEventListener('keydown', hear, { capture: true });
    return () => {
      window.removeEventListener('pointerdown', point, { capture: true });
      window.removeEventListener('keydown', hear, { capture: true });
    };
  },
} satisfies SpaceKey;
