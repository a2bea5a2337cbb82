/*
 * Tells whether the phone is connected, through expo-network; a state that it doesn't know counts
 * as not connected.
 */
import * as ExpoNetwork from 'expo-network';
import type { Network } from './contract';

export const network = {
  isConnected: async () => Boolean((await ExpoNetwork.getNetworkStateAsync()).isConnected),
  watch(listener) {
    void network.isConnected().then(listener);
    const subscription = ExpoNetwork.addNetworkStateListener((state) => listener(Boolean(state.isConnected)));
    return () => subscription.remove();
  },
} satisfies Network;
