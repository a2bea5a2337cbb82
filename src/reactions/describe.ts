import { shorten } from '../base/shorten';
import { StringUtility } from '../core/utilities/StringUtility';
import { ValidationPatterns } from '../core/utilities/ValidationPatterns';

/** Lengths from which a description is cut, and how much less is then shown, on narrow and on wide screens. */
const CUTS = { narrow: { length: 350, less: 50 }, wide: { length: 900, less: 100 } };

export interface DescriptionPart {
  text: string;
  /** An address that a press opens. */
  link?: boolean;
}

const isLink = (word: string) => /^http/i.test(word) && ValidationPatterns.URL.test(word);

/** An address without what ends the sentence that it stands in. A bracket belongs to it where it was opened in it. */
function withoutEnd(word: string): string {
  const ends = word.includes('(') ? '.,;:!?…"”’' : '.,;:!?…"”’)';
  let { length } = word;
  while (ends.includes(word[length - 1]!)) length -= 1;
  return word.slice(0, length);
}

/** A description as it is shown: cut when it is long, in one flow, with its links told apart from its words. */
export function describe(description = '', isNarrow: boolean, opened = false, maxLength?: number) {
  const cut = isNarrow ? CUTS.narrow : CUTS.wide;
  const length = maxLength ?? cut.length;
  const isLong = description.length >= length;
  const shown = isLong && !opened ? shorten(description, Math.max(0, length - cut.less), '') : description;
  const text = shown.startsWith('http') ? shown : StringUtility.capitalize(shown);

  const parts: DescriptionPart[] = [];
  for (const word of text.split(/[ \n]/)) {
    const last = parts.at(-1);
    if (isLink(word)) {
      const address = withoutEnd(word);
      parts.push({ text: address, link: true }, { text: `${word.slice(address.length)} ` });
    } else if (last && !last.link) last.text += `${word} `;
    else parts.push({ text: `${word} ` });
  }
  return { isLong, text, parts };
}
