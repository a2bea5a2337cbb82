/**
 * Takes a value as it ought to be; nothing for one that is something else. What the back end sends is written by
 * people and by programs of many ages: null is missing, a wrong type is missing, and neither costs more than its place.
 */
export type Reader<Value> = (given: unknown) => Value | undefined;

type Entries = Record<string, unknown>;

/** The readers of a record's members. One that is not named here stays as it came. */
export type Members<Value> = { readonly [Name in keyof Value]-?: Reader<NonNullable<Value[Name]>> };

/** Some back ends write a title such as 1917 as a number. */
export const text: Reader<string> = (given) => {
  if (typeof given === 'string') return given;
  return typeof given === 'number' && Number.isFinite(given) ? String(given) : undefined;
};

export const number: Reader<number> = (given) => {
  const value = typeof given === 'string' && given.trim() ? Number(given) : given;
  return typeof value === 'number' && Number.isFinite(value) ? value : undefined;
};

export const flag: Reader<boolean> = (given) => {
  if (typeof given === 'boolean') return given;
  return given === 1 || given === 0 ? given === 1 : undefined;
};

/** Read where it is used. */
export const anything = <Value>(given: unknown) => (given ?? undefined) as Value | undefined;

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

/** A record by its members. Without one of the `needed` ones it is none. */
export function record<Value>(members: () => Members<Value>, ...needed: (keyof Value)[]): Reader<Value> {
  // Asked for at the first use: a record may hold others of its own kind.
  let known: Record<string, Reader<unknown>> | undefined;
  const readerOf = (name: string) => (Object.hasOwn(known!, name) ? known![name]! : anything);
  return (given) => {
    if (!isRecord(given)) return undefined;
    known ??= members();
    const value = readEach(given, readerOf) as Value;
    return needed.every((name) => value[name] !== undefined) ? value : undefined;
  };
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
    const values = given.map(read);
    if (values.every((value, index) => value === given[index] && value !== undefined)) return given as Value[];
    return values.filter((value) => value !== undefined);
  };

/** Entries that mean something by their place: one that can't be read leaves a gap there. */
export const places =
  <Value>(read: Reader<Value>): Reader<(Value | undefined)[]> =>
  (given) =>
    Array.isArray(given) ? given.map(read) : undefined;
