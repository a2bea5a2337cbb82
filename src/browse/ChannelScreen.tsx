/*
 * Shows the channel whose id the route carries, under a header and in a scroll view that passes
 * its offset on through `ScrollNews`. While the record loads, or the viewer is on the way home,
 * row shapes stand in for the body. Pulling down reads the app and the channel again, whereas the
 * body's own retry reads the channel alone.
 */
import { useEffect, useState } from 'react';
import { RefreshControl, ScrollView, StyleSheet, View } from 'react-native';
import { Header } from '../chrome/header/Header';
import { LinearGradientWidget } from '../component/UI/gradient/LinearGradientWidget';
import { DataContext } from '../core/context/DataContext';
import { useRecord } from '../core/data/useRecord';
import { NavigationUtility } from '../core/utilities/NavigationUtility';
import { useAppNavigation, useRouteParams, useScreenTitle } from '../routes/navigation';
import { createScrollNews, ScrollNews } from '../rows/ScrollNews';
import type { PlaylistRecord } from '../services/records';
import { ChannelBody } from './ChannelBody';
import { reloadApp } from './home/reloadApp';
import { useHasHome } from './home/useFirstTab';
import { RowShapes } from './home/RowShapes';
import { channel } from './queries';

/**
 * One array for every drawing: a new `[]` each time would count as a changed prop for the memoized
 * body and make it build its rows again.
 */
const NO_ROWS: readonly PlaylistRecord[] = [];

/** The screen of a channel that has a tab of its own. */
export default function ChannelScreen() {
  const navigation = useAppNavigation();
  const { channelId: id } = useRouteParams('channel');
  const { data, state, again } = useRecord(id ? channel(id) : undefined);
  useScreenTitle(data?.name);
  const [refreshing, setRefreshing] = useState(false);
  // The initializer runs once for a mounted screen, so the scroll view and the rows share the same
  // news throughout.
  const [news] = useState(createScrollNews);

  // A channel without a tab is one of home's, and so is the way on from one that no longer exists.
  const hasHome = useHasHome();
  // A missing id leads home at once. With an id the record must be ready first: until then `data`
  // is undefined, and a channel that does have a tab would look as if it had none.
  const isElsewhere = !id || (hasHome && state === 'ready' && !data?.showOnAppBottomBar);
  useEffect(() => {
    if (isElsewhere) NavigationUtility.navigateToHome(navigation);
  }, [isElsewhere, navigation]);

  const refresh = async () => {
    // Offline the pull ends here, before `refreshing` is set, so no spinner appears for a request
    // that can't be answered.
    if (!DataContext.get().internetConnected) return;
    setRefreshing(true);
    await Promise.all([reloadApp(), again()]);
    setRefreshing(false);
  };

  // Being elsewhere counts as busy because the effect navigates only after this drawing; the body
  // would otherwise show for a moment.
  const isBusy = state === 'loading' || isElsewhere;
  return (
    <LinearGradientWidget>
      <View style={styles.header}>
        <Header navigation={navigation} showChannelTabs={false} />
      </View>
      <ScrollNews value={news}>
        <ScrollView
          ref={news.view}
          showsVerticalScrollIndicator={false}
          scrollEventThrottle={16}
          onScroll={({ nativeEvent }) => news.scrolled(nativeEvent.contentOffset.y)}
          refreshControl={<RefreshControl refreshing={refreshing} onRefresh={() => void refresh()} />}
          contentContainerStyle={styles.filled}
        >
          {isBusy ? <RowShapes /> : <ChannelBody key={id} playlists={data?.playlists ?? NO_ROWS} retry={again} />}
        </ScrollView>
      </ScrollNews>
    </LinearGradientWidget>
  );
}

const styles = StyleSheet.create({ header: { marginBottom: 8 }, filled: { flexGrow: 1 } });
