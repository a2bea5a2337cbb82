/** The text behind these words. Some back ends have written them there already. */
export const ledBy = (words: string, text: string) => (text.startsWith(words) ? text : `${words} ${text}`);
