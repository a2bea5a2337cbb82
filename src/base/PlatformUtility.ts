import { platformName, windowWidth, type PlatformName } from '../platform/target';

type Choices<Value> = Partial<Record<PlatformName | 'mobileWeb' | 'default', Value>>;

/** From here on a browser's window has the desktop's layout. */
export const DESKTOP_WIDTH = 500;

/**
 * Which platform and which form factor the app runs on. The form follows the window: components ask `useIsDesktop`, which
 * draws them anew when it changes, and nothing asks while its module loads.
 */
export function createPlatformUtility(name: PlatformName, width: () => number) {
  const isWeb = name === 'web';
  const isDesktopWeb = () => isWeb && width() >= DESKTOP_WIDTH;
  const isMobileWeb = () => isWeb && !isDesktopWeb();

  return {
    isAndroid: () => name === 'android',
    isIOS: () => name === 'ios',
    isNative: () => !isWeb,
    isWeb: () => isWeb,
    isMobileWeb,
    isDesktopWeb,
    isMobile: () => !isDesktopWeb(),

    /**
     * The choice for this platform, or the default. A present key counts even without a value. On a
     * narrow web window "mobileWeb", else "default", wins over "web".
     */
    select<Value>(choices: Choices<Value>): Value | undefined {
      const chosen = name in choices ? choices[name] : choices.default;
      return isMobileWeb() ? (choices.mobileWeb ?? choices.default ?? chosen) : chosen;
    },
  };
}

export const PlatformUtility = createPlatformUtility(platformName, windowWidth);
