import { useNavigation, useRoute, type NavigationProp, type ParamListBase, type RouteProp } from '@react-navigation/native';
import { useEffect, useRef, useState } from 'react';
import { RefreshControl, ScrollView, StyleSheet, View } from 'react-native';
import { RouteNames } from '../base/RouteNames';
import { Spinnerr as Spinner } from '../component/UI/spinner/Spinnerr';
import { LinearGradientWidget } from '../component/UI/gradient/LinearGradientWidget';
import { DataContext } from '../core/context/DataContext';
import { Header } from '../navigation/header/Header';
import { HomeContent } from './channel/HomeContent';
import { useChannelRows } from './channel/useChannelRows';
import { reloadApp } from './home/reloadApp';
import { createScrollNews, ScrollNews } from './row/ScrollNews';

/** The screen of a channel that has a tab of its own. */
export default function ChannelScreen() {
  const navigation = useNavigation<NavigationProp<ParamListBase>>();
  // A press on the tab of the channel that shows gives the screen a fresh route.
  const route = useRoute<RouteProp<{ channel: { channelId?: string } }>>();
  const channelId = route.params?.channelId;
  const { id, playlists, loading, load } = useChannelRows();
  const [refreshing, setRefreshing] = useState(false);
  const [news] = useState(createScrollNews);

  const init = async () => {
    if (!channelId) return navigation.navigate(RouteNames.HOME);
    const channel = await load(channelId);
    // A channel without a tab is one of home's.
    if (channel?._id && !channel.showOnAppBottomBar) navigation.navigate(RouteNames.HOME);
  };

  const latest = useRef({ init, isMissing: true });
  useEffect(() => {
    latest.current = { init, isMissing: channelId !== id || (!loading && !playlists.length) };
  });
  // One that failed is asked for again whenever the viewer comes back to it.
  useEffect(() => {
    const fill = () => {
      if (!latest.current.isMissing) return;
      latest.current.isMissing = false;
      void latest.current.init();
    };
    fill();
    return navigation.addListener('focus', fill);
  }, [navigation, route]);

  const reloadConfiguration = async () => {
    if (!DataContext.get().internetConnected) return;
    setRefreshing(true);
    await reloadApp();
    setRefreshing(false);
    if (!playlists.length) await init();
  };

  const isBusy = loading || refreshing;
  return (
    <LinearGradientWidget>
      <View style={styles.header}>
        <Header navigation={navigation} showChannelTabs={false} />
      </View>
      <ScrollNews value={news}>
        <ScrollView
          showsVerticalScrollIndicator={false}
          scrollEventThrottle={16}
          onScroll={({ nativeEvent }) => news.scrolled(nativeEvent.contentOffset.y)}
          refreshControl={<RefreshControl refreshing={refreshing} onRefresh={() => void reloadConfiguration()} />}
          contentContainerStyle={isBusy && styles.filled}
        >
          {isBusy ? <Spinner visible /> : <HomeContent key={id} playlists={playlists} activeChannelId={channelId} />}
        </ScrollView>
      </ScrollNews>
    </LinearGradientWidget>
  );
}

const styles = StyleSheet.create({ header: { marginBottom: 8 }, filled: { flexGrow: 1 } });
