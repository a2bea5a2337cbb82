import { randomBytes } from 'node:crypto';
import type { DeviceRecord, UserRecord } from '../../src/services/records';
import { RequestError } from '../http/reply';
import { Newest } from '../newest';
import { newId } from '../newId';
import { hashPassword, isPassword } from './password';
import { Providers } from './providers';
import type { SeedUser } from '../seed';
import type { DemoState } from '../state';
import { WrongAnswers } from './wrongAnswers';

/** Nobody receives a message from a demo, so every code is this one. */
export const demoCode = '1234';

const minutes = 60_000;
const codeLife = 10 * minutes;
const proofLife = 15 * minutes;
const mostTries = 5;
/** However many codes are asked for between them. */
const mostWrongCodes = 25;
const mostWrongPasswords = 10;
/** Many visitors of a demo sign in as the same person. */
const mostDevices = 100;

export interface Device {
  deviceName?: string;
  deviceType?: string;
  platform?: string;
}

type SignIn = { user: UserRecord } | { refused: 'DEVICES_LIMIT_REACHED' | 'DEVICE_NOT_SUPPORTED' };

interface SentCode {
  until: number;
  tries: number;
  /** Asked for in order to set a password. */
  newPassword: boolean;
}

/** Whom a code is sent to that proves an address or a number, and nobody's account: no user has such an id. */
export const ownerOfAddress = (address: unknown) => ({ _id: `at ${String(address).trim().toLowerCase()}` });

/** Hashes of seeded passwords, worked out once for all resets. */
const seededHashes = new Map<string, string>();

/** Who may say that they are whom: passwords, one-time codes, tokens and signed-in devices. */
export class Accounts {
  /** Where people have accounts that sign them in here too. */
  readonly providers = new Providers();
  // These go with their account.
  private hashes = new Map<string, string>();
  private tokens = new Map<string, { userId: string; deviceId: string }>();
  private claims = new Map<string, Set<string>>();

  private codes = new Newest<SentCode>();
  private resetTokens = new Newest<{ userId: string; until: number }>();
  private proofs = new Newest<{ address: string; until: number }>();
  private ssoTokens = new Newest<string>();
  private verifiers = new Newest<true>();
  private addressChecks = new Newest<string>();
  private readonly wrongCodes = new WrongAnswers(mostWrongCodes);
  private readonly wrongPasswords = new WrongAnswers(mostWrongPasswords);

  constructor(private readonly state: DemoState) {
    this.reset();
  }

  reset(): void {
    for (const held of [
      this.hashes,
      this.tokens,
      this.codes,
      this.resetTokens,
      this.proofs,
      this.ssoTokens,
      this.verifiers,
      this.addressChecks,
      this.claims,
      this.wrongCodes,
      this.wrongPasswords,
    ]) {
      held.clear();
    }
    for (const user of this.state.records.users) this.takeIn(user);
  }

  /** Replaces the password that a seeded record carries in clear by its hash. */
  takeIn(user: SeedUser): void {
    const { password } = user;
    if (!password) return;
    delete user.password;
    const hash = seededHashes.get(password) ?? hashPassword(password);
    seededHashes.set(password, hash);
    this.hashes.set(user._id, hash);
  }

  named(name: string): SeedUser | undefined {
    const wanted = name.trim().toLowerCase();
    if (!wanted) return undefined;
    return this.state.records.users.find(({ _id, username, email, mobile }) =>
      [username, email, mobile].some((own) => own?.toLowerCase() === wanted && !this.claims.get(_id)?.has(wanted)),
    );
  }

  /** An address that somebody only writes into a profile signs nobody in, and stays free for its true owner. */
  claim(user: SeedUser, address: string): void {
    const claimed = address.trim().toLowerCase();
    if (!claimed || this.named(claimed) === user) return;
    this.claims.set(user._id, (this.claims.get(user._id) ?? new Set()).add(claimed));
  }

