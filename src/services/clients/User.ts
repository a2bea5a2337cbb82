import { eventBus } from '../../base/eventBus';
import { pause } from '../../base/pause';
import { clock } from '../base/clock';
import { RETRIES } from '../base/http';
import { codeOf, confirmed, dataOf, isFailedReply, listOf, type Reply } from '../base/reply';
import { SDK } from '../base/SDK';
import { stay } from '../base/stay';
import { DeviceUtility } from '../DeviceUtility';
import { outbox } from '../outbox';
import type { DeviceLimits, DeviceRecord, FailedReply, SignInReply, SignInStart, SsoReply, UserPackage, UserRecord } from '../records';
import { userPackage } from '../records/orders';
import { device, deviceLimits, signInStart, user as readUser } from '../records/people';
import { flag, list, record } from '../records/readers';
import { NativeStorage } from '../store/NativeStorage';
import { codeUserId, currentUserId, storedToken, storedUser } from '../store/session';
import type { StorageKey } from '../store/storageKeys';

interface SsoStatus {
  status: boolean;
  refresh_token?: string;
  access_token?: string;
}

const SESSION: StorageKey[] = ['user', 'userId', 'authorization', 'deviceId', 'agePopUp'];
const PACKAGES_DELAY = 1000;

/** The codes that say "this session is over". Any other failure is the back end's own trouble. */
const SESSION_OVER = new Set([401, 403, 404]);
const endsSession = (reply: unknown) => SESSION_OVER.has(codeOf(reply) ?? 0);

/** Why a changed profile was not taken. */
function refusal(code = 500): string {
  if (code >= 500) return 'The back end did not answer.';
  return code === 401 ? 'Your session has ended. Please sign in again.' : 'Email/Mobile already exists!';
}

/** That somebody has come by another service, and has no password here, is known to the app alone. */
const keepUser = (before: UserRecord | null, now: UserRecord) =>
  NativeStorage.setItem('user', { isSocialAuthVerified: before?.isSocialAuthVerified, ...now });

const report = (what: string) => (error: unknown) => void console.error(what, error);

/** Sign-in, the signed-in user's record, packages and devices. */
export class User extends SDK {
  /** Whom the last one-time password of this run was asked for. */
  static userId: string | null = null;

  constructor() {
    super('ott/users');
  }

  static async isUserAuthenticated(): Promise<boolean> {
    return Boolean(await storedUser());
  }

  /** Every sign-in ends here: from now on the device and all requests belong to this user. */
  static async saveAuthDetails(user: UserRecord) {
    // Stored first: whoever hears that another stay begins reads here whose it is.
    await Promise.all([
      NativeStorage.setItem('user', user),
      user.deviceId && NativeStorage.setItem('deviceId', user.deviceId),
      NativeStorage.setItem('authorization', user.token),
    ]);
    SDK.setAuthorization(user.token);
  }

  /** The end of a session on this device, for the given entries of it. */
  static async dropAuthDetails(keys: StorageKey[] = SESSION) {
    await Promise.all(keys.map(NativeStorage.removeItem));
    SDK.clearAuthorization();
  }

  // Signing in

  async sendOTP(username: string, newPassword = false): Promise<{ data: SignInStart }> {
    const query = { newPass: newPassword || undefined };
    const data = signInStart(await this.write({ verb: 'post', path: 'v2/auth', query, body: { username } }));
    if (!data?._id) throw new Error('The code went to no account.');
    User.userId = data._id;
    await NativeStorage.setItem('userId', data._id);
    return { data };
  }

  async sendVerificationCode(username: string, deviceId: string) {
    const data = await this.write({
      verb: 'post',
      path: 'v2/auth/',
      query: { confirm: true },
      body: { username, deviceId },
    });
    return { data };
  }

