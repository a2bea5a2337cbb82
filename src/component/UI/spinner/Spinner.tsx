import { StyleSheet, View } from 'react-native';
import { AppConstants } from '../../../base/AppConstants';
import { useDataContext } from '../../../core/context/DataContext';
import { inBrowser } from '../../../platform/target';
import { SpinnerAnimation } from './SpinnerAnimation';
import { types } from './spinnerKinds';

/** The page's style keeps it from flashing up for what is there at once, and from turning behind the page's logo. */
const MARK: object = inBrowser ? { dataSet: { spinner: '' } } : {};

interface Props {
  visible?: boolean;
  color?: string;
  size?: number;
}

/** The loading spinner of the whole app: the theme picks its kind. */
export function Spinner({ visible, color, size }: Props) {
  const { kind, textColor } = useDataContext(({ themeConfig, colorPallete }) => ({
    kind: themeConfig?.loadingSpinner ?? AppConstants.defaultLoadingSpinner,
    textColor: colorPallete?.textColor,
  }));
  if (!visible) return null;
  return (
    <View {...MARK} accessibilityRole="progressbar" accessibilityLabel="Loading" style={styles.container}>
      <SpinnerAnimation type={types[kind]} color={color || textColor || 'white'} size={size || 50} />
    </View>
  );
}

const styles = StyleSheet.create({
  container: { flex: 1, alignItems: 'center', justifyContent: 'center', backgroundColor: 'transparent' },
});
