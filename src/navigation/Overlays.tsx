import { lazy, Suspense } from 'react';
import { PlatformUtility } from '../base/PlatformUtility';
import { useDataContext } from '../core/context/DataContext';

const CitiesMenu = lazy(() => import('./cities/CitiesMenu'));

/** What lies over the stack and needs its container. Each is fetched when it first shows. */
export function Overlays() {
  const openCity = useDataContext((data) => data.openCity);
  return <Suspense fallback={null}>{openCity && PlatformUtility.isMobile() && <CitiesMenu />}</Suspense>;
}
