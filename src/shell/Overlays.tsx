import { lazy, Suspense } from 'react';
import { PlatformUtility } from '../base/PlatformUtility';
import { useDataContext } from '../core/context/DataContext';
import { useThemeConfig } from '../core/hooks/ThemeHooks';
import { usePaymentContext } from '../core/providers/PaymentContext';

const AdultContentModal = lazy(() => import('./AdultContentModal'));
const CitiesMenu = lazy(() => import('../choices/cities/CitiesMenu'));
const MetaDataComponent = lazy(() => import('./MetaDataComponent'));
const PaymentModal = lazy(() => import('../checkout/PaymentModal'));

/** What stands beside the stack and needs its container. Each is fetched when it is first needed. */
export function Overlays() {
  const openCity = useDataContext((data) => data.openCity);
  const isForAdults = useThemeConfig().adultAppConfig?.enabled;
  const { visible } = usePaymentContext();
  return (
    <Suspense fallback={null}>
      {PlatformUtility.isWeb() && <MetaDataComponent />}
      {isForAdults && <AdultContentModal />}
      {openCity && <CitiesMenu />}
      {visible && <PaymentModal />}
    </Suspense>
  );
}
