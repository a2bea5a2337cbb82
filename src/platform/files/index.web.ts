import type { Files } from './contract';

/** A page keeps no films: the browser's own downloads do. */
export const files: Files = {
  addressOf: async () => undefined,
  fetch: () => Promise.reject(new Error('A browser keeps no files for a page.')),
  write: () => Promise.reject(new Error('A browser keeps no files for a page.')),
  isText: async () => false,
  removeFolder: async () => undefined,
};
