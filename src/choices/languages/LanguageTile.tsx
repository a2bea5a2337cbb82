/*
 * Draws a language as a picture with its name on a dark strip, framed in the button colour when
 * chosen and given a check badge on the desktop as well. The parent decides the size and whether
 * it is chosen; a press is merely reported. Picture, strip, frame and badge are drawn in that
 * order, each over the ones before.
 */
import { StyleSheet, View } from 'react-native';
import { readableOn } from '../../base/colours';
import { Icon } from '../../component/UI/icon/Icon';
import { ImageComponent } from '../../component/UI/image/ImageComponent';
import { Touchable } from '../../component/UI/Touchable';
import { formStyles, useIsDesktop } from '../../core/form';
import { useColorPalette } from '../../core/hooks/ThemeHooks';
import { Text } from '../../core/text/Text';
import type { ChoiceRecord } from '../../services/records';

interface Props {
  language: ChoiceRecord;
  isChosen: boolean;
  /**
   * Worked out by the parent, which uses the same measure for the shapes shown during loading, so
   * nothing jumps when the tiles arrive.
   */
  size: { width: number; height: number };
  onPress(): void;
}

export function LanguageTile({ language, isChosen, size, onPress }: Props) {
  const isDesktop = useIsDesktop();
  const styles = useStyles();
  // The check lies on buttonColor, not on the page's ground, so textColor goes through readableOn
  // first.
  const { buttonColor, textColor } = useColorPalette();
  return (
    <Touchable
      accessibilityRole="checkbox"
      accessibilityLabel={language.name}
      aria-checked={isChosen}
      onPress={onPress}
      style={[styles.tile, size]}
    >
      <ImageComponent source={{ uri: language.thumbnail }} resizeMode="cover" style={StyleSheet.absoluteFill} />
      <View style={styles.strip}>
        <Text bold numberOfLines={1} style={styles.name}>
          {language.name}
        </Text>
      </View>
      {isChosen && <View style={[StyleSheet.absoluteFill, styles.frame, { borderColor: buttonColor }]} />}
      {isDesktop && isChosen && (
        <View style={[styles.badge, { backgroundColor: buttonColor }]}>
          <Icon iconType="MaterialCommunityIcons" iconName="check" size={25} color={readableOn(buttonColor, textColor)} />
        </View>
      )}
    </Touchable>
  );
}

/**
 * The tile cuts its contents to its rounded corners, and the frame repeats the radius of 10 to
 * follow them; change both together.
 */
const useStyles = formStyles((isDesktop) => ({
  tile: {
    borderRadius: 10,
    overflow: 'hidden',
    backgroundColor: 'grey',
  },
  frame: { borderWidth: isDesktop ? 5 : 3, borderRadius: 10 },
  strip: {
    position: 'absolute',
    left: 0,
    right: 0,
    bottom: 0,
    minHeight: isDesktop ? 30 : 24,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: 'rgba(0,0,0,0.6)',
  },
  name: { fontSize: isDesktop ? 16 : 12, color: '#ffffff' },
  badge: { position: 'absolute', top: 0, right: 0, padding: 4, borderBottomLeftRadius: 8 },
}));