  /** The account of a name, made on the spot for a newcomer. It counts once a code has proved it. */
  startWith(name: string): SeedUser {
    const known = this.named(name);
    if (known) return known;
    const username = name.trim().toLowerCase();
    const user: SeedUser = {
      _id: newId(),
      username,
      [username.includes('@') ? 'email' : 'mobile']: username,
      languages: [],
      switchers: [],
      cities: [],
      platforms: [],
      status: 1,
      verified: false,
      appId: this.state.records.configuration._id,
    };
    const dropped = this.state.add('users', user);
    if (dropped) this.remove(dropped);
    return user;
  }

  hasPassword(user: SeedUser): boolean {
    return this.hashes.has(user._id);
  }

  private isPasswordOf({ _id }: SeedUser, password: string): boolean {
    const hash = this.hashes.get(_id);
    return hash !== undefined && isPassword(password, hash);
  }

  /** Whom a name and a password, given at this place, belong to. */
  ownerOfPassword(name: string, password: string, place: string): SeedUser | undefined {
    const user = this.named(name);
    // Anybody can begin thousands of accounts. Counted too, tries at those would push out the count of tries at others.
    if (!user || !this.hasPassword(user)) return undefined;
    return this.wrongPasswords.isRight(user._id, place, () => this.isPasswordOf(user, password)) ? user : undefined;
  }

  sendCode(user: Pick<SeedUser, '_id'>, newPassword = false): void {
    this.codes.set(user._id, { until: Date.now() + codeLife, tries: 0, newPassword });
  }

  /** The request that the code answers, or nothing for a wrong or old one. */
  checkCode({ _id }: Pick<SeedUser, '_id'>, code: unknown, place: string): SentCode | undefined {
    const sent = this.codes.get(_id);
    if (!sent || sent.until < Date.now()) return undefined;
    if (sent.tries >= mostTries) throw new RequestError(429, 'Too many wrong codes');
    sent.tries += 1;
    if (!this.wrongCodes.isRight(_id, place, () => String(code) === demoCode)) return undefined;
    sent.tries = 0;
    return sent;
  }

  useUpCode(user: SeedUser): void {
    this.codes.delete(user._id);
  }

  makeResetToken(user: SeedUser): string {
    const token = randomBytes(24).toString('hex');
    this.resetTokens.set(token, { userId: user._id, until: Date.now() + codeLife });
    return token;
  }

  /** Whoever was signed in with the old password is signed out. Gives the reason when the change is refused. */
  setPassword(user: SeedUser, token: string, password: string): string | undefined {
    const reset = this.resetTokens.get(token);
    if (!reset || reset.userId !== user._id || reset.until < Date.now()) return 'Your code has expired';
    if (this.isPasswordOf(user, password)) return 'New and Old password cannot be same !';
    this.hashes.set(user._id, hashPassword(password));
    this.endSessions(user);
    user.devices = [];
    user.verified = true;
    return undefined;
  }

  /**
   * A sign-in that the device limit interrupts has no token yet, but still lists the devices, signs one
   * out or buys a bigger package. The place that proved the account may do that for a
   * while, at most until somebody is in.
   */
  trust(user: SeedUser, address: string): void {
    this.proofs.set(user._id, { address, until: Date.now() + proofLife });
  }

  isTrusted(userId: string, address: string): boolean {
    const proof = this.proofs.get(userId);
    return proof?.address === address && proof.until > Date.now();
  }

  /** Call it only after the account has been proved. */
  signIn(user: SeedUser, device: Device, replacedDeviceId?: string): SignIn {
    if (replacedDeviceId) this.signOut(user._id, replacedDeviceId);
    const devices = user.devices ?? [];
    if (device.platform && user.supportedPlatforms && !user.supportedPlatforms.includes(device.platform)) {
      return { refused: 'DEVICE_NOT_SUPPORTED' };
    }
    if (devices.length >= (this.deviceLimit(user) ?? Infinity)) return { refused: 'DEVICES_LIMIT_REACHED' };

    const record: DeviceRecord = {
      _id: newId(),
      deviceName: device.deviceName ?? 'Unknown',
      deviceType: device.deviceType ?? 'Browser',
      createdAt: new Date().toISOString(),
      status: 1,
    };
    for (const { _id } of devices.slice(0, 1 - mostDevices)) this.signOut(user._id, _id);
    user.devices = [...(user.devices ?? []), record];
    user.verified = true;
    this.proofs.delete(user._id);
    const token = randomBytes(32).toString('hex');
    this.tokens.set(token, { userId: user._id, deviceId: record._id });
    return { user: { ...this.profile(user), token, deviceId: record._id } };
  }

