import type { StyleProp, TextStyle } from 'react-native';
import { Text } from '../../core/text/Text';
import type { StaticPage } from './StaticPagesConfigs';
import { useSettingsNavigate } from './useSettingsNavigate';

/** A link to a page that the customer has written. */
export function StaticPageHyperText({ config, style }: { config: StaticPage; style?: StyleProp<TextStyle> }) {
  return (
    <Text accessibilityRole="link" onPress={useSettingsNavigate(config)} style={style}>
      {config.alias || config.title}
    </Text>
  );
}
