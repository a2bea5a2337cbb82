import type { Cast } from './contract';

const refuse = () => Promise.reject(new Error('There is no receiver.'));

/** Where nothing can be cast, no receiver ever answers. */
export const none: Cast = {
  watch(listener) {
    listener({ devices: [], connection: 'none' });
    return () => undefined;
  },
  connect: refuse,
  disconnect: async () => undefined,
  load: refuse,
  stop: async () => undefined,
};
