/** What an address can carry. A record or an operation can't travel: its screen loads again by id. */
export type ParamKind = 'text' | 'number' | 'flag';
export type ParamKinds = Readonly<Record<string, ParamKind>>;
type Value = string | number | boolean;
type Params = Readonly<Record<string, unknown>>;

/** Stands for an empty part of a path, so that the parts after it keep their places. */
const NOTHING = '-';

const READ: Record<ParamKind, (value: unknown) => Value | undefined> = {
  text: (value) => (typeof value === 'number' || typeof value === 'string' ? String(value) || undefined : undefined),
  number: (value) => (value !== '' && value !== null && Number.isFinite(Number(value)) ? Number(value) : undefined),
  flag: (value) => (/^(true|1)$/.test(String(value)) ? true : /^(false|0)$/.test(String(value)) ? false : undefined),
};

function read(kind: ParamKind, value: unknown) {
  const isPlain = ['string', 'number', 'boolean'].includes(typeof value);
  return isPlain && value !== 'undefined' && value !== 'null' ? READ[kind](value) : undefined;
}

const keepReadable = (params: Params | undefined, kinds: ParamKinds) =>
  Object.fromEntries(
    Object.entries(kinds)
      .map(([name, kind]) => [name, read(kind, params?.[name])] as const)
      .filter((entry): entry is [string, Value] => entry[1] !== undefined),
  );

/** The variable parts of a path, in order: "watch/:title/:id?" has "title" and an optional "id". */
export const variableParts = (path: string) =>
  [...path.matchAll(/:(\w+)(\??)/g)].map(([, name, mark]) => ({ name: name!, optional: Boolean(mark) }));

/** The params as they go into an address of the form `path`. */
export function toAddress(params: Params | undefined, kinds: ParamKinds, path: string): Record<string, Value> {
  const kept = keepReadable(params, kinds);
  const parts = variableParts(path);
  const last = parts.findLastIndex(({ name, optional }) => !optional || name in kept);
  const gaps = parts.slice(0, last + 1).filter(({ name }) => !(name in kept));
  return { ...kept, ...Object.fromEntries(gaps.map(({ name }) => [name, NOTHING])) };
}

/** The params that an address gives, each as its kind says. What a screen doesn't know never reaches it. */
export function fromAddress(params: Params | undefined, kinds: ParamKinds): Record<string, Value> | undefined {
  const given = Object.fromEntries(Object.entries(params ?? {}).filter(([, value]) => value !== NOTHING));
  const kept = keepReadable(given, kinds);
  return Object.keys(kept).length ? kept : undefined;
}
