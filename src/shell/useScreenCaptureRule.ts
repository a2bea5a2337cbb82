import { useEffect } from 'react';
import { PlatformUtility } from '../base/PlatformUtility';
import { useDataContext } from '../core/context/DataContext';
import { screenCapture } from '../platform/screenCapture';

/** Android hides the app from screenshots unless the theme allows them; iOS only when the theme forbids them. */
export function useScreenCaptureRule() {
  const screenShots = useDataContext(({ themeConfig }) => themeConfig?.screenShots);
  useEffect(() => {
    if (PlatformUtility.isAndroid()) screenCapture.setBlocked(!screenShots);
    else if (PlatformUtility.isIOS() && screenShots === false) screenCapture.setBlocked(true);
  }, [screenShots]);
}
