import { AppRegistry } from 'react-native';
import App from './App';
import { AppConstants } from './base/AppConstants';
import { inBrowser } from './platform/target';

export function startApp() {
  AppRegistry.registerComponent(AppConstants.name, () => App);
  if (inBrowser) AppRegistry.runApplication(AppConstants.name, { rootTag: document.getElementById('root') });
  // The generated phone projects ask for the root component by this name.
  else AppRegistry.registerComponent('main', () => App);
}
