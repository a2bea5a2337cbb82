import { useEffect, useState } from 'react';
import { LinearGradientWidget } from '../../component/UI/gradient/LinearGradientWidget';
import { useThemeConfig } from '../../core/hooks/ThemeHooks';
import { PaymentUtility } from '../../core/utilities/PaymentUtility';
import { DeviceListUiComponent } from './DeviceListUiComponent';
import { useDevices } from './useDevices';

/** The devices on which an account is signed in: to look after them, or to make room for this one. */
export default function DevicesListScreen() {
  const list = useDevices();
  return (
    <LinearGradientWidget>
      <DeviceListUiComponent list={list} upgradePlanCardState={useUpgradeOffer()} />
    </LinearGradientWidget>
  );
}

/** Whether there is a bigger package to offer. */
function useUpgradeOffer() {
  const { loginMethod } = useThemeConfig();
  const [offered, setOffered] = useState(false);
  useEffect(() => {
    if (loginMethod === 'loginWithOTP') return;
    PaymentUtility.isUserPurchasedMaxGlobalPackage()
      .then((held) => setOffered(!held?.isMaxGlobalPackagePurchased))
      .catch((error) => console.error('Error checking global package:', error));
  }, [loginMethod]);
  return offered && loginMethod !== 'loginWithOTP';
}
