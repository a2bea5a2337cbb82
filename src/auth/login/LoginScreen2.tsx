import { useEffect, useState } from 'react';
import { PlatformUtility } from '../../base/PlatformUtility';
import { Notice } from '../../component/UI/page/Notice';
import { useThemeConfig } from '../../core/hooks/ThemeHooks';
import { keycloakLogin } from '../../session/sso/keycloakLogin';
import { BackgroundUI } from '../form/BackgroundUI';
import { olderScreen } from '../older/olderScreen';
import { Content } from './Content';

/** Where every sign-in begins: it takes a name, and the back end says how its account goes on. */
export default function LoginScreen2() {
  const { directSsoLogin } = useThemeConfig().loginConfiguration;
  const [Older] = useState(olderScreen);
  if (Older) return <Older />;
  return directSsoLogin && PlatformUtility.isWeb() ? <DirectSignOn /> : <Form />;
}

const Form = () => (
  <BackgroundUI>
    <Content />
  </BackgroundUI>
);

/** Some customers have no other sign-in than their own: the screen only leads there. */
function DirectSignOn() {
  const [attempt, setAttempt] = useState(1);
  const [hasFailed, setHasFailed] = useState(false);
  useEffect(() => {
    void keycloakLogin().then((leaves) => setHasFailed(!leaves));
  }, [attempt]);
  if (!hasFailed) return null;
  return (
    <BackgroundUI>
      <Notice text="Something Went Wrong" retry={() => setAttempt((count) => count + 1)} />
    </BackgroundUI>
  );
}
