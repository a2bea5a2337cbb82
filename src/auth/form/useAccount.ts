import { useEffect, useState } from 'react';
import { useRouteParams } from '../../routes/navigation';
import { NativeStorage } from '../../services/store/NativeStorage';
import { storedUser } from '../../services/store/session';

/** A reloaded page has lost what the screen before handed over: the name that was typed, or the user's own. */
async function accountInHand(): Promise<string> {
  const typed = await NativeStorage.getItem<string>('emailOrPhone');
  return typed || (await storedUser())?.username || 'Unknown';
}

/** The address or number that this step of the sign-in is for; nothing until it is known. */
export function useAccount(): string | undefined {
  const { emailOrPhone } = useRouteParams('login');
  const [typed, setTyped] = useState<string>();
  useEffect(() => {
    if (!emailOrPhone) void accountInHand().then(setTyped);
  }, [emailOrPhone]);
  return emailOrPhone || typed;
}
