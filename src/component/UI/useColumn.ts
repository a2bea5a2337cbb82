import { useWindowDimensions } from 'react-native';
import { COLUMN } from '../../core/form';
import { inBrowser } from '../../platform/target';

/** More than a rail on the left and the scroll bars take. */
const BESIDE = 100;

/**
 * A `Column` that scrolls: `list` is as wide as the window, so that the mouse's wheel turns it wherever the mouse is, and
 * `content` stands in its middle. The header above it takes `content` too.
 */
export function useColumn(maxWidth = COLUMN) {
  const isInMiddle = useWindowDimensions().width > maxWidth + BESIDE;
  return {
    // The scroll bar takes its room on both sides, so that the list begins where its header does.
    list: inBrowser && isInMiddle ? ({ scrollbarGutter: 'stable both-edges' } as object) : undefined,
    content: { width: '100%', maxWidth, alignSelf: 'center' } as const,
  };
}
