import type { PageHistory } from './contract';

interface Entry {
  index: number;
  key: string;
  /** It was shown by this app without leaving the page, be it before a reload. */
  sameDocument: boolean;
}

interface Steps {
  currentEntry: Entry | null;
  entries(): Entry[];
  traverseTo(key: string): unknown;
  addEventListener(name: 'navigate', listener: (event: Event & { navigationType: string; userInitiated: boolean }) => void): void;
}

const steps = () => (window as { navigation?: Steps }).navigation;

const stepIn = (state: unknown) => (state as { step?: string } | null)?.step;

export const pageHistory = {
  guard() {
    // What had opened over a page does not come back with the browser's way back or forward.
    const skip = (event: PopStateEvent) => {
      if (stepIn(event.state) && pageHistory.back()) event.stopImmediatePropagation();
    };
    window.addEventListener('popstate', skip, { capture: true });

    // A dialog that has no step of its own closes at the viewer's way back, as on a phone. The browser lets nobody be held
    // here by it: a second press without anything between them leaves the page.
    steps()?.addEventListener('navigate', (event) => {
      if (event.navigationType !== 'traverse' || !event.userInitiated || !event.cancelable) return;
      if (stepIn(window.history.state) || !document.querySelector('[role=dialog][aria-modal=true]')) return;
      event.preventDefault();
      document.dispatchEvent(new KeyboardEvent('keyup', { key: 'Escape' }));
    });

    // Nor does a reload bring it back: the router is to find the page's own address.
    const left = stepIn(window.history.state);
    if (!left) return;
    const address = new URL(window.location.href);
    address.searchParams.delete(left);
    window.history.replaceState({ ...window.history.state, step: undefined }, '', address);
    pageHistory.back();
  },

  back() {
    // Unlike the older `history`, this one tells what lies behind: whoever came from elsewhere stays in the app.
    const navigation = steps();
    const before = navigation?.entries()[(navigation.currentEntry?.index ?? 0) - 1];
    if (!before?.sameDocument) return false;
    window.history.back();
    return true;
  },

  leave: () => window.history.back(),

  step(name, value, onBack) {
    const address = new URL(window.location.href);
    address.searchParams.set(name, String(value));
    const page = steps()?.currentEntry?.key;
    // The router knows its pages by the id in their state: with the same one, this is the same page.
    window.history.pushState({ ...window.history.state, step: name }, '', address);

    let closed: (() => void) | undefined;
    let closing: Promise<void> | undefined;
    const hear = (event: PopStateEvent) => {
      // Nothing that the router would have to draw has changed.
      event.stopImmediatePropagation();
      end();
      (closed ?? onBack)();
    };
    const end = () => window.removeEventListener('popstate', hear, { capture: true });
    window.addEventListener('popstate', hear, { capture: true });

    return {
      close: () =>
        (closing ??= new Promise((resolve) => {
          closed = resolve;
          // A frame that was on the page may have left steps of its own: back would only go through those.
          if (page) steps()!.traverseTo(page);
          else window.history.back();
        })),
      forget() {
        if (!closing) end();
      },
    };
  },
} satisfies PageHistory;
