import { found, notFound, Reply, RequestError } from './http/reply';
import type { Seed, SeedUser } from './seed';
import type { Gateways } from './shop/gateways';
import type { DemoState } from './state';

interface Fault {
  method?: string;
  /** Beginning of the address behind the API base. */
  path: string;
  status?: number;
  body?: unknown;
  /** Milliseconds. */
  delay?: number;
  /** How many requests it meets; all of them when left out. */
  times?: number;
}

interface LoggedRequest {
  method: string;
  path: string;
  query: Record<string, string>;
  headers: Record<string, string | string[] | undefined>;
  body: unknown;
  time: string;
}

const mostLogged = 5000;

/** The newest of what was noted, as many as have room: visitors write most of it, and at any length. */
class Log {
  private notes: string[] = [];
  private taken = 0;

  /** `room` is in letters. */
  constructor(private readonly room: number) {}

  add(note: string): void {
    this.notes.push(note);
    this.taken += note.length;
    while (this.notes.length > mostLogged || this.taken > this.room) this.taken -= this.notes.shift()!.length;
  }

  clear(): void {
    this.notes = [];
    this.taken = 0;
  }

  get all(): readonly string[] {
    return this.notes;
  }
}

interface ControlHooks {
  reset: () => void;
  gateways: Gateways;
  /** A user was put in from outside and may bring a password and lists. */
  takeIn: (user: SeedUser) => void;
}

/** The door for tests: it changes records, makes requests fail and tells what the app has asked. */
export class Control {
  private faults: Fault[] = [];
  /** Each as JSON, which takes no more room than it had on its way. */
  private readonly requests = new Log(50_000_000);
  private readonly refusals = new Log(1_000_000);

  constructor(
    private readonly state: DemoState,
    private readonly hooks: ControlHooks,
  ) {}

  log = (request: LoggedRequest): void => this.requests.add(JSON.stringify(request));

  /** A request that no app should send, and why. */
  refuse = (why: string): void => this.refusals.add(why);

  /** The fault that this request meets, used up by one. */
  faultFor(method: string, address: string): Fault | undefined {
    const fault = this.faults.find((each) => (!each.method || each.method === method) && address.startsWith(each.path));
    if (fault?.times !== undefined) {
      fault.times -= 1;
      if (fault.times <= 0) this.faults = this.faults.filter((each) => each !== fault);
    }
    return fault;
  }

  handle(method: string, path: string, body: unknown): Reply {
    const [door = '', collection = '', id] = path.split('/').filter(Boolean);
    switch (`${method} ${door}`) {
      case 'POST reset':
        this.faults = [];
        this.requests.clear();
        this.refusals.clear();
        this.hooks.reset();
        return new Reply(204, undefined);
      case 'PATCH configuration':
        this.state.records.configuration = mergePatch(this.state.records.configuration, body) as Seed['configuration'];
        return new Reply(200, this.state.records.configuration);
      case 'GET records':
        return new Reply(200, id ? found(this.list(collection).find(({ _id }) => _id === id)) : this.list(collection));
      case 'PUT records':
        return new Reply(200, this.put(collection, found(id), body as object));
      case 'DELETE records':
        this.replace(
          collection,
          this.list(collection).filter(({ _id }) => id && _id !== id),
        );
        return new Reply(204, undefined);
      case 'POST faults': {
        const fault = body as Fault;
        if (typeof fault?.path !== 'string') throw new RequestError(400, 'A fault needs the path that it meets');
        this.faults.push({ ...fault, method: fault.method?.toUpperCase(), path: fault.path.replace(/^\/+/, '').replace(/\/{2,}/g, '/') });
        return new Reply(204, undefined);
      }
      case 'DELETE faults':
        this.faults = [];
        return new Reply(204, undefined);
      case 'GET payments':
        return new Reply(200, this.hooks.gateways.ledger);
      case 'PATCH payments':
        this.hooks.gateways.confirmAfter = Number(Object(body).confirmAfter) || 0;
        return new Reply(204, undefined);
      case 'GET refusals':
        return new Reply(200, this.refusals.all);
      case 'GET requests':
        return new Reply(
          200,
          this.requests.all.map((request) => JSON.parse(request) as LoggedRequest),
        );
      case 'DELETE requests':
        this.requests.clear();
        return new Reply(204, undefined);
      default:
        throw notFound('No such door');
    }
  }

  private list(collection: string): { _id: string }[] {
    const records: unknown = this.state.records[collection as keyof Seed];
    if (!Array.isArray(records)) throw notFound(`No collection "${collection}"`);
    return records as { _id: string }[];
  }

  /** Merges into a record that is there, which keeps its place in the list. */
  private put(collection: string, id: string, record: object): object {
    const list = this.list(collection);
    const index = list.findIndex(({ _id }) => _id === id);
    const kept = mergePatch(list[index], { ...record, _id: id }) as { _id: string };
    this.replace(collection, index < 0 ? [...list, kept] : list.with(index, kept));
    if (collection === 'users') this.hooks.takeIn(kept as SeedUser);
    return kept;
  }

  private replace(collection: string, list: { _id: string }[]): void {
    Object.assign(this.state.records, { [collection]: list });
  }
}

/** JSON merge patch: records merge, null removes, everything else replaces. */
function mergePatch(target: unknown, patch: unknown): unknown {
  if (!isRecord(patch)) return patch;
  const merged: Record<string, unknown> = isRecord(target) ? { ...target } : {};
  for (const [key, value] of Object.entries(patch)) {
    // Written like any other key, it would change what the record inherits.
    if (key === '__proto__') continue;
    if (value === null) delete merged[key];
    else merged[key] = mergePatch(merged[key], value);
  }
  return merged;
}

function isRecord(value: unknown): value is Record<string, unknown> {
  return typeof value === 'object' && value !== null && !Array.isArray(value);
}
