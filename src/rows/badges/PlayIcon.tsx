import { StyleSheet, View } from 'react-native';
import { SpinnerAnimation } from '../../component/UI/spinner/SpinnerAnimation';
import { useDataContext } from '../../core/context/DataContext';

/** Lies over the card of what is playing now. */
export function PlayIcon() {
  const colour = useDataContext(({ colorPallete }) => colorPallete?.textColor);
  return (
    <View accessible accessibilityLabel="Playing Video" style={[StyleSheet.absoluteFill, styles.veil]}>
      <SpinnerAnimation type="Wave" size={20} color={colour || 'white'} />
    </View>
  );
}

const styles = StyleSheet.create({
  veil: { zIndex: 10, alignItems: 'center', justifyContent: 'center', backgroundColor: '#33333377' },
});
