/*
 * Takes the app's configuration from Expo's constants once, when imported.
 */
import Constants from 'expo-constants';
import type { AppConfiguration } from './contract';

export const appConfiguration: AppConfiguration = Constants.expoConfig;
