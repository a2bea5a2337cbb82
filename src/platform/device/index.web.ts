/*
 * Describes a real browser by its user agent, and a phone shown in a browser by fixed demo values.
 */
import { platformName } from '../target';
import type { Device } from './contract';

/**
 * The first match wins, so order matters: Android's user agents also say Linux, and an iPhone's
 * says "like Mac OS X".
 */
const SYSTEMS: [RegExp, string][] = [
  [/Android/, 'Android'],
  [/iPhone|iPad|iPod/, 'iOS'],
  [/Windows/, 'Windows'],
  [/Mac OS X/, 'macOS'],
  [/CrOS/, 'ChromeOS'],
  [/Linux/, 'Linux'],
];

const baseOs = () => SYSTEMS.find(([pattern]) => pattern.test(navigator.userAgent))?.[1] ?? null;

const PHONES = {
  android: { deviceName: 'Demo phone', brand: 'Demo', model: 'Phone', systemName: 'Android', baseOs: 'Android' },
  ios: { deviceName: 'Demo iPhone', brand: 'Demo', model: 'Phone', systemName: 'iOS', baseOs: 'iOS' },
};

export const device = {
  describe: () =>
    platformName === 'web' ? { deviceName: null, brand: null, model: null, systemName: 'Browser', baseOs: baseOs() } : PHONES[platformName],
} satisfies Device;
