/*
 * Heads a page with the logo and the app's name, both from the configuration, and on some iOS
 * themes with a back arrow above them. Platform and theme together decide on the arrow, and the
 * same flag adds the 30 points of space over it.
 */
import { View } from 'react-native';
import { PlatformUtility } from '../../base/PlatformUtility';
import { HeaderBack } from '../../component/UI/header/HeaderBack';
import { useConfiguration, useThemeConfig } from '../../core/hooks/ThemeHooks';
import { Text } from '../../core/text/Text';
import { Picture } from '../../platform/picture';
import { useNavigator } from '../form/useNavigator';

/** The customer's sign, and the app's name under it. */
export function WelcomeInfo() {
  // Before there is a configuration the empty object keeps this line from failing; the name is
  // then blank and no logo is drawn.
  const { appName = '', displayAppName, logoUrl } = useConfiguration() ?? {};
  const { goBack } = useNavigator();
  const { transparentStatusBar } = useThemeConfig();
  // Under a see-through status bar nothing else leads back.
  const hasArrow = PlatformUtility.isIOS() && transparentStatusBar;
  return (
    <View style={{ alignItems: 'center', gap: 12, ...(hasArrow && { marginTop: 30 }) }}>
      {hasArrow && (
        <View style={{ alignSelf: 'flex-start', marginLeft: -8 }}>
          <HeaderBack onPress={goBack} />
        </View>
      )}
      {logoUrl && <Picture uri={logoUrl} fit="contain" style={{ width: 75, height: 75 }} />}
      <Text bold style={{ fontSize: 35, lineHeight: 44, textAlign: 'center' }}>
        {displayAppName || appName}
      </Text>
    </View>
  );
}
