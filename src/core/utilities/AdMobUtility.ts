import type { AdMobUnit } from '../../services/records';

export const AdMobUtility = {
  /** The first unit for the platform; null leaves the choice to the advert network's test unit. */
  getAdUnitIdByPlatform: (units: AdMobUnit[], platform: string) =>
    units.find((unit) => unit.platform === platform)?.adUnitId ?? null,
};
