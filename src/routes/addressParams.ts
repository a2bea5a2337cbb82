/** What an address can carry. A record or an operation can't travel: its screen loads again by id. */
type ParamKind = 'text' | 'number' | 'flag';
/** Of a param that is a small record, the members that an address can carry; there they stand beside the others. */
export type ParamKinds = { readonly [name: string]: ParamKind | ParamKinds };
type Value = string | number | boolean;
type Params = Readonly<Record<string, unknown>>;
type Readable = { [name: string]: Value | Readable };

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

const isRecord = (value: unknown): value is Params => typeof value === 'object' && value !== null;

function keepReadable(params: Params | undefined, kinds: ParamKinds): Readable {
  const kept: Readable = {};
  for (const [name, kind] of Object.entries(kinds)) {
    const value = typeof kind === 'string' ? read(kind, params?.[name]) : readMembers(params, name, kind);
    if (value !== undefined) kept[name] = value;
  }
  return kept;
}

function readMembers(params: Params | undefined, name: string, kinds: ParamKinds) {
  const record = params?.[name];
  const members = keepReadable(isRecord(record) ? record : params, kinds);
  return Object.keys(members).length ? members : undefined;
}

const sideBySide = (params: Readable): Record<string, Value> =>
  Object.assign({}, ...Object.entries(params).map(([name, value]) => (isRecord(value) ? value : { [name]: value })));

/** The variable parts of a path, in order: "watch/:title/:id?" has "title" and an optional "id". */
export const variableParts = (path: string) =>
  [...path.matchAll(/:(\w+)(\??)/g)].map(([, name, mark]) => ({ name: name!, optional: Boolean(mark) }));

/** The params as they go into an address of the form `path`. */
export function toAddress(params: Params | undefined, kinds: ParamKinds, path: string): Record<string, Value> {
  const kept = sideBySide(keepReadable(params, kinds));
  const parts = variableParts(path);
  const last = parts.findLastIndex(({ name, optional }) => !optional || name in kept);
  const gaps = parts.slice(0, last + 1).filter(({ name }) => !(name in kept));
  return { ...kept, ...Object.fromEntries(gaps.map(({ name }) => [name, NOTHING])) };
}

/** The params that an address gives, each as its kind says. What a screen doesn't know never reaches it. */
export function fromAddress(params: Params | undefined, kinds: ParamKinds): Readable | undefined {
  const given = Object.fromEntries(Object.entries(params ?? {}).filter(([, value]) => value !== NOTHING));
  const kept = keepReadable(given, kinds);
  return Object.keys(kept).length ? kept : undefined;
}