  async loginWithOTP(code: string, deviceId: string | null = null): Promise<SignInReply> {
    // Another tab may have stored somebody else meanwhile.
    const userId = User.userId ?? (await NativeStorage.getItem<string>('userId')) ?? undefined;
    const reply = await this.request<SignInReply>({
      verb: 'post',
      path: [userId, 'otp', 'login'],
      body: { ...(await DeviceUtility.getDeviceInfo()), code, ...(deviceId && { deviceId }) },
    });
    // Some back ends put the answer into an envelope of its own.
    const inner = (reply as Reply)?.data as SignInReply;
    return codeOf(inner) === undefined ? reply : inner;
  }

  async verifyOTP(code: string, deviceId = '') {
    // On a page that was loaded anew it is whom the last code was asked for, whoever else is signed in.
    User.userId ||= (await codeUserId()) ?? null;
    return this.request<Reply<{ deviceId?: string; token?: string; _id?: string; verified?: boolean }>>({
      verb: 'post',
      path: [User.userId ?? undefined, 'verifyOtp'],
      body: { code, ...(deviceId && { deviceId }) },
    });
  }

  resetPassword = (code: string, username: string) =>
    this.request<Reply<{ token: string }>>({
      verb: 'post',
      path: 'resetPswd',
      query: { verifyCode: true },
      body: { code, username },
    });

  setPassword = (token: string, username: string, password: string) =>
    this.request<Reply<{ verified: boolean }>>({
      verb: 'post',
      path: 'resetPswd',
      query: { resetPassword: true },
      body: { token, username, password },
    });

  async login(username: string, password: string): Promise<SignInReply> {
    const body = { username, password, ...(await DeviceUtility.getDeviceInfo()) };
    return this.request({ verb: 'post', path: 'login', body });
  }

  /** `provider` is the account's home, such as "google"; the payload carries its access token. */
  verifySocialAuth = (provider: string, payload: object): Promise<SignInReply> =>
    this.request({ verb: 'post', path: 'v2/auth', query: { type: provider }, body: payload });

  async userExists(phoneNumber: string): Promise<boolean> {
    // Whoever is taken for new gets a second account.
    const sending = { retries: RETRIES };
    return !isFailedReply(await this.request({ verb: 'post', path: 'user-exists', body: { phoneNumber }, sending }));
  }

  /**
   * Signs in whom the page names. A name proves nothing, so the page's server adds a ticket, signed and
   * short-lived, without which the back end refuses.
   */
  async urlLogin(username: string, ticket = ''): Promise<SignInReply> {
    const body = { username, ticket, ...(await DeviceUtility.getDeviceInfo()) };
    return this.request({ verb: 'post', path: 'login/v2', body });
  }

  // Single sign-on

  async LoginViaKeycloakCode(codec: string, codeVerifier: string): Promise<SsoReply> {
    const body = { codec, ...(await DeviceUtility.getDeviceInfo()), codeVerifier };
    return this.request({ verb: 'post', path: 'sso/keycloak/codec/login', body });
  }

  async LoginViaKeycloakRefreshToken(refreshToken: string): Promise<SsoReply> {
    const body = { refreshToken, ...(await DeviceUtility.getDeviceInfo()) };
    return this.request({ verb: 'post', path: 'sso/keycloak/refreshToken/login', body });
  }

  logoutKeycloakDevices = (refreshToken: string) =>
    this.request<Reply>({ verb: 'post', path: '/sso/keycloak/logout', body: { refreshToken } });

  checkSSOAuth = (refreshToken: string, accessToken = false) =>
    this.request<SsoStatus | FailedReply | undefined>({
      verb: 'post',
      path: '/sso/isAuth',
      body: { refreshToken },
      headers: { 'access-token': String(accessToken) },
    });

  // The user's record

