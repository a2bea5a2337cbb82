/** What counts as one letter: a flag, a family of joined faces, a letter with its marks. */
const LETTERS =
  /\p{RI}{2}|\p{L}\p{M}*|\p{Extended_Pictographic}[\uFE0F\p{EMod}]*(?:\u200D\p{Extended_Pictographic}[\uFE0F\p{EMod}]*)*|[^]/gu;

/** So much of the cut text a word at its end may take along. */
const LONGEST_WORD = 0.3;

/** A text of at most so many letters. A longer one ends with `end`, after a whole word where one ends near. */
export function shorten(text = '', most: number, end = '...'): string {
  if (text.length <= most) return text;
  const letters = text.match(LETTERS) ?? [];
  if (letters.length <= most) return text;
  const cut = letters.slice(0, most).join('');
  const lastSpace = /\s/.test(letters[most]!) ? cut.length : cut.search(/\s\S*$/);
  return cut.slice(0, lastSpace >= cut.length * (1 - LONGEST_WORD) ? lastSpace : cut.length).trimEnd() + end;
}

const ROOM_OF_END = 3;

/** The same for a name that can't be opened: where the end would take as much room as what it stands for, it stays whole. */
export const shortenName = (name = '', most: number) => (shorten(name, most + ROOM_OF_END) === name ? name : shorten(name, most));
