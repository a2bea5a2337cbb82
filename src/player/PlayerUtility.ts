import { HOSTED_PAGE_SETTINGS, type WebPage } from '../component/UI/page/HostedPage';
import { getPlayerUrl } from '../services/environment/webEnvironment';
import { storedUser } from '../services/store/session';
import { getContentUrl } from './embedAddress';

type Page = WebPage | null | undefined;

/** How the app speaks with every hosted player page. Without a page these do nothing. */
export const PlayerUtility = {
  getContentUrl,
  getInitialPlayerUrl: getPlayerUrl,

  getWebViewConfig: () => ({
    ...HOSTED_PAGE_SETTINGS,
    allowsFullscreenVideo: true,
    bounces: true,
    sharedCookiesEnabled: true,
  }),

  sendPauseEvent: (page: Page) => page?.post('pause'),
  sendPlayEvent: (page: Page) => page?.post('play'),

  /** Tells the page who is watching. */
  async sendUserIdEvent(page: Page) {
    const user = await storedUser();
    if (user) page?.post({ userId: String(user._id) });
  },
};
