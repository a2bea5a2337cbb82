import { platformName, windowWidth, type PlatformName } from '../platform/target';

type Choices<Value> = Partial<Record<PlatformName | 'mobileWeb' | 'default', Value>>;

/**
 * Which platform and which form factor the app runs on. The window's width is read once: a layout that
 * was chosen at the start stays when the window is resized.
 */
export function createPlatformUtility(name: PlatformName, width: number) {
  const isWeb = name === 'web';
  const isMobileWeb = isWeb && width < 500;
  const isDesktopWeb = isWeb && width > 500;

  return {
    isAndroid: () => name === 'android',
    isIOS: () => name === 'ios',
    isNative: () => !isWeb,
    isWeb: () => isWeb,
    isMobileWeb: () => isMobileWeb,
    isDesktopWeb: () => isDesktopWeb,
    isMobile: () => !isWeb || isMobileWeb,

    /**
     * The choice for this platform, or the default. A present key counts even without a value. On a
     * narrow web window "mobileWeb", else "default", wins over "web".
     */
    select<Value>(choices: Choices<Value>): Value | undefined {
      const chosen = name in choices ? choices[name] : choices.default;
      return isMobileWeb ? (choices.mobileWeb ?? choices.default ?? chosen) : chosen;
    },
  };
}

export const PlatformUtility = createPlatformUtility(platformName, windowWidth());
