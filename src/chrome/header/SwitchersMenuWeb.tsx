/*
 * Draws a desktop row of at most two switcher tiles, followed by a "more" tile that opens the side
 * menu in a hover panel. The list and the selected id come from SwitcherUtility, and a press on a
 * tile hands its id back to selectSwitcher. Whether the panel is open is kept in the shared
 * DataContext as showPopover, so the panel, the last tile and the Sidebar go through the same pair
 * of functions to change it.
 */
import { StyleSheet, View } from 'react-native';
import { AppConstants } from '../../base/AppConstants';
import { SWITCHER_ICON } from '../../choices/switchers/switcherIcon';
import { SwitcherUtility } from '../../choices/switchers/SwitcherUtility';
import { HoverPanel } from '../../component/UI/HoverPanel';
import { Touchable } from '../../component/UI/Touchable';
import { DataContext, useDataContext } from '../../core/context/DataContext';
import { useAlias, useColorPalette } from '../../core/hooks/ThemeHooks';
import { Text } from '../../core/text/Text';
import { Picture } from '../../platform/picture';
import { Sidebar } from '../menu/Sidebar';

/** The bar has room for two beside the menu. */
const SHOWN = 2;
const GREY = '#939598';

/**
 * Reads the context at the moment of the call, so it needs no hook and stays the same function
 * from one render to the next.
 */
const closeMenu = () => DataContext.get().setShowPopover(false);
function openMenu() {
  const { setNotification, setShowPopover } = DataContext.get();
  setNotification(false);
  setShowPopover(true);
}

/** A desktop's strip of switchers, with the side menu at its end. */
export function SwitchersMenuWeb() {
  const { switchers, selectedSwitcher, selectSwitcher } = SwitcherUtility();
  const { primaryColor } = useColorPalette();
  const open = useDataContext(({ showPopover }) => showPopover);
  const more = useAlias()('moreSwitcherText', 'More');

  // Only a missing list counts as loading. An empty one goes on to the strip below, which then
  // holds the "more" tile alone.
  if (!switchers) {
    return (
      <View style={styles.strip}>
        {[1, 2, 3].map((place) => (
          <Tile key={place} name="Loading" picture={AppConstants.defaultHorizontalThumbnail} tint={GREY} small />
        ))}
      </View>
    );
  }
  // The first two are shown whatever is selected: with the fourth of five chosen, both tiles stay
  // grey.
  return (
    <View style={styles.strip}>
      {switchers.slice(0, SHOWN).map(({ _id, name, thumbnail }) => (
        <Tile
          key={_id}
          name={name}
          picture={thumbnail || AppConstants.defaultHorizontalThumbnail}
          tint={_id === selectedSwitcher ? primaryColor : GREY}
          selected={_id === selectedSwitcher}
          onPress={() => void selectSwitcher(_id)}
        />
      ))}
      <HoverPanel
        label={more}
        open={open}
        onOpen={openMenu}
        onClose={closeMenu}
        trigger={<Tile name={more} picture={SWITCHER_ICON} onPress={openMenu} />}
        place={styles.menu}
      >
        <Sidebar visible closePopover={closeMenu} />
      </HoverPanel>
    </View>
  );
}

interface TileProps {
  name: string;
  picture: string;
  tint?: string;
  selected?: boolean;
  small?: boolean;
  onPress?: () => void;
}

/**
 * Without onPress the tile is disabled, which keeps the loading tiles inert.
 */
function Tile({ name, picture, tint, selected, small, onPress }: TileProps) {
  return (
    <Touchable disabled={!onPress} aria-pressed={selected} onPress={onPress} style={styles.tile}>
      <Text bold numberOfLines={1} style={[styles.name, small && { fontSize: 11 }]}>
        {name}
      </Text>
      <Picture uri={picture} tint={tint} fit="contain" style={styles.picture} />
    </Touchable>
  );
}

const styles = StyleSheet.create({
  strip: { flexDirection: 'row', gap: 8 },
  tile: { width: 78 },
  name: { fontSize: 14, textAlign: 'center' },
  picture: { width: 78, height: 42 },
  menu: { right: 'auto', left: 48, top: 72 },
});
