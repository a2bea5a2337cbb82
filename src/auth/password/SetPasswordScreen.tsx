import { useState } from 'react';
import { useRouteParams } from '../../routes/navigation';
import { BackgroundUI } from '../form/BackgroundUI';
import { useAccount } from '../form/useAccount';
import { CreatePassword } from './CreatePassword';
import { EnterPassword } from './EnterPassword';

/** The account's password: a new one for whoever has proved the address by a code, else the one it has. */
export default function SetPasswordScreen() {
  const { newUser, token = '', changingPassword = false } = useRouteParams('set-password');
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
