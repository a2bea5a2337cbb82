import { useEffect, useRef } from 'react';
import { PlatformUtility } from '../base/PlatformUtility';
import { DataContext } from '../core/context/DataContext';
import type { PlayerParams } from './choosePlayer';

/** Hands the item over to the mini player when the screen closes, where its caller wants that. */
export function useMiniPlayerRecord(params: PlayerParams) {
  const latest = useRef(params);
  latest.current = params;
  useEffect(
    () => () => {
      const { contentUrl, video = null, playlist = null } = latest.current;
      if (contentUrl || PlatformUtility.isIOS()) DataContext.get().setMiniPlayer({ show: true, video, playlist, currentTime: 0 });
    },
    [],
  );
}
