import { startTransition } from 'react';
import { AppRegistry } from 'react-native';
import App from './App';
import { AppConstants } from './base/AppConstants';
import { preloadHeader } from './chrome/header/Header';
import { completeTheme } from './core/theme/deriveTheme';
import { pageConfiguration } from './services/environment/pageConfiguration';
import { SCREENS } from './shell/screens';

AppRegistry.registerComponent(AppConstants.name, () => App);
const configuration = pageConfiguration();
// What fails now is fetched again when it is drawn.
if (configuration) preloadHeader(completeTheme(configuration.theme)).catch(() => undefined);
SCREENS.home.preload().catch(() => undefined);
// As a transition the first drawing stops now and then, for the browser to do something else.
startTransition(() => AppRegistry.runApplication(AppConstants.name, { rootTag: document.getElementById('root') }));
