import type { UserRecord } from '../records';
import { NativeStorage } from './NativeStorage';

/** The signed-in user. A damaged entry is nobody: without an id it can't be anyone. */
export async function storedUser(): Promise<UserRecord | null> {
  const user = await NativeStorage.getItem<UserRecord>('user');
  return user?._id && typeof user._id === 'string' ? user : null;
}

export async function storedToken(): Promise<string | null> {
  const token = await NativeStorage.getItem('authorization');
  return typeof token === 'string' && token ? token : null;
}

/** Who has proved to be somebody, but may not come in before another device is signed out. */
export async function pendingUserId(): Promise<string | undefined> {
  return (await NativeStorage.getItem<{ userId?: string }>('pendingUser'))?.userId;
}

/** Whom the app deals with, signed in or on the way there. */
export async function currentUserId(): Promise<string | undefined> {
  return (await NativeStorage.getItem<string>('userId')) || (await storedUser())?._id || (await pendingUserId());
}
