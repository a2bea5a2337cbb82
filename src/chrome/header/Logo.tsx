/*
 * Shows the picture at `uri`, or text in its place when there is no address or the picture reports
 * an error. The error is kept in state, and the render that follows switches to the text.
 */
import { useState } from 'react';
import { StyleSheet, type StyleProp, type TextStyle, type ViewStyle } from 'react-native';
import { initialsOf } from '../../base/initialsOf';
import { useConfiguration } from '../../core/hooks/ThemeHooks';
import { Text } from '../../core/text/Text';
import { Picture } from '../../platform/picture';

interface Props {
  uri: string | undefined;
  style: StyleProp<ViewStyle & TextStyle>;
  label?: string;
  /** There is no room for the whole name. */
  short?: boolean;
}

/** A customer's logo; the app's name stands in for one that is missing or can't be loaded. */
export function Logo({ uri, style, label = 'App Logo', short }: Props) {
  // Holds the address that failed, not a mere flag, so a new one gets its own try: after `a.png`
  // fails, `b.png` is still loaded.
  const [failed, setFailed] = useState<string>();
  const configuration = useConfiguration();
  if (!uri || uri === failed) {
    const name = configuration?.displayAppName || configuration?.appName;
    // A name of 14 characters keeps size 22, one of 15 drops to 16. Only the initials take the
    // caller's `style`.
    return (
      <Text
        bold
        numberOfLines={short ? 1 : 2}
        style={short ? [style, styles.initials] : [styles.name, Number(name?.length) > 14 && styles.longName]}
      >
        {short ? initialsOf(name) : name}
      </Text>
    );
  }
  return <Picture uri={uri} accessibilityLabel={label} fit="contain" onError={() => setFailed(uri)} style={style} />;
}

const styles = StyleSheet.create({
  name: { fontSize: 22, maxWidth: 180 },
  longName: { fontSize: 16, lineHeight: 20 },
  initials: { fontSize: 24, lineHeight: 48, textAlign: 'center' },
});
