/** Where a build keeps the page for addresses that begin with a word. No visitor finds it there: it has yet to be completed. */
export const pageFor = (word: string) => `.pages/${word}.html`;
