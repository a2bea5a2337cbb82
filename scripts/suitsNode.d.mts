/**
 * The range is as in engines, the version without "v".
 */
export function suitsNode(range: string, version: string): boolean;
