import type { Volume } from './contract';

/** Left to the phone's own keys, which the web view obeys by itself. */
export const volume = {
  set: async (_level) => undefined,
  watch: (_listener) => () => undefined,
} satisfies Volume;
