import type { ViewStyle } from 'react-native';
import { BgColorTool } from '../../base/colours';
import { useColorPalette } from '../../core/hooks/ThemeHooks';

/** The look that all cards of the devices screen share. */
export function useDeviceCard(): ViewStyle {
  const { backgroundColor } = useColorPalette();
  return {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    minHeight: 80,
    padding: 12,
    borderRadius: 6,
    elevation: 5,
    backgroundColor,
    boxShadow: `0 0 3px ${BgColorTool(backgroundColor)}4d`,
  };
}
