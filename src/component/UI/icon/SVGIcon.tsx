import { View } from 'react-native';
import { SVGDrawing } from '../svg/SVGDrawing';
import { NEWS_ICON } from './NEWS_ICON';

export interface SVGIconProps {
  uri: string;
  width?: number;
  height?: number;
  fill?: string;
  /** Taken for its callers' sake: `fill` is always the colour. */
  bottomNavigation?: boolean;
}

/** An icon that the customer keeps as an SVG file, in a colour of the app's. */
export function SVGIcon({ uri, width = 24, height = 24, fill = 'red' }: SVGIconProps) {
  return (
    <View aria-hidden style={{ marginVertical: 5, width, height }}>
      <SVGDrawing uri={uri || NEWS_ICON} width={width} height={height} fill={fill} />
    </View>
  );
}
