/**
 * Puts new questions right after the current one. As many leave the end of the list, so that the quiz
 * keeps its length.
 */
export function insertBuilderQuestion<Question>(held: Question[], current: number, added: Question[]): Question[] {
  const kept = held.slice(0, Math.max(held.length - added.length, 0));
  return [...kept.slice(0, current + 1), ...added, ...kept.slice(current + 1)];
}
