/*
 * Draws the provider buttons that useProviderSignIn supplies, and the SSO entry under them. Two
 * flags of the login configuration hide these parts independently. The hook owns both the presses
 * and the busy state: a press runs its handler, and the one busy flag reaches all buttons and the
 * spinner together.
 */
import { View } from 'react-native';
import { PlatformUtility } from '../../base/PlatformUtility';
import { Spinner } from '../../component/UI/spinner/Spinner';
import { useIconText, useThemeConfig } from '../../core/hooks/ThemeHooks';
import { Text } from '../../core/text/Text';
import { SocialButtonIcon } from '../login/SocialButtonIcon';
import { SSOLogin } from '../login/SSOLogin';
import { useProviderSignIn } from '../social/useProviderSignIn';

const COLOURS = { google: '#DB4437', facebook: '#4267B2' };

/** The providers' signs, larger than today's and in the colours that they had. */
export function SocialAuth() {
  const { hideSocialLogin, hideSSOLogin } = useThemeConfig().loginConfiguration;
  const text = useIconText('socialLoginText');
  const { buttons, busy } = useProviderSignIn();
  // On iOS only the google button is left. If the hook gives nothing else there, the text and the
  // spinner go along with the row, while the SSO entry stays.
  const shown = buttons.filter(({ name }) => name === 'google' || !PlatformUtility.isIOS());
  return (
    <>
      {!hideSocialLogin && shown.length > 0 && (
        <View style={{ gap: 16 }}>
          <Text style={{ textAlign: 'center' }}>{text}</Text>
          <View style={{ flexDirection: 'row', justifyContent: 'center', gap: 50 }}>
            {shown.map(({ name, title, glyph, press }) => (
              <SocialButtonIcon
                key={name}
                title={title}
                socialIcon={glyph}
                iconColor={COLOURS[name]}
                size={56}
                glyphSize={32}
                busy={busy}
                onPress={press}
              />
            ))}
          </View>
          <Spinner visible={busy} />
        </View>
      )}
      {!hideSSOLogin && <SSOLogin />}
    </>
  );
}
