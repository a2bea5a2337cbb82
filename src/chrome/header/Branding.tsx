import { StyleSheet, type ImageStyle, type StyleProp, type ViewStyle } from 'react-native';
import { Touchable } from '../../component/UI/Touchable';
import { DataContext, useDataContext } from '../../core/context/DataContext';
import { resetTo } from '../../core/context/resetTo';
import { useIsDesktop } from '../../core/form';
import { useConfiguration, useThemeConfig } from '../../core/hooks/ThemeHooks';
import { Text } from '../../core/text/Text';
import { RouteNames } from '../../routes/RouteNames';
import type { ThemeConfig } from '../../services/records';
import { Logo } from './Logo';
import { customWebLogo, LogoConfigUtility } from './LogoConfigUtility';

const CIRCLE: ImageStyle = { width: 48, height: 48, borderRadius: 24 };
const BY_TYPE = new Map<string, ImageStyle>(
  Object.entries({
    1: { width: 50, aspectRatio: 1 },
    2: { width: 150, aspectRatio: 3 },
    3: { width: 30, aspectRatio: 4 / 7 },
  }),
);

function shapeOf({ logoConfig, webHeader }: ThemeConfig, isDesktop: boolean): ImageStyle {
  if (!isDesktop) return BY_TYPE.get(String(logoConfig?.logoType)) ?? CIRCLE;
  if (customWebLogo(logoConfig)) return { width: 150, aspectRatio: 3 };
  return webHeader === 1 ? { width: 45, height: 45, borderRadius: 5 } : CIRCLE;
}

/** On a desktop the logo is the way home, and at home a fresh start. */
function goHome() {
  const navigation = DataContext.get().navigationRef.current;
  if (navigation?.getCurrentRoute()?.name === RouteNames.HOME) resetTo({ name: RouteNames.HOME });
  else navigation?.navigate(RouteNames.HOME);
}

interface Props {
  logo?: boolean;
  title?: boolean;
  /** Where a wide logo has no room: the customer's small one. */
  small?: boolean;
  /** Nor for the name that stands in for a missing one. */
  short?: boolean;
  style?: StyleProp<ViewStyle>;
}

/** The customer's logo in the shape that the theme gives it, and the app's name when asked for. */
export function Branding({ logo, title, small, short, style }: Props) {
  const isDesktop = useIsDesktop();
  const theme = useThemeConfig();
  const configuration = useConfiguration();
  const uri = useDataContext((context) => LogoConfigUtility.getLogoUri(context, isDesktop));
  const gap = isDesktop && !theme.sidebar && theme.leftSideGap ? 40 : 0;
  const shape = small ? CIRCLE : shapeOf(theme, isDesktop);
  return (
    <Touchable
      disabled={!isDesktop}
      accessibilityRole={isDesktop ? 'link' : 'none'}
      accessibilityLabel={isDesktop ? 'Home' : undefined}
      pressedOpacity={1}
      onPress={goHome}
      style={[styles.row, { paddingLeft: gap }, style]}
    >
      {logo && <Logo uri={small ? configuration?.logoUrl : uri} style={shape} short={short} />}
      {title && (
        <Text bold style={styles.title}>
          {configuration?.appName}
        </Text>
      )}
    </Touchable>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center' },
  title: { fontSize: 24, marginLeft: 8 },
});
