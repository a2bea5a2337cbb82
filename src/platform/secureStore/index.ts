/*
 * Builds the secret store of a phone from expo-secure-store, the app's general storage and the
 * app's state. Entries lie under a keychain service of their own; earlier ones are sought with the
 * default options.
 */
import { AppState } from 'react-native';
import * as SecureStore from 'expo-secure-store';
import { storage } from '../storage';
import { createSecretStore } from './createSecretStore';

/** Films arrive and songs go on while the phone is locked. */
const options = { keychainService: 'lasting', keychainAccessible: SecureStore.AFTER_FIRST_UNLOCK };

export const secureStore = createSecretStore({
  keychain: {
    getItemAsync: (key) => SecureStore.getItemAsync(key, options),
    setItemAsync: (key, value) => SecureStore.setItemAsync(key, value, options),
    deleteItemAsync: (key) => SecureStore.deleteItemAsync(key, options),
  },
  earlier: SecureStore,
  storage,
  isInUse: () => AppState.currentState === 'active',
  untilInUse: () =>
    new Promise((resolve) => {
      const changes = AppState.addEventListener('change', (state) => {
        // Waits on through any other state, such as `inactive`; the first `active` ends the wait
        // and removes its listener.
        if (state !== 'active') return;
        changes.remove();
        resolve();
      });
    }),
});
