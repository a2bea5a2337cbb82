/*
 * Leaves the choice of app to the system; the promise fails if nothing can open the address.
 */
import { Linking } from 'react-native';
import type { Browser } from './contract';

export const browser = { open: (address) => Linking.openURL(address) } satisfies Browser;
