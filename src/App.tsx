import { useEffect, useRef, useState } from 'react';
import { AppState, Dimensions } from 'react-native';
import { SafeAreaProvider } from 'react-native-safe-area-context';
import { eventBus } from './base/eventBus';
import { PlatformUtility } from './base/PlatformUtility';
import type { ToasterHandle } from './base/Toast';
import { loadedPart } from './component/UI/loadedScreen';
import { Toaster } from './component/UI/toast/Toaster';
import { DataContextProvider } from './core/context/DataContextProvider';
import { ContinueWatchingContextProvider } from './core/lists/ContinueWatchingContext';
import { WatchLaterContextProvider } from './core/lists/WatchLaterContext';
import { DimensionsProvider } from './core/providers/DimensionsProvider';
import { PaymentContextProvider } from './core/providers/PaymentContext';
import { QuestionsContextProvider } from './core/providers/QuestionsContext';
import { errorReports } from './platform/errorReports';
import { pageHistory } from './platform/pageHistory';
import { splash } from './platform/splash';
import { strayPresses } from './platform/strayPresses';
import { inBrowser } from './platform/target';
import { pose } from './playback/usePose';
import { stay } from './services/base/stay';
import { DeviceUtility } from './services/DeviceUtility';
import { outbox } from './services/outbox';
import { NativeStorage } from './services/store/NativeStorage';
import { PAYMENTS_KEY } from './services/store/storageKeys';
import { signOnAtStart } from './session/sso/atStart';
import { BottomNavigation } from './shell/BottomNavigation';
import { ScreenBoundary } from './shell/ScreenBoundary';
import { AppLoader } from './shell/start/AppLoader';
import { DynamicStatusBar } from './shell/start/DynamicStatusBar';
import { DynamicStatusBarIcon } from './shell/start/DynamicStatusBarIcon';
import { NoInternetInfo } from './shell/start/NoInternetInfo';
import { nameReportedUser } from './shell/start/reportedUser';

const OnPhones = loadedPart(() => import('./shell/start/OnPhones'));

errorReports.start();
splash.keep();
strayPresses.guard();
pageHistory.guard();

/** Payments that the last run, or the viewer's last stay, left in the middle. What asks about them comes only when there are any. */
async function resumePayments() {
  try {
    const kept = await NativeStorage.getItem<{ state?: string }[]>(PAYMENTS_KEY);
    const isAnyUnderWay = Array.isArray(kept) && kept.some((payment) => payment?.state !== 'ordered');
    if (isAnyUnderWay) await (await import('./payments/earlierPayments')).resumePayments();
  } catch (error) {
    console.error('error while resuming payments: ', error);
  }
}

/** A payment goes with its buyer: whoever comes next may look into a browser's storage. */
async function forgetPayments() {
  if (await NativeStorage.getItem(PAYMENTS_KEY)) await (await import('./payments/earlierPayments')).forgetPayments();
}

/** At the latest: in a browser the logo waits for home's first rows. */
const SPLASH_TIME = inBrowser ? 2500 : 1400;
/** A page has no edges to keep clear of: nothing needs to be measured before the app is drawn. */
const safeArea = () =>
  inBrowser ? { frame: { x: 0, y: 0, ...Dimensions.get('window') }, insets: { top: 0, right: 0, bottom: 0, left: 0 } } : null;
const forgetCountry = () => NativeStorage.removeItem('country-from-ip');

/** Work of the whole run: done once, undone when the app is taken down. */
function useAppRun() {
  useEffect(() => {
    void forgetCountry();
    // Whoever comes back may have travelled.
    const appState = AppState.addEventListener('change', (state) => {
      if (state === 'background' || state === 'inactive') void forgetCountry();
    });
    const endOutbox = outbox.follow();
    // An interrupted download goes on by itself, and what a television plays ends with its viewer.
    if (PlatformUtility.isNative())
      void Promise.all([import('./downloads/downloads'), import('./content/cast/castSession')]).catch(() => undefined);
    void nameReportedUser();
    const endNaming = stay.onEnd(() => void nameReportedUser());
    void resumePayments();
    const endResuming = eventBus.on('LOGIN', () => void resumePayments());
    const endForgetting = stay.onEnd(
      () => void forgetPayments().catch((error) => console.error('error while forgetting payments: ', error)),
    );
    errorReports.setCrashCollection(false).catch((error) => console.warn('Crash collection stays on:', error));
    const timer = setTimeout(splash.hide, SPLASH_TIME);
    pose.turn('portrait');
    return () => {
      appState.remove();
      endOutbox();
      endResuming();
      endForgetting();
      endNaming();
      clearTimeout(timer);
      void DeviceUtility.setDeviceInfo();
      if (PlatformUtility.isNative()) void import('./content/cast/castSession').then(({ endCast }) => endCast());
    };
  }, []);
}

/** The screens with what lies over them. */
function Stage() {
  const toaster = useRef<ToasterHandle>(null);
  return (
    <DynamicStatusBar>
      <DynamicStatusBarIcon />
      <BottomNavigation />
      <Toaster ref={toaster} />
    </DynamicStatusBar>
  );
}

function App() {
  useAppRun();
  const [firstSafeArea] = useState(safeArea);
  return (
    <errorReports.TouchBoundary>
      <DataContextProvider signOn={signOnAtStart}>
        <PaymentContextProvider>
          <DimensionsProvider>
            <QuestionsContextProvider>
              <ContinueWatchingContextProvider>
                <WatchLaterContextProvider>
                  <SafeAreaProvider initialMetrics={firstSafeArea}>
                    <ScreenBoundary>
                      <Stage />
                    </ScreenBoundary>
                    {PlatformUtility.isNative() && <OnPhones />}
                  </SafeAreaProvider>
                  <NoInternetInfo />
                </WatchLaterContextProvider>
              </ContinueWatchingContextProvider>
              <AppLoader />
            </QuestionsContextProvider>
          </DimensionsProvider>
        </PaymentContextProvider>
      </DataContextProvider>
    </errorReports.TouchBoundary>
  );
}

export default errorReports.wrap(App);
