/*
 * Reads the description from expo-device's constants; `systemName` and `baseOs` both come from
 * `osName`.
 */
import * as ExpoDevice from 'expo-device';
import type { Device } from './contract';

export const device = {
  describe: () => ({
    deviceName: ExpoDevice.deviceName,
    brand: ExpoDevice.brand,
    model: ExpoDevice.modelName,
    systemName: ExpoDevice.osName,
    baseOs: ExpoDevice.osName,
  }),
} satisfies Device;
