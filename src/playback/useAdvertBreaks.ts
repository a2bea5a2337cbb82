import { useCallback, useEffect, useRef, type RefObject } from 'react';
import { pause } from '../base/pause';
import { DataContext } from '../core/context/DataContext';
import { AdMobUtility } from '../core/utilities/AdMobUtility';
import { adverts } from '../platform/adverts';
import type { FullScreenAdvert } from '../platform/adverts/contract';
import { useAppNavigation } from '../routes/navigation';
import type { PlayerControl } from './hosted/HostedPlayer';

const TRIES = 4;

/** After a first failure the network is asked for adverts of the lesser kind. */
async function load(isOver: () => boolean): Promise<FullScreenAdvert | null> {
  for (let tries = 0; tries < TRIES && !isOver(); tries += 1) {
    const kind = tries ? 'rewarded-interstitial' : 'rewarded';
    try {
      return await adverts.load(kind, { unitId: AdMobUtility.getAdUnitIdByPlatform(kind), personalised: true });
    } catch (error) {
      console.error('No advert came: ', error);
    }
  }
  return null;
}

/** A film moves on by less than this between two reports; the viewer's own jumps are longer. */
const STEP = 9;
/** A film that is being paused tells its place first, and then that it has stopped. */
const DOUBT = 300;

/**
 * While a film that lives from adverts plays, one fills the screen now and then, and the film waits for its end. None
 * appears once the player is left, however late it comes. Hears where the film is, in seconds: only what was seen of it
 * counts, and only a film that moves is interrupted. One that its viewer has paused would else begin by itself.
 */
export function useAdvertBreaks(isOn: boolean, player: RefObject<PlayerControl | null>): (position: number) => void {
  const navigation = useAppNavigation();
  const follow = useRef<(position: number) => void>(undefined);

  useEffect(() => {
    const { themeConfig, adMobAdInterval } = DataContext.get();
    if (!isOn || !themeConfig?.screens?.admobAds) return;
    let isOver = false;
    let isBusy = false;
    let advert: FullScreenAdvert | null = null;
    let seen = 0;
    let last = 0;

    const fetchOne = async () => {
      isBusy = true;
      advert = await load(() => isOver);
      isBusy = false;
      seen = 0;
    };
    const showOne = async (shown: FullScreenAdvert) => {
      isBusy = true;
      await pause(DOUBT);
      if (!isOver && !player.current?.isPaused) {
        advert = null;
        player.current?.pause();
        await shown.show().catch((error: unknown) => console.error('The advert could not be shown: ', error));
        if (!isOver) player.current?.play();
      }
      isBusy = false;
    };
    follow.current = (position) => {
      const step = position - last;
      last = position;
      if (isOver || isBusy || step <= 0 || step > STEP) return;
      seen += step;
      if (advert) void showOne(advert);
      else if (seen >= adMobAdInterval) void fetchOne();
    };

    const end = () => {
      isOver = true;
    };
    const unsubscribe = navigation.addListener('blur', end);
    return () => {
      unsubscribe();
      end();
    };
  }, [isOn, player, navigation]);
  return useCallback((position) => follow.current?.(position), []);
}
