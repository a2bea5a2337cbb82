import { WIDE } from '../card/cardPicture';

/** Below this a page has no room for words beside its picture: they lie on it. */
const ROOM_FOR_BOTH = 900;

/** Where the words of a desktop's hero stand, and how high its pages are, by their width. */
export function desktopHero(pageWidth: number) {
  const onPicture = pageWidth < ROOM_FOR_BOTH;
  return { onPicture, height: (onPicture ? pageWidth : pageWidth / 2) / WIDE };
}
