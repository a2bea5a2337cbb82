/*
 * Draws the picture of one tab in the colour that `useTabTint` finds for its state. A tab's own
 * logo goes before its named icon, and the chosen tab may get a tinted ground behind it.
 */
import { useWindowDimensions, View } from 'react-native';
import { addAlpha } from '../../base/colours';
import { PlatformUtility } from '../../base/PlatformUtility';
import { Icon } from '../../component/UI/icon/Icon';
import { SVGIcon } from '../../component/UI/icon/SVGIcon';
import { SVGIconWeb } from '../../component/UI/icon/SVGIconWeb';
import { useThemeConfig } from '../../core/hooks/ThemeHooks';
import type { Tab } from './configureScreens';
import { useNeedsMark, useTabTint } from './useTabTint';

// A browser tints a picture by itself: no drawing library needs to be fetched for the first screen.
const Logo = PlatformUtility.isWeb() ? SVGIconWeb : SVGIcon;

export function TabIcon({ item, screen }: { item: { focused: boolean }; screen: Tab }) {
  const { width, height } = useWindowDimensions();
  // Both sides have to be large enough: 800 by 1100 counts as a tablet, but the same window turned
  // to 1100 by 800 does not.
  const isTablet = width >= 768 && height >= 1024;
  const { controlBar } = useThemeConfig();
  const tint = useTabTint(item.focused);
  // Asked before the early return, since hooks have to run in the same number and order when the
  // focus moves.
  const needsMark = useNeedsMark();
  // The label's badge takes its place.
  if (controlBar === 4 && item.focused) return null;
  // The mark is a fifth of the tint's strength, so the icon in the full tint still stands out on
  // it.
  return (
    <View
      style={[
        isTablet ? { marginLeft: -40 } : { height: 28, marginTop: 4, justifyContent: 'center' },
        item.focused && needsMark && { backgroundColor: addAlpha(tint, 0.2), borderRadius: 14, paddingHorizontal: 12 },
      ]}
    >
      {screen.options.logo ? <Logo uri={screen.options.logo} fill={tint} bottomNavigation /> : <Icon name={screen.icon} color={tint} />}
    </View>
  );
}
