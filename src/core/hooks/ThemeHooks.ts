import { DefaultTheme } from '@react-navigation/native';
import type { ViewStyle } from 'react-native';
import { quietOn, readableOn, VISIBLE_CONTRAST } from '../../base/colours';
import { PlatformUtility } from '../../base/PlatformUtility';
import { useAppNavigation, type Go } from '../../routes/navigation';
import { useDataContext } from '../context/DataContext';
import { useIsDesktop } from '../form';
import { DEFAULT_STRING } from '../theme/DEFAULT_STRING';
import { DEFAULT_THEME } from '../theme/DEFAULT_THEME';
import { completeTheme, toPalette } from '../theme/deriveTheme';

const FALLBACK_THEME = { ...completeTheme(), alias: DEFAULT_STRING as Record<string, string> };
const FALLBACK_PALETTE = toPalette(DEFAULT_THEME.palette);

export const useThemeConfig = () => useDataContext(({ themeConfig }) => themeConfig) ?? FALLBACK_THEME;
export const useColorPalette = () => useDataContext(({ colorPallete }) => colorPallete) ?? FALLBACK_PALETTE;
export const useFontFamily = () => useDataContext(({ fontFamily }) => fontFamily);
export const useConfiguration = () => useDataContext(({ configuration }) => configuration);

export const useIconText = (key: string): string => useThemeConfig().iconText?.[key] ?? '';
/** Most switches are off when the theme does not name them. */
export const useScreenEnabled = (key: string, whenMissing = false): boolean => useThemeConfig().screens?.[key] ?? whenMissing;

export function useAlias() {
  const { alias } = useThemeConfig();
  return (key: string, fallback = ''): string => alias?.[key] ?? fallback;
}

/** Whether someone is signed in, and who. */
export function useUserAuthenticated(): [boolean, string | undefined] {
  const { isUserAuthorized, id } = useDataContext(({ isUserAuthorized, user }) => ({ isUserAuthorized, id: user?._id }));
  return [isUserAuthorized, isUserAuthorized ? id : undefined];
}

/**
 * What titles are written in: the customer's own colour for them, else that of texts, or of icons where a title stands
 * beside one. Always as it can be read on the theme's ground.
 */
export function useTitleColour(usual: 'textColor' | 'iconColor' = 'textColor'): string {
  const palette = useColorPalette();
  const own = useThemeConfig().playlistConfiguration?.titleTextColor;
  const isRead = own && readableOn(palette.backgroundColor, own) === own;
  return isRead ? own : readableOn(palette.backgroundColor, palette[usual]);
}

/** What icons are drawn in, and words that lead on: the customer's colour for icons, unless nobody would see it on the theme's ground. */
export function useIconColour(): string {
  const { backgroundColor, iconColor } = useColorPalette();
  return readableOn(backgroundColor, iconColor, VISIBLE_CONTRAST);
}

/** For what stands on the theme's button colour. */
export function useOnButtonColour(): string {
  const { buttonColor, buttonTextColor } = useColorPalette();
  return readableOn(buttonColor, buttonTextColor);
}

export const useTextStyles = (kind: 'normal' | 'bold' = 'normal', quiet = false) =>
  useDataContext(({ colorPallete, getBoldTextStyles, getDefaultTextStyles }) => {
    const style = kind === 'bold' ? getBoldTextStyles() : getDefaultTextStyles();
    return quiet && colorPallete ? { ...style, color: quietOn(colorPallete.backgroundColor, colorPallete.textColor) } : style;
  });

export const useIsSidebarEnabled = () => {
  const isDesktop = useIsDesktop();
  return Boolean(useThemeConfig().sidebar) && isDesktop;
};

export function useAppTheme() {
  const { backgroundColor } = useColorPalette();
  return { ...DefaultTheme, colors: { ...DefaultTheme.colors, background: backgroundColor } };
}

export function useTabBarStyles(): ViewStyle {
  const { bottomPanelColor, controlBar } = useThemeConfig();
  const { buttonColor } = useColorPalette();
  const isIOS = PlatformUtility.isIOS();
  const colour = bottomPanelColor || buttonColor;
  const radius = controlBar === 3 ? 20 : 0;
  return {
    paddingBottom: isIOS ? 20 : 0,
    paddingTop: isIOS ? 20 : 2,
    marginVertical: isIOS ? -13 : 0,
    borderTopColor: colour,
    backgroundColor: colour,
    borderTopLeftRadius: radius,
    borderTopRightRadius: radius,
    overflow: 'hidden',
    minHeight: 60,
    zIndex: 80,
  };
}

export const useNavigate = (): Go => useAppNavigation().navigate;

export { useFilmFrame, useHideBottomBar, useHideStatusBar } from './barVisibility';
