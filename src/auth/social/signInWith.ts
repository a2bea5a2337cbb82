/*
 * Takes one sign-in from the provider's account chooser through the profile to the session, then
 * leads back to the previous page. The token yields the profile, and both make up the record that
 * the session accepts or refuses. An empty token, an aborted signal or a refusal ends the attempt
 * quietly, while an exception is logged and shown as a toast.
 */
import { PlatformUtility } from '../../base/PlatformUtility';
import { Toast } from '../../base/Toast';
import { DataContext } from '../../core/context/DataContext';
import { analytics } from '../../platform/analytics';
import { socialSignIn } from '../../platform/socialSignIn';
import type { Waiting } from '../../platform/socialSignIn/contract';
import { DeviceUtility } from '../../services/DeviceUtility';
import { SDKFactory } from '../../services/SDKFactory';
import type { SignInNavigator } from '../../session/Navigator';
import { navigateToPrevious, socialAuthLoginHandler } from '../../session/signIn';
import type { PROVIDERS } from './providers';

type Provider = (typeof PROVIDERS)[number];

/** A new account takes over the name that its owner has with the provider. */
async function takeName(name: string | undefined) {
  const { setUser, user } = DataContext.get();
  // A name that the user already has is never overwritten.
  if (!name || !user || user.name) return;
  await new SDKFactory().create('user').updateProfile({ name });
  await setUser();
}

/** Signs in with an account that the viewer has elsewhere. Closing the provider's window changes nothing. */
export async function signInWith(provider: Provider, navigator: SignInNavigator, waiting: Waiting): Promise<void> {
  try {
    const token = await socialSignIn.chooseAccount(provider, waiting);
    if (!token) return;
    const profile = await provider.readProfile(token);
    // Reading the profile may take a request, during which the page can be left; from here on the
    // signal isn't looked at again.
    if (waiting.signal.aborted) return;
    // authType comes last so that no claim spread from the profile can replace it.
    const record = { ...provider.record(token, profile), ...(await DeviceUtility.getDeviceInfo()), authType: provider.name };
    const accepted = await socialAuthLoginHandler(record, navigator, DataContext.get());
    if (!accepted) return;
    Toast.showInfo('Login Successfully');
    navigateToPrevious(navigator);
    if (!PlatformUtility.isIOS()) void analytics.log('login', { method: provider.name }).catch(console.error);
    // Not awaited, and with its own catch: the viewer is already signed in, so a failure here must
    // not bring up the warning below.
    takeName(profile.name).catch((error) => console.error('error while taking over the name: ', error));
  } catch (error) {
    console.error(`error while signing in with ${provider.title}: `, (error as Error).message);
    Toast.showWarning('Something Went Wrong');
  }
}
