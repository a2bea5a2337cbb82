/*
 * Draws the search field for chapters and decides when it closes: by Escape, by the close icon, or
 * a second after the screen loses focus. The text belongs to the parent, which gets each change
 * and passes the new value back.
 */
import { useEffect } from 'react';
import { StyleSheet, TextInput, View } from 'react-native';
import { addAlpha, readableOn } from '../../base/colours';
import { PlatformUtility } from '../../base/PlatformUtility';
import { Icon } from '../../component/UI/icon/Icon';
import { useColorPalette, useTextStyles } from '../../core/hooks/ThemeHooks';
import { useAppNavigation } from '../../routes/navigation';

interface Props {
  text: string;
  onChange: (text: string) => void;
  onClose: () => void;
}

/** So long after it was left, the book is whole again: whoever looks back sees nothing change. */
const CLOSES_AFTER = 1000;

/** Finds a chapter by its name. */
export function SearchBar({ text, onChange, onClose }: Props) {
  const navigation = useAppNavigation();
  const { buttonColor, iconColor } = useColorPalette();
  // One colour for icons, text and placeholder, chosen against the button colour because that is
  // the bar's background.
  const color = readableOn(buttonColor, iconColor, 4.5);
  const font = useTextStyles();

  // Runs again whenever `onClose` changes, and its clean-up then drops a timer that is running, so
  // the parent has to pass a stable function.
  useEffect(() => {
    let timer: ReturnType<typeof setTimeout>;
    const end = navigation.addListener('blur', () => {
      timer = setTimeout(onClose, CLOSES_AFTER);
    });
    // Takes away both the listener and a pending timer, so nothing is closed after the bar is
    // gone. If the screen was never left, the timer is undefined and clearing it does nothing.
    return () => {
      end();
      clearTimeout(timer);
    };
  }, [navigation, onClose]);

  return (
    <View style={[styles.bar, { backgroundColor: buttonColor }]}>
      <Icon iconType="Fontisto" iconName="search" size={20} color={color} />
      <TextInput
        autoFocus
        autoCorrect={false}
        allowFontScaling={false}
        accessibilityLabel="Search Chapters"
        placeholder="Search Chapters"
        placeholderTextColor={addAlpha(color, 0.8)}
        value={text}
        onChangeText={onChange}
        onKeyPress={({ nativeEvent }) => nativeEvent.key === 'Escape' && onClose()}
        style={[font, styles.field, { color }]}
      />
      <Icon iconType="EvilIcons" iconName="close-o" size={25} color={color} accessibilityLabel="Close search" onPress={onClose} />
    </View>
  );
}

/**
 * In a browser the focused input would draw its own outline inside the rounded bar. The cast only
 * satisfies the types; the value stays "none".
 */
const styles = StyleSheet.create({
  bar: { flex: 1, height: 48, paddingHorizontal: 16, flexDirection: 'row', alignItems: 'center', gap: 12, borderRadius: 20 },
  field: { flex: 1, minWidth: 0, height: '100%', fontSize: 16, ...(PlatformUtility.isWeb() && { outlineStyle: 'none' as 'solid' }) },
});
