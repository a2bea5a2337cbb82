import { useEffect, useRef, type ReactNode } from 'react';
import { Animated, Easing, Pressable, StyleSheet, useWindowDimensions, View, type StyleProp, type ViewStyle } from 'react-native';
import { PlatformUtility } from '../../../base/PlatformUtility';
import { inBrowser } from '../../../platform/target';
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
        <Sliding isUp={visible} style={[styles.sheet, { width }]}>
          <View style={actionSheetStyle}>{renderItem()}</View>
        </Sliding>
        {/* After the sheet, so that the focus goes to the sheet first. */}
        <Pressable tabIndex={-1} accessible={false} onPress={closeHandler} style={StyleSheet.absoluteFill} />
      </View>
    </Window>
  );
}

interface SlidingProps {
  isUp: boolean;
  style: StyleProp<ViewStyle>;
  children: ReactNode;
}

function Sliding({ isUp, style, children }: SlidingProps) {
  const { height } = useWindowDimensions();
  const place = useRef(new Animated.Value(1)).current;
  useEffect(() => {
    const easing = isUp ? Easing.out(Easing.cubic) : Easing.in(Easing.cubic);
    Animated.timing(place, { toValue: isUp ? 0 : 1, duration: 250, easing, useNativeDriver: !inBrowser }).start();
  }, [isUp, place]);
  const translateY = place.interpolate({ inputRange: [0, 1], outputRange: [0, height] });
  return <Animated.View style={[style, { transform: [{ translateY }] }]}>{children}</Animated.View>;
}

const styles = StyleSheet.create({
  fill: { flex: 1 },
  sheet: { position: 'absolute', bottom: 0, zIndex: 1, alignItems: 'center', justifyContent: 'flex-end' },
});
