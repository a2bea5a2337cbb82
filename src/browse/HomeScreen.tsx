import { useNavigation, type NavigationProp, type ParamListBase } from '@react-navigation/native';
import { useCallback, useMemo, useRef, useState } from 'react';
import { RefreshControl, StyleSheet, View, type NativeScrollEvent, type ScrollView } from 'react-native';
import { PlatformUtility } from '../base/PlatformUtility';
import { LinearGradientWidget } from '../component/UI/gradient/LinearGradientWidget';
import { ScrollViewElementWithScrollbar } from '../component/UI/ScrollViewElementWithScrollbar';
import { DataContext } from '../core/context/DataContext';
import { useHideStatusBar, useScreenEnabled, useThemeConfig } from '../core/hooks/ThemeHooks';
import { Footer } from '../navigation/footer/Footer';
import { Header } from '../navigation/header/Header';
import { createScrollLink, LinkedScrollView } from '../platform/scrollLink';
import { useChannelRows } from './channel/useChannelRows';
import { HideableHeader } from './home/HideableHeader';
import { HomeBody } from './home/HomeBody';
import { reloadApp } from './home/reloadApp';
import { useHomeEffects } from './home/useHomeEffects';
import { createScrollNews, ScrollNews } from './row/ScrollNews';

/** The app's front page: the rows of the channel that the top bar has chosen. */
export default function HomeScreen() {
  const navigation = useNavigation<NavigationProp<ParamListBase>>();
  const { autoHideHeader, transparentStatusBar } = useThemeConfig();
  const isHomeOn = useScreenEnabled('home');
  const [isOnlyScreen, setIsOnlyScreen] = useState(false);
  const { id, playlists, loading, load } = useChannelRows();
  const [refreshing, setRefreshing] = useState(false);
  const scroller = useRef<ScrollView>(null);
  const [news] = useState(createScrollNews);
  const [link] = useState(createScrollLink);
  const [headerHeight, setHeaderHeight] = useState(0);
  useHideStatusBar();
  useHomeEffects(() => setIsOnlyScreen(true));

  const changeChannel = useCallback(
    (channelId: string | undefined) => {
      scroller.current?.scrollTo({ y: 0, animated: false });
      void load(channelId);
    },
    [load],
  );

  const refresh = async () => {
    if (!DataContext.get().internetConnected) return;
    setRefreshing(true);
    await reloadApp(true);
    setRefreshing(false);
    // The rows that show are kept; a channel that failed gets another chance.
    if (!playlists.length) void load(id);
  };

  const follow = ({ contentOffset }: NativeScrollEvent) => news.scrolled(contentOffset.y);
  const hides = Boolean(autoHideHeader) && !PlatformUtility.isWeb();
  const isBusy = loading || refreshing;

  const header = useMemo(
    () => <Header navigation={navigation} changeChannel={changeChannel} showChannelTabs saveHomeChannelId={() => undefined} />,
    [navigation, changeChannel],
  );
  const body = (
    <>
      <HomeBody
        channelId={id}
        playlists={playlists}
        loading={isBusy}
        isUnderStatusBar={PlatformUtility.isIOS() && Boolean(transparentStatusBar)}
      />
      {PlatformUtility.isWeb() && !PlatformUtility.isMobileWeb() && !isBusy && <Footer />}
    </>
  );

  // An app without a home screen is on its way to another one.
  if (PlatformUtility.isMobile() && !isHomeOn && !isOnlyScreen) return null;

  const settings = {
    automaticallyAdjustContentInsets: false,
    showsVerticalScrollIndicator: false,
    showsHorizontalScrollIndicator: false,
    scrollEventThrottle: 16,
    contentContainerStyle: [styles.content, isBusy && styles.filled],
    refreshControl: PlatformUtility.isNative() ? (
      <RefreshControl refreshing={refreshing} onRefresh={() => void refresh()} progressViewOffset={hides ? 150 : 50} />
    ) : undefined,
  };

  return (
    <View style={styles.screen}>
      <LinearGradientWidget>
        <ScrollNews value={news}>
          {hides ? (
            <HideableHeader link={link} height={headerHeight} onHeight={setHeaderHeight}>
              {header}
            </HideableHeader>
          ) : (
            header
          )}
          {hides ? (
            <LinkedScrollView
              {...settings}
              ref={scroller}
              link={link}
              bounces={!PlatformUtility.isIOS()}
              contentContainerStyle={{ paddingTop: headerHeight }}
              onScroll={follow}
            >
              {body}
            </LinkedScrollView>
          ) : (
            <ScrollViewElementWithScrollbar scrollRef={scroller} scrollViewConfig={{ ...settings, onScroll: ({ nativeEvent }) => follow(nativeEvent) }}>
              {body}
            </ScrollViewElementWithScrollbar>
          )}
        </ScrollNews>
      </LinearGradientWidget>
    </View>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1 },
  content: { paddingBottom: 5 },
  filled: { flexGrow: 1 },
});
