import { useEffect, useEffectEvent } from 'react';
import { pause } from '../base/pause';
import { PlatformUtility } from '../base/PlatformUtility';
import { Toast } from '../base/Toast';
import { Contained } from '../component/UI/Contained';
import { loadedPart, loadedScreen, MissingCode } from '../component/UI/loadedScreen';
import { DataContext, useDataContext } from '../core/context/DataContext';
import { useThemeConfig } from '../core/hooks/ThemeHooks';
import { usePaymentContext } from '../core/providers/PaymentContext';
import { RouteNames } from '../routes/RouteNames';
import { renewPage } from '../services/environment/renewPage';

const AdultContentModal = loadedPart(() => import('./AdultContentModal'));
const CitiesMenu = loadedScreen(() => import('../choices/cities/CitiesMenu'));
const PaymentModal = loadedScreen(() => import('../checkout/PaymentModal'));

/** The page came with the right words in its head: they matter again when the viewer moves on. */
const HEAD_DELAY = 2000;
const MetaDataComponent = loadedPart(async () => {
  await pause(HEAD_DELAY);
  return import('./MetaDataComponent');
});

/** What is asked for and does not arrive is closed again with a word, so that the next press is a new try. */
const giveUp = (close: () => void) => (error: unknown) => {
  Toast.showWarning('This page could not be opened');
  close();
  if (error instanceof MissingCode) void renewPage({ byItself: true });
};

/**
 * What was opened over a page goes with it: a notification or a link may open another one at any moment. The notice of a
 * lost connection is no such page.
 */
function useClosedWithPage(isOpen: boolean, onClose: () => void) {
  const close = useEffectEvent(onClose);
  useEffect(() => {
    if (!isOpen) return undefined;
    const navigation = DataContext.get().navigationRef.current;
    let page = navigation?.getCurrentRoute()?.key;
    return navigation?.addListener('state', () => {
      const now = navigation.getCurrentRoute();
      if (now?.name === RouteNames.NO_INTERNET) return;
      page ??= now?.key;
      if (now?.key !== page) close();
    });
  }, [isOpen]);
}

/**
 * What stands beside the stack and needs its container. Each is fetched when it is first needed; without a connection
 * one that doesn't arrive costs nothing but itself.
 */
export function Overlays() {
  const openCity = useDataContext((data) => data.openCity);
  const isForAdults = useThemeConfig().adultAppConfig?.enabled;
  const isConnected = useDataContext(({ internetConnected }) => internetConnected);
  const { visible, closePaymentModal } = usePaymentContext();
  useClosedWithPage(openCity, () => DataContext.get().setOpenCity(false));
  useClosedWithPage(visible, closePaymentModal);
  return (
    <>
      <Contained of={isConnected}>{PlatformUtility.isWeb() && <MetaDataComponent />}</Contained>
      <Contained of={isConnected}>{isForAdults && <AdultContentModal />}</Contained>
      <Contained of={openCity} onFailure={giveUp(() => DataContext.get().setOpenCity(false))}>
        {openCity && <CitiesMenu />}
      </Contained>
      <Contained of={visible} onFailure={giveUp(closePaymentModal)}>
        {visible && <PaymentModal />}
      </Contained>
    </>
  );
}
