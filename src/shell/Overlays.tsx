import { lazy, Suspense } from 'react';
import { useDataContext } from '../core/context/DataContext';
import { usePaymentContext } from '../core/providers/PaymentContext';

const CitiesMenu = lazy(() => import('../choices/cities/CitiesMenu'));
const PaymentModal = lazy(() => import('../checkout/PaymentModal'));

/** What lies over the stack and needs its container. Each is fetched when it first shows. */
export function Overlays() {
  const openCity = useDataContext((data) => data.openCity);
  const { visible } = usePaymentContext();
  return (
    <Suspense fallback={null}>
      {openCity && <CitiesMenu />}
      {visible && <PaymentModal />}
    </Suspense>
  );
}
