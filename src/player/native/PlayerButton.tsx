/*
 * Wraps an icon in a touchable that carries a label, since a glyph alone says nothing to a screen
 * reader.
 */
import { StyleSheet } from 'react-native';
import { Icon } from '../../component/UI/icon/Icon';
import { Touchable } from '../../component/UI/Touchable';
import type { IconFamily } from '../../platform/iconFonts';

interface Props {
  /**
   * Read out and never drawn.
   */
  label: string;
  iconType: IconFamily;
  iconName: string;
  size: number;
  color?: string;
  /** For a switch: whether it is on. */
  isOn?: boolean;
  onPress: () => void;
}

/** A white glyph on the picture. */
export function PlayerButton({ label, iconType, iconName, size, color = '#ffffff', isOn, onPress }: Props) {
  return (
    <Touchable accessibilityLabel={label} aria-pressed={isOn} onPress={onPress} style={styles.button}>
      <Icon iconType={iconType} iconName={iconName} size={size} color={color} />
    </Touchable>
  );
}

/**
 * The least size belongs to the button and not to the glyph: an icon of 16 still gets an area of
 * 44 by 44 to press.
 */
const styles = StyleSheet.create({ button: { minWidth: 44, minHeight: 44, alignItems: 'center', justifyContent: 'center' } });
