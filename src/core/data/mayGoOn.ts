export const idOf = (item: unknown) => (item as { _id?: string })._id;

type Page = readonly unknown[];

/** So many pages that only say again what is known, and don't go on from each other, are the end of a list. */
const SAME_AGAIN = 2;
const IN_ANOTHER_ORDER = 5;

/** Of things without ids nobody can tell. */
export const areSame = (one: Page, other: Page) =>
  one.length === other.length && one.every((item, place) => idOf(item) !== undefined && idOf(item) === idOf(other[place]));

/**
 * Whether another page may follow these. Records that can't be read leave a page shorter than it was sent, so that only a
 * much shorter one is the end.
 *
 * A page without anything new is none: whatever comes to the top of a list while it is read moves the rest down, and pages
 * bring what is known, each from where the last one ended. But a back end that takes no notice of the page's number never
 * comes to an end. It says the same each time, or draws anew from what it has.
 */
export function mayGoOn(pages: readonly Page[], size: number): boolean {
  if (pages.at(-1)!.length < size * 0.75) return false;
  if (pages.length <= SAME_AGAIN) return true;
  if (pages.slice(-SAME_AGAIN).every((page) => areSame(page, pages.at(-SAME_AGAIN - 1)!))) return false;

  const firstPlaces = new Map<string | undefined, number>();
  let count = 0;
  const places = pages.map((page) =>
    page.map((item) => {
      const place = idOf(item) === undefined ? count : (firstPlaces.get(idOf(item)) ?? count);
      firstPlaces.set(idOf(item), place);
      count += 1;
      return place;
    }),
  );
  let steps = 0;
  for (let index = pages.length - 1; index > 0; index -= 1) {
    const begin = count - places[index]!.length;
    if (places[index]!.some((place) => place >= begin)) return true;
    const inOrder = [places[index - 1]!.at(-1)!, ...places[index]!];
    if (inOrder.some((place, at) => place <= inOrder[at - 1]!)) steps += 1;
    if (steps === IN_ANOTHER_ORDER) return false;
    count = begin;
  }
  return true;
}
