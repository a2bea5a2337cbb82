import { platformName } from '../../platform/target';
import type { AdMobUnit } from '../../services/records';
import { DataContext } from '../context/DataContext';

export const AdMobUtility = {
  /** The customer's own place for adverts of this kind; without one the network's test adverts come. */
  getAdUnitIdByPlatform: (kind: AdMobUnit['type'], platform: string = platformName): string | undefined =>
    DataContext.get().configuration?.adMobs?.find((unit) => unit.type === kind && unit.platform === platform)?.adUnitId,
};
