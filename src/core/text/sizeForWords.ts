/** How wide a bold letter is, as a share of its size. */
const LETTER = 0.62;

/** The size at which the longest word of a title fits into its room, or the usual one: a word that is wider would break anywhere. */
export const sizeForWords = (title: string, room: number, usual: number) =>
  Math.max(usual / 2, Math.min(usual, ...title.split(/\s+/).map((word) => room / (word.length * LETTER || 1))));
