import { useRef, type ReactNode } from 'react';
import { StyleSheet, View, type ViewStyle } from 'react-native';

interface Props {
  /** A finger has pulled the sheet down. Without it, what stands around the handle follows the finger. */
  onPull?: () => void;
  color?: string;
  /** What the finger may take hold of too. */
  children?: ReactNode;
}

/** Points downward that put the sheet away. */
const FAR = 40;

/** The mark of a sheet that can be put away, by pulling at it. */
export function SheetHandle({ onPull, color = 'rgba(128,128,128,0.7)', children }: Props) {
  const start = useRef(0);
  return (
    <View
      onStartShouldSetResponder={() => Boolean(onPull)}
      onResponderGrant={({ nativeEvent }) => {
        start.current = nativeEvent.pageY;
      }}
      onResponderMove={({ nativeEvent }) => {
        if (nativeEvent.pageY - start.current < FAR) return;
        // The sheet needs a moment to go, and the finger moves on.
        start.current = Infinity;
        onPull?.();
      }}
      style={styles.place}
    >
      <View style={[styles.mark, { backgroundColor: color }]} />
      {children}
    </View>
  );
}

const styles = StyleSheet.create({
  // A mouse would choose the sheet's text, and then drag that.
  place: { alignSelf: 'stretch', userSelect: 'none' } as ViewStyle,
  mark: { width: 40, height: 4, marginVertical: 10, alignSelf: 'center', borderRadius: 2 },
});
