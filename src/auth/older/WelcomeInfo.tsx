import { View } from 'react-native';
import { useConfiguration } from '../../core/hooks/ThemeHooks';
import { Text } from '../../core/text/Text';
import { Picture } from '../../platform/picture';

/** The customer's sign, and the app's name under it. */
export function WelcomeInfo() {
  const { appName = '', displayAppName, logoUrl } = useConfiguration() ?? {};
  return (
    <View style={{ alignItems: 'center', gap: 12 }}>
      {logoUrl && <Picture uri={logoUrl} fit="contain" style={{ width: 75, height: 75 }} />}
      <Text bold style={{ fontSize: 35, lineHeight: 44, textAlign: 'center' }}>
        {displayAppName || appName}
      </Text>
    </View>
  );
}
