/*
 * Draws the app's frame: a navigation container that holds the overlays and the stack, to which
 * the tab bar and the side rail are handed as render functions. The exported component runs what
 * is needed with or without a theme, such as the splash timer, and then picks the real root or the
 * unconfigured page. The root works out once whether a tab bar shows and gives the answer to both
 * the screen styles and the bar, so that the two agree.
 */
import { NavigationContainer, type DocumentTitleOptions } from '@react-navigation/native';
import { useLayoutEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import { PlatformUtility } from '../base/PlatformUtility';
import { Contained } from '../component/UI/Contained';
import { DataContext, useDataContext } from '../core/context/DataContext';
import { useBottomBarHidden } from '../core/hooks/barVisibility';
import { useAppTheme, useIsSidebarEnabled } from '../core/hooks/ThemeHooks';
import { errorReports } from '../platform/errorReports';
import { splash } from '../platform/splash';
import { useCityAvailability } from './cities/cityList';
import { formatDocumentTitle } from './links/formatDocumentTitle';
import { linkingConfig } from './links/linkingConfig';
import { SideRail } from './menu/SideRail';
import { Overlays } from './Overlays';
import { MAIN_SCREENS } from './routes';
import { createStackNavigator } from './StackNavigator';
import { BottomBar } from './tabs/BottomBar';
import { useBottomTabs } from './tabs/useBottomTabs';
import { Unconfigured } from './Unconfigured';
import { usePreloadedScreens } from './usePreloadedScreens';
import { useScreenCaptureRule } from './useScreenCaptureRule';
import { useScreenStyles } from './useScreenStyles';

/**
 * Milliseconds from the first layout effect until the splash is hidden.
 */
const SPLASH_TIME = PlatformUtility.isWeb() ? 500 : 1400;

const Stack = createStackNavigator();
/**
 * Built once when the module loads, so the stack gets the same elements at each render of the
 * root.
 */
const screens = MAIN_SCREENS.map(({ name, screen }) => <Stack.Screen key={name} name={name} component={screen} />);
const documentTitle: DocumentTitleOptions = {
  // The container calls this outside a component's render, where no hook may run, so the context
  // is read directly at that moment.
  formatter: (options, route) => formatDocumentTitle(options, route, DataContext.get()),
};

/** The navigation root: every route of the app in one stack, with the tab bar or the side rail beside it. */
export function BottomNavigation() {
  useScreenCaptureRule();
  usePreloadedScreens();
  // Counted from the first drawing: an ordinary effect comes much later on a slow phone.
  useLayoutEffect(() => {
    const timer = setTimeout(splash.hide, SPLASH_TIME);
    return () => clearTimeout(timer);
  }, []);
  // Only the presence of a theme counts here. The root mounts when one arrives, and its hooks, the
  // request for cities among them, first run then.
  const hasTheme = useDataContext(({ themeConfig }) => Boolean(themeConfig));
  return hasTheme ? <Root /> : <Unconfigured />;
}

function Root() {
  const { navigationRef, bottomNavigation } = useDataContext(({ navigationRef, themeConfig }) => ({
    navigationRef,
    bottomNavigation: themeConfig?.bottomNavigation,
  }));
  const theme = useAppTheme();
  const tabs = useBottomTabs();
  useCityAvailability();
  // The hook must stay first in this chain: behind a condition that can be false it would be
  // skipped in some renders, which React forbids. An undefined `bottomNavigation` still shows the
  // bar; false, or an empty list of tabs, takes it away.
  const hasTabBar = !useBottomBarHidden() && bottomNavigation !== false && tabs.length > 0;
  const screenStyles = useScreenStyles(hasTabBar);
  const hasRail = useIsSidebarEnabled();

  return (
    <View style={hasRail ? styles.beside : styles.above}>
      <NavigationContainer
        ref={navigationRef}
        linking={linkingConfig}
        documentTitle={documentTitle}
        theme={theme}
        onReady={() => errorReports.watchNavigation(navigationRef)}
      >
        <Overlays />
        <Stack.Navigator
          screenStyles={screenStyles}
          sideRail={({ routes, index }) => hasRail && <SideRail current={routes[index]!.name} />}
          tabBar={({ routes }) =>
            hasTabBar && (
              <Contained of={tabs}>
                <BottomBar routes={routes} tabs={tabs} />
              </Contained>
            )
          }
        >
          {screens}
        </Stack.Navigator>
      </NavigationContainer>
    </View>
  );
}

const styles = StyleSheet.create({
  above: { flex: 1 },
  beside: { flex: 1, flexDirection: 'row' },
});
