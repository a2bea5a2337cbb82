import type { ReactNode } from 'react';
import { Pressable, StyleSheet, useWindowDimensions, View, type StyleProp, type ViewStyle } from 'react-native';
import { PlatformUtility } from '../../../base/PlatformUtility';
import { useEdges } from '../../../core/hooks/edges';
import { Window } from '../modal/Window';
import { Moving } from '../motion/Moving';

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

/** Slides up over the screen from its bottom edge, while what lies behind it fades in. */
export function ActionSheet({
  label,
  visible = false,
  closeHandler,
  renderItem,
  actionSheetStyle,
  actionSheetBgColor = 'transparent',
}: ActionSheetProps) {
  const { width } = useWindowDimensions();
  return (
    // One window for both: of two that open together either may end up on top, and keep the keyboard from the other.
    <Window transparent visible={visible} label={label} animationType="fade" onRequestClose={closeHandler}>
      <View style={[styles.fill, !PlatformUtility.isIOS() && { backgroundColor: actionSheetBgColor }]}>
        <Moving isHere={visible} away="below" style={[styles.sheet, { width }]}>
          <Panel style={actionSheetStyle}>{renderItem()}</Panel>
        </Moving>
        {/* After the sheet, so that the focus goes to the sheet first. */}
        <Pressable tabIndex={-1} accessible={false} onPress={closeHandler} style={StyleSheet.absoluteFill} />
      </View>
    </Window>
  );
}

/** Its ground goes on under a phone's lower bar and beside its camera, where nothing can be pressed; its head stays below the upper bar. */
function Panel({ style, children }: { style: StyleProp<ViewStyle>; children: ReactNode }) {
  const { width, height } = useWindowDimensions();
  const { top, right, bottom, left } = useEdges();
  const own = StyleSheet.flatten(style) ?? {};
  const beside = Math.max(0, width - Number(own.maxWidth ?? width)) / 2;
  const pad = (edge: number) => Number(own.paddingHorizontal ?? own.padding ?? 0) + Math.max(0, edge - beside);
  const raise = (length: ViewStyle['height']) => (typeof length === 'number' ? length + bottom : length);
  const maxHeight = Math.min(Number(raise(own.maxHeight) ?? Infinity), height - top);
  return (
    <View style={[own, { height: raise(own.height), maxHeight, paddingLeft: pad(left), paddingRight: pad(right) }]}>
      {children}
      {bottom > 0 && <View style={{ height: bottom }} />}
    </View>
  );
}

const styles = StyleSheet.create({
  fill: { flex: 1 },
  sheet: { position: 'absolute', bottom: 0, zIndex: 1, alignItems: 'center', justifyContent: 'flex-end' },
});
