/*
 * Runs loginUserUsingIframeToken against a demo back end with the tokens of two of its users. The
 * steps build on one another and can't be reordered: a made-up token leaves asha in, ravi's
 * replaces her, and a late one changes nothing.
 */
import { afterAll, beforeAll, expect, it, vi } from 'vitest';
import { startTestDemo } from '../../../demo/testDemo';
import { ids } from '../../../demo/tinySeed';
import { settings } from '../../base/settings';
import { User } from '../../services/clients/User';
import { webEnvironment } from '../../services/environment/webEnvironment';
import { NativeStorage } from '../../services/store/NativeStorage';
import { storedToken, storedUser } from '../../services/store/session';
import { beginSignIn } from '../beginSignIn';
import { loginUserUsingIframeToken } from './loginUserUsingIframeToken';

let demo: Awaited<ReturnType<typeof startTestDemo>>;
beforeAll(async () => {
  // The origin is known only once the demo runs, so the app is pointed at it afterwards.
  demo = await startTestDemo();
  settings.api.development = `${demo.origin}/api/`;
  Object.assign(webEnvironment, { appId: ids.app, apiBaseUrl: settings.api.development });
  await NativeStorage.setItem('country-from-ip', 'India', true);
});
afterAll(() => demo.close());

it('signs in whom a token belongs to, after whoever was here, and nobody by another', async () => {
  vi.spyOn(console, 'error').mockImplementation(() => undefined);
  const { data: before } = await demo.ask('POST', 'ott/users/login', { body: { username: 'asha@example.com', password: 'secret1' } });
  await User.saveAuthDetails(before);
  await expect(loginUserUsingIframeToken(null, 'made up')).rejects.toThrow('not accepted');
  expect(await storedUser()).toMatchObject({ _id: ids.asha });

  const { token } = await demo.signIn('ravi');
  await loginUserUsingIframeToken(null, token);
  expect(await storedUser()).toMatchObject({ _id: ids.ravi });
  expect(await storedToken()).toBe(token);
  // The replaced user's token has to stop working at the back end too. It is asked repeatedly, as
  // the sign-out may get there after the call has returned.
  await vi.waitFor(async () => expect((await demo.ask('GET', `ott/users/${ids.asha}`, { token: before.token })).status).toBe(401));

  // Somebody has begun to sign in by hand meanwhile.
  const late = loginUserUsingIframeToken(null, (await demo.signIn('asha')).token);
  // Begins a newer sign-in while the request of the earlier one is under way, so the earlier
  // outcome is given up and ravi stays.
  beginSignIn();
  await late;
  expect(await storedUser()).toMatchObject({ _id: ids.ravi });
});
