import { useState } from 'react';
import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';
import { Icon } from '../../component/UI/icon/Icon';
import { Input } from '../../component/UI/input/Input';
import { Touchable } from '../../component/UI/Touchable';
import { useColorPalette, useFontFamily, useIconText, useThemeConfig } from '../../core/hooks/ThemeHooks';
import { RouteNames } from '../../routes/RouteNames';
import type { HeaderProps } from './HeaderProps';

interface Props extends Pick<HeaderProps, 'navigation'> {
  style?: StyleProp<ViewStyle>;
  /** The icon lies over the end of the field. */
  iconInBar?: boolean;
}

const LONGEST = 20;
const shorten = (text: string) => (text.length > LONGEST ? `${text.slice(0, LONGEST - 1)}...` : text);

/** A search box for a desktop's top bar: it opens the search with what was typed. */
export function SearchBar({ navigation, style, iconInBar }: Props) {
  const [searchInput, setSearchInput] = useState('');
  const { textColor, iconColor, buttonColor } = useColorPalette();
  const { inputBoxStyle } = useThemeConfig();
  const fontFamily = useFontFamily();
  const placeholder = useIconText('SearchPlaceholder');

  const search = () => {
    if (searchInput.trim()) navigation.navigate(RouteNames.SEARCH, { data: { SearchedText: searchInput } });
  };
  const onPressSearch = () => {
    if (!searchInput.trim()) return;
    search();
    setSearchInput('');
  };
  const onPressSearchIcon = () => {
    search();
    setSearchInput('');
  };

  return (
    <View accessibilityRole="search" style={[styles.row, style]}>
      <Input
        value={searchInput}
        placeholder={shorten(placeholder)}
        placeholderTextColor={iconColor}
        accessibilityLabel={placeholder || 'Search'}
        onChangeText={setSearchInput}
        onSubmitEditing={onPressSearch}
        blurOnSubmit={false}
        style={[
          styles.field,
          { fontFamily, color: textColor },
          { backgroundColor: inputBoxStyle === 0 || inputBoxStyle === 2 ? 'transparent' : buttonColor },
        ]}
      />
      <Touchable
        accessibilityLabel="Search"
        disabled={!searchInput}
        onPress={onPressSearchIcon}
        style={iconInBar ? styles.over : styles.beside}
      >
        <Icon iconType={6} iconName="search" size={30} color={iconColor} />
      </Touchable>
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', marginRight: 30 },
  field: { width: 200, height: 40 },
  beside: { marginLeft: 8 },
  over: { position: 'absolute', right: 15 },
});
