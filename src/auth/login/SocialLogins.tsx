/*
 * Draws the provider buttons under a divider, with the single sign-on button below them. The
 * theme's login configuration can hide either part without the other, and useProviderSignIn
 * supplies the buttons together with their press handlers.
 */
import { StyleSheet, View } from 'react-native';
import { accentOn } from '../../base/colours';
import { useColorPalette, useThemeConfig } from '../../core/hooks/ThemeHooks';
import { useProviderSignIn } from '../social/useProviderSignIn';
import { MessageDivider } from './MessageDivider';
import { SocialButtonIcon } from './SocialButtonIcon';
import { SSOLogin } from './SSOLogin';

/** Ways in that need no password of the app's own, as the customer offers them. */
export function SocialLogins() {
  const { hideSocialLogin, hideSSOLogin } = useThemeConfig().loginConfiguration;
  // The signs stand on white.
  const usual = accentOn('#ffffff', useColorPalette().buttonColor);
  // One busy flag serves the whole row, so while it is set every provider button is disabled.
  const { buttons, busy } = useProviderSignIn();
  // An empty list takes the divider away as well, which would otherwise announce options that are
  // not there.
  return (
    <>
      {!hideSocialLogin && buttons.length > 0 && (
        <View style={styles.block}>
          <MessageDivider message="Or use one of the following options" fontStyle={{ fontSize: 14 }} />
          <View style={styles.row}>
            {buttons.map(({ name, title, glyph, color = usual, press }) => (
              <SocialButtonIcon key={name} title={title} socialIcon={glyph} iconColor={color} busy={busy} onPress={press} />
            ))}
          </View>
        </View>
      )}
      {!hideSSOLogin && <SSOLogin />}
    </>
  );
}

const styles = StyleSheet.create({
  block: { width: '100%', gap: 16 },
  row: { flexDirection: 'row', justifyContent: 'center', gap: 16 },
});
