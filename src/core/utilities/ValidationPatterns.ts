/** No repeated part can match in two ways, so that the answer to any typed text comes at once. */
export const ValidationPatterns = {
  /** Looser than most rules: people own addresses such as nina+films@… and o'brien@…, and whether one exists a code tells. */
  EMAIL: /^[^\s@]+@[^\s@][^\s@.]*\.[^\s@]+$/,
  /** An Indian number, perhaps with a leading 0. */
  MOBILE: /^[0]?[6789]\d{9}$/,
  /** A link anywhere in a text. */
  URL: /[a-zA-Z0-9@:%._+~#=]{1,256}\.[a-zA-Z0-9()]{1,63}\b([-a-zA-Z0-9()@:%_+.~#?&//=]*)/,
};
