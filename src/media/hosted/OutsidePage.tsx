/*
 * Shows a hosted page on the app's gradient, or on one plain colour where no gradient is set.
 */
import { LinearGradient } from 'expo-linear-gradient';
import { StyleSheet } from 'react-native';
import { HostedPage } from '../../component/UI/page/HostedPage';
import { useDataContext } from '../../core/context/DataContext';
import { useColorPalette, useThemeConfig } from '../../core/hooks/ThemeHooks';

/**
 * Kept outside the component, so that every render hands over the same object.
 */
const SETTINGS = { scrollEnabled: false, scalesPageToFit: false };

/** A page from outside, on the app's own ground until it is there. */
export function OutsidePage({ address, title }: { address: string; title?: string }) {
  const colours = useDataContext(({ bgGradient }) => bgGradient);
  const { backgroundColor } = useColorPalette();
  const theme = useThemeConfig();
  // An empty colour in the theme counts as none.
  const ground = theme.backgroundColor || backgroundColor;
  // A gradient needs two colours, so the plain ground is given twice.
  return (
    <LinearGradient
      colors={(colours ?? [ground, ground]) as [string, string]}
      start={{ x: 0, y: 0 }}
      end={{ x: 1, y: 1 }}
      style={styles.fill}
    >
      <HostedPage address={address} title={title} backgroundColor={ground} settings={SETTINGS} />
    </LinearGradient>
  );
}

const styles = StyleSheet.create({ fill: { flex: 1 } });
