import { useRecord } from '../core/data/useRecord';
import { useThemeConfig, useUserAuthenticated } from '../core/hooks/ThemeHooks';
import { isOffered, type Choice } from '../services/choice';
import { options } from './options';

/** Whether there is something to choose from here. Cities are for those who are signed in. */
export function useOffers(choice: Choice): boolean {
  const theme = useThemeConfig();
  const [isSignedIn] = useUserAuthenticated();
  const isFor = isOffered(choice, theme) && (choice !== 'cities' || isSignedIn);
  return Boolean(useRecord(isFor ? options(choice) : undefined).data?.length);
}
