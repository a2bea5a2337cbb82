import { useCallback, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useConfiguration, useScreenEnabled } from '../../core/hooks/ThemeHooks';
import { AdMobUtility } from '../../core/utilities/AdMobUtility';
import { adverts } from '../../platform/adverts';

interface Props {
  /** One of the network's sizes; by default as wide as its place. */
  adType?: string;
  /** Told when none came. */
  onAdReceived?: (hasFailed: true) => void;
}

/** An advert among the rows. Where none comes it takes no room. */
export function BannerAds({ adType, onAdReceived }: Props) {
  const isOn = useScreenEnabled('admobAds');
  const hasUnits = Boolean(useConfiguration()?.adMobs);
  const [unitId] = useState(() => AdMobUtility.getAdUnitIdByPlatform('banner'));
  const [isCollapsed, setIsCollapsed] = useState(false);
  const onFailed = useCallback(() => {
    setIsCollapsed(true);
    onAdReceived?.(true);
  }, [onAdReceived]);

  if (!isOn || !hasUnits || isCollapsed) return null;
  return (
    <View style={styles.place}>
      <adverts.Banner unitId={unitId} size={adType} personalised onFailed={onFailed} />
    </View>
  );
}

const styles = StyleSheet.create({
  place: { minHeight: 50, margin: 2, marginBottom: 16, alignItems: 'center', justifyContent: 'center' },
});
