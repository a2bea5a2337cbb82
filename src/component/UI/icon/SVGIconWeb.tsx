import { View } from 'react-native';
import { Picture } from '../../../platform/picture';
import type { SVGIconProps } from './SVGIcon';

/** A remote icon as a picture of 24 by 24, tinted only in the tab bar. */
export function SVGIconWeb({ uri, fill, bottomNavigation }: SVGIconProps) {
  return (
    <View aria-hidden>
      <Picture uri={uri} tint={bottomNavigation ? fill : undefined} fit="contain" style={{ width: 24, height: 24 }} />
    </View>
  );
}
