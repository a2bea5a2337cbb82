import { useRoute } from '@react-navigation/native';
import { useEffect, useState } from 'react';
import { NativeStorage } from '../../services/store/NativeStorage';

/**
 * The address or number that this step of the sign-in is for; nothing until it is known. Only the screen
 * before hands it over, so a reloaded page takes the one that was typed last.
 */
export function useAccount(): string | undefined {
  const { emailOrPhone } = (useRoute().params ?? {}) as { emailOrPhone?: string };
  const [typed, setTyped] = useState<string>();
  useEffect(() => {
    if (emailOrPhone) return;
    void NativeStorage.getItem<string>('emailOrPhone').then((name) => setTyped(name || 'Unknown'));
  }, [emailOrPhone]);
  return emailOrPhone || typed;
}
