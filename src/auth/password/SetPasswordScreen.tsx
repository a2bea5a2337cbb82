import { useRoute } from '@react-navigation/native';
import { useState } from 'react';
import { BackgroundUI } from '../form/BackgroundUI';
import { useAccount } from '../form/useAccount';
import { CreatePassword, type NewPassword } from './CreatePassword';
import { EnterPassword } from './EnterPassword';

interface Params extends Partial<NewPassword> {
  newUser?: boolean;
}

/** The account's password: a new one for whoever has proved the address by a code, else the one it has. */
export default function SetPasswordScreen() {
  const { newUser, token = '', changingPassword = false } = (useRoute().params ?? {}) as Params;
  // What the screen opened for stays, whatever its address says later.
  const [creates] = useState(newUser);
  const account = useAccount();
  return (
    <BackgroundUI>
      {account &&
        (creates ? (
          <CreatePassword account={account} token={token} changingPassword={changingPassword} />
        ) : (
          <EnterPassword account={account} />
        ))}
    </BackgroundUI>
  );
}
