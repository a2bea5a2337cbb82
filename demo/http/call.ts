import type { IncomingHttpHeaders } from 'node:http';
import type { Accounts } from '../accounts/accounts';
import type { Library } from '../library/library';
import type { SeedUser } from '../seed';
import type { Shop } from '../shop/shop';
import type { DemoState } from '../state';
import type { Uploads } from './uploads';
import { RequestError } from './reply';

export interface Services {
  state: DemoState;
  accounts: Accounts;
  shop: Shop;
  files: Uploads;
  checkLoginTicket: (username: string, ticket: unknown) => boolean;
  /** Only for somebody whose password was right. */
  makeLoginTicket: (username: string) => string;
}

/** Letters of what somebody types. */
export const longestText = 5000;

interface CallParts {
  params: Record<string, string>;
  query: URLSearchParams;
  body: Record<string, unknown>;
  headers: IncomingHttpHeaders;
  /** Where the request came from. */
  address: string;
  /** Where it went: the beginning of every address in the answer. */
  origin: string;
  library: Library;
  services: Services;
}

/** One request, as a route sees it. */
export class Call {
  readonly params: Record<string, string>;
  readonly query: URLSearchParams;
  readonly body: Record<string, unknown>;
  readonly headers: IncomingHttpHeaders;
  readonly address: string;
  readonly origin: string;
  /** Records as the caller may see them. */
  readonly library: Library;
  readonly state: DemoState;
  readonly accounts: Accounts;
  readonly shop: Shop;
  readonly files: Uploads;
  readonly checkLoginTicket: Services['checkLoginTicket'];

  constructor(parts: CallParts) {
    this.params = parts.params;
    this.query = parts.query;
    this.body = parts.body;
    this.headers = parts.headers;
    this.address = parts.address;
    this.origin = parts.origin;
    this.library = parts.library;
    ({
      state: this.state,
      accounts: this.accounts,
      shop: this.shop,
      files: this.files,
      checkLoginTicket: this.checkLoginTicket,
    } = parts.services);
  }

  /** The signed-in user. A request without one fails. */
  get user(): SeedUser {
    const { user } = this.library.viewer;
    if (!user) throw new RequestError(401, 'Sign in first');
    return user;
  }

  /** The user that a path, query or body names, when it is the one who asks. */
  self(userId: unknown): SeedUser {
    const { user } = this;
    if (user._id !== userId) throw new RequestError(403, 'This belongs to somebody else');
    return user;
  }

  /**
   * The same where somebody comes to be let in: who has proved an account counts as its user before there is
   * a token. It is enough to make room among the devices, or to buy it, and for nothing else.
   */
  selfAtTheDoor(userId: unknown): SeedUser {
    const isSelf = this.library.viewer.user?._id === userId;
    const proved = !isSelf && typeof userId === 'string' && this.accounts.isTrusted(userId, this.address);
    // Whoever changes accounts is still signed in with the one before.
    return (proved ? this.state.find('users', userId) : undefined) ?? this.self(userId);
  }

  text(name: string): string {
    const value = this.body[name];
    if (typeof value !== 'string') return '';
    if (value.length > longestText) throw new RequestError(400, `This is too long for ${name}`);
    return value;
  }

  /** Each once: a list that names the same series thousands of times would be answered with as many. */
  ids(name: string): string[] {
    const value = this.body[name];
    return Array.isArray(value) ? [...new Set(value.filter((id) => typeof id === 'string'))] : [];
  }

  number(name: string, fallback: number): number {
    const value = this.query.get(name) ?? this.body[name];
    const number = Number(value);
    return value === null || value === undefined || value === '' || !Number.isFinite(number) ? fallback : number;
  }

  /** One page of a list, counted from 0. */
  page<Item>(items: Item[], pageName: string, sizeName: string, size: number, first = 0): Item[] {
    const count = Math.max(1, this.number(sizeName, size));
    const from = Math.max(0, this.number(pageName, first) - first) * count;
    return items.slice(from, from + count);
  }
}
