import { useEffect, useRef, useState } from 'react';
import { useConfiguration, useIconText } from '../../core/hooks/ThemeHooks';
import { socialSignIn } from '../../platform/socialSignIn';
import { useAppNavigation } from '../../routes/navigation';
import { useNavigator } from '../form/useNavigator';
import { PROVIDERS } from './providers';
import { signInWith } from './signInWith';

/** The providers that the customer offers, as buttons: what each is called and does. */
export function useProviderSignIn() {
  const navigator = useNavigator();
  const navigation = useAppNavigation();
  const social = useConfiguration()?.social;
  const titles = { google: useIconText('signInWithGoogle'), facebook: useIconText('signInWithFacebook') };
  const [busy, setBusy] = useState(false);
  // Whoever looks back at the page may still choose an account: that counts until they try anew or leave.
  const attempt = useRef<AbortController>(undefined);
  useEffect(() => {
    const leave = () => {
      attempt.current?.abort();
      setBusy(false);
    };
    const end = navigation.addListener('blur', leave);
    return () => {
      end();
      leave();
    };
  }, [navigation]);

  const signIn = async (provider: (typeof PROVIDERS)[number]) => {
    attempt.current?.abort();
    const { signal } = (attempt.current = new AbortController());
    setBusy(true);
    await signInWith(provider, navigator, { signal, onLook: (isBack) => setBusy(!isBack) });
    if (!signal.aborted) setBusy(false);
  };

  const buttons = PROVIDERS.filter((provider) => social?.[provider.name] && socialSignIn.offers(provider)).map((provider) => ({
    ...provider,
    title: titles[provider.name] || provider.title,
    press: () => void signIn(provider),
  }));
  return { buttons, busy, signIn };
}
