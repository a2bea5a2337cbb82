import type { Files } from './contract';

/** A page keeps no films: the browser's own downloads do. */
const none: Files = {
  addressOf: async () => undefined,
  fetch: () => Promise.reject(new Error('A browser keeps no files for a page.')),
  write: () => Promise.reject(new Error('A browser keeps no files for a page.')),
  isText: async () => false,
  removeFolder: async () => undefined,
};

export const files: Files = process.env.EXPO_PUBLIC_DEVICE ? require('./standIn').files : none;