  /**
   * The stored user as the back end knows it now; null when this device was signed out elsewhere. The
   * session ends only when the back end plainly says so: its own trouble signs nobody out.
   */
  async refreshUserAuth(checkDevice = false): Promise<UserRecord | null | undefined> {
    // Somebody may sign out, or in, while an answer is on its way.
    const { signal } = stay;
    const [user, token] = await Promise.all([storedUser(), storedToken()]);
    // Without its login, which the device may have failed to read, the back end would take the session for a lost one.
    if (!user || token !== (SDK.headers.authorization ?? null)) return undefined;
    if (checkDevice && (await this.isDeviceSignedOut())) {
      if (signal.aborted) return undefined;
      await this.endSession('Device has been logged out!');
      return null;
    }
    const reply = await this.request<Reply>({ path: [user._id] });
    if (signal.aborted) return undefined;
    const fresh = readUser(dataOf(reply));
    // What is said of somebody else says nothing of them.
    if (fresh && fresh._id !== user._id) return undefined;
    if (fresh?.status === 1 && fresh.verified) {
      await keepUser(user, fresh);
      return fresh;
    }
    if (fresh || endsSession(reply)) await this.endSession('Your session has ended. Please sign in again.', ['user', 'authorization']);
    return undefined;
  }

  private async endSession(reason: string, keys?: StorageKey[]) {
    const dropped = User.dropAuthDetails(keys);
    eventBus.emit('SESSION_OVER', reason);
    await dropped;
  }

  /** Changes the record of whoever is signed in when it is called, and of nobody who comes after them. */
  async updateProfile(changes: Partial<UserRecord>): Promise<UserRecord> {
    const { signal } = stay;
    const before = await storedUser();
    if (signal.aborted) throw new Error('They have signed out.');
    const reply = await this.request<Reply>({ verb: 'put', path: [before?._id], body: changes });
    const user = readUser(dataOf(reply));
    if (!user) throw new Error(refusal(codeOf(reply)));
    if (!signal.aborted) await keepUser(before, user);
    return user;
  }

  /** Sets one member that has a path of its own, such as "platforms" or "country". */
  updateUserField = (userId: string, member: string, body: object): Promise<void> =>
    this.write({ verb: 'put', path: [userId, member], body }).then(() => undefined, report('error while updating user field: '));

  /** Asked again after an answer that got lost, the back end knows nobody any more: then they are gone. */
  async deleteAccount(body: { delete: true; _id: string }): Promise<void> {
    const ask = (retries: number) => this.request<Reply>({ verb: 'put', path: 'auth', body, sending: { retries } });
    const first = await ask(0);
    const isLost = (codeOf(first) ?? 500) >= 500;
    const reply = isLost ? await ask(RETRIES) : first;
    if (!isLost || !endsSession(reply)) confirmed(reply);
  }

  getCurrentUserId = () => currentUserId();

  // Packages

  async getUserPackages(): Promise<UserPackage[]> {
    if (!(await currentUserId())) return [];
    // The back end enters a purchase a moment after it was paid.
    await pause(PACKAGES_DELAY);
    try {
      return await this.getHeldPackages();
    } catch (error) {
      console.error('Error in getUserPackages ::,', error);
      return [];
    }
  }

  /**
   * What still runs, at once; it fails when the back end does not answer. Whoever has bought a package to get past the
   * device limit holds it before they are in.
   */
  async getHeldPackages(): Promise<UserPackage[]> {
    const userId = await currentUserId();
    if (!userId) return [];
    const data = await this.read({ path: [userId, 'packages'] }, list(record({ packages: list(userPackage) })));
    return listOf(listOf(data)[0]?.packages).filter(({ expiresAt }) => expiresAt && new Date(expiresAt).getTime() >= clock.now());
  }

  /** Its coupon is spent by then: it is asked for until the back end has answered. Resolves after the first tries. */
  async setUserPackage(packages: { pkgId: string; validity: number; regionId?: string }): Promise<unknown> {
    const userId = await currentUserId();
    if (!userId) return null;
    return outbox.post(`package ${packages.pkgId}`, this.xresource, {
      verb: 'post',
      path: [userId, 'packages'],
      body: { packages },
      sending: { retries: RETRIES },
    });
  }

