/** "contentPolicy" becomes "content-policy". */
export const camelCaseToHyphen = (text: string) => text.replace(/[A-Z]/g, (letter) => `-${letter}`).toLowerCase();

/** "content-policy" becomes "contentPolicy". */
export const hyphenToCamelCase = (text: string) => text.replace(/-+([a-z0-9])/gi, (_, letter: string) => letter.toUpperCase());

/** Some back ends give a title such as 1917 as a number. */
export const capitalize = (text: string | number) => String(text).replace(/^./su, (letter) => letter.toUpperCase());
