import type { AppVersion } from './contract';

export const appVersion: AppVersion = process.env.EXPO_PUBLIC_DEVICE
  ? { build: '1', version: '1.0.0' }
  : { build: null, version: null };