  async isGlobalPackagePurchased(userId: string): Promise<boolean | undefined> {
    const data = await this.read({ path: [userId, 'packages', 'global-package-purchased'] }, record({ isPurchased: flag }));
    return data?.isPurchased;
  }

  async isMaxGlobalPackagePurchased(userId: string): Promise<{ isMaxGlobalPackagePurchased: boolean }> {
    const none = { isMaxGlobalPackagePurchased: false };
    if (userId?.length !== 24) return none;
    return (
      (await this.read(
        { path: [userId, 'packages', 'max-global-package-purchased'] },
        record({ isMaxGlobalPackagePurchased: flag }, 'isMaxGlobalPackagePurchased'),
      )) ?? none
    );
  }

  async PackageCanPurchase(packageId: string): Promise<{ canPurchase?: boolean } | undefined> {
    return this.read(
      { verb: 'post', path: [await currentUserId(), 'packages', 'allowed-to-purchase'], body: { packageId } },
      record({ canPurchase: flag }),
    );
  }

  async getQualityMaxDevicesAndLimits(): Promise<Reply<DeviceLimits>> {
    return this.request({ path: [await currentUserId(), 'packages', 'max-device-quality'] });
  }

  async getMaxAllCongratulation(): Promise<DeviceLimits | null | undefined> {
    const user = await storedUser();
    if (!user) return null;
    return deviceLimits(dataOf(await this.request<Reply>({ path: [user._id, 'packages', 'max-device-quality'] })));
  }

  // Devices

  async getDevicesByUserId(userId: string): Promise<DeviceRecord[]> {
    const reply = await this.request<Reply>({ path: ['devices', 'user', userId] });
    // A back end that has nothing to list may know no such list.
    if (!reply || (isFailedReply(reply) && codeOf(reply) !== 404)) throw new Error('The devices could not be listed.');
    const status = reply.status as { data?: unknown };
    return listOf(list(device)(dataOf(reply) ?? status?.data));
  }

  async logoutUserDevice(userId: string, deviceId: string): Promise<unknown> {
    if (!userId || !deviceId) return undefined;
    const reply = await this.request<Reply>({ verb: 'delete', path: ['devices', deviceId, 'user', userId] });
    // Asked again after an answer that got lost, the back end knows no such device any more.
    return codeOf(reply) === 404 ? undefined : dataOf(confirmed(reply));
  }

  /** The same for this device, which may be without a connection when its user leaves. `login` is theirs, if another is in use. */
  leaveDevice = (userId: string, deviceId: string, login?: string) =>
    outbox.post(`device ${deviceId}`, this.xresource, { verb: 'delete', path: ['devices', deviceId, 'user', userId] }, login);

  /** The device's record, which has an `_id` while the device is signed in. */
  getDeviceInfoFromDB = (deviceId: string) => this.read({ path: ['devices', deviceId] }, device);

  // Polls

  async answerPoll(pollId: string, response: number): Promise<null> {
    const user = await storedUser();
    if (user) await this.write({ verb: 'post', path: ['polls', user._id, ''], body: { pollId, response } });
    return null;
  }

  /** Whether the user has answered. */
  async getPollStatus(pollId: string): Promise<boolean> {
    const user = await storedUser();
    if (!user) return false;
    const reply = await this.request<Reply>({ path: ['polls', user._id], query: { pollId } });
    return Boolean(dataOf(reply));
  }

  private async isDeviceSignedOut(): Promise<boolean> {
    const deviceId = String(await NativeStorage.getItem('deviceId'));
    const reply = await this.request<Reply<Partial<DeviceRecord>>>({ path: ['devices', deviceId] });
    return isFailedReply(reply) ? endsSession(reply) : !dataOf(reply)?._id;
  }
}
