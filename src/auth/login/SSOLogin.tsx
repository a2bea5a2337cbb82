/*
 * Draws a button that starts the Keycloak sign-in, and draws nothing where the platform or the
 * configuration does not offer it.
 */
import { StyleSheet } from 'react-native';
import { PlatformUtility } from '../../base/PlatformUtility';
import { Touchable } from '../../component/UI/Touchable';
import { useColorPalette, useConfiguration } from '../../core/hooks/ThemeHooks';
import { Text } from '../../core/text/Text';
import { keycloakLogin } from '../../session/sso/keycloakLogin';

/** The way to the customer's single sign-on, which only browsers can take. */
export function SSOLogin() {
  const sso = useConfiguration()?.ssoLogin;
  const { textColor } = useColorPalette();
  // Both switches have to be on, the one for single sign-on and the one for Keycloak inside it. A
  // missing configuration leaves sso undefined and counts as off.
  if (!PlatformUtility.isWeb() || !sso?.status || !sso.keycloak?.status) return null;
  return (
    <Touchable onPress={() => void keycloakLogin()} style={[styles.button, { borderColor: textColor }]}>
      <Text bold style={{ fontSize: 16 }}>
        SSO Login
      </Text>
    </Touchable>
  );
}

const styles = StyleSheet.create({
  button: { width: '100%', height: 50, alignItems: 'center', justifyContent: 'center', borderRadius: 40, borderWidth: 1 },
});
