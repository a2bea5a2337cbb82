import { lazy, Suspense } from 'react';
import { PlatformUtility } from '../base/PlatformUtility';
import { useDataContext } from '../core/context/DataContext';
import { usePaymentContext } from '../core/providers/PaymentContext';

const CitiesMenu = lazy(() => import('../choices/cities/CitiesMenu'));
const MetaDataComponent = lazy(() => import('./MetaDataComponent'));
const PaymentModal = lazy(() => import('../checkout/PaymentModal'));

/** What stands beside the stack and needs its container. Each is fetched when it is first needed. */
export function Overlays() {
  const openCity = useDataContext((data) => data.openCity);
  const { visible } = usePaymentContext();
  return (
    <Suspense fallback={null}>
      {PlatformUtility.isWeb() && <MetaDataComponent />}
      {openCity && <CitiesMenu />}
      {visible && <PaymentModal />}
    </Suspense>
  );
}
