import type { ViewStyle } from 'react-native';

/** The browser paints a radial gradient by itself. */
export const radialBackground = (colours: string[]) => ({ backgroundImage: `radial-gradient(circle, ${colours.join(',')})` }) as ViewStyle;
