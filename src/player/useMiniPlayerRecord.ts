import { useEffect, useRef } from 'react';
import { PlatformUtility } from '../base/PlatformUtility';
import { DataContext } from '../core/context/DataContext';
import type { PlayerParams } from './choosePlayer';

/** Notes in the context what was played last, where the caller wants that. There is no small player for films today. */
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
