import { outsideAddress } from '../base/outsideAddress';
import { useConfiguration } from '../core/hooks/ThemeHooks';

/** Where a browser's visitor finds the phone app. Whoever offers it asks first: some customers have none. */
export function useAppAddress(): string | undefined {
  const { androidApp, appPlayStoreUrl, appStoreUrl } = useConfiguration() ?? {};
  return [androidApp, appPlayStoreUrl, appStoreUrl].find(outsideAddress);
}