  /** A bigger package lets more devices in. */
  deviceLimit(user: SeedUser): number | undefined {
    if (user.maxDevices === undefined) return undefined;
    const allowed = this.state.packagesOf(user).map(({ pkgId }) => this.state.find('packages', pkgId)?.maxDevices ?? 0);
    return Math.max(user.maxDevices, ...allowed);
  }

  ownerOf(token: string | undefined): SeedUser | undefined {
    const session = token ? this.tokens.get(token) : undefined;
    return session && this.state.find('users', session.userId);
  }

  signOut(userId: string, deviceId: string): boolean {
    const user = this.state.find('users', userId);
    const kept = user?.devices?.filter(({ _id }) => _id !== deviceId);
    if (!user || !kept || kept.length === user.devices!.length) return false;
    user.devices = kept;
    for (const [token, session] of this.tokens) {
      if (session.userId === userId && session.deviceId === deviceId) this.tokens.delete(token);
    }
    return true;
  }

  hasDevice(deviceId: string): boolean {
    return this.state.records.users.some(({ devices }) => devices?.some(({ _id }) => _id === deviceId));
  }

  makeSsoToken(user: SeedUser): string {
    const token = randomBytes(32).toString('base64url');
    this.ssoTokens.set(token, user._id);
    return token;
  }

  /** Whoever comes back from the sign-on with a code has to show that they began it. */
  startSignOn(): string {
    const verifier = randomBytes(32).toString('base64url');
    this.verifiers.set(verifier, true);
    return verifier;
  }

  ownerOfCode(code: string, verifier: string): SeedUser | undefined {
    return this.verifiers.delete(verifier) ? this.ownerOfSsoToken(code) : undefined;
  }

  ownerOfSsoToken(token: string): SeedUser | undefined {
    return this.state.find('users', this.ssoTokens.get(token));
  }

  endSso(token: string): boolean {
    return this.ssoTokens.delete(token);
  }

  /** Somebody without an account proves an e-mail address or a phone number. */
  startAddressCheck(address: string): string {
    const token = newId();
    this.addressChecks.set(token, address);
    this.sendCode(ownerOfAddress(address));
    return token;
  }

  checkAddress(token: string, code: unknown, place: string): boolean {
    const address = this.addressChecks.get(token);
    return address !== undefined && this.checkCode(ownerOfAddress(address), code, place) !== undefined;
  }

  remove(user: Pick<SeedUser, '_id'>): void {
    this.endSessions(user);
    this.hashes.delete(user._id);
    this.claims.delete(user._id);
    this.state.forget(user._id);
  }

  private endSessions(user: Pick<SeedUser, '_id'>): void {
    for (const [token, { userId }] of this.tokens) if (userId === user._id) this.tokens.delete(token);
    for (const [token, userId] of this.ssoTokens) if (userId === user._id) this.ssoTokens.delete(token);
    for (const [token, { userId }] of this.resetTokens) if (userId === user._id) this.resetTokens.delete(token);
  }

  /** What the app learns of a user. */
  profile(user: SeedUser): UserRecord {
    const {
      password: _password,
      packages: _packages,
      devices: _devices,
      maxDevices: _maxDevices,
      supportedPlatforms: _supportedPlatforms,
      watchLater: _watchLater,
      continueWatching: _continueWatching,
      liked: _liked,
      ...profile
    } = user;
    return profile;
  }
}
