import { Dimensions, PixelRatio, Platform } from 'react-native';

export type PlatformName = 'android' | 'ios' | 'web';

const device = process.env.EXPO_PUBLIC_DEVICE;

/** The platform that the app behaves as. A web build made for a device answers as that phone. */
export const platformName: PlatformName =
  device === 'android' || device === 'ios' ? device : (Platform.OS as PlatformName);

/** Whether the code runs in a browser, whatever it behaves as. */
export const inBrowser = Platform.OS === 'web' && typeof document !== 'undefined';

export const windowWidth = () => Dimensions.get('window').width;

export const pixelDensity = () => PixelRatio.get();
