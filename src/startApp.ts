import { AppRegistry } from 'react-native';
import App from './App';
import { AppConstants } from './base/AppConstants';
import { preloadHeader } from './chrome/header/Header';
import { completeTheme } from './core/theme/deriveTheme';
import { inBrowser } from './platform/target';
import { pageConfiguration } from './services/environment/pageConfiguration';
import { SCREENS } from './shell/screens';

export function startApp() {
  AppRegistry.registerComponent(AppConstants.name, () => App);
  if (!inBrowser) {
    // The generated phone projects ask for the root component by this name.
    AppRegistry.registerComponent('main', () => App);
    return;
  }
  const configuration = pageConfiguration();
  // What fails now is fetched again when it is drawn.
  if (configuration) preloadHeader(completeTheme(configuration.theme)).catch(() => undefined);
  SCREENS.home.preload().catch(() => undefined);
  AppRegistry.runApplication(AppConstants.name, { rootTag: document.getElementById('root') });
}
