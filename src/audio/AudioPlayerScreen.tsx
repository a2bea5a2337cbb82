/*
 * Draws the audio page and lays the full view of the playing track over it when the window has no
 * side. The page data from useAudioPage goes to one of two layouts, or to NothingYet while a page
 * or preview is lacking. Purchase offers run beside this: a locked id in the player's store leads
 * to sign-in or to the payment modal, and the page is asked for again from there.
 */
import { useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import { Header } from '../chrome/header/Header';
import { LinearGradientWidget } from '../component/UI/gradient/LinearGradientWidget';
import { useIsSeen } from '../core/data/useIsSeen';
import { useIsDesktop } from '../core/form';
import { requireUser } from '../core/hooks/requireUser';
import { useHasSide } from '../core/hooks/useHasSide';
import { usePaymentContext } from '../core/providers/PaymentContext';
import { hiddenScreen } from '../platform/hiddenScreen';
import { useAppNavigation, useRouteParams } from '../routes/navigation';
import { RouteNames } from '../routes/RouteNames';
import { AudioPlayer, useAudioPlayer } from './AudioPlayer';
import { DesktopView } from './DesktopView';
import { MobileView } from './MobileView';
import { NothingYet } from './NothingYet';
import { NowPlaying } from './NowPlaying';
import { useAudioPage } from './useAudioPage';

/** What the player could not play without a purchase is offered here: to guests, signing in comes first. */
function useOffer(again: () => Promise<unknown>) {
  const { openPaymentModal } = usePaymentContext();
  const params = useRouteParams('music');
  const isSeen = useIsSeen();
  const locked = useAudioPlayer(({ locked }) => locked);
  useEffect(() => {
    // While the screen is out of sight the locked id is left in the store, and the effect runs
    // again once isSeen turns true.
    if (!locked || !isSeen) return;
    // Taken on both paths, guest or not; the id for the modal is still at hand in this closure.
    AudioPlayer.takeLocked();
    if (requireUser({ returnTo: { name: RouteNames.PODCAST_PLAYER, params } })) {
      openPaymentModal({ contentId: locked }, () => void again());
    }
  }, [locked, isSeen, params, openPaymentModal, again]);
}

/** The page of an album, or of a track with the list around it. */
export default function AudioPlayerScreen() {
  const navigation = useAppNavigation();
  const audio = useAudioPage(useRouteParams('music').id);
  const { page, preview, state, again } = audio;
  const isDesktop = useIsDesktop();
  const hasSide = useHasSide();
  // Both flags count: nowPlaying without a current track would hide the page under a NowPlaying
  // that draws nothing.
  const isFullView = useAudioPlayer(({ nowPlaying, current }) => nowPlaying && Boolean(current)) && !hasSide;
  useOffer(again);

  // The full view doesn't outlive its screen: the page is under it on the way back.
  useEffect(() => {
    const unsubscribe = navigation.addListener('blur', AudioPlayer.closeNowPlaying);
    return () => {
      // Leaving by unmount closes the view as well, whether or not a blur came first.
      unsubscribe();
      AudioPlayer.closeNowPlaying();
    };
  }, [navigation]);

  const Layout = hasSide ? DesktopView : MobileView;
  return (
    <LinearGradientWidget>
      <View {...(isFullView && hiddenScreen.props)} style={styles.page}>
        {isDesktop && !isFullView && <Header navigation={navigation} showChannelTabs={false} />}
        {page && preview ? <Layout {...audio} page={page} preview={preview} /> : <NothingYet state={state} again={again} />}
      </View>
      {isFullView && (
        <View style={StyleSheet.absoluteFill}>
          <NowPlaying />
        </View>
      )}
    </LinearGradientWidget>
  );
}

const styles = StyleSheet.create({ page: { flex: 1 } });
