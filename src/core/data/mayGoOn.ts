export const idOf = (item: unknown) => (item as { _id?: string })._id;

/**
 * Whether another page may follow these. Records that can't be read leave a page shorter than it was sent, so that only a
 * much shorter one is the end. A back end that takes no notice of the page's number never comes to one: two pages without
 * anything new are enough, one being what a list brings that grew meanwhile.
 */
export function mayGoOn(pages: readonly (readonly unknown[])[], size: number): boolean {
  if (pages.at(-1)!.length < size * 0.75) return false;
  if (pages.length < 3) return true;
  const known = new Set(pages.slice(0, -2).flat().map(idOf));
  return pages
    .slice(-2)
    .flat()
    .some((item) => idOf(item) === undefined || !known.has(idOf(item)));
}
