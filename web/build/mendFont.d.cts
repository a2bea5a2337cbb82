/**
 * Types the CommonJS function: it returns a changed copy, leaving `font` alone.
 */
export function mendFont(font: Buffer): Buffer;
