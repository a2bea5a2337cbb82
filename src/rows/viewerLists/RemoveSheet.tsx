/*
 * Shows an item's title and a single action in a sheet from which the item can be taken out of a
 * list. It is drawn as visible from the start and has no state of its own, so the parent opens it
 * by mounting it and closes it by taking it away.
 */
import { View } from 'react-native';
import { readableOn, SMALL_TEXT_CONTRAST } from '../../base/colours';
import { Icon } from '../../component/UI/icon/Icon';
import { ActionSheet } from '../../component/UI/sheet/ActionSheet';
import { Touchable } from '../../component/UI/Touchable';
import { useColorPalette } from '../../core/hooks/ThemeHooks';
import { Text } from '../../core/text/Text';
import type { ContentRecord } from '../../services/records';

interface Props {
  item: ContentRecord;
  /**
   * The words of the action itself. The sheet's own label is fixed.
   */
  label: string;
  /**
   * Pressing the action calls this and nothing else, so the sheet stays until the parent removes
   * it. `ViewerListRow` does that once its removal has resolved, whether or not the item is gone.
   */
  onRemove: () => void;
  onClose: () => void;
}

/** Offers to take an item out of a list. */
export function RemoveSheet({ item, label, onRemove, onClose }: Props) {
  const { primaryColor, textColor } = useColorPalette();
  // Picked against the same `primaryColor` that fills the sheet, at the contrast for small text,
  // and used for title, icon and label alike.
  const color = readableOn(primaryColor, textColor, SMALL_TEXT_CONTRAST);
  return (
    <ActionSheet
      visible
      label="Extra Options"
      closeHandler={onClose}
      actionSheetStyle={{ width: '100%', backgroundColor: primaryColor }}
      renderItem={() => (
        <View style={{ paddingHorizontal: 16, paddingVertical: 12, gap: 4 }}>
          <Text bold numberOfLines={2} style={{ fontSize: 18, color }}>
            {item.title || item.name}
          </Text>
          <Touchable onPress={onRemove} style={{ flexDirection: 'row', alignItems: 'center', gap: 8, minHeight: 44 }}>
            <Icon iconType="AntDesign" iconName="delete" size={24} color={color} />
            <Text style={{ fontSize: 16, color }}>{label}</Text>
          </Touchable>
        </View>
      )}
    />
  );
}
