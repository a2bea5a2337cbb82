/*
 * Gives a device a type and a readable name, and keeps both in native storage. Reading comes
 * first; only when either value is missing are both worked out, stored and read back.
 */
import { PlatformUtility } from '../base/PlatformUtility';
import { device } from '../platform/device';
import { NativeStorage } from './store/NativeStorage';

export interface DeviceInfo {
  deviceName: string | null;
  deviceType: string | null;
}

/** Most browsers carry the words of others, so the order decides. */
const BROWSERS: [RegExp, string][] = [
  [/Opera|OPR/, 'Opera'],
  [/Edg/, 'Edge'],
  [/Chrome/, 'Chrome'],
  [/Safari/, 'Safari'],
  [/Firefox/, 'Firefox'],
  [/MSIE/, 'IE'],
];

/** Names this device for the list of devices that its user sees. */
export const DeviceUtility = {
  async getDeviceInfo(): Promise<DeviceInfo> {
    const stored = await readInfo();
    if (stored.deviceType && stored.deviceName) return stored;
    try {
      await DeviceUtility.setDeviceInfo();
      return await readInfo();
    } catch (error) {
      // If naming or storing fails, the caller still gets what was read before, which may hold
      // nulls, instead of an error.
      console.error('Error in get device info : ', error);
      return stored;
    }
  },

  async setDeviceInfo(): Promise<DeviceInfo> {
    const { deviceName, brand, model, systemName, baseOs } = device.describe();
    const info = PlatformUtility.isWeb()
      ? { deviceType: 'Browser', deviceName: `${baseOs ?? 'Unknown'} - ${DeviceUtility.getBrowserType()}` }
      : { deviceType: systemName, deviceName: deviceName || `${brand} - ${model}` };
    await NativeStorage.setItem('deviceType', info.deviceType);
    await NativeStorage.setItem('deviceName', info.deviceName);
    return info;
  },

  // The first matching pattern wins, so a user agent with Chrome, Safari and Edg gives Edge.
  // Without a match, `documentMode`, a property that only Internet Explorer's document has,
  // decides.
  getBrowserType: (userAgent = navigator.userAgent) =>
    BROWSERS.find(([pattern]) => pattern.test(userAgent))?.[1] ?? ('documentMode' in document ? 'IE' : 'unknown'),
};

const readInfo = async (): Promise<DeviceInfo> => {
  // The values come back in the order of the keys, so both arrays must be kept in step.
  const [deviceType, deviceName] = await NativeStorage.getItems<[string | null, string | null]>(['deviceType', 'deviceName']);
  return { deviceType, deviceName };
};
