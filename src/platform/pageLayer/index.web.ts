import type { PageLayer } from './contract';

export const pageLayer = {
  cover(layer) {
    const element = layer as unknown as HTMLElement | null;
    const beside = [...(element?.parentElement?.children ?? [])].filter((other) => other !== element && !(other as HTMLElement).inert);
    const before = document.activeElement as HTMLElement | null;
    for (const other of beside) (other as HTMLElement).inert = true;
    element?.focus({ preventScroll: true });
    return () => {
      for (const other of beside) (other as HTMLElement).inert = false;
      before?.focus({ preventScroll: true });
    };
  },
} satisfies PageLayer;
