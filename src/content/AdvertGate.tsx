import { useEffect, useEffectEvent } from 'react';
import { StyleSheet, View } from 'react-native';
import { Spinner } from '../component/UI/spinner/Spinner';
import { AdMobUtility } from '../core/utilities/AdMobUtility';
import { adverts } from '../platform/adverts';
import { BackButton } from './buttons/BackButton';

const KEYWORDS = ['fashion', 'clothing'];

/** Stands before the page of an item that lives from adverts, until one was seen or none came. */
export function AdvertGate({ onPassed }: { onPassed: () => void }) {
  const pass = useEffectEvent(onPassed);
  useEffect(() => {
    let isLeft = false;
    const showOne = async () => {
      const unitId = AdMobUtility.getAdUnitIdByPlatform('interstitial');
      const advert = await adverts.load('interstitial', { unitId, keywords: KEYWORDS });
      // Whoever has left meanwhile must not find it over another screen.
      if (!isLeft) await advert?.show();
    };
    showOne()
      .catch((error: unknown) => console.error('Error in Loading InterstitialAds: ', error))
      .finally(() => !isLeft && pass());
    return () => {
      isLeft = true;
    };
  }, []);
  return (
    <View style={styles.place}>
      <BackButton />
      <Spinner visible />
    </View>
  );
}

const styles = StyleSheet.create({ place: { flex: 1 } });
