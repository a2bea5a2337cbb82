import { PlatformUtility } from './src/base/PlatformUtility';
import { loadFirstChannel } from './src/core/shell/loadFirstChannel';
import { adoptPageConfiguration } from './src/services/environment/pageConfiguration';

// What "expo" readies when it is imported, above all the loading of code on demand; without its other exports.
require('expo/src/Expo.fx');

const start = () => (require('./src/startApp') as typeof import('./src/startApp')).startApp();

if (PlatformUtility.isWeb()) {
  // Clients made while the app's modules load already need the ids that came with the page.
  adoptPageConfiguration();
  // The first request leaves before the rest of the app's code is run, which takes a slow phone a second.
  void loadFirstChannel();
  setTimeout(start);
} else {
  start();
}
