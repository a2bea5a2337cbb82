/*
 * Signs a guest in with the refresh token that the page at embeddingOrigin hands over.
 * followHostPage passes one message at a time to receive, which sends the token on to
 * loginViaRefreshToken unless somebody is signed in or a pending sign-in needs the device list
 * first. RECEIVED goes back only once that call has returned, so a message that ends earlier or
 * fails stays unanswered.
 */
import { settings } from '../../base/settings';
import { DataContext } from '../../core/context/DataContext';
import { resetTo } from '../../core/context/resetTo';
import { hostPage } from '../../platform/hostPage';
import type { ScreenName } from '../../routes/RouteParams';
import { forgetSignOn } from '../../services/session/signOut';
import { storedToken } from '../../services/store/session';
import { openedApp } from '../Navigator';
import { pendingSignIn } from '../pendingSignIn';
import { loginViaRefreshToken } from './loginViaRefreshToken';

const { embeddingOrigin } = settings.signIn;
const RECEIVED = JSON.stringify({ key: 'acknowledgment', message: 'Data received successfully' });

/** Where somebody who waits for a device to go can make room, or begin anew. */
const WAITING_ROOMS = new Set<string | undefined>(['login', 'devices-list', 'packages'] satisfies ScreenName[]);

/**
 * Takes an object or its JSON text. Object() turns null into an empty object, so the destructuring
 * can't throw; text that is not JSON does throw, and followHostPage logs it.
 */
function refreshTokenIn(message: unknown): string | undefined {
  const { key, value } = Object(typeof message === 'string' ? JSON.parse(message) : message) as Record<string, unknown>;
  return key === 'message' && typeof value === 'string' && value ? value : undefined;
}

/** The page around the app says who its visitor is. It may say so again and again until it is answered. */
async function receive(message: unknown) {
  const refreshToken = refreshTokenIn(message);
  if (!refreshToken || (await storedToken())) return;
  const { getConfigData, navigationRef, setKeycloakValues } = DataContext.get();
  const navigator = await openedApp();
  if ((await pendingSignIn.read()) && !WAITING_ROOMS.has(navigationRef.current?.getCurrentRoute()?.name)) {
    resetTo({ name: 'devices-list', params: { pending: true } });
    return;
  }
  await setKeycloakValues(refreshToken);
  if (!DataContext.get().configuration) await getConfigData();
  let isIn = false;
  try {
    isIn = await loginViaRefreshToken(refreshToken, navigator, DataContext.get());
  } finally {
    // Runs after a refusal and after an error alike, so that no sign-on is remembered for a guest
    // who did not get in.
    if (!isIn) await forgetSignOn();
  }
  hostPage.answer(embeddingOrigin, RECEIVED);
}

export function followHostPage() {
  let isBusy = false;
  hostPage.listen(embeddingOrigin, (message) => {
    // Dropped, not queued: a second sign-in must not start beside the first.
    if (isBusy) return;
    isBusy = true;
    receive(message)
      .catch((error) => console.error('Facing Error after listening event ', (error as Error).message))
      .finally(() => {
        isBusy = false;
      });
  });
}
