/**
 * Takes a value as it ought to be; nothing for one that is something else. What the back end sends is written by
 * people and by programs of many ages: null is missing, a wrong type is missing, and neither costs more than its place.
 */
export interface Reader<Value> {
  (given: unknown): Value | undefined;
  /** Makes what a record gets that has no such member. */
  missing?: () => Value;
}

/** What a reader gives: the records' types follow from their readers, so that each is described once. */
export type Read<From> = From extends (given: unknown) => infer Value ? Exclude<Value, undefined> : never;

// A reader of anything at all: in this place every other type would refuse some.
// oxlint-disable-next-line typescript/no-explicit-any
type Members = Readonly<Record<string, Reader<any>>>;
type Sure<Of> = { [Name in keyof Of]: Of[Name] extends { missing: () => unknown } ? Name : never }[keyof Of];

/** A record by its members' readers. Those that are needed, and those that something stands in for, are always there. */
export type RecordOf<Of, Needed extends keyof Of = never> = {
  -readonly [Name in keyof Of as Name extends Needed | Sure<Of> ? Name : never]: Read<Of[Name]>;
} & { -readonly [Name in keyof Of as Name extends Needed | Sure<Of> ? never : Name]?: Read<Of[Name]> };

type Entries = Record<string, unknown>;

/** Some back ends write a title such as 1917 as a number. */
export const text: Reader<string> = (given) => {
  if (typeof given === 'string') return given;
  return typeof given === 'number' && Number.isFinite(given) ? String(given) : undefined;
};

/** One of a few words, and nothing else. */
export const word =
  <Word extends string>(...words: Word[]): Reader<Word> =>
  (given) =>
    words.find((known) => known === given);

export const number: Reader<number> = (given) => {
  const value = typeof given === 'string' && given.trim() ? Number(given) : given;
  return typeof value === 'number' && Number.isFinite(value) ? value : undefined;
};

/** Programs of other ages write it as a number, or either of the two as a text. */
const FLAGS = new Map<unknown, boolean>([true, 1, 'true', '1'].map((yes) => [yes, true]));
for (const no of [false, 0, 'false', '0']) FLAGS.set(no, false);
export const flag: Reader<boolean> = (given) => FLAGS.get(given);

const EARLIEST = 1e10;
const LATEST = 8.64e15;
/** A date as a text. Some write it in milliseconds, which no date can be read from once they are a text; a year is none. */
export const moment: Reader<string> = (given) =>
  typeof given === 'number' && given > EARLIEST && given <= LATEST ? new Date(given).toISOString() : text(given);

/** A number that some write as a text with more in it. */
export const loose: Reader<string | number> = text;

/** Read where it is used. */
export const anything: Reader<unknown> = (given) => given ?? undefined;

/** One of several forms: the first reader that takes it decides. */
export const either =
  <Value>(...readers: Reader<Value>[]): Reader<Value> =>
  (given) => {
    for (const read of readers) {
      const value = read(given);
      if (value !== undefined) return value;
    }
    return undefined;
  };

/** A member that every record has: where there is none, or one that can't be read, this stands in. */
export const orElse = <Value>(read: Reader<Value>, missing: () => Value) =>
  Object.assign((given: unknown): Value => read(given) ?? missing(), { missing });

const isRecord = (given: unknown): given is Entries => typeof given === 'object' && given !== null && !Array.isArray(given);

/** Only what has to change is copied: nearly all records are as they should be. */
function readEach(given: Entries, readerOf: (name: string) => Reader<unknown>): Entries {
  let kept = given;
  for (const name in given) {
    const value = readerOf(name)(given[name]);
    if (value === given[name]) continue;
    if (kept === given) kept = { ...given };
    if (value === undefined) delete kept[name];
    else kept[name] = value;
  }
  return kept;
}

/** A record by its members; one that is not named here stays as it came. Without one of the `needed` ones it is none. */
export function record<Of extends Members, Needed extends keyof Of & string = never>(
  members: Of,
  ...needed: Needed[]
): Reader<RecordOf<Of, Needed>> {
  const readerOf = (name: string) => (Object.hasOwn(members, name) ? members[name]! : anything);
  const sure = Object.keys(members).filter((name) => members[name]!.missing);
  return (given) => {
    if (!isRecord(given)) return undefined;
    let value = readEach(given, readerOf);
    for (const name of sure) {
      if (value[name] === undefined) value = { ...value, [name]: members[name]!.missing!() };
    }
    return needed.every((name) => value[name] !== undefined) ? (value as RecordOf<Of, Needed>) : undefined;
  };
}

/** A reader that is made when it is first used: records hold others of their own kind. */
export function later<Value>(make: () => Reader<Value>): Reader<Value> {
  let read: Reader<Value> | undefined;
  return (given) => (read ??= make())(given);
}

/** A table of like values by names of the customer's own. */
export const table =
  <Value>(read: Reader<Value>): Reader<Record<string, Value>> =>
  (given) =>
    isRecord(given) ? (readEach(given, () => read) as Record<string, Value>) : undefined;

/** The entries that can be read, in their order. */
export const list =
  <Value>(read: Reader<Value>): Reader<Value[]> =>
  (given) => {
    if (!Array.isArray(given)) return undefined;
    const values = given.map((entry) => read(entry));
    if (values.every((value, index) => value === given[index] && value !== undefined)) return given as Value[];
    return values.filter((value) => value !== undefined);
  };

/** Entries that mean something by their place: one that can't be read leaves a gap there. */
export const places =
  <Value>(read: Reader<Value>): Reader<(Value | undefined)[]> =>
  (given) =>
    Array.isArray(given) ? given.map((entry) => read(entry)) : undefined;
