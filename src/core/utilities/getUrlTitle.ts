/** A title for an address: "The Harbour, Part 2" is "the-harbour-part-2". Without Latin letters nothing is left. */
export const getUrlTitle = (text?: string | number | null) =>
  String(text ?? '')
    .replace(/[^a-z0-9 ]/gi, '')
    .toLowerCase()
    .replaceAll(' ', '-')
    .slice(0, 30);
