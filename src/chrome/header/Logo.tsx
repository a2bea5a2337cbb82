import { useState } from 'react';
import { StyleSheet, type StyleProp, type ViewStyle } from 'react-native';
import { useConfiguration } from '../../core/hooks/ThemeHooks';
import { Text } from '../../core/text/Text';
import { Picture } from '../../platform/picture';

interface Props {
  uri: string | undefined;
  style: StyleProp<ViewStyle>;
  label?: string;
}

/** A customer's logo; the app's name stands in for one that is missing or can't be loaded. */
export function Logo({ uri, style, label = 'App Logo' }: Props) {
  const [failed, setFailed] = useState<string>();
  const configuration = useConfiguration();
  if (!uri || uri === failed) {
    return (
      <Text bold numberOfLines={1} style={styles.name}>
        {configuration?.displayAppName || configuration?.appName}
      </Text>
    );
  }
  return <Picture uri={uri} accessibilityLabel={label} fit="contain" onError={() => setFailed(uri)} style={style} />;
}

const styles = StyleSheet.create({ name: { fontSize: 22, maxWidth: 180 } });
