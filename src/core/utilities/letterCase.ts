/** "contentPolicy" becomes "content-policy". */
export const camelCaseToHyphen = (text: string) => text.replace(/[A-Z]/g, (letter) => `-${letter}`).toLowerCase();

/** "content-policy" becomes "contentPolicy". */
export const hyphenToCamelCase = (text: string) =>
  text.replace(/-+([a-z0-9])/gi, (_, letter: string) => letter.toUpperCase());

export const capitalize = (text: string) => text.charAt(0).toUpperCase() + text.slice(1);
