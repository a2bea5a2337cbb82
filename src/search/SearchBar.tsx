/*
 * Draws the search field with its icon and a button that empties it. The text is held by the
 * caller: what is typed goes out through type and comes back as text, and submit runs when the
 * keyboard sends. Only a ref to the input is kept here, through which the field takes the keyboard
 * on a desktop and after clearing.
 */
import { useEffect, useRef } from 'react';
import { StyleSheet, TextInput, View, type TextStyle } from 'react-native';
import { addAlpha, readableOn, SMALL_TEXT_CONTRAST } from '../base/colours';
import { PlatformUtility } from '../base/PlatformUtility';
import { shorten } from '../base/shorten';
import { Icon } from '../component/UI/icon/Icon';
import { useIsDesktop } from '../core/form';
import { useColorPalette, useIconText, useTextStyles } from '../core/hooks/ThemeHooks';
import { useAppNavigation } from '../routes/navigation';
import type { Search } from './useSearch';

/** Of a phone's field, which is short. */
const LONGEST = 28;

/** Where the search is typed. It begins when the text is sent. */
export function SearchBar({ text, type, submit, clear }: Pick<Search, 'text' | 'type' | 'submit' | 'clear'>) {
  const isDesktop = useIsDesktop();
  const { buttonColor, iconColor } = useColorPalette();
  // An empty text from the theme gives way to "Search" too, which ?? would let through. The
  // accessibility label keeps the full words even where the visible ones are shortened.
  const placeholder = useIconText('SearchPlaceholder') || 'Search';
  const textStyles = useTextStyles();
  const navigation = useAppNavigation();
  const field = useRef<TextInput>(null);
  // Worked out against buttonColor because that is the bar's background: whoever changes the one
  // must change the other, or the text may lose its contrast.
  const ink = readableOn(buttonColor, iconColor, SMALL_TEXT_CONTRAST);

  // Whoever comes with a keyboard means to type. On a phone it would cover the screen.
  useEffect(() => {
    if (!isDesktop) return;
    field.current?.focus();
    // The call above serves the first showing; this listener serves each later return to a screen
    // that stayed mounted under another. addListener gives back its own unsubscribe, which React
    // runs as the effect's cleanup.
    return navigation.addListener('focus', () => field.current?.focus());
  }, [navigation, isDesktop]);

  return (
    <View accessibilityRole="search" style={[styles.bar, { backgroundColor: buttonColor }]}>
      <Icon iconType="Fontisto" iconName="search" size={20} color={ink} />
      <TextInput
        ref={field}
        value={text}
        onChangeText={type}
        onSubmitEditing={submit}
        // On a phone the results come from under its keyboard.
        blurOnSubmit={!isDesktop}
        placeholder={PlatformUtility.isNative() ? shorten(placeholder, LONGEST) : placeholder}
        placeholderTextColor={addAlpha(ink, 0.8)}
        accessibilityLabel={placeholder}
        allowFontScaling={false}
        autoCorrect={false}
        returnKeyType="search"
        selectionColor={ink}
        style={[textStyles, styles.field, { color: ink }]}
      />
      {Boolean(text) && (
        <Icon
          iconType="EvilIcons"
          iconName="close-o"
          size={25}
          color={ink}
          accessibilityLabel="Clear"
          onPress={() => {
            clear();
            // The button vanishes once the text is empty, so the keyboard is handed back to the
            // field, on a phone as well.
            field.current?.focus();
          }}
        />
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  bar: { flexDirection: 'row', alignItems: 'center', gap: 12, height: 48, borderRadius: 24, paddingHorizontal: 16 },
  field: { flex: 1, minWidth: 0, height: '100%', padding: 0, fontSize: 16, outlineStyle: 'none' } as unknown as TextStyle,
});
