import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { RAIL_WIDTH, useIsDesktop } from '../core/form';
import { useIsSidebarEnabled, useThemeConfig } from '../core/hooks/ThemeHooks';
import { useWindowWidth } from '../core/providers/DimensionsProvider';
import { rowEdges } from './rowEdges';

/** What a screen's content has for its width. Beside the camera of a phone that lies down it has nothing. */
export function useContentWidth(): number {
  const hasRail = useIsSidebarEnabled();
  const { left, right } = useSafeAreaInsets();
  return useWindowWidth() - left - right - (hasRail ? RAIL_WIDTH : 0);
}

/** What a row of cards has, after its indent. */
export const useSliderWidth = () => useContentWidth() - rowEdges(useThemeConfig(), useIsDesktop()).indent;
