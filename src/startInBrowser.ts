import { startTransition } from 'react';
import { AppRegistry } from 'react-native';
import App from './App';
import { AppConstants } from './base/AppConstants';
import { preloadHeader } from './chrome/header/Header';
import { completeTheme } from './core/theme/deriveTheme';
import { ICON_FAMILIES, iconFonts } from './platform/iconFonts';
import { pageConfiguration } from './services/environment/pageConfiguration';
import { SCREENS } from './shell/screens';

AppRegistry.registerComponent(AppConstants.name, () => App);
const configuration = pageConfiguration();
// What fails now is fetched again when it is drawn.
if (configuration) {
  const theme = completeTheme(configuration.theme);
  preloadHeader(theme).catch(() => undefined);
  iconFonts.ready(ICON_FAMILIES[theme.icons ?? 0] ?? ICON_FAMILIES[0]).catch(() => undefined);
}
SCREENS.home.preload().catch(() => undefined);
// As a transition the first drawing stops now and then, for the browser to do something else.
startTransition(() => AppRegistry.runApplication(AppConstants.name, { rootTag: document.getElementById('root') }));
