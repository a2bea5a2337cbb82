/** "contentPolicy" becomes "content-policy". */
export const camelCaseToHyphen = (text: string) => text.replace(/[A-Z]/g, (letter) => `-${letter}`).toLowerCase();

/** "content-policy" becomes "contentPolicy". */
export const hyphenToCamelCase = (text: string) =>
  // A row of hyphens is taken whole: looking for a letter behind each of them takes seconds where somebody types thousands.
  text.replace(/-+([a-z0-9]?)/gi, (hyphens, letter: string) => letter.toUpperCase() || hyphens);

/** Some back ends give a title such as 1917 as a number. */
export const capitalize = (text: string | number) => String(text).replace(/^./su, (letter) => letter.toUpperCase());
