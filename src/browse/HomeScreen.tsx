/*
 * Draws the app's front page around one piece of state, the channel that the top bar has chosen.
 * The Header calls changeChannel, the id goes to useRecord, and the playlists that come back go to
 * ChannelBody; until then RowShapes hold the room. The same header and body go into one of two
 * layouts: a bar that slides away over a linked scroll view, or a plain bar above an ordinary one.
 * Both layouts hand their scroll offset to the shared news object, whose view ref also lets
 * changeChannel scroll back to the top.
 */
import { useCallback, useEffect, useMemo, useRef, useState } from 'react';
import { RefreshControl, StyleSheet, View, type NativeScrollEvent } from 'react-native';
import { eventBus } from '../base/eventBus';
import { PlatformUtility } from '../base/PlatformUtility';
import { Footer } from '../chrome/footer/Footer';
import { Header } from '../chrome/header/Header';
import { HomeChannel } from '../chrome/header/useTopChannels';
import { LinearGradientWidget } from '../component/UI/gradient/LinearGradientWidget';
import { loadedPart } from '../component/UI/loadedScreen';
import { ScrollViewElementWithScrollbar } from '../component/UI/ScrollViewElementWithScrollbar';
import { DataContext } from '../core/context/DataContext';
import { refreshChannels } from '../core/data/channels';
import { useRecord } from '../core/data/useRecord';
import { useIsDesktop } from '../core/form';
import { useEdges } from '../core/hooks/edges';
import { useHideStatusBar, useThemeConfig } from '../core/hooks/ThemeHooks';
import { createScrollLink, LinkedScrollView } from '../platform/scrollLink';
import { useAppNavigation } from '../routes/navigation';
import { createScrollNews, ScrollNews } from '../rows/ScrollNews';
import { useAfter } from '../core/hooks/useAfter';
import { useInPieces } from '../core/hooks/useInPieces';
import type { PlaylistRecord } from '../services/records';
import { ChannelBody } from './ChannelBody';
import { HideableHeader } from './home/HideableHeader';
import { RowShapes } from './home/RowShapes';
import { reloadApp } from './home/reloadApp';
import { useFirstTab } from './home/useFirstTab';
import { useHomeEffects } from './home/useHomeEffects';
import { channel } from './queries';

/** Fetched only by the phones of customers who take films from their viewers. */
const UploadButton = loadedPart(() => import('../reactions/UploadButton'));

/**
 * One shared array, so that renders without data hand down the same list and nothing that compares
 * playlists by identity sees a change.
 */
const NO_ROWS: readonly PlaylistRecord[] = [];

