/*
 * Lays the search out from top to bottom: the bar, the tabs once something has been asked, and the
 * results. useSearch is called once, here, and what it returns is spread into the children, so
 * that the bar, the tabs, the genres and the list all act on the same state.
 */
import { View } from 'react-native';
import { PlatformUtility } from '../base/PlatformUtility';
import { LinearGradientWidget } from '../component/UI/gradient/LinearGradientWidget';
import { HeaderBack } from '../component/UI/header/HeaderBack';
import { formStyles, measures } from '../core/form';
import { useThemeConfig } from '../core/hooks/ThemeHooks';
import { NavigationUtility } from '../core/utilities/NavigationUtility';
import { useAppNavigation } from '../routes/navigation';
import { GenresCasts } from './GenresCasts';
import { SearchBar } from './SearchBar';
import { SearchContent } from './SearchContent';
import { Tabs } from './Tabs';
import { useSearch } from './useSearch';

/** Finds what the catalogue holds. Before anything is searched for it shows what others look for. */
export default function SearchScreen() {
  const styles = useStyles();
  const navigation = useAppNavigation();
  const search = useSearch();
  const { transparentStatusBar } = useThemeConfig();
  // With a see-through status bar, an iPhone shows no other way back.
  const hasArrow = PlatformUtility.isIOS() && Boolean(transparentStatusBar);

  // The bar and the tabs stand outside the list and keep their place. GenresCasts is handed over
  // as the list's head, so it scrolls away with the results.
  return (
    <LinearGradientWidget>
      <View style={styles.top}>
        {hasArrow && <HeaderBack onPress={() => NavigationUtility.goBack(navigation)} />}
        <View style={styles.bar}>
          <SearchBar {...search} />
        </View>
      </View>
      {search.asked && (
        <View style={styles.tabs}>
          <Tabs {...search} />
        </View>
      )}
      <SearchContent {...search} head={<GenresCasts {...search} />} />
    </LinearGradientWidget>
  );
}

/**
 * The bar takes the whole width up to 900; in a wider window justifyContent keeps it in the
 * middle. The field in SearchShapes has the same limit.
 */
const useStyles = formStyles((isDesktop) => ({
  top: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: 8,
    paddingHorizontal: measures(isDesktop).edge,
    paddingVertical: 16,
  },
  bar: { flex: 1, maxWidth: 900 },
  tabs: { marginBottom: 16 },
}));
