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
}

const steps = () => (window as { navigation?: Steps }).navigation;

export const pageHistory = {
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
    // The router knows its pages by their state: with the same one, this is the same page.
    window.history.pushState(window.history.state, '', address);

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
