/*
 * Asks the back end whether the single sign-on still knows the user it brought, and either renews
 * the stored refresh token or signs the user out.
 */
import { DataContext } from '../../core/context/DataContext';
import { resetTo } from '../../core/context/resetTo';
import { RouteNames } from '../../routes/RouteNames';
import type { ScreenName } from '../../routes/RouteParams';
import { stay } from '../../services/base/stay';
import { SDKFactory } from '../../services/SDKFactory';
import { logout } from '../../services/session/signOut';
import { NativeStorage } from '../../services/store/NativeStorage';

/** Screens that are nothing without their user. */
const RESTRICTED = new Set<string | undefined>([
  'profile',
  'transactions',
  'news',
  'comments',
  'packages',
  'languages',
  'payment',
  'devices-list',
  'my-list',
  'donations',
  'contribution',
  'contribution-transactions',
  'contribution-payment',
  'music',
  'login',
  'chapter',
  'watch',
] satisfies ScreenName[]);

/** Whoever came by single sign-on stays as long as that knows them. No answer changes nothing. */
export async function confirmSignOn(): Promise<void> {
  const [ssoLogin, token] = await NativeStorage.getItems<[boolean | null, string | null]>(['ssoLogin', 'kc_refresh_token']);
  if (!ssoLogin || !token) return;
  // Taken before the request: if this signal is aborted while the reply is on its way, the reply
  // is dropped and neither token nor session is touched.
  const { signal } = stay;
  const reply = await new SDKFactory().create('user').checkSSOAuth(token);
  if (signal.aborted) return;
  if (reply?.status === true && 'refresh_token' in reply) {
    await Promise.all([NativeStorage.setItem('kc_refresh_token', reply.refresh_token), NativeStorage.setItem('ssoProvider', 'keycloak')]);
  } else if (reply?.status === false) {
    await logout(true, DataContext.get());
    // Reached only by an explicit false; a true status without a refresh_token matches neither
    // branch. The route is read after the logout, and where none is known there is no reset.
    if (RESTRICTED.has(DataContext.get().navigationRef.current?.getCurrentRoute()?.name)) resetTo({ name: RouteNames.HOME });
  }
}
