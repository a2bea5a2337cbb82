/*
 * Links the network watcher to a connection follower, whose two callbacks warn the viewer or
 * reload the data. The store's flag goes down here with each report of a loss, but goes up only in
 * the follower's callback.
 */
import { useEffect, useRef } from 'react';
import { PlatformUtility } from '../../base/PlatformUtility';
import { RouteNames } from '../../base/RouteNames';
import { Toast } from '../../base/Toast';
import { network } from '../../platform/network';
import { DataContext } from '../context/DataContext';
import { followConnection } from './connection';

export interface NoInternetInfoProps {
  /** Reloads the lists that the rooms above keep. */
  reloadLists(): Promise<void>;
}

/** Draws nothing. Tells the viewer when the connection is lost, and freshens everything when it is back. */
export function NoInternetInfo({ reloadLists }: NoInternetInfoProps) {
  const reload = useRef(reloadLists);
  // The effect below runs once, so it reaches the newest function through this ref instead of
  // keeping the first one.
  reload.current = reloadLists;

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
        // One after the other: the sign-in is refreshed after the configuration has come, and the
        // lists load last. If one step rejects, the later ones don't run.
        await getConfigData();
        await refreshUserAuth();
        await reload.current();
      },
    });
    const unwatch = network.watch((connected) => {
      if (!connected) DataContext.get().toggleInternetConnection(false);
      connection.report(connected);
    });
    // Reports are cut off first, so none comes in after the follower has stopped.
    return () => {
      unwatch();
      connection.stop();
    };
  }, []);

  return null;
}
