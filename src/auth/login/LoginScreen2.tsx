import { useEffect, useRef, useState } from 'react';
import { PlatformUtility } from '../../base/PlatformUtility';
import { Notice } from '../../component/UI/page/Notice';
import { useDataContext } from '../../core/context/DataContext';
import { useThemeConfig } from '../../core/hooks/ThemeHooks';
import { navigateToPrevious } from '../../session/signIn';
import { keycloakLogin } from '../../session/sso/keycloakLogin';
import { BackgroundUI } from '../form/BackgroundUI';
import { useNavigator } from '../form/useNavigator';
import { olderScreen } from '../older/olderScreen';
import { Content } from './Content';

/** Where every sign-in begins: it takes a name, and the back end says how its account goes on. */
export default function LoginScreen2() {
  const { directSsoLogin } = useThemeConfig().loginConfiguration;
  const [Older] = useState(olderScreen);
  if (Older) return <Older />;
  return directSsoLogin && PlatformUtility.isWeb() ? <DirectSignOn /> : <Form />;
}

function Form() {
  useWayOutOnceIn();
  return (
    <BackgroundUI>
      <Content />
    </BackgroundUI>
  );
}

/**
 * Whoever gets in while the form shows has nothing left to do here: the answer to a password may come after a step
 * back, and another tab may sign in.
 */
function useWayOutOnceIn() {
  const navigator = useNavigator();
  const userId = useDataContext(({ user }) => user?._id);
  const before = useRef(userId);
  useEffect(() => {
    if (userId && userId !== before.current) navigateToPrevious(navigator);
    before.current = userId;
  }, [userId, navigator]);
}

/** Some customers have no other sign-in than their own: the screen only leads there. */
function DirectSignOn() {
  const [attempt, setAttempt] = useState(1);
  const [hasFailed, setHasFailed] = useState(false);
  useEffect(() => {
    void keycloakLogin(true).then((leaves) => setHasFailed(!leaves));
  }, [attempt]);
  if (!hasFailed) return null;
  return (
    <BackgroundUI>
      <Notice text="Something Went Wrong" retry={() => setAttempt((count) => count + 1)} />
    </BackgroundUI>
  );
}
