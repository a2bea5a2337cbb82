import type { ReactNode } from 'react';
import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';
import { readableOn, SMALL_TEXT_CONTRAST } from '../base/colours';
import { Icon } from '../component/UI/icon/Icon';
import { Touchable } from '../component/UI/Touchable';
import { useColorPalette } from '../core/hooks/ThemeHooks';
import { Text } from '../core/text/Text';
import type { IconFamily } from '../platform/iconFonts';
import type { ContentRecord } from '../services/records';

/** What a page tells every small button of its row. */
export interface ButtonConfig {
  /** The button's face. */
  buttonStyles?: StyleProp<ViewStyle>;
  /** Draws the title under the face. */
  showTitle?: boolean;
  /** The key of the page. */
  contentId: string;
  content?: ContentRecord;
}

interface Props extends Pick<ButtonConfig, 'buttonStyles' | 'showTitle'> {
  /** Also what a screen reader says. */
  title: string;
  glyph: { iconType: IconFamily; iconName: string; size?: number; color?: string };
  onPress: () => void;
  /** For a button that is a switch: whether it is on. */
  isOn?: boolean;
  /** Drawn beside the glyph. */
  children?: ReactNode;
}

/** Phones and browsers tell a switch's state in words of their own. */
export const switchState = (isOn: boolean | undefined) =>
  isOn === undefined ? {} : { accessibilityState: { selected: isOn }, 'aria-pressed': isOn };

/** The shell of a page's small buttons: a face and, where the page wants it, a title below. */
export function BaseButton({ title, glyph, onPress, isOn, buttonStyles, showTitle, children }: Props) {
  const { iconColor } = useColorPalette();
  const color = readableOn(StyleSheet.flatten(buttonStyles)?.backgroundColor, glyph.color ?? iconColor, SMALL_TEXT_CONTRAST);
  return (
    <View style={styles.container}>
      <Touchable accessibilityLabel={title} {...switchState(isOn)} onPress={onPress} style={[styles.face, buttonStyles]}>
        <Icon size={25} {...glyph} color={color} />
        {children}
      </Touchable>
      {showTitle && (
        // The face says it already.
        <Text bold numberOfLines={2} aria-hidden onPress={onPress} style={styles.title}>
          {title}
        </Text>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  container: { alignItems: 'center', justifyContent: 'center' },
  face: { minWidth: 44, minHeight: 44, flexDirection: 'row', alignItems: 'center', justifyContent: 'center', gap: 6 },
  title: { marginTop: 8, fontSize: 13, textAlign: 'center' },
});
