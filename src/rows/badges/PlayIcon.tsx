/*
 * Covers a card with a half-transparent dark veil and a wave animation in its middle. The wave
 * takes the theme's text colour, or white without one, adjusted by `readableOn` to the veil rather
 * than to the theme's ground.
 */
import { StyleSheet, View } from 'react-native';
import { readableOn } from '../../base/colours';
import { SpinnerAnimation } from '../../component/UI/spinner/SpinnerAnimation';
import { useDataContext } from '../../core/context/DataContext';

/** Lies over the card of what is playing now. */
export function PlayIcon() {
  const colour = useDataContext(({ colorPallete }) => colorPallete?.textColor);
  return (
    <View accessible accessibilityLabel="Playing Video" style={[StyleSheet.absoluteFill, styles.veil]}>
      <SpinnerAnimation type="Wave" size={20} color={readableOn(VEIL, colour || '#ffffff')} />
    </View>
  );
}

/** Dark under every theme. */
const VEIL = '#333333';

/**
 * The two digits added to `VEIL` are its opacity: hex 77 is 119 of 255, about 47 per cent. `VEIL`
 * must therefore stay a six-digit hex colour, and be declared above this call, which reads it at
 * once.
 */
const styles = StyleSheet.create({
  veil: { zIndex: 10, alignItems: 'center', justifyContent: 'center', backgroundColor: `${VEIL}77` },
});
