/*
 * Draws a step's heading in two tones, with a back arrow where the step allows one. The coloured
 * word is nested in the same text as the rest, so both wrap as one sentence.
 */
import { StyleSheet, View } from 'react-native';
import { HeaderBack } from '../../component/UI/header/HeaderBack';
import { Text } from '../../core/text/Text';
import { useAccent } from './useAccent';

interface Props {
  /** "Enter Password" with its last word in the theme's colour. */
  first: string;
  last: string;
  /**
   * Without it no arrow is drawn, and the title moves to the row's start.
   */
  onBack?: () => void;
}

export function StepTitle({ first, last, onBack }: Props) {
  const accent = useAccent();
  return (
    <View style={styles.row}>
      {onBack && (
        <View style={styles.back}>
          <HeaderBack onPress={onBack} />
        </View>
      )}
      <Text bold isScreenTitle style={styles.title}>
        {first}{' '}
        <Text bold style={[styles.title, { color: accent }]}>
          {last}
        </Text>
      </Text>
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center' },
  // The arrow itself begins where the fields do.
  back: { marginLeft: -8 },
  title: { flexShrink: 1, fontSize: 36, lineHeight: 44 },
});
