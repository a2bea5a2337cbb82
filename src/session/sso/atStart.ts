/*
 * Picks the sign-on path for this start and loads its code by dynamic import. initializeSSO reads
 * the configuration from DataContext, so that has to be loaded before: without it, the answer of a
 * returning visitor is not taken.
 */
import { PlatformUtility } from '../../base/PlatformUtility';
import { DataContext } from '../../core/context/DataContext';
import type { SignOn } from '../../core/context/DataContextProvider';
import { hostPage } from '../../platform/hostPage';
import { NativeStorage } from '../../services/store/NativeStorage';

/** What single sign-on does when the app starts. Few visitors come that way: its code is fetched for them alone. */
export const signOnAtStart: SignOn = {
  async initializeSSO() {
    if (hostPage.announcesUser()) (await import('./handedOver')).followHostPage();
    const answer = DataContext.get().configuration?.ssoLogin?.status ? hostPage.takeSignOn() : undefined;
    if (answer) {
      const [{ ssoLogin }, { openedApp }] = await Promise.all([import('./ssoLogin'), import('../Navigator')]);
      await ssoLogin(answer, DataContext.get(), await openedApp());
    } else if (PlatformUtility.isDesktopWeb() && (await NativeStorage.getItem('ssoLogin'))) {
      const { confirmSignOn } = await import('./confirmSignOn');
      // Not awaited, so the start does not wait for the back end. The catch is needed because
      // nobody else would handle a rejection.
      confirmSignOn().catch((error) => console.error('the sign-on could not be confirmed: ', error));
    }
  },

  async checkForUrlLogin() {
    const signIn = hostPage.takeSignIn();
    if (signIn) await (await import('./pageSignIn')).signInFromPage(signIn);
  },
};
