import { useEffect } from 'react';
import { attempt } from '../../base/attempt';
import { PlatformUtility } from '../../base/PlatformUtility';
import { Toast } from '../../base/Toast';
import { DataContext } from '../../core/context/DataContext';
import { WatchLaterContext } from '../../core/lists/WatchLaterContext';
import { network } from '../../platform/network';
import { RouteNames } from '../../routes/RouteNames';
import { followConnection } from './connection';

/** A film that plays has some minutes in store, or lies on the phone, and its player says by itself when it stops. */
const STAYS_OPEN = new Set<string | undefined>([
  RouteNames.PLAYER,
  RouteNames.NEWS_LETTER_FULLSCREEN,
  RouteNames.LIVESTREAM_FULLSCREEN,
  RouteNames.OFFLINE_VIDEOS,
]);

/** Opens the notice as soon as nothing stands there that works without a connection. What comes back calls that off. */
function showNotice(): () => void {
  const navigation = DataContext.get().navigationRef.current;
  const show = () => {
    if (STAYS_OPEN.has(navigation?.getCurrentRoute()?.name)) return;
    stop?.();
    navigation?.navigate(RouteNames.NO_INTERNET);
  };
  const stop = navigation?.addListener('state', show);
  show();
  return () => stop?.();
}

/** Draws nothing. Tells the viewer when the connection is lost, and freshens everything when it is back. */
export function NoInternetInfo() {
  useEffect(() => {
    let stopWaiting = () => {};
    const connection = followConnection({
      lost() {
        if (PlatformUtility.isWeb()) Toast.showWarning('You are not connected to internet');
        stopWaiting = showNotice();
      },
      async back(announced) {
        stopWaiting();
        const { getConfigData, refreshUserAuth, toggleInternetConnection } = DataContext.get();
        if (announced) Toast.showInfo('You are back online');
        toggleInternetConnection(true);
        await getConfigData();
        await attempt('The session could not be read anew:', refreshUserAuth);
        await WatchLaterContext.get().fetchWatchLaterPlaylist();
      },
    });
    const unwatch = network.watch((connected) => {
      if (!connected) DataContext.get().toggleInternetConnection(false);
      connection.report(connected);
    });
    return () => {
      unwatch();
      connection.stop();
      stopWaiting();
    };
  }, []);

  return null;
}
