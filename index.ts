import { PlatformUtility } from './src/base/PlatformUtility';
import './src/firstRequests';

// What "expo" readies when it is imported, above all the loading of code on demand; without its other exports.
require('expo/src/Expo.fx');

const start = () => (require('./src/startApp') as typeof import('./src/startApp')).startApp();

const turn = () => new Promise((resolve) => setTimeout(resolve));

/**
 * Running the app's code takes a slow phone a second. It is done a part a turn, so that between two of them an
 * answer of the back end can send the next request on its way.
 */
async function startInTurns() {
  const parts = [
    () => require('react-dom/client'),
    () => require('@react-navigation/native'),
    () => require('./src/shell/BottomNavigation'),
    () => require('./src/browse/HomeScreen'),
    start,
  ];
  for (const run of parts) {
    await turn();
    run();
  }
}

if (PlatformUtility.isWeb()) {
  void startInTurns();
} else {
  start();
}
