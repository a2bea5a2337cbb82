/*
 * Gives null for both, so a reader must cope with null.
 */
import type { AppVersion } from './contract';

export const appVersion: AppVersion = { build: null, version: null };
