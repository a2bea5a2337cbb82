import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { PlatformUtility } from '../../base/PlatformUtility';
import { Touchable } from '../../component/UI/Touchable';
import { useColorPalette } from '../../core/hooks/ThemeHooks';
import { Text } from '../../core/text/Text';
import { Picture } from '../../platform/picture';
import { SWITCHER_ICON } from './switcherIcon';
import { SwitcherUtility } from './SwitcherUtility';

/** The size of a switcher's picture. */
export function useSwitcherSize() {
  const { width, height } = useWindowDimensions();
  return { width: width * 0.1444, height: Math.max(height * 0.032, 24) };
}

/** A phone's grid of switchers, two in a row. */
export function SwitchersMenuMobile() {
  const size = useSwitcherSize();
  const { switchers, selectedSwitcher, selectSwitcher } = SwitcherUtility();
  const { textColor } = useColorPalette();
  if (switchers?.length === 0) return <Text style={{ color: textColor, fontSize: 11 }}>No Switchers Available</Text>;
  return (
    <View style={[styles.grid, { width: size.width * 2 + 8 }]}>
      {(switchers ?? [undefined, undefined]).map((switcher, index) => {
        const selected = switcher !== undefined && switcher._id === selectedSwitcher;
        const picture = (selected && switcher.selectedThumbnail) || switcher?.thumbnail || SWITCHER_ICON;
        return (
          <Touchable
            key={switcher?._id ?? index}
            small
            disabled={!switcher}
            aria-pressed={selected}
            onPress={() => switcher && void selectSwitcher(switcher._id)}
            style={{ width: size.width, marginRight: PlatformUtility.isWeb() ? 4 : 0 }}
          >
            <Text bold numberOfLines={1} style={styles.name}>
              {switcher?.name ?? 'Loading'}
            </Text>
            <Picture uri={picture} fit="contain" style={size} />
          </Touchable>
        );
      })}
    </View>
  );
}

const styles = StyleSheet.create({
  grid: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'center', rowGap: 4 },
  name: { fontSize: 11, textAlign: 'center' },
});
