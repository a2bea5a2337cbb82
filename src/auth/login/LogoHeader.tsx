/*
 * Draws the head of the sign-in form: a back arrow on iOS, then the customer's logo and a welcome
 * text, each only if it is configured. With none of them the header is an empty box.
 */
import { StyleSheet, View } from 'react-native';
import { PlatformUtility } from '../../base/PlatformUtility';
import { HeaderBack } from '../../component/UI/header/HeaderBack';
import { useAlias, useConfiguration } from '../../core/hooks/ThemeHooks';
import { Text } from '../../core/text/Text';
import { NavigationUtility } from '../../core/utilities/NavigationUtility';
import { Picture } from '../../platform/picture';
import { useNavigator } from '../form/useNavigator';

/** So many letters fit into a phone's line. */
const SHORT = 18;

export function LogoHeader() {
  // The configuration may not be there yet; the empty object then leaves out the logo instead of
  // throwing.
  const { appName, logoUrl } = useConfiguration() ?? {};
  const navigator = useNavigator();
  const welcome = useAlias()('loginWelcomeTextForWeb');
  return (
    <View style={styles.header}>
      {/* Every other platform has a way back of its own. */}
      {PlatformUtility.isIOS() && (
        <View style={styles.back}>
          <HeaderBack onPress={() => NavigationUtility.goBack(navigator)} />
        </View>
      )}
      {logoUrl && <Picture uri={logoUrl} fit="contain" accessibilityLabel={appName} style={styles.logo} />}
      {welcome && (
        <Text bold style={[styles.welcome, welcome.length > SHORT && styles.long]}>
          {welcome}
        </Text>
      )}
    </View>
  );
}

/**
 * The long style comes after welcome in the list and overrides only its sizes: 18 letters are
 * drawn at 34, 19 at 24, both centred.
 */
const styles = StyleSheet.create({
  header: { alignItems: 'center', gap: 12, width: '100%' },
  back: { alignSelf: 'flex-start', marginLeft: -8 },
  logo: { height: 90, width: '100%' },
  welcome: { fontSize: 34, lineHeight: 42, textAlign: 'center' },
  long: { fontSize: 24, lineHeight: 32 },
});
