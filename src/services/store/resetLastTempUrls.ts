import { LAST_TEMP_URL_KEYS } from './lastTempUrls';
import { NativeStorage } from './NativeStorage';

/** Forgets where a viewer was sent to the sign-in from: after it they stay at home. */
export async function resetLastTempUrls(): Promise<void> {
  for (const key of LAST_TEMP_URL_KEYS) await NativeStorage.setItem(key, null);
}
