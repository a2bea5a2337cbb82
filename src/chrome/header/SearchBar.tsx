/*
 * Holds the typed text until it is submitted, then passes it to the search screen as a route
 * parameter and empties the field. Enter and the icon share one `search` function. The colours of
 * text, border and glyph are worked out from the ground that the theme's field style implies.
 */
import { useState } from 'react';
import { StyleSheet, TextInput, View, type TextStyle } from 'react-native';
import { addAlpha, readableOn, SMALL_TEXT_CONTRAST } from '../../base/colours';
import { shorten } from '../../base/shorten';
import { Icon } from '../../component/UI/icon/Icon';
import { useColorPalette, useIconText, useTextStyles, useThemeConfig } from '../../core/hooks/ThemeHooks';
import { useAppNavigation } from '../../routes/navigation';
import { RouteNames } from '../../routes/RouteNames';

const LONGEST = 19;
/** Looks of the theme's fields that let the ground through. */
const SEE_THROUGH: readonly unknown[] = [undefined, 0, 2];

/** A search from a desktop's top bar: the search screen takes the text over. */
export default function SearchBar() {
  const navigation = useAppNavigation();
  const { inputBoxStyle } = useThemeConfig();
  const { backgroundColor, buttonColor, iconColor, textColor } = useColorPalette();
  const placeholder = useIconText('SearchPlaceholder');
  const textStyles = useTextStyles();
  const [text, setText] = useState('');

  // `includes` converts nothing: an unset style, the number 0 or the number 2 lets the ground
  // through, and any other value fills the bar.
  const isSeeThrough = SEE_THROUGH.includes(inputBoxStyle);
  // A see-through bar paints nothing itself, so its contrast is reckoned against the theme's
  // background instead of a fill.
  const ground = isSeeThrough ? backgroundColor : buttonColor;
  const ink = readableOn(ground, textColor, SMALL_TEXT_CONTRAST);
  // The glyph is held to the default contrast of `readableOn`, not to the one asked for small
  // text.
  const glyph = readableOn(ground, iconColor);

  const search = () => {
    // Spaces alone start no search. After Enter they stay in the field, while the icon's handler
    // clears it in either case.
    if (!text.trim()) return;
    // The text goes over as typed, with any spaces at its ends; trimming served only for the
    // check.
    navigation.navigate(RouteNames.SEARCH, { data: { SearchedText: text } });
    setText('');
  };
  return (
    <View
      accessibilityRole="search"
      style={[styles.bar, { borderColor: addAlpha(ink, 0.35), backgroundColor: isSeeThrough ? 'transparent' : buttonColor }]}
    >
      <TextInput
        value={text}
        onChangeText={setText}
        onSubmitEditing={search}
        blurOnSubmit={false}
        placeholder={shorten(placeholder, LONGEST + 1)}
        placeholderTextColor={readableOn(ground, iconColor, SMALL_TEXT_CONTRAST)}
        accessibilityLabel={placeholder || 'Search'}
        returnKeyType="search"
        selectionColor={ink}
        style={[textStyles, styles.field, { color: ink }]}
      />
      <Icon
        iconType="EvilIcons"
        iconName="search"
        size={30}
        color={text ? glyph : addAlpha(ink, 0.5)}
        accessibilityLabel="Search"
        disabled={!text}
        onPress={() => {
          search();
          setText('');
        }}
      />
    </View>
  );
}

/**
 * `minWidth: 0` lets the field shrink beside the icon within the 240 of the bar. The cast is there
 * for the types' sake, as `outlineStyle` removes the outline that a browser draws on focus.
 */
const styles = StyleSheet.create({
  bar: {
    flexDirection: 'row',
    alignItems: 'center',
    height: 40,
    width: 240,
    paddingLeft: 16,
    paddingRight: 6,
    borderRadius: 20,
    borderWidth: 1,
  },
  field: { flex: 1, minWidth: 0, height: '100%', padding: 0, fontSize: 15, outlineStyle: 'none' } as unknown as TextStyle,
});
