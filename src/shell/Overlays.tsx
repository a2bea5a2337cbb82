import { lazy, Suspense } from 'react';
import { PlatformUtility } from '../base/PlatformUtility';
import { useDataContext } from '../core/context/DataContext';
import { useThemeConfig } from '../core/hooks/ThemeHooks';
import { usePaymentContext } from '../core/providers/PaymentContext';

const AdultContentModal = lazy(() => import('./AdultContentModal'));
const CitiesMenu = lazy(() => import('../choices/cities/CitiesMenu'));
const PaymentModal = lazy(() => import('../checkout/PaymentModal'));

/** The page came with the right words in its head: they matter again when the viewer moves on. */
const HEAD_DELAY = 2000;
const MetaDataComponent = lazy(async () => {
  await new Promise((resolve) => setTimeout(resolve, HEAD_DELAY));
  return import('./MetaDataComponent');
});

/** What stands beside the stack and needs its container. Each is fetched when it is first needed. */
export function Overlays() {
  const openCity = useDataContext((data) => data.openCity);
  const isForAdults = useThemeConfig().adultAppConfig?.enabled;
  const { visible } = usePaymentContext();
  return (
    <>
      <Suspense fallback={null}>{PlatformUtility.isWeb() && <MetaDataComponent />}</Suspense>
      <Suspense fallback={null}>
        {isForAdults && <AdultContentModal />}
        {openCity && <CitiesMenu />}
        {visible && <PaymentModal />}
      </Suspense>
    </>
  );
}
