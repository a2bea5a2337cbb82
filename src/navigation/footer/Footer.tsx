import { lazy, Suspense } from 'react';
import { useThemeConfig } from '../../core/hooks/ThemeHooks';

const Footer0 = lazy(() => import('./Footer0'));
const Footer1 = lazy(() => import('./Footer1'));

/** The end of a desktop's home page, in the look that the theme picks. */
export function Footer() {
  const { footer } = useThemeConfig();
  return <Suspense fallback={null}>{footer === 1 ? <Footer1 /> : <Footer0 />}</Suspense>;
}