/** The app's front page: the rows of the channel that the top bar has chosen. */
export default function HomeScreen() {
  const isDesktop = useIsDesktop();
  const { top } = useEdges();
  const navigation = useAppNavigation();
  const { autoHideHeader, contentUploadButton, transparentStatusBar } = useThemeConfig();
  const givesWay = useFirstTab();
  /** Nothing until the top bar has chosen; without an id when there turns out to be no channel at all. */
  const [chosen, setChosen] = useState<{ id?: string }>();
  // Without an id no record is asked for. The state then says nothing about a channel, so isBusy
  // looks at chosen before it looks at state.
  const { data, state, again } = useRecord(chosen?.id ? channel(chosen.id) : undefined);
  const playlists = data?.playlists ?? NO_ROWS;
  const [refreshing, setRefreshing] = useState(false);
  // A ref, since changeChannel has to read and set it without causing a render or becoming a new
  // function.
  const isChosen = useRef(false);
  // State without a setter: createScrollNews runs for the first render, and the same object then
  // serves the screen for as long as it is mounted. The link below is kept the same way.
  const [news] = useState(createScrollNews);
  const [link] = useState(createScrollLink);
  // Measured by HideableHeader through onLayout, so it is 0 until the first layout. It comes back
  // as the top padding of the linked scroll view.
  const [headerHeight, setHeaderHeight] = useState(0);
  useHideStatusBar();
  useHomeEffects();

  const changeChannel = useCallback(
    (id: string | undefined) => {
      // The first one finds home at its top. To say so would cost a slow phone a layout.
      if (isChosen.current) news.view.current?.scrollTo({ y: 0, animated: false });
      isChosen.current = true;
      setChosen({ id });
    },
    [news],
  );
  // Without a channel the list of them is what failed; when it comes, the top bar chooses.
  const retry = useCallback(() => (chosen?.id ? again() : refreshChannels()), [chosen?.id, again]);

  const refresh = async () => {
    // Offline, a pull ends here before refreshing is set, so the rows on the screen stay as they
    // are.
    if (!DataContext.get().internetConnected) return;
    setRefreshing(true);
    // The app's data and the channel's rows are fetched side by side, and the spinner stays until
    // both are done.
    await Promise.all([reloadApp(true), again()]);
    setRefreshing(false);
  };

  const follow = ({ contentOffset }: NativeScrollEvent) => news.scrolled(contentOffset.y);
  const hides = Boolean(autoHideHeader) && !PlatformUtility.isWeb();
  // With chosen undefined the page is busy. With { id: undefined } it is ready at once and
  // ChannelBody gets no rows. With an id it is ready as soon as state is no longer 'loading', so a
  // failed channel also reaches ChannelBody, together with retry.
  const isBusy = !useInPieces(Boolean(chosen) && (!chosen?.id || state !== 'loading'));
  // Its code would come before the rows above it.
  const hasFooter = useAfter(!isBusy) && isDesktop && !isBusy;

  // Sent each time the page goes from busy to drawn, so a later change of channel that has to load
  // sends it again.
  useEffect(() => {
    if (!isBusy) eventBus.emit('HOME_DRAWN');
  }, [isBusy]);

  // While its inputs stay the same this is the same element, so React can pass over the top bar
  // when refreshing, data or headerHeight changes. That rests on changeChannel being stable, which
  // it is because news never changes.
  const header = useMemo(
    () => (
      <>
        {top > 0 && <View style={{ height: top }} />}
        <Header navigation={navigation} changeChannel={changeChannel} showChannelTabs saveHomeChannelId={() => undefined} />
      </>
    ),
    [navigation, changeChannel, top],
  );
  const body = (
    <>
      {isBusy ? (
        <RowShapes />
      ) : (
        <ChannelBody
          isHome
          key={chosen?.id}
          playlists={playlists}
          retry={retry}
          isUnderStatusBar={PlatformUtility.isIOS() && Boolean(transparentStatusBar)}
        />
      )}
      {hasFooter && <Footer />}
    </>
  );

  // This return has to stay below the hooks: React needs them in the same order in each render,
  // whether or not the screen gives way.
  if (givesWay) {
    return (
      <LinearGradientWidget>
        <RowShapes />
      </LinearGradientWidget>
    );
  }

  // Shared by both scroll views. The linked one sets contentContainerStyle again after the spread,
  // and that order lets its version with the header's padding win. The spinner sits lower when the
  // bar hides, since the bar then lies over the top of the scroll view.
  const settings = {
    automaticallyAdjustContentInsets: false,
    showsVerticalScrollIndicator: false,
    showsHorizontalScrollIndicator: false,
    scrollEventThrottle: 16,
    contentContainerStyle: styles.content,
    refreshControl: PlatformUtility.isNative() ? (
      <RefreshControl refreshing={refreshing} onRefresh={() => void refresh()} progressViewOffset={hides ? 150 : 50} />
    ) : undefined,
  };

  return (
    <View style={styles.screen}>
      <LinearGradientWidget>
        <ScrollNews value={news}>
          <HomeChannel value={chosen}>
            {hides ? (
              <HideableHeader link={link} height={headerHeight} onHeight={setHeaderHeight}>
                {header}
              </HideableHeader>
            ) : (
              header
            )}
          </HomeChannel>
          {hides ? (
            <LinkedScrollView
              {...settings}
              ref={news.view}
              link={link}
              bounces={!PlatformUtility.isIOS()}
              contentContainerStyle={[styles.content, { paddingTop: headerHeight }]}
              onScroll={follow}
            >
              {body}
            </LinkedScrollView>
          ) : (
            <ScrollViewElementWithScrollbar
              scrollRef={news.view}
              scrollViewConfig={{ ...settings, onScroll: ({ nativeEvent }) => follow(nativeEvent) }}
            >
              {body}
            </ScrollViewElementWithScrollbar>
          )}
        </ScrollNews>
        {contentUploadButton && PlatformUtility.isNative() && <UploadButton home />}
      </LinearGradientWidget>
    </View>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1 },
  // Where there is little to show, the footer still lies at the window's foot.
  content: { flexGrow: 1, paddingBottom: 5 },
});
