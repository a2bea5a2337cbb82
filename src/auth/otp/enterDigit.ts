/**
 * The boxes after a change of one of them, and the box that the viewer is in then; nothing for a text that is
 * no number. A whole code, pasted or filled in by the system, arrives in one box and spreads over the rest.
 */
export function enterDigit(boxes: readonly string[], index: number, given: string): { boxes: string[]; focus: number } | undefined {
  // A copied code brings blanks along, and marks that nobody sees.
  const text = given.replace(/[\s\p{Cf}]/gu, '');
  if (/\D/.test(text) || (given && !text)) return undefined;
  const next = [...boxes];
  const before = boxes[index] ?? '';
  // Typed beside the digit that was there: the new one takes its place.
  const typed = text.length === 2 && before ? text.replace(before, '') : text;
  if (typed.length <= 1) {
    next[index] = typed;
    return { boxes: next, focus: typed ? Math.min(index + 1, boxes.length - 1) : index };
  }
  const start = typed.length >= boxes.length ? 0 : index;
  [...typed].slice(0, boxes.length - start).forEach((digit, offset) => (next[start + offset] = digit));
  return { boxes: next, focus: Math.min(start + typed.length, boxes.length - 1) };
}
