import { useState } from 'react';
import { useConfiguration, useIconText } from '../../core/hooks/ThemeHooks';
import { socialSignIn } from '../../platform/socialSignIn';
import { useNavigator } from '../form/useNavigator';
import { PROVIDERS } from './providers';
import { signInWith } from './signInWith';

/** The providers that the customer offers, as buttons: what each is called and does. */
export function useProviderSignIn() {
  const navigator = useNavigator();
  const social = useConfiguration()?.social;
  const titles = { google: useIconText('signInWithGoogle'), facebook: useIconText('signInWithFacebook') };
  const [busy, setBusy] = useState(false);
  const buttons = PROVIDERS.filter((provider) => social?.[provider.name] && socialSignIn.offers(provider)).map((provider) => ({
    ...provider,
    title: titles[provider.name] || provider.title,
    press() {
      setBusy(true);
      void signInWith(provider, navigator).finally(() => setBusy(false));
    },
  }));
  return { buttons, busy };
}
