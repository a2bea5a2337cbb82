import type { Sha256 } from './contract';

/** A browser offers it only to pages that came over a safe connection. */
export const sha256: Sha256 = async (text) => new Uint8Array(await crypto.subtle.digest('SHA-256', new TextEncoder().encode(text)));
