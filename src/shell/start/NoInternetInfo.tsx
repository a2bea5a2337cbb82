import { useEffect } from 'react';
import { PlatformUtility } from '../../base/PlatformUtility';
import { Toast } from '../../base/Toast';
import { DataContext } from '../../core/context/DataContext';
import { WatchLaterContext } from '../../core/lists/WatchLaterContext';
import { network } from '../../platform/network';
import { RouteNames } from '../../routes/RouteNames';
import { followConnection } from './connection';

/** Draws nothing. Tells the viewer when the connection is lost, and freshens everything when it is back. */
export function NoInternetInfo() {
  useEffect(() => {
    const connection = followConnection({
      lost() {
        if (PlatformUtility.isWeb()) Toast.showWarning('You are not connected to internet');
        DataContext.get().navigationRef.current?.navigate(RouteNames.NO_INTERNET);
      },
      async back(announced) {
        const { getConfigData, refreshUserAuth, toggleInternetConnection } = DataContext.get();
        if (announced) Toast.showInfo('You are back online');
        toggleInternetConnection(true);
        await getConfigData();
        await refreshUserAuth();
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
    };
  }, []);

  return null;
}
