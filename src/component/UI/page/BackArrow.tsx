import { StyleSheet } from 'react-native';
import { Icon } from '../icon/Icon';
import { Touchable } from '../Touchable';

/** The way out of a screen that is all picture. */
export function BackArrow({ onPress }: { onPress: () => void }) {
  return (
    <Touchable accessibilityLabel="Back" onPress={onPress} style={styles.place}>
      <Icon iconType="MaterialIcons" iconName="arrow-back" size={25} color="#ffffff" />
    </Touchable>
  );
}

const styles = StyleSheet.create({
  place: { position: 'absolute', top: 9, left: 9, zIndex: 10, width: 50, height: 50, alignItems: 'center', justifyContent: 'center' },
});
