import type { StrayPresses } from './contract';

const pressableAt = (element: Element) => element.closest('a, button, input, textarea, [tabindex]');

/** What the last single click has met. */
let pressed: Element | null = null;

const drop = (event: Event) => {
  event.preventDefault();
  event.stopImmediatePropagation();
};

/** The second click of a double click isn't meant for whatever the first one has brought under the mouse. */
function hearMouse(event: MouseEvent) {
  const target = pressableAt(event.target as Element);
  if (event.detail < 2) pressed = target;
  // On the way down this also keeps the browser from selecting the words of the new page.
  else if (target !== pressed) drop(event);
}

/** Less is no long press, in milliseconds. */
const LONG = 400;
let touchedAt = 0;

/** Nor does a finger press what a long press has opened under it: lifted, it would close that again. */
function hearFinger(event: TouchEvent) {
  if (event.timeStamp - touchedAt < LONG) return;
  const { clientX, clientY } = event.changedTouches[0]!;
  const met = event.target as Element;
  const under = document.elementFromPoint(clientX, clientY);
  if (event.cancelable && under && met.isConnected && pressableAt(under) !== pressableAt(met)) event.preventDefault();
}

/** Nor is a key that is held down: it would answer the question that its first press has brought. */
function hearHeldKey(event: KeyboardEvent) {
  const writes = (event.target as Element).matches('textarea, [contenteditable]') || (event.key === ' ' && isField(event.target));
  if (event.repeat && (event.key === 'Enter' || event.key === ' ') && !writes) drop(event);
}

const isField = (target: EventTarget | null) => (target as Element).matches('input, select');

/** What the space bar presses too, beside buttons. The toolkit knows of Enter alone. */
const SWITCHES = ['checkbox', 'radio', 'tab', 'switch', 'menuitem', 'option'].map((role) => `[role=${role}]`).join();

function hearSpace(event: KeyboardEvent) {
  const target = event.target as HTMLElement;
  if (event.key !== ' ' || event.defaultPrevented || isField(target) || target.matches('button') || !target.matches(SWITCHES)) return;
  // Else the page would be scrolled.
  event.preventDefault();
  target.click();
}

export const strayPresses = {
  guard() {
    for (const name of ['mousedown', 'click'] as const) window.addEventListener(name, hearMouse, { capture: true });
    window.addEventListener('touchstart', ({ timeStamp }) => void (touchedAt = timeStamp), { capture: true, passive: true });
    window.addEventListener('touchend', hearFinger, { capture: true, passive: false });
    window.addEventListener('keydown', hearHeldKey, { capture: true });
    window.addEventListener('keydown', hearSpace);
  },
} satisfies StrayPresses;
