import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Icon } from '../../component/UI/icon/Icon';
import { Touchable } from '../../component/UI/Touchable';
import { useColorPalette, useConfiguration, useIconText, useThemeConfig } from '../../core/hooks/ThemeHooks';
import { socialSignIn } from '../../platform/socialSignIn';
import { useNavigator } from '../form/useNavigator';
import { PROVIDERS } from '../social/providers';
import { signInWith } from '../social/signInWith';
import { MessageDivider } from './MessageDivider';
import { SSOLogin } from './SSOLogin';

/** Ways in that need no password of the app's own, as the customer offers them. */
export function SocialLogins() {
  const { hideSocialLogin, hideSSOLogin } = useThemeConfig().loginConfiguration;
  const social = useConfiguration()?.social;
  const offered = PROVIDERS.filter((provider) => social?.[provider.name] && socialSignIn.offers(provider));
  return (
    <>
      {!hideSocialLogin && offered.length > 0 && <SocialButtons providers={offered} />}
      {!hideSSOLogin && <SSOLogin />}
    </>
  );
}

function SocialButtons({ providers }: { providers: typeof PROVIDERS }) {
  const navigator = useNavigator();
  const { buttonColor } = useColorPalette();
  const titles = { google: useIconText('signInWithGoogle'), facebook: useIconText('signInWithFacebook') };
  const [isBusy, setIsBusy] = useState(false);
  const press = (provider: (typeof PROVIDERS)[number]) => {
    setIsBusy(true);
    void signInWith(provider, navigator).finally(() => setIsBusy(false));
  };
  return (
    <View style={styles.block}>
      <MessageDivider message="Or use one of the following options" fontStyle={{ fontSize: 14 }} />
      <View style={styles.row}>
        {providers.map((provider) => (
          <Touchable
            key={provider.name}
            accessibilityLabel={titles[provider.name] || provider.title}
            accessibilityState={{ busy: isBusy, disabled: isBusy }}
            disabled={isBusy}
            onPress={() => press(provider)}
            style={[styles.button, isBusy && { opacity: 0.5 }]}
          >
            <Icon iconType="FontAwesome5" iconName={provider.glyph} size={24} color={provider.color ?? buttonColor} />
          </Touchable>
        ))}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  block: { minWidth: 300, gap: 16 },
  row: { flexDirection: 'row', justifyContent: 'center', gap: 16 },
  button: { width: 44, height: 44, borderRadius: 22, alignItems: 'center', justifyContent: 'center', backgroundColor: '#ffffff' },
});
