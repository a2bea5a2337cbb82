import { PlatformUtility } from '../../base/PlatformUtility';
import { AppOpenAds } from './AppOpenAds';
import { Facebook } from './Facebook';
import { InAppUpdateComponent } from './InAppUpdateComponent';

/** What an app from a store does when it starts, and a page has no use for. */
export default function OnPhones() {
  return (
    <>
      {PlatformUtility.isAndroid() && <Facebook />}
      <AppOpenAds />
      <InAppUpdateComponent />
    </>
  );
}
