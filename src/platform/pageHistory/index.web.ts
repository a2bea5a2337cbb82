import type { PageHistory } from './contract';

interface Entry {
  index: number;
  /** It was shown by this app without leaving the page, be it before a reload. */
  sameDocument: boolean;
}

interface Steps {
  currentEntry: Entry | null;
  entries(): Entry[];
}

export const pageHistory = {
  back() {
    // Unlike the older `history`, this one tells what lies behind: whoever came from elsewhere stays in the app.
    const { navigation } = window as { navigation?: Steps };
    const before = navigation?.entries()[(navigation.currentEntry?.index ?? 0) - 1];
    if (!before?.sameDocument) return false;
    window.history.back();
    return true;
  },
} satisfies PageHistory;
