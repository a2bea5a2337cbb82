import { WIDE } from '../card/cardPicture';

/** Below this a page has no room for words beside its picture: they lie on it. */
const ROOM_FOR_BOTH = 900;

/** Of the window's height: a phone that lies down shows the whole of a page, words included. */
const MOST = 0.75;

/** Where the words of a desktop's hero stand, and how high its pages are, by their width. */
export function desktopHero(pageWidth: number, windowHeight = Infinity) {
  const onPicture = pageWidth < ROOM_FOR_BOTH;
  return { onPicture, height: Math.min((onPicture ? pageWidth : pageWidth / 2) / WIDE, MOST * windowHeight) };
}
