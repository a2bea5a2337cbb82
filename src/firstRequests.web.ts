import { PlatformUtility } from './base/PlatformUtility';
import { prefetchHeader } from './chrome/header/prefetchHeader';
import { adoptPageConfiguration, pageConfiguration } from './services/environment/pageConfiguration';
import { loadFirstChannel } from './services/firstChannel';

// Loads code on demand; the rest of the toolkit comes with the app.
require('expo/src/async-require');

// Runs ahead of the app's own code, from the small file that arrives before it: what home shows is on its way
// while the rest is still being loaded.
if (PlatformUtility.isWeb()) {
  // A client made without the app's ids sends nothing.
  adoptPageConfiguration();
  void loadFirstChannel();
  const theme = pageConfiguration()?.theme;
  if (theme) prefetchHeader(theme);
}
