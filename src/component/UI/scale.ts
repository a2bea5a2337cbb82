import { Dimensions, Platform } from 'react-native';

interface Size {
  width: number;
  height: number;
}

export interface Scaler {
  scale(size: number): number;
  verticalScale(size: number): number;
  /** Follows the window less the smaller the factor is. */
  moderateScale(size: number, factor?: number): number;
}

/** Turns sizes that were laid out for a reference screen into sizes for this window. */
export const createPhoneScaler =
  (window: Size) =>
  (baseWidth = 360, baseHeight = 360): Scaler => {
    const scale = (size: number) => (window.width * size) / baseWidth;
    return {
      scale,
      // Heights follow the width too, so that what is drawn keeps its shape.
      verticalScale: (size) => (window.width * size) / baseHeight,
      moderateScale: (size, factor = 0.5) => size + (scale(size) - size) * factor,
    };
  };

export const createTabletScaler =
  (window: Size) =>
  (baseWidth = 360, baseHeight = 800): Scaler => {
    const share = Math.min(window.width / baseWidth, window.height / baseHeight);
    const scale = (size: number) => size * share;
    return {
      scale,
      verticalScale: scale,
      moderateScale: (size, factor = 0.5) => size + (scale(size) - size) * factor,
    };
  };

/** Only iOS tells its tablets apart. */
const { isPad } = Platform as { isPad?: boolean };

/** For the window as it was at the start: what is laid out does not change with a rotation. */
export const createScaler = (isPad ? createTabletScaler : createPhoneScaler)(Dimensions.get('window'));

export const { scale, verticalScale, moderateScale } = createScaler();
