import { PlatformUtility } from './base/PlatformUtility';
import { fetchHeader } from './chrome/header/headerFiles';
import { adoptPageConfiguration, pageConfiguration } from './services/environment/pageConfiguration';
import { loadFirstChannel } from './services/firstChannel';
import { loadFirstList } from './services/firstLists';
import { loadFirstTitle } from './services/firstTitle';

// Runs in a browser ahead of the app's own code, from a small file that arrives before it: what home shows is on its
// way while the rest is still being loaded.
if (PlatformUtility.isWeb()) {
  // A client made without the app's ids sends nothing.
  adoptPageConfiguration();
  // Whoever comes by the link of a title waits for that title, and not for home's rows.
  if (window.location.pathname === '/') void loadFirstChannel();
  else void loadFirstTitle(window.location.pathname);
  // The lists say by themselves what is missing.
  loadFirstList('continue_watching').catch(() => undefined);
  loadFirstList('watch_later').catch(() => undefined);
  const theme = pageConfiguration()?.theme;
  // Home asks for it again when it failed.
  if (theme) fetchHeader(theme).catch(() => undefined);
}
