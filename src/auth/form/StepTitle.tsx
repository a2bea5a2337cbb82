import { StyleSheet, View } from 'react-native';
import { Icon } from '../../component/UI/icon/Icon';
import { useColorPalette } from '../../core/hooks/ThemeHooks';
import { Text } from '../../core/text/Text';
import { useAccent } from './useAccent';

interface Props {
  /** "Enter Password" with its last word in the theme's colour. */
  first: string;
  last: string;
  onBack?: () => void;
}

export function StepTitle({ first, last, onBack }: Props) {
  const { textColor } = useColorPalette();
  const accent = useAccent();
  return (
    <View style={styles.row}>
      {onBack && (
        <Icon iconType="Feather" iconName="chevron-left" size={36} color={textColor} accessibilityLabel="Back" onPress={onBack} style={styles.back} />
      )}
      <Text bold accessibilityRole="header" style={styles.title}>
        {first} <Text bold style={[styles.title, { color: accent }]}>{last}</Text>
      </Text>
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center' },
  back: { marginLeft: -10 },
  title: { flexShrink: 1, fontSize: 36, lineHeight: 44 },
});
