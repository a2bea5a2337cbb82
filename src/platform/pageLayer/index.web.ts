import type { PageLayer } from './contract';

/** A button may still be busy with what it has opened: it gets the focus as soon as it can be pressed again. */
function giveFocus(place: HTMLElement | null) {
  place?.focus({ preventScroll: true });
  if (!place?.matches(':disabled')) return;
  const changes = new MutationObserver(() => {
    if (place.matches(':disabled')) return;
    changes.disconnect();
    if (document.activeElement === document.body) place.focus({ preventScroll: true });
  });
  changes.observe(place, { attributeFilter: ['disabled'] });
}

export const pageLayer = {
  cover(layer) {
    const element = layer as unknown as HTMLElement | null;
    const beside = [...(element?.parentElement?.children ?? [])].filter((other) => other !== element && !(other as HTMLElement).inert);
    const before = document.activeElement as HTMLElement | null;
    for (const other of beside) (other as HTMLElement).inert = true;
    const takeFocus = () => element?.focus({ preventScroll: true });
    takeFocus();
    // What had the focus may go with what it stood in, and the keyboard would be nowhere.
    const changes = new MutationObserver(() => document.activeElement === document.body && takeFocus());
    if (element) changes.observe(element, { childList: true, subtree: true });
    return () => {
      changes.disconnect();
      for (const other of beside) (other as HTMLElement).inert = false;
      giveFocus(before);
    };
  },
} satisfies PageLayer;
