import type { ReactNode } from 'react';
import { Modal, Pressable, StyleSheet, useWindowDimensions, View, type StyleProp, type ViewStyle } from 'react-native';
import { PlatformUtility } from '../../../base/PlatformUtility';
import { useIsSeen } from '../../../core/data/useIsSeen';
import { Window } from '../modal/Window';

interface ActionSheetProps {
  /** What it is, for those who hear the page. */
  label: string;
  visible?: boolean;
  /** A tap beside the sheet, the back button or Escape. */
  closeHandler: () => void;
  renderItem: () => ReactNode;
  actionSheetStyle?: StyleProp<ViewStyle>;
  /** Colour of what lies behind the sheet. */
  actionSheetBgColor?: string;
}

/** Slides up over the screen from its bottom edge. */
export function ActionSheet({
  label,
  visible = false,
  closeHandler,
  renderItem,
  actionSheetStyle,
  actionSheetBgColor = 'transparent',
}: ActionSheetProps) {
  const { width } = useWindowDimensions();
  const isSeen = useIsSeen();
  return (
    <>
      {!PlatformUtility.isIOS() && (
        <Modal transparent visible={visible && isSeen} animationType="fade">
          <View style={[styles.fill, { backgroundColor: actionSheetBgColor }]} />
        </Modal>
      )}
      <Window transparent visible={visible} label={label} animationType="slide" onRequestClose={closeHandler}>
        <View style={styles.fill}>
          <View style={[styles.sheet, { width }]}>
            <View style={actionSheetStyle}>{renderItem()}</View>
          </View>
          {/* After the sheet, so that the focus goes to the sheet first. */}
          <Pressable tabIndex={-1} accessible={false} onPress={closeHandler} style={StyleSheet.absoluteFill} />
        </View>
      </Window>
    </>
  );
}

const styles = StyleSheet.create({
  fill: { flex: 1 },
  sheet: { position: 'absolute', bottom: 0, zIndex: 1, alignItems: 'center', justifyContent: 'flex-end' },
});
