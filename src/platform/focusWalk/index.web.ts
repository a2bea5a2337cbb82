/*
 * Moves the focus between neighbouring steps on the left and right arrows, and tells which step
 * the keyboard has come to. Both find a step by the data attribute that the step's props put on
 * its box.
 */
import type { KeyboardEvent } from 'react';
import type { ViewProps } from 'react-native';
import type { FocusWalk } from './contract';

const STEP = '[data-step]';
const FOCUSABLE = 'a[href], button, [tabindex="0"]';
const NEIGHBOURS = new Map<string, 'nextElementSibling' | 'previousElementSibling'>(
  Object.entries({
    ArrowRight: 'nextElementSibling',
    ArrowLeft: 'previousElementSibling',
  }),
);

function walk(event: KeyboardEvent<HTMLElement>) {
  const neighbour = NEIGHBOURS.get(event.key);
  const target = event.target as HTMLElement;
  if (!neighbour || target.matches('input, textarea')) return;
  // Missing at a row's end, outside a step, or where the neighbour has nothing to focus: the key
  // then keeps its usual effect.
  const next = target.closest(STEP)?.[neighbour]?.querySelector<HTMLElement>(FOCUSABLE);
  if (!next) return;
  // The browser scrolls the focused one into view by itself, and the key's own scrolling would fight it.
  event.preventDefault();
  next.focus();
}

export const focusWalk = {
  row: { onKeyDown: walk } as ViewProps,
  step: { dataSet: { step: '' } } as ViewProps,
  reached({ target }) {
    const focused = target as unknown as HTMLElement;
    const step = focused.matches(':focus-visible') && focused.closest(STEP);
    // Counts all children of the parent, so anything else placed before a step would shift its
    // number.
    return step ? [...step.parentElement!.children].indexOf(step) : undefined;
  },
} satisfies FocusWalk;
