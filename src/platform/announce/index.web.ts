import type { Announce } from './contract';

/** What had the focus may have gone, or lie in a screen that is covered by now. */
const isFocusLost = () => document.activeElement === document.body || Boolean(document.activeElement?.closest('[inert]'));

/** A page that has just been loaded is read from its top. */
let isFirst = true;

export const announce: Announce = {
  /** A browser reads out whatever has the role of an alert. */
  message: () => undefined,
  /** It reads what has the focus, and the keyboard goes on from there. */
  screen(title) {
    const heading = title as unknown as HTMLElement;
    if (!isFirst && isFocusLost()) {
      heading.tabIndex = -1;
      heading.focus({ preventScroll: true });
    }
    isFirst = false;
  },
};
