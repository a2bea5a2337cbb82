import type { DoubleClick } from './contract';

const PRESSABLE = 'a, button, input, textarea, [tabindex]';

/** What the last single click has met. */
let pressed: Element | null = null;

function hear(event: MouseEvent) {
  const target = (event.target as Element).closest(PRESSABLE);
  if (event.detail < 2) pressed = target;
  else if (target !== pressed) {
    // On the way down this also keeps the browser from selecting the words of the new page.
    event.preventDefault();
    event.stopImmediatePropagation();
  }
}

export const doubleClick = {
  guard() {
    for (const name of ['mousedown', 'click'] as const) window.addEventListener(name, hear, { capture: true });
  },
} satisfies DoubleClick;
