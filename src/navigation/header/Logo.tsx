/*
 * Draws the image at the given address, or a line of text when there is no address or the image
 * reports an error.
 */
import { Image } from 'expo-image';
import { useState } from 'react';
import { StyleSheet, type ImageStyle, type StyleProp } from 'react-native';
import { useConfiguration } from '../../core/hooks/ThemeHooks';
import { Text } from '../../core/text/Text';

interface Props {
  uri: string | undefined;
  style: StyleProp<ImageStyle>;
  label?: string;
}

/** A customer's logo; the app's name stands in for one that is missing or can't be loaded. */
export function Logo({ uri, style, label = 'App Logo' }: Props) {
  // Keeps the address that failed instead of a flag, so a new `uri` needs no reset: after "a"
  // fails, "b" differs from it and is tried.
  const [failed, setFailed] = useState<string>();
  const configuration = useConfiguration();
  if (!uri || uri === failed) {
    return (
      <Text bold numberOfLines={1} style={styles.name}>
        {configuration?.displayAppName || configuration?.appName}
      </Text>
    );
  }
  return (
    <Image source={{ uri }} accessibilityLabel={label} contentFit="contain" onError={() => setFailed(uri)} style={style} />
  );
}

const styles = StyleSheet.create({ name: { fontSize: 22, maxWidth: 180 } });
