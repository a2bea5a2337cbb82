import { DataContext } from '../core/context/DataContext';
import { person } from '../core/context/person';
import { requireUser } from '../core/hooks/requireUser';
import { afterCheckout } from './afterCheckout';

/**
 * For a buyer whose session has ended. They go on when they are signed in and back on their page; whoever gives up there, or
 * comes after them, does not.
 */
export async function signInFirst(toast?: string, goOn?: () => void) {
  await afterCheckout();
  const navigation = DataContext.get().navigationRef.current;
  const page = navigation?.getCurrentRoute()?.key;
  const buyer = person.get();
  if (requireUser({ toast })) return goOn?.();
  if (!goOn) return;
  const end = navigation?.addListener('state', () => {
    if (navigation.getCurrentRoute()?.key !== page) return;
    end?.();
    // The browser's history takes its steps back a moment later.
    if (DataContext.get().isUserAuthorized && person.get() === buyer) void afterCheckout().then(goOn);
  });
}
