/*
 * Wraps the donation sheet in a page that takes its request from the route and adds a header on
 * narrow screens. A request without a content id sends the viewer home instead.
 */
import { useEffect } from 'react';
import { PlatformUtility } from '../../base/PlatformUtility';
import { LinearGradientWidget } from '../../component/UI/gradient/LinearGradientWidget';
import { ScreenHeader } from '../../component/UI/header/ScreenHeader';
import { resetTo } from '../../core/context/resetTo';
import { useIsDesktop } from '../../core/form';
import { useAlias } from '../../core/hooks/ThemeHooks';
import { NavigationUtility } from '../../core/utilities/NavigationUtility';
import { useAppNavigation, useRouteParams } from '../../routes/navigation';
import { RouteNames } from '../../routes/RouteNames';
import DonationScreen from './DonationScreen';

/** The donation sheet as a page with an address of its own. */
export default function DonationsScreen() {
  const isDesktop = useIsDesktop();
  const navigation = useAppNavigation();
  const request = useRouteParams('donations');
  const alias = useAlias();
  // Given to the sheet for when paying is over; outside a browser it does nothing.
  const leave = () => {
    if (PlatformUtility.isWeb()) NavigationUtility.goBack(navigation);
  };
  // A link without a title has nobody to give to.
  const isEmpty = !request.contentId;
  // Navigation has to wait for an effect, since it may not happen while rendering; until it does,
  // the page renders nothing.
  useEffect(() => {
    if (isEmpty) resetTo({ name: RouteNames.HOME });
  }, [isEmpty]);
  if (isEmpty) return null;
  return (
    <LinearGradientWidget>
      {!isDesktop && <ScreenHeader title={alias('donation')} />}
      <DonationScreen request={request} afterwards={leave} />
    </LinearGradientWidget>
  );
}
