/*
 * Draws a city as a checkbox row whose border and icon follow the selected prop. It remembers
 * nothing itself; a press is reported through onPress, and the look changes when the parent passes
 * a new value.
 */
import { StyleSheet, type StyleProp, type ViewStyle } from 'react-native';
import { Icon } from '../../component/UI/icon/Icon';
import { Touchable } from '../../component/UI/Touchable';
import { useColorPalette } from '../../core/hooks/ThemeHooks';
import { Text } from '../../core/text/Text';

interface Props {
  name: string;
  selected: boolean;
  onPress: () => void;
  fontSize?: number;
  style?: StyleProp<ViewStyle>;
}

/** One city that can be picked beside others. */
export function CityOption({ name, selected, onPress, fontSize = 14, style }: Props) {
  // An unselected border is textColor with '80' appended, so '#ffffff' becomes '#ffffff80', half
  // opaque; this needs a six-digit hex colour.
  const { textColor, buttonColor } = useColorPalette();
  return (
    <Touchable
      accessibilityRole="checkbox"
      aria-checked={selected}
      onPress={onPress}
      style={[styles.option, { borderColor: selected ? buttonColor : `${textColor}80` }, style]}
    >
      <Icon iconType="MaterialIcons" iconName={selected ? 'radio-button-on' : 'radio-button-off'} size={20} color={buttonColor} />
      <Text numberOfLines={1} style={[styles.name, { fontSize }]}>
        {name}
      </Text>
    </Touchable>
  );
}

/**
 * The caller's style comes after option and wins: the desktop's minHeight of 48 replaces 44.
 */
const styles = StyleSheet.create({
  option: { flexDirection: 'row', alignItems: 'center', gap: 8, minHeight: 44, paddingHorizontal: 12, borderWidth: 1 },
  name: { flex: 1 },
});
