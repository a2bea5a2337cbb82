import { AppRegistry } from 'react-native';
import { AppConstants } from './src/base/AppConstants';
import { PlatformUtility } from './src/base/PlatformUtility';
import { inBrowser } from './src/platform/target';
import { adoptPageConfiguration } from './src/services/environment/pageConfiguration';

// What "expo" readies when it is imported, above all the loading of code on demand; without its other exports.
require('expo/src/Expo.fx');

// Clients made while the app's modules load already need the ids that came with the page.
if (PlatformUtility.isWeb()) adoptPageConfiguration();

const getApp = () => (require('./src/App') as typeof import('./src/App')).default;

AppRegistry.registerComponent(AppConstants.name, getApp);
if (inBrowser) AppRegistry.runApplication(AppConstants.name, { rootTag: document.getElementById('root') });
// The generated phone projects ask for the root component by this name.
else AppRegistry.registerComponent('main', getApp);
