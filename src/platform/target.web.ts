export type PlatformName = 'android' | 'ios' | 'web';

const device = process.env.VANTOR_DEVICE;

/**
 * A build made for a device answers as that phone. It does without the toolkit: the app's first requests go out before
 * that has arrived.
 */
export const platformName: PlatformName = device === 'android' || device === 'ios' ? device : 'web';

export const inBrowser = typeof document !== 'undefined';

export function windowWidth(): number {
  if (typeof window === 'undefined') return 0;
  const { visualViewport } = window;
  // A pinch makes what is seen smaller, not the window.
  return visualViewport ? Math.round(visualViewport.width * visualViewport.scale) : document.documentElement.clientWidth;
}

export const pixelDensity = () => (inBrowser ? window.devicePixelRatio : 1);
