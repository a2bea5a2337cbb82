import { StatusBar, type ViewStyle } from 'react-native';
import { PlatformUtility } from '../base/PlatformUtility';
import { useStatusBarHidden } from '../core/hooks/barVisibility';
import { useThemeConfig } from '../core/hooks/ThemeHooks';
import { BANNER_HEIGHT } from './tabs/DownloadBanner';

/** In a browser the tab bar lies over the screens. */
const TAB_BAR_ROOM = 59;

/** What every screen keeps clear of the bars around it. */
export function useScreenStyles(hasTabBar: boolean): ViewStyle {
  const { transparentStatusBar, showDownloadButton } = useThemeConfig();
  const statusBarHidden = useStatusBarHidden();
  if (PlatformUtility.isMobileWeb()) {
    return hasTabBar ? { paddingBottom: TAB_BAR_ROOM + (showDownloadButton.bottom ? BANNER_HEIGHT : 0) } : {};
  }
  return PlatformUtility.isNative() && transparentStatusBar
    ? { marginTop: statusBarHidden ? 0 : (StatusBar.currentHeight ?? 0) }
    : {};
}
