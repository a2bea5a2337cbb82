import type { Clipboard } from './contract';

/** Where a page did not come by a safe road, as from a computer at home, browsers copy only what is marked. */
function copyMarked(text: string) {
  const field = document.createElement('textarea');
  field.value = text;
  field.style.cssText = 'position:fixed;opacity:0';
  const focused = document.activeElement as HTMLElement | null;
  // Beside what was pressed: a window keeps the focus inside.
  (focused?.parentElement ?? document.body).append(field);
  field.select();
  const isCopied = document.execCommand('copy');
  field.remove();
  focused?.focus({ preventScroll: true });
  if (!isCopied) throw new Error('The browser copies nothing.');
}

/** Browsers let a page copy during a press alone: nothing may be loaded before. */
export const clipboard: Clipboard = {
  copy: async (text) =>
    (navigator.clipboard as typeof navigator.clipboard | undefined) ? navigator.clipboard.writeText(text) : copyMarked(text),
};
