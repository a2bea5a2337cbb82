import type { ViewProps, ViewStyle } from 'react-native';
import type { HiddenScreen } from './contract';

export const hiddenScreen = {
  // With "display: none" every list would measure itself as empty, and forget how far it was scrolled. With "content-visibility"
  // Chromium forgets to show a screen again that was hidden for a moment only, and its viewer is left with an empty page.
  style: { visibility: 'hidden', pointerEvents: 'none', zIndex: -1 } as ViewStyle,
  props: { 'aria-hidden': true, inert: true } as ViewProps,
  holdFocus(screen) {
    // The browser takes it away only when it draws the page next.
    const place = document.activeElement as HTMLElement | null;
    // A text field would bring up a phone's keyboard.
    const isHeld = (screen as unknown as HTMLElement | null)?.contains(place) && !place?.matches('input, textarea');
    return () => isHeld && document.activeElement === document.body && place?.focus({ preventScroll: true });
  },
} satisfies HiddenScreen;
