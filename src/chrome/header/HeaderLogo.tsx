import type { ImageStyle, StyleProp, ViewStyle } from 'react-native';
import { useThemeConfig } from '../../core/hooks/ThemeHooks';
import { Branding } from './Branding';
import { Logo } from './Logo';

interface Props {
  /** The bar's own logo, for a theme that names no logo type. */
  uri: string | undefined;
  shape: StyleProp<ImageStyle>;
  label?: string;
  /** Around the logo of the theme's logo type. */
  brandingStyle?: StyleProp<ViewStyle>;
}

/** The logo at the head of a top bar: the bar's own one, or what the theme's logo type says. */
export function HeaderLogo({ uri, shape, label, brandingStyle }: Props) {
  const { logoConfig } = useThemeConfig();
  if (Number(logoConfig?.logoType)) return <Branding logo style={brandingStyle} />;
  return <Logo uri={uri} style={shape} label={label} />;
}
