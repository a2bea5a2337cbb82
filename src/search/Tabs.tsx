/*
 * Draws the kinds of result as a row of tabs that scrolls sideways. searchTabs decides from the
 * theme and the platform which there are, the caller holds the chosen one, and a press only
 * reports its name through setTab. The same name goes to useStrip and to keepPlace, which ties
 * each tab's layout to the choice.
 */
import { ScrollView, StyleSheet } from 'react-native';
import { addAlpha, readableOn, SMALL_TEXT_CONTRAST } from '../base/colours';
import { Touchable } from '../component/UI/Touchable';
import { useStrip } from '../component/UI/useStrip';
import { useMeasures, usePlatform } from '../core/form';
import { useColorPalette, useThemeConfig } from '../core/hooks/ThemeHooks';
import { Text } from '../core/text/Text';
import { searchTabs } from './searchTabs';
import type { Search } from './useSearch';

/** The kinds of result. */
export function Tabs({ tab, setTab }: Pick<Search, 'tab' | 'setTab'>) {
  const { iconColor, buttonColor, textColor } = useColorPalette();
  const { edge } = useMeasures();
  const { strip, keepPlace } = useStrip(tab);
  const tabs = searchTabs(useThemeConfig(), usePlatform());
  // This may only come after the hooks, since React needs the same ones called on each render. A
  // theme without searchTabs ends here.
  if (!tabs.length) return null;
  return (
    <ScrollView
      ref={strip}
      horizontal
      accessibilityRole="tablist"
      showsHorizontalScrollIndicator={false}
      keyboardShouldPersistTaps="handled"
      style={styles.strip}
      contentContainerStyle={[styles.row, { paddingHorizontal: edge }]}
    >
      {tabs.map(({ name, label }) => {
        // Only the chosen tab has the full iconColor behind it, so only its label needs a colour
        // worked out against that. The others lie on a thin tint and keep the theme's textColor.
        const isActive = name === tab;
        return (
          <Touchable
            key={name}
            accessibilityRole="tab"
            accessibilityState={{ selected: isActive }}
            onPress={() => setTab(name)}
            onLayout={keepPlace(name)}
            style={[styles.tab, { backgroundColor: isActive ? iconColor : addAlpha(iconColor, 0.16) }]}
          >
            <Text
              bold={isActive}
              style={[styles.label, { color: isActive ? readableOn(iconColor, buttonColor, SMALL_TEXT_CONTRAST) : textColor }]}
            >
              {label}
            </Text>
          </Touchable>
        );
      })}
    </ScrollView>
  );
}

/**
 * A ScrollView grows by default and would take height from the results, hence flexGrow: 0. The row
 * inside does grow, so a few tabs stand centred while many still scroll.
 */
const styles = StyleSheet.create({
  strip: { flexGrow: 0 },
  row: { flexGrow: 1, justifyContent: 'center', gap: 8 },
  tab: { minHeight: 44, minWidth: 44, justifyContent: 'center', paddingHorizontal: 18, borderRadius: 22 },
  label: { fontSize: 15, textTransform: 'capitalize' },
});
