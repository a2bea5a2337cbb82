/**
 * A value as one part of a path. Links carry ids, and one of dots alone leads to another address than its own, however it is
 * encoded: with its dots encoded twice it is a name that nothing has.
 */
export const pathPart = (value: unknown) => encodeURIComponent(String(value)).replace(/^\.\.?$/, (dots) => '%252E'.repeat(dots.length));
