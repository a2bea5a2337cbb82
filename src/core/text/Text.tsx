import { Text as PlainText, type TextProps } from 'react-native';
import { useTextStyles } from '../hooks/ThemeHooks';

interface Props extends TextProps {
  bold?: boolean;
  /** Steps back behind other words, and stays readable on the theme's ground. */
  quiet?: boolean;
}

/** Text in the theme's font and colour. It keeps its size when the system's font is enlarged. */
export function Text({ bold, quiet, style, ...rest }: Props) {
  const themed = useTextStyles(bold ? 'bold' : 'normal', quiet);
  return <PlainText allowFontScaling={false} {...rest} style={[themed, style]} />;
}
