/*
 * Shows a bar with a close icon at the left and a delete icon at the right, in the theme's
 * colours. It keeps no state: the parent decides when it is visible and must react to both
 * handlers.
 */
import { StyleSheet, View } from 'react-native';
import { useColorPalette, useIconColour } from '../../../core/hooks/ThemeHooks';
import { Icon } from '../icon/Icon';
import { Sizes } from './StyleConstants';

interface ActionHeaderProps {
  visible: boolean;
  closeHandler: () => void;
  deleteHandler: () => void;
}

/** Stands in for the title bar while something on the screen is selected. */
export function ActionHeader({ visible, closeHandler, deleteHandler }: ActionHeaderProps) {
  const { backgroundColor } = useColorPalette();
  const iconColor = useIconColour();
  // This return has to stay below the hooks, which React needs in the same order on every render.
  if (!visible) return null;
  const look = { iconType: 'MaterialIcons', size: 22, color: iconColor } as const;
  return (
    <View style={[styles.bar, { backgroundColor }]}>
      <View style={styles.row}>
        <Icon {...look} iconName="close" onPress={closeHandler} />
        <Icon
          {...look}
          iconName="delete"
          onPress={() => {
            // Deletion is started before the selection is closed, so the handler can still read
            // what is selected. A promise from it is not awaited.
            deleteHandler();
            closeHandler();
          }}
        />
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  bar: { justifyContent: 'center', paddingVertical: Sizes.fixPadding + 5, paddingHorizontal: 2 * Sizes.fixPadding },
  row: { width: '100%', flexDirection: 'row', justifyContent: 'space-between' },
});
