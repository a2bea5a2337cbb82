import { openExternal } from '../base/openExternal';
import { readAddress } from '../routes/addresses';
import { open, type AppNavigation } from '../routes/navigation';
import type { ConfigurationRecord, NotificationRecord } from '../services/records';

/** Follows a notification's link: inside the app when it names one of its pages, else outside. */
export function openLink(
  { redirectionURL = '' }: Pick<NotificationRecord, 'redirectionURL'>,
  navigation: Pick<AppNavigation, 'navigate'>,
  { configuration }: { configuration?: Pick<ConfigurationRecord, 'appUrl'> },
) {
  const target = readAddress(redirectionURL, configuration?.appUrl);
  if (target) open(navigation, target);
  else void openExternal(redirectionURL);
}
