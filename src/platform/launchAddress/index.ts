/*
 * Asks the phone's system for the link that started the app.
 */
import { Linking } from 'react-native';
import type { LaunchAddress } from './contract';

export const launchAddress = { read: () => Linking.getInitialURL() } satisfies LaunchAddress;
