import { StyleSheet, View } from 'react-native';
import { hexToHsl } from '../../base/colours';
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
  width: number;
  onPress(): void;
}

export function LanguageTile({ language, isChosen, width, onPress }: Props) {
  const isDesktop = useIsDesktop();
  const styles = useStyles();
  const { buttonColor, textColor } = useColorPalette();
  const height = width / (isDesktop ? 16 / 9 : 1.5);
  return (
    <Touchable
      accessibilityRole="checkbox"
      accessibilityLabel={language.name}
      aria-checked={isChosen}
      onPress={onPress}
      style={[styles.tile, { width, height }]}
    >
      <ImageComponent
        source={{ uri: language.thumbnail }}
        resizeMode={isDesktop ? 'cover' : 'stretch'}
        style={StyleSheet.absoluteFill}
      />
      <View style={styles.strip}>
        <Text bold numberOfLines={1} style={[styles.name, { color: hexToHsl(textColor, 60) }]}>
          {language.name}
        </Text>
      </View>
      {isChosen && <View style={[StyleSheet.absoluteFill, styles.frame, { borderColor: buttonColor }]} />}
      {isDesktop && isChosen && (
        <View style={[styles.badge, { backgroundColor: buttonColor }]}>
          <Icon iconType="MaterialCommunityIcons" iconName="check" size={25} color={textColor} />
        </View>
      )}
    </Touchable>
  );
}

const useStyles = formStyles((isDesktop) => ({
  tile: {
    margin: isDesktop ? 20 : 8,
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
    height: isDesktop ? 30 : 20,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: 'rgba(0,0,0,0.5)',
  },
  name: { fontSize: isDesktop ? 16 : 10 },
  badge: { position: 'absolute', top: 0, right: 0, padding: 4, borderBottomLeftRadius: 8 },
}));
