/*
 * Turns the viewer's switchers into a row of pressable items and marks the one that is picked. The
 * list, the pick and the saving come from the SwitcherUtility hook, and a press hands it the
 * switcher's id.
 */
import { Text } from '../../core/text/Text';
import { Picture } from '../../platform/picture';
import { SWITCHER_ICON } from './switcherIcon';
import { ITEM_PICTURE, SwitcherItem } from './SwitcherItem';
import { SwitcherUtility } from './SwitcherUtility';

/** A phone's switchers, for a row with others. */
export function SwitchersMenuMobile() {
  const { switchers, selectedSwitcher, selectSwitcher } = SwitcherUtility();
  if (switchers?.length === 0) return <Text style={{ fontSize: 11, lineHeight: 16 }}>No Switchers Available</Text>;
  // Two places are held while the list is undefined: they read "Loading", take their index as key
  // and cannot be pressed.
  return (switchers ?? [undefined, undefined]).map((switcher, index) => {
    const selected = switcher !== undefined && switcher._id === selectedSwitcher;
    const picture = (selected && switcher.selectedThumbnail) || switcher?.thumbnail || SWITCHER_ICON;
    return (
      <SwitcherItem
        key={switcher?._id ?? index}
        label={switcher?.name ?? 'Loading'}
        selected={selected}
        onPress={switcher && (() => void selectSwitcher(switcher._id))}
      >
        <Picture uri={picture} fit="contain" style={ITEM_PICTURE} />
      </SwitcherItem>
    );
  });
}
