/*
 * Gives a fixed build and version, the same on each run.
 */
import type { AppVersion } from './contract';

export const appVersion: AppVersion = { build: '1', version: '1.0.0' };
