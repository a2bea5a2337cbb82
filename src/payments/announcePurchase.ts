import { eventBus } from '../base/eventBus';
import { pause } from '../base/pause';
import { Toast } from '../base/Toast';
import { DataContext } from '../core/context/DataContext';
import { queryClient, tellOtherTabs } from '../core/data/client';
import { requireUser } from '../core/hooks/requireUser';
import { pendingUserId, storedUser } from '../services/store/session';
import { afterCheckout } from './afterCheckout';

/** The buyer is thanked when the page that asked knows of the purchase, unless that takes too long. */
const LONGEST_READING = 3000;

/** Whoever has bought more devices at the door comes in, without being asked for anything again where that can be. */
async function letBuyerIn() {
  if ((await storedUser()) || !(await pendingUserId())) return;
  const [{ pendingSignIn }, { loginAfterPackagePurchased }] = await Promise.all([
    import('../session/pendingSignIn'),
    import('../session/resumeSignIn'),
  ]);
  await afterCheckout();
  const context = DataContext.get();
  if (await pendingSignIn.canResume()) await loginAfterPackagePurchased(context, context.navigationRef.current);
  else requireUser({ toast: 'Your purchase is ready. Please sign in once more.' });
}

/** What may be played has changed, everywhere. Says so when whatever shows has been read anew. */
export async function announcePurchase(thanks: string) {
  eventBus.emit('REFRESHBUTTON');
  tellOtherTabs();
  await Promise.race([queryClient.invalidateQueries(), pause(LONGEST_READING)]);
  Toast.showInfo(thanks);
  letBuyerIn().catch((error) => console.error('error while signing in after a purchase: ', error));
}
