import { lazy, Suspense } from 'react';

const FooterLayout = lazy(() => import('./FooterLayout'));

/** The end of a desktop's home page. It is fetched when the page above it is there. */
export const Footer = () => (
  <Suspense fallback={null}>
    <FooterLayout />
  </Suspense>
);
