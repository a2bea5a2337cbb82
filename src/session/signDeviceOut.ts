import { DataContext } from '../core/context/DataContext';
import { tellOtherTabs } from '../core/data/client';
import { generateRandomString } from '../core/utilities/generateRandomString';
import { platformName } from '../platform/target';
import { SDKFactory } from '../services/SDKFactory';
import { SocketUtility } from '../services/socket/SocketUtility';

/** Ends another device's login. It fails when the back end refuses, and only then does that device go on. */
export async function signDeviceOut(userId: string, deviceId: string): Promise<void> {
  await new SDKFactory().create('user').logoutUserDevice(userId, deviceId);
  tellDevice(userId, deviceId);
  tellOtherTabs();
}

/** A device whose login is gone signs itself out when it hears of it. */
export const tellDevice = (userId: string, deviceId: string) =>
  SocketUtility.emit('send_logout_request', {
    appId: DataContext.get().configuration?._id,
    userId,
    deviceId,
    source: platformName,
    sourceId: generateRandomString(24),
  });
