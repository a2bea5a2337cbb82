/**
 * The member that a word from outside names: an address, a record or a message never reaches what every object inherits,
 * such as "constructor".
 */
export const memberOf = <Value>(table: Readonly<Partial<Record<string, Value>>> | undefined, word: string): Value | undefined =>
  table && Object.hasOwn(table, word) ? table[word] : undefined;
