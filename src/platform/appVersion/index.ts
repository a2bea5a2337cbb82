/*
 * Reads both from the installed app through expo-application, once at load.
 */
import { nativeApplicationVersion, nativeBuildVersion } from 'expo-application';
import type { AppVersion } from './contract';

export const appVersion: AppVersion = { build: nativeBuildVersion, version: nativeApplicationVersion };
