/** The SHA-256 digest of a text's UTF-8 bytes. */
export type Sha256 = (text: string) => Promise<Uint8Array>;
