import { useEffect, useEffectEvent } from 'react';
import { PlatformUtility } from '../base/PlatformUtility';
import { DataContext } from '../core/context/DataContext';
import type { PlayerParams } from './choosePlayer';

/** Notes in the context what was played last, where the caller wants that. There is no small player for films today. */
export function useMiniPlayerRecord({ contentUrl, video, playlist }: PlayerParams) {
  const note = useEffectEvent(() => {
    if (!contentUrl && !PlatformUtility.isIOS()) return;
    DataContext.get().setMiniPlayer({ show: true, video: video ?? null, playlist: playlist ?? null, currentTime: 0 });
  });
  useEffect(() => () => note(), []);
}
