import type { DocumentHead } from './contract';

/** Nobody but the viewer reads a phone's screen. */
export const documentHead = { setMeta: (_tags: unknown, _titleId?: string) => undefined } satisfies DocumentHead;
