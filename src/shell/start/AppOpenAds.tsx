import { useEffect } from 'react';
import { pause } from '../../base/pause';
import { DataContext, useDataContext } from '../../core/context/DataContext';
import { AdMobUtility } from '../../core/utilities/AdMobUtility';
import { adverts } from '../../platform/adverts';
import { launchAddress } from '../../platform/launchAddress';
import { sound } from '../../playback/sound';

/** The viewer sees the app before the advert. */
const DELAY = 2000;

/** Whoever came by a link wants to see what it leads to. */
async function isHideAppOpenAds(): Promise<boolean> {
  if (await launchAddress.read()) return true;
  return !DataContext.get().themeConfig?.screens?.admobAds;
}

async function showAppOpenAd() {
  if (await isHideAppOpenAds()) return;
  const unitId = AdMobUtility.getAdUnitIdByPlatform('appopen');
  const advert = await adverts.load('appopen', { unitId, keywords: ['fashion', 'clothing'] });
  if (!advert) return;
  await pause(DELAY);
  // Whoever has begun a film meanwhile wants to see that.
  if (!sound.isOn) await advert.show();
}

/** Draws nothing. Shows one full-screen advert a start, once the configuration says whether there are any. */
export function AppOpenAds() {
  const isConfigured = useDataContext(({ configuration }) => Boolean(configuration));
  useEffect(() => {
    if (isConfigured) showAppOpenAd().catch((error) => console.error('error in the app-open advert: ', error));
  }, [isConfigured]);
  return null;
}
