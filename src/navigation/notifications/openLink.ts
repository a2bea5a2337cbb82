/*
 * Takes a notification's link apart and acts on it once: a navigation, an opening outside, or
 * nothing when it is the app's bare address. Failures end in a warning, not with the caller.
 */
import { openExternal } from '../../base/openExternal';
import { RouteNames } from '../../base/RouteNames';
import type { ConfigurationRecord, NotificationRecord } from '../../services/records';
import type { HeaderProps } from '../header/HeaderProps';
import { destructureUrl } from './notificationLink';

/** Follows a notification's link: inside the app when it names one of its pages, else outside. */
export async function openLink(
  { redirectionURL = '' }: Pick<NotificationRecord, 'redirectionURL'>,
  navigation: Pick<HeaderProps['navigation'], 'navigate'>,
  { configuration }: { configuration?: Pick<ConfigurationRecord, 'appUrl'> },
): Promise<void> {
  try {
    const { url, route, params, isAppUrl } = destructureUrl(redirectionURL, configuration?.appUrl);
    // "content/the-harbour/v-1-2" gives the page "content", its title and its id.
    const [page, title, id] = route.split('/');
    // Awaited, so that a rejection still lands in the catch below.
    if (!isAppUrl) await openExternal(url);
    else if (page === RouteNames.CONTENT) navigation.navigate(page, { title, id });
    else if (route) navigation.navigate(route, params);
  } catch (error) {
    console.warn('The notification leads nowhere:', error);
  }
}
