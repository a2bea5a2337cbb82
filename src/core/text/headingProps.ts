import type { TextProps, ViewProps } from 'react-native';
import { inBrowser } from '../../platform/target';

/**
 * For a heading whose label says what it names. A phone reads the label and then the words; a browser would read the
 * label in place of the words, so there the text inside the box is the heading.
 */
export const headingBox = (label: string, words: string | undefined): ViewProps => ({
  accessible: true,
  accessibilityLabel: label,
  accessibilityValue: { text: words },
  ...(!inBrowser && { accessibilityRole: 'header' }),
});

/** The text in that box. */
export const headingText = (level: number): TextProps => (inBrowser ? ({ role: 'heading', 'aria-level': level } as TextProps) : {});
