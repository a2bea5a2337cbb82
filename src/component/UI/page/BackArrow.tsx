import { StyleSheet } from 'react-native';
import { useEdges } from '../../../core/hooks/edges';
import { PictureButton } from '../button/PictureButton';

const ARROW = { iconType: 'Ionicons', iconName: 'arrow-back' } as const;

/** The way back on a picture or a film, over its corner. A screen with a header has `HeaderBack`. */
export function BackArrow({ label = 'Back', onPress }: { label?: string; onPress: () => void }) {
  const { top, left } = useEdges();
  const place = { top: top + 12, left: left + 12 };
  return <PictureButton accessibilityLabel={label} icon={ARROW} onPress={onPress} style={[styles.over, place]} />;
}

const styles = StyleSheet.create({ over: { position: 'absolute', zIndex: 10 } });
