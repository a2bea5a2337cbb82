export type PlatformName = 'android' | 'ios' | 'web';

const device = process.env.VANTOR_DEVICE;

/**
 * A build made for a device answers as that phone. It does without the toolkit: the app's first requests go out before
 * that has arrived.
 */
export const platformName: PlatformName = device === 'android' || device === 'ios' ? device : 'web';

export const inBrowser = typeof document !== 'undefined';

function measure(): number {
  const { visualViewport } = window;
  // A pinch makes what is seen smaller, not the window.
  return visualViewport ? Math.round(visualViewport.width * visualViewport.scale) : document.documentElement.clientWidth;
}

// Kept, since whoever reads it anew makes the browser lay out the page.
let width = typeof window === 'undefined' ? 0 : measure();
if (inBrowser) window.addEventListener('resize', () => void (width = measure()));

export const windowWidth = () => width;

export const pixelDensity = () => (inBrowser ? window.devicePixelRatio : 1);
