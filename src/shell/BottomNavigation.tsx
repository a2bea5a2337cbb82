import { NavigationContainer, type DocumentTitleOptions } from '@react-navigation/native';
import { useLayoutEffect } from 'react';
import { StatusBar, StyleSheet, View } from 'react-native';
import { PlatformUtility } from '../base/PlatformUtility';
import { SideRail } from '../chrome/menu/SideRail';
import { useBottomTabs } from '../chrome/tabs/useBottomTabs';
import { DataContext, useDataContext } from '../core/context/DataContext';
import { useStatusBarHidden } from '../core/hooks/barVisibility';
import { useAppTheme, useIsSidebarEnabled, useThemeConfig } from '../core/hooks/ThemeHooks';
import { errorReports } from '../platform/errorReports';
import { splash } from '../platform/splash';
import { linkingConfig } from '../routes/addresses';
import { Foot } from './Foot';
import { formatDocumentTitle } from './formatDocumentTitle';
import { Overlays } from './Overlays';
import { SCREENS } from './screens';
import { createStackNavigator } from './StackNavigator';
import { Unconfigured } from './Unconfigured';
import { usePreloadedScreens } from './usePreloadedScreens';
import { useScreenCaptureRule } from './useScreenCaptureRule';

const SPLASH_TIME = PlatformUtility.isWeb() ? 500 : 1400;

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
    const timer = setTimeout(splash.hide, SPLASH_TIME);
    return () => clearTimeout(timer);
  }, []);
  const hasTheme = useDataContext(({ themeConfig }) => Boolean(themeConfig));
  return hasTheme ? <Root /> : <Unconfigured />;
}

function Root() {
  const { navigationRef } = DataContext.get();
  const theme = useAppTheme();
  const tabs = useBottomTabs();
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
          screenStyles={{ marginTop: useStatusBarRoom() }}
          sideRail={({ routes, index }) => hasRail && <SideRail current={routes[index]!.name} />}
          foot={({ routes }) => <Foot routes={routes} tabs={tabs} />}
        >
          {screens}
        </Stack.Navigator>
      </NavigationContainer>
    </View>
  );
}

/** Screens that reach up behind a see-through status bar keep clear of it while it shows. */
function useStatusBarRoom(): number {
  const { transparentStatusBar } = useThemeConfig();
  const isHidden = useStatusBarHidden();
  return PlatformUtility.isNative() && transparentStatusBar && !isHidden ? (StatusBar.currentHeight ?? 0) : 0;
}

const styles = StyleSheet.create({
  above: { flex: 1 },
  beside: { flex: 1, flexDirection: 'row' },
});
