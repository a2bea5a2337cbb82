import type { DocumentHead } from './contract';

/** Nobody but the viewer reads a phone's screen. */
export const documentHead = { setMeta: (_tags: unknown) => undefined } satisfies DocumentHead;
