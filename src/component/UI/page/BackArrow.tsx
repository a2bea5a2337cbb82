import { StyleSheet } from 'react-native';
import { PictureButton } from '../button/PictureButton';

const ARROW = { iconType: 'Ionicons', iconName: 'arrow-back' } as const;

/** The way back on a picture or a film, over its corner. A screen with a header has `HeaderBack`. */
export const BackArrow = ({ label = 'Back', onPress }: { label?: string; onPress: () => void }) => (
  <PictureButton accessibilityLabel={label} icon={ARROW} onPress={onPress} style={styles.place} />
);

const styles = StyleSheet.create({ place: { position: 'absolute', top: 12, left: 12, zIndex: 10 } });
