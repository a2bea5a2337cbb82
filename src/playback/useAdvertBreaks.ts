import { useEffect, useRef } from 'react';
import { DataContext } from '../core/context/DataContext';
import { AdMobUtility } from '../core/utilities/AdMobUtility';
import { adverts } from '../platform/adverts';
import type { FullScreenAdvert } from '../platform/adverts/contract';
import { useAppNavigation } from '../routes/navigation';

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

interface Film {
  pause(): void;
  play(): void;
}

/**
 * While a film that lives from adverts plays, one fills the screen now and then, and the film waits for its end. None
 * appears once the player is left, however late it comes.
 */
export function useAdvertBreaks(isOn: boolean, film: Film) {
  const navigation = useAppNavigation();
  const latest = useRef(film);
  useEffect(() => {
    latest.current = film;
  });

  useEffect(() => {
    const { themeConfig, adMobAdInterval } = DataContext.get();
    if (!isOn || !themeConfig?.screens?.admobAds) return;
    let isOver = false;
    let timer: ReturnType<typeof setTimeout>;
    const showOne = async () => {
      const advert = await load(() => isOver);
      if (isOver) return;
      if (advert) {
        latest.current.pause();
        await advert.show().catch((error: unknown) => console.error('The advert could not be shown: ', error));
        if (isOver) return;
        latest.current.play();
      }
      wait();
    };
    const wait = () => {
      timer = setTimeout(() => void showOne(), adMobAdInterval * 1000);
    };
    const end = () => {
      isOver = true;
      clearTimeout(timer);
    };
    wait();
    const unsubscribe = navigation.addListener('blur', end);
    return () => {
      unsubscribe();
      end();
    };
  }, [isOn, navigation]);
}
