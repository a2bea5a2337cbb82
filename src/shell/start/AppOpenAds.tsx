import { useEffect } from 'react';
import { DataContext, useDataContext } from '../../core/context/DataContext';
import { adverts } from '../../platform/adverts';
import { launchAddress } from '../../platform/launchAddress';
import { platformName } from '../../platform/target';
import type { AdMobUnit } from '../../services/records';

const AdMobUtility = {
  /** The first unit for the platform; null leaves the choice to the advert network's test unit. */
  getAdUnitIdByPlatform: (units: AdMobUnit[], platform: string) =>
    units.find((unit) => unit.platform === platform)?.adUnitId ?? null,
};

/** The viewer sees the app before the advert. */
const DELAY = 2000;

/** Whoever came by a link wants to see what it leads to. */
async function isHideAppOpenAds(): Promise<boolean> {
  if (await launchAddress.read()) return true;
  return !DataContext.get().themeConfig?.screens?.admobAds;
}

async function showAppOpenAd() {
  const units = (DataContext.get().configuration?.adMobs ?? []).filter(({ type }) => type === 'appopen');
  if (await isHideAppOpenAds()) return;
  const unitId = AdMobUtility.getAdUnitIdByPlatform(units, platformName);
  const advert = await adverts.load('appopen', { unitId, keywords: ['fashion', 'clothing'] });
  if (!advert) return;
  await new Promise((resolve) => setTimeout(resolve, DELAY));
  await advert.show();
}

/** Draws nothing. Shows one full-screen advert a start, once the configuration says whether there are any. */
export function AppOpenAds() {
  const isConfigured = useDataContext(({ configuration }) => Boolean(configuration));
  useEffect(() => {
    if (isConfigured) showAppOpenAd().catch((error) => console.error('error in the app-open advert: ', error));
  }, [isConfigured]);
  return null;
}
