/*
 * Asks for the viewer's consent over the home screen as long as the storage holds no `agePopUp`.
 * One effect reads the stored answer, another follows the navigation container's current route,
 * and the modal is drawn only when both call for it.
 */
import { NavigationContainerRefContext } from '@react-navigation/native';
import { use, useEffect, useState } from 'react';
import { AgeVerificationModal } from '../component/UI/modal/AgeVerificationModal';
import { pageHistory } from '../platform/pageHistory';
import { RouteNames } from '../routes/RouteNames';
import { NativeStorage } from '../services/store/NativeStorage';

/** Stands before the home screen of an app for adults, until the viewer has agreed once on this device. */
export default function AdultContentModal() {
  const container = use(NavigationContainerRefContext);
  // False until the storage has answered, so that a viewer who agreed earlier never sees the
  // question flash up.
  const [isAsked, setIsAsked] = useState(false);
  const [isHome, setIsHome] = useState(false);

  useEffect(() => {
    void NativeStorage.getItem('agePopUp').then((hasAgreed) => setIsAsked(!hasAgreed));
  }, []);
  useEffect(() => {
    const look = () => setIsHome(container?.getCurrentRoute()?.name === RouteNames.HOME);
    // The listener hears only of later changes, so the route already showing is read at once.
    look();
    return container?.addListener('state', look);
  }, [container]);

  if (!isAsked || !isHome) return null;
  const agree = async () => {
    await NativeStorage.setItem('agePopUp', true);
    setIsAsked(false);
  };
  // Declining stores nothing here, and `isAsked` stays true.
  return <AgeVerificationModal visible handleAgree={() => void agree()} handleDisagree={pageHistory.leave} />;
}
