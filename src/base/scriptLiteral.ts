const ESCAPES = new Map(Object.entries({ '<': '\\u003c', '\u2028': '\\u2028', '\u2029': '\\u2029' }));

/**
 * A value as it is written into a script or a page that the app makes. It stays a value there, whatever it
 * says: text from outside never becomes code.
 */
export const scriptLiteral = (value: unknown): string =>
  (JSON.stringify(value) ?? 'null').replace(/[<\u2028\u2029]/g, (character) => ESCAPES.get(character)!);
