/*
 * Runs navigateToPrevious with a stub navigator, once for each route that can be noted. A noted
 * page may be used for one return only, and real history takes precedence over it.
 */
import { expect, it, vi } from 'vitest';
import { keepLastTempUrl, LAST_TEMP_URL_ROUTES } from '../services/store/lastTempUrls';
import { navigateToPrevious } from './signIn';

const HOME = { name: 'home' };

it.each(Object.values(LAST_TEMP_URL_ROUTES))(
  'whoever was asked to sign in on "%s" comes back to it once, also on a page that was reloaded',
  async (name) => {
    const params = { id: 'v-f1-r1' };
    await keepLastTempUrl({ name, params });
    const navigator = { navigate: vi.fn(), reset: vi.fn(), goBack: vi.fn(), canGoBack: () => false };
    const leave = async () => {
      navigateToPrevious(navigator);
      // A second press on the way.
      navigateToPrevious(navigator);
      // The reset comes only after storage has been read, so it is waited for. Emptying the record
      // with splice(0) keeps the second leave() from passing on the first one's reset.
      await vi.waitFor(() => expect(navigator.reset).toHaveBeenCalled());
      return navigator.reset.mock.calls.splice(0);
    };
    expect(await leave()).toEqual([[{ index: 1, routes: [HOME, { name, params }] }]]);
    expect(await leave()).toEqual([[{ index: 0, routes: [HOME] }]]);
    expect(navigator.goBack).not.toHaveBeenCalled();
    // What lies behind is as it was left.
    navigateToPrevious({ ...navigator, canGoBack: () => true });
    expect(navigator.goBack).toHaveBeenCalledOnce();
  },
);
