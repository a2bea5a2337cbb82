/*
 * Lists the menu's entries for a popover and hands a press on one to pressSidebarOption, together
 * with the callback that closes the popover. The caller decides whether the list is shown and
 * which of two sets of entries it holds. The one state kept here is the hover of a single entry,
 * inside that entry, so moving the mouse doesn't redraw the list.
 */
import { useState } from 'react';
import { ScrollView, StyleSheet, useWindowDimensions, View, type ViewProps } from 'react-native';
import { pickVariant } from '../../base/pickVariant';
import { Icon } from '../../component/UI/icon/Icon';
import { Touchable } from '../../component/UI/Touchable';
import { useColorPalette, useThemeConfig } from '../../core/hooks/ThemeHooks';
import { Text } from '../../core/text/Text';
import { useAppNavigation } from '../../routes/navigation';
import { pressSidebarOption } from './pressSidebarOption';
import { getRailOptions, getSidebarOptions, type SidebarOption } from './sidebarOptions';
import { useSidebarSources } from './useSidebarSources';

interface Props {
  /**
   * False draws nothing, though the hooks still run, because the early return comes after them.
   */
  visible: boolean;
  /**
   * Called before a page opens, or after a sign-out has gone through. If the sign-out fails it
   * isn't called, and the menu stays.
   */
  closePopover: () => void;
  /** Also lists home and search, where nothing else leads there. */
  withPages?: boolean;
}

/** The side menu as a list of names, for a popover. */
export function Sidebar({ visible, closePopover, withPages }: Props) {
  const navigation = useAppNavigation();
  const sources = useSidebarSources();
  // Both functions read the same sources, so the choice changes which entries are listed and not
  // what they depend on.
  const options = withPages ? getRailOptions(sources) : getSidebarOptions(sources);
  const { backgroundColor } = useColorPalette();
  const { height } = useWindowDimensions();
  if (!visible) return null;
  // The list grows with its entries up to 72 percent of the window and scrolls beyond that: in a
  // window 1000 high it stops at 720. The icon serves as the key, so two entries of one list
  // mustn't share an icon.
  return (
    <ScrollView role="menu" style={{ backgroundColor, maxHeight: height * 0.72 }} contentContainerStyle={styles.list}>
      {options.map((option) => (
        <DropDownOption key={option.icon} option={option} onPress={() => void pressSidebarOption(option, navigation, closePopover)} />
      ))}
    </ScrollView>
  );
}

/** Glyph sizes by icon family. */
const SIZES = [20, 20, 21, 23, 21, 26, 28, 21, 19, 25, 20, 19, 17];

/**
 * Draws one entry: the glyph in a round holder, then the title on a single line. The glyph's size
 * depends on the theme's icon family, while the holder's minimum of 40 keeps the titles aligned.
 */
function DropDownOption({ option, onPress }: { option: SidebarOption; onPress: () => void }) {
  const [hovered, setHovered] = useState(false);
  const { textColor, iconColor } = useColorPalette();
  const { icons } = useThemeConfig();
  const hover = { onMouseEnter: () => setHovered(true), onMouseLeave: () => setHovered(false) } as ViewProps;
  return (
    <View {...hover}>
      <Touchable accessibilityRole="menuitem" onPress={onPress} style={[styles.option, hovered && { backgroundColor: `${iconColor}20` }]}>
        <View style={[styles.holder, { backgroundColor: `${iconColor}20` }]}>
          <Icon name={option.icon} size={pickVariant(SIZES, icons, 20)} color={textColor} />
        </View>
        <Text numberOfLines={1} style={{ flex: 1, color: textColor }}>
          {option.title}
        </Text>
      </Touchable>
    </View>
  );
}

const styles = StyleSheet.create({
  list: { padding: 8 },
  option: { flexDirection: 'row', alignItems: 'center', gap: 12, padding: 6, borderRadius: 8 },
  holder: { minWidth: 40, minHeight: 40, borderRadius: 20, alignItems: 'center', justifyContent: 'center' },
});
