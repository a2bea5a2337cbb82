import { StyleSheet } from 'react-native';
import { useIconColour } from '../../../core/hooks/ThemeHooks';
import { Icon } from '../icon/Icon';
import { Touchable } from '../Touchable';

/** The way back in a header: the bare arrow, with a thumb's room. On a picture stands `BackArrow`. */
export function HeaderBack({ onPress }: { onPress: () => void }) {
  const iconColor = useIconColour();
  return (
    <Touchable accessibilityLabel="Go back" onPress={onPress} style={styles.room}>
      <Icon iconType="Ionicons" iconName="arrow-back" size={32} color={iconColor} />
    </Touchable>
  );
}

const styles = StyleSheet.create({ room: { width: 48, height: 48, alignItems: 'center', justifyContent: 'center' } });
