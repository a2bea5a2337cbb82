import type { UserRecord } from '../records';
import { NativeStorage } from './NativeStorage';

/** The signed-in user. A damaged entry is nobody: without an id it can't be anyone. */
export async function storedUser(): Promise<UserRecord | null> {
  const user = await NativeStorage.getItem<UserRecord>('user');
  return user?._id && typeof user._id === 'string' ? user : null;
}

/** Anything else in a request's head would stop every request. */
const IN_HEADER = /^[ -~]+$/;

/** Undefined when the device could not read it: it may be there. */
export async function storedToken(): Promise<string | null | undefined> {
  const token = await NativeStorage.getItem('authorization');
  if (token === undefined) return undefined;
  return typeof token === 'string' && IN_HEADER.test(token) ? token : null;
}

/** Who has proved to be somebody, but may not come in before another device is signed out. */
export async function pendingUserId(): Promise<string | undefined> {
  return (await NativeStorage.getItem<{ userId?: string }>('pendingUser'))?.userId;
}

/** For whom the app acts: the signed-in user, else whoever has proved an account. A name that was only typed is nobody's. */
export async function currentUserId(): Promise<string | undefined> {
  return (await storedUser())?._id ?? (await pendingUserId());
}

/** Whose code is under way: it belongs to the account that it was asked for, whoever is signed in meanwhile. */
export async function codeUserId(): Promise<string | undefined> {
  return (await NativeStorage.getItem<string>('userId')) || (await currentUserId());
}
