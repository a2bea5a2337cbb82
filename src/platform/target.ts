import { Dimensions, PixelRatio, Platform } from 'react-native';

export type PlatformName = 'android' | 'ios' | 'web';

/** The platform that the app behaves as. */
export const platformName = Platform.OS as PlatformName;

/** Whether the code runs in a browser, whatever it behaves as. */
export const inBrowser: boolean = false;

export const windowWidth = () => Dimensions.get('window').width;

export const pixelDensity = () => PixelRatio.get();
