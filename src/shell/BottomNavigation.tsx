import { type DocumentTitleOptions, NavigationContainer } from '@react-navigation/native';
import { use, useEffect, useLayoutEffect, useMemo, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import type { Edge } from 'react-native-safe-area-context';
import { eventBus } from '../base/eventBus';
import { pause } from '../base/pause';
import { PlatformUtility } from '../base/PlatformUtility';
import { SideRail } from '../chrome/menu/SideRail';
import { useBottomTabs } from '../chrome/tabs/useBottomTabs';
import { Notice } from '../component/UI/page/Notice';
import { DataContext, useDataContext } from '../core/context/DataContext';
import { useStatusBarHidden } from '../core/hooks/barVisibility';
import { ClearEdges, useEdges } from '../core/hooks/edges';
import { useInPieces } from '../core/hooks/useInPieces';
import { useAppTheme, useIsSidebarEnabled } from '../core/hooks/ThemeHooks';
import { errorReports } from '../platform/errorReports';
import { screenCapture } from '../platform/screenCapture';
import { splash } from '../platform/splash';
import { linkingConfig } from '../routes/addresses';
import { RouteNames } from '../routes/RouteNames';
import { reloadPage } from '../services/environment/pageConfiguration';
import { loadFirstChannel } from '../services/firstChannel';
import { Foot } from './Foot';
import { formatDocumentTitle } from './formatDocumentTitle';
import { Overlays } from './Overlays';
import { SCREENS, ScreenShapes } from './screens';
import { SilentTitle } from './SilentTitle';
import { createStackNavigator } from './StackNavigator';

/** Android hides the app from screenshots unless the theme allows them; iOS only when the theme forbids them. */
function useScreenCaptureRule() {
  const screenShots = useDataContext(({ themeConfig }) => themeConfig?.screenShots);
  useEffect(() => {
    if (PlatformUtility.isAndroid()) screenCapture.setBlocked(!screenShots);
    else if (PlatformUtility.isIOS() && screenShots === false) screenCapture.setBlocked(true);
  }, [screenShots]);
}

/** Where most visits go next. */
const LIKELY = [RouteNames.CONTENT, RouteNames.SEARCH, RouteNames.MORE, RouteNames.PLAYER, RouteNames.LOGIN] as const;
/** By then the first page is there. */
const WAIT = 5000;

/**
 * Home's code came with the app and is readied before the theme is there, so that both are drawn in one go. The
 * likely next screens follow later, one after the other, so that a press opens them at once.
 */
function usePreloadedScreens() {
  useEffect(() => {
    SCREENS.home.preload().catch(() => undefined);
    // Home's own rows go before it, and their first pictures.
    const end = eventBus.on('HOME_DRAWN', () => void pause(1000).then(ScreenShapes.preload));
    const timer = setTimeout(async () => {
      // A phone has the code of all screens: there the reels get ready.
      if (!PlatformUtility.isWeb()) return (await import('../reels/preCache/preCache')).preCache.start();
      await ScreenShapes.preload();
      for (const name of LIKELY) await SCREENS[name].preload().catch(() => undefined);
    }, WAIT);
    return () => {
      end();
      clearTimeout(timer);
    };
  }, []);
}

const PATIENCE = 6000;

/** Stands in for the app while its configuration has not come: nothing for a moment, then the way to another try. */
function Unconfigured() {
  const [isLate, setIsLate] = useState(false);
  useEffect(() => {
    const timer = setTimeout(() => setIsLate(true), PATIENCE);
    return () => clearTimeout(timer);
  }, []);
  // In a browser the configuration comes with the page.
  const retry = () => (PlatformUtility.isWeb() ? reloadPage() : void DataContext.get().getConfigData());
  return isLate ? <Notice onDark persistent text="The app could not be loaded." retry={retry} /> : null;
}

const SPLASH_TIME = PlatformUtility.isWeb() ? 500 : 1400;
/** So long, in milliseconds, the logo waits for home's first rows, which were asked for before the app was drawn. */
const LOGO_PATIENCE = 1500;

/** Other pages show by themselves what is on its way. */
async function hideSplash() {
  const isHome = DataContext.get().navigationRef.current?.getCurrentRoute()?.name === RouteNames.HOME;
  if (PlatformUtility.isWeb() && isHome) await Promise.race([loadFirstChannel(), pause(LOGO_PATIENCE)]);
  splash.hide();
}

/** An address that means nothing here gets a page that says so, and keeps its place in the browser's bar. */
const linking: typeof linkingConfig = {
  ...linkingConfig,
  getStateFromPath: (path, options) => linkingConfig.getStateFromPath(path, options) ?? { routes: [{ name: RouteNames.NOT_FOUND, path }] },
};

const Stack = createStackNavigator();
const screens = Object.entries(SCREENS).map(([name, screen]) => <Stack.Screen key={name} name={name} component={screen} />);
const documentTitle: DocumentTitleOptions = {
  formatter: (options, route) => formatDocumentTitle(options, route, DataContext.get()),
};

/** The navigation root: every route of the app in one stack, with the tab bar or the side rail beside it. */
export function BottomNavigation() {
  useScreenCaptureRule();
  usePreloadedScreens();
  // Counted from the first drawing: an ordinary effect comes much later on a slow phone.
  useLayoutEffect(() => {
    const timer = setTimeout(() => void hideSplash(), SPLASH_TIME);
    return () => clearTimeout(timer);
  }, []);
  const hasTheme = useDataContext(({ themeConfig }) => Boolean(themeConfig));
  return useInPieces(hasTheme) ? <Root /> : <Unconfigured />;
}

function Root() {
  const { navigationRef } = DataContext.get();
  const theme = useAppTheme();
  const bottomTabs = useBottomTabs();
  const hasRail = useIsSidebarEnabled();
  const [marginTop, clear] = useStatusBarRoom();

  return (
    <View style={hasRail ? styles.beside : styles.above}>
      <NavigationContainer
        ref={navigationRef}
        linking={linking}
        documentTitle={documentTitle}
        theme={theme}
        onReady={() => errorReports.watchNavigation(navigationRef)}
      >
        <Overlays />
        <ClearEdges value={clear}>
          <Stack.Navigator
            screenStyles={{ marginTop }}
            screenLayout={({ route, options, children }) => (
              <>
                <SilentTitle route={route} title={options.title} />
                {children}
              </>
            )}
            sideRail={({ routes, index }) => hasRail && <SideRail current={routes[index]!.name} />}
            foot={({ routes }) => <Foot routes={routes} {...bottomTabs} />}
          >
            {screens}
          </Stack.Navigator>
        </ClearEdges>
      </NavigationContainer>
    </View>
  );
}

/** Under a see-through status bar, screens are kept clear of it here, but for those that put a picture behind it. */
function useStatusBarRoom(): [height: number, clear: readonly Edge[]] {
  const { top } = useEdges();
  const clear = use(ClearEdges);
  const withTop = useMemo(() => [...clear, 'top' as const], [clear]);
  return useStatusBarHidden() ? [0, clear] : [top, withTop];
}

const styles = StyleSheet.create({
  above: { flex: 1 },
  beside: { flex: 1, flexDirection: 'row' },
});
