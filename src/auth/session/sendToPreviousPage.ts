/*
 * Rebuilds the navigation from what storage noted before the sign-in, and clears the notes once
 * one is used.
 */
import type { Target } from '../../routes/navigation';
import { RouteNames } from '../../routes/RouteNames';
import { LAST_TEMP_URL_KEYS, LAST_TEMP_URL_ROUTES } from '../../services/store/lastTempUrls';
import { NativeStorage } from '../../services/store/NativeStorage';
import { resetLastTempUrls } from '../../services/store/resetLastTempUrls';
import type { SignInNavigator } from './Navigator';

/**
 * Absent, broken or "null" text all give null, so a damaged note counts as none.
 */
const readParams = (text: unknown): object | null => {
  try {
    return typeof text === 'string' ? JSON.parse(text) : null;
  } catch {
    return null;
  }
};

/** Home, and over it the page on which the viewer was asked to sign in, where one was noted. */
export async function sendToPreviousPage(navigator: SignInNavigator): Promise<void> {
  const kept = await NativeStorage.getItems(LAST_TEMP_URL_KEYS);
  const routes: Target[] = [{ name: RouteNames.HOME }];
  // The first readable note in key order wins. Its position also picks the key and so the route,
  // which needs the values in the order of the keys.
  const index = kept.findIndex(readParams);
  if (index >= 0) {
    routes.push({ name: LAST_TEMP_URL_ROUTES[LAST_TEMP_URL_KEYS[index]!], params: readParams(kept[index])! } as Target);
    await resetLastTempUrls();
  }
  navigator.reset?.({ index: routes.length - 1, routes });
}
