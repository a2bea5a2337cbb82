import { COLUMN, formStyles } from '../core/form';
import { inBrowser } from '../platform/target';

/** A `Column` in a list as wide as the window: the mouse's wheel turns it wherever the mouse is. */
export const useColumn = formStyles((isDesktop) => ({
  // The scroll bar takes its room on both sides, so that the list begins where its header does.
  list: isDesktop && inBrowser ? ({ scrollbarGutter: 'stable both-edges' } as object) : {},
  content: { width: '100%', maxWidth: COLUMN, alignSelf: 'center' },
}));
