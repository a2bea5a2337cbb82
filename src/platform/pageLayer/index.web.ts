import type { PageLayer } from './contract';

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
      before?.focus({ preventScroll: true });
    };
  },
} satisfies PageLayer;
