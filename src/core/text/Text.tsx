import { StyleSheet, Text as PlainText, type TextProps } from 'react-native';
import { useTextStyles } from '../hooks/ThemeHooks';
import { headingText } from './headingProps';
import { Alert, ScreenTitle } from './spokenTexts';

interface Props extends TextProps {
  bold?: boolean;
  /** Steps back behind other words, and stays readable on the theme's ground. */
  quiet?: boolean;
  /** The one title of its screen. Headings below it have the role "header". */
  isScreenTitle?: boolean;
}

/** Text in the theme's font and colour. It keeps its size when the system's font is enlarged. */
export function Text({ bold, quiet, isScreenTitle, style, ...rest }: Props) {
  const themed = useTextStyles(bold ? 'bold' : 'normal', quiet);
  const look = { allowFontScaling: false, style: [styles.text, themed, style] };
  if (isScreenTitle) return <ScreenTitle {...rest} {...look} />;
  if (rest.accessibilityRole === 'alert') return <Alert {...rest} {...look} />;
  return <PlainText {...(rest.accessibilityRole === 'header' && headingText(2))} {...rest} {...look} />;
}

// With its picture and the lines around it, whatever its script: left to itself, Arabic goes to the other side.
const styles = StyleSheet.create({ text: { textAlign: 'left' } });
