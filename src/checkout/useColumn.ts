import { COLUMN } from '../core/form';
import { inBrowser } from '../platform/target';
import { useContentWidth } from '../rows/useSliderWidth';

/** More than a scroll bar takes. */
const BAR = 20;

/** A `Column` in a list as wide as the window: the mouse's wheel turns it wherever the mouse is. */
export function useColumn(maxWidth = COLUMN) {
  const isInMiddle = useContentWidth() > maxWidth + 2 * BAR;
  return {
    // The scroll bar takes its room on both sides, so that the list begins where its header does.
    list: inBrowser && isInMiddle ? ({ scrollbarGutter: 'stable both-edges' } as object) : undefined,
    content: { width: '100%', maxWidth, alignSelf: 'center' } as const,
  };
}
