import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { Touchable } from '../../component/UI/Touchable';
import { Text } from '../../core/text/Text';

interface Props {
  label: string;
  /** Read out in place of the label. */
  name?: string;
  selected?: boolean;
  /** Nothing to press while it is on its way. */
  onPress?: () => void;
  children: ReactNode;
}

const PICTURE = 28;
export const ITEM_PICTURE = { width: PICTURE, height: PICTURE };

/** One of a phone's top row: all labels stand on one line, and all pictures under them. */
export const SwitcherItem = ({ label, name = label, selected, onPress, children }: Props) => (
  <Touchable small disabled={!onPress} accessibilityLabel={name} aria-pressed={selected} onPress={onPress} style={styles.item}>
    <Text bold numberOfLines={1} style={styles.label}>
      {label}
    </Text>
    <View style={styles.picture}>{children}</View>
  </Touchable>
);

const styles = StyleSheet.create({
  item: { minWidth: 44, alignItems: 'center', gap: 4 },
  label: { fontSize: 11, lineHeight: 16 },
  picture: { height: PICTURE, alignItems: 'center', justifyContent: 'center' },
});
