import { network } from '../platform/network';
import { tabs } from '../platform/tabs';
import { codeOf, isFailedReply } from './base/reply';
import { SDK, type SDKRequest } from './base/SDK';
import { stay } from './base/stay';
import type { FailedReply } from './records';
import { NativeStorage } from './store/NativeStorage';
import { storedUser } from './store/session';

/** A change that must not be lost: it lies on the device until the back end has decided about it. */
interface Letter {
  /** What it changes. A newer letter about the same takes its place. */
  about: string;
  /** The client's service word. */
  service: string;
  request: SDKRequest;
  /** In whose name it goes, also after somebody else has signed in. */
  authorization: string | null;
  /** Whose it is, whatever became of the session in which they wrote it. Others end with that. */
  ownerId?: string;
  time: number;
}

const KEY = 'outbox';
const MOST = 100;
const TOO_OLD = 30 * 86400000;
/** After a try in vain, longer each time. */
const PAUSE = 30000;
const LONGEST_PAUSE = 1_800_000;

/** What the device has not taken. */
let homeless: Letter[] = [];

const isYoung = (letter: Letter) => letter?.request && Date.now() - letter.time < TOO_OLD;
/** What the device holds. Nothing while it refuses to tell: letters may lie there. */
async function readStored(): Promise<Letter[] | undefined> {
  const stored = await NativeStorage.getItem<Letter[]>(KEY);
  if (stored === undefined) return undefined;
  return Array.isArray(stored) ? stored.filter(isYoung) : [];
}
/** Read each time: other tabs put letters in and take them out. */
const read = async () => [...((await readStored()) ?? []), ...homeless];

/** What was read anew is the same letter, but another object. */
const isOne = (letter: Letter, other: Letter) => JSON.stringify(letter) === JSON.stringify(other);
const has = (held: Letter[], letter: Letter) => held.some((other) => isOne(letter, other));

let last: Promise<unknown> = Promise.resolve();
function change(alter: (held: Letter[]) => Letter[]): Promise<void> {
  const changed = last.then(readStored).then(async (stored) => {
    const held = alter([...(stored ?? []), ...homeless]);
    // Written now, they would take the place of what can't be read.
    if (!stored) return void (homeless = held);
    await (held.length ? NativeStorage.setItem(KEY, held) : NativeStorage.removeItem(KEY));
    homeless = [];
    const kept = await read();
    homeless = held.filter((letter) => !has(kept, letter));
  });
  last = changed.catch(() => undefined);
  return changed;
}

/** No answer, or that of a back end in trouble, decides nothing. */
const isUndecided = (reply: unknown) =>
  reply === undefined || (isFailedReply(reply) && ((reply as FailedReply).status >= 500 || Array.isArray(reply)));

/** Letters that came after the end of a session, with its login. */
const late = new Set<string>();
const nameLate = (letter: Letter, login: string | null) => JSON.stringify([letter, login]);

/** What is somebody's own, and has no login that it could go by. */
const isAwaiting = (letter: Letter) =>
  Boolean(letter.ownerId) && (!letter.authorization || late.has(nameLate(letter, letter.authorization)));

/** Whether the back end takes its owner's login for nothing else, either. */
async function isOver(login: string | null, ownerId: string): Promise<boolean> {
  const reply = await new SDK('ott/users').request({ path: [ownerId], headers: login ? { authorization: login } : undefined });
  return isUndecided(reply) || codeOf(reply) === 401;
}

/** As whom the letter goes out now; nothing while it waits for its owner to sign in again. */
async function loginFor(letter: Letter): Promise<string | null | undefined> {
  if (!isAwaiting(letter)) return letter.authorization;
  const login = SDK.headers.authorization;
  return login && !late.has(nameLate(letter, login)) && (await storedUser())?._id === letter.ownerId ? login : undefined;
}

/** The first that can go. */
async function nextLetter() {
  for (const letter of await read()) {
    const login = await loginFor(letter);
    if (login !== undefined) return { letter, login };
  }
  return undefined;
}

let round: Promise<boolean> | undefined;
let timer: ReturnType<typeof setTimeout> | undefined;
let rest = PAUSE;
function later() {
  clearTimeout(timer);
  timer = setTimeout(deliver, rest);
  rest = Math.min(rest * 2, LONGEST_PAUSE);
  return false;
}

/**
 * In their order, one after the other: a place in a film goes out before the sign-out that came after it. False when
 * the back end could not be reached.
 */
async function deliverAll(): Promise<boolean> {
  clearTimeout(timer);
  for (let next = await nextLetter(); next; next = await nextLetter()) {
    const { letter, login } = next;
    const { service, request, authorization, ownerId } = letter;
    const headers = login ? { authorization: login } : undefined;
    const reply = await new SDK(service).request({ ...request, headers, sending: { ...request.sending, outlivesPage: true } });
    if (isUndecided(reply)) return later();
    rest = PAUSE;
    if (ownerId && codeOf(reply) === 401 && (login === authorization || (await isOver(login, ownerId)))) {
      late.add(nameLate(letter, login));
      continue;
    }
    await change((held) => held.filter((other) => !isOne(letter, other)));
    // What can't be taken out would be sent for ever.
    if (has(await read(), letter)) return false;
  }
  return (await readStored()) ? true : later();
}

/** One tab at a time, or each would send the same. */
const deliver = (isUrgent = false): Promise<boolean> =>
  (round ??= tabs
    .inTurn(KEY, deliverAll, isUrgent)
    .then((isDone) => isDone ?? later())
    .finally(() => (round = undefined)));

// Somebody's own letters may have waited for them. Whoever reads their lists now waits for these.
stay.onEnd(() => void deliver());

async function send(letter: Letter): Promise<boolean> {
  const { about, authorization, ownerId } = letter;
  const isEarlier = (other: Letter) =>
    other.about === about && (other.authorization === authorization || (ownerId !== undefined && other.ownerId === ownerId));
  let isAlone = false;
  await change((held) => {
    isAlone = held.every(isAwaiting);
    return [...held.filter((other) => !isEarlier(other)), letter].slice(-MOST);
  });
  // No tab is sending while there is nothing to send. The letter may have come when the round before it was at its end.
  if ((await deliver(isAlone)) && has(await read(), letter)) await deliver();
  return !has(await read(), letter);
}

export const outbox = {
  /**
   * Resolves, after a first try, with whether the back end has it. Else it goes out when there is a connection again. It
   * goes in the name of whoever is signed in now, unless another login is given.
   */
  post: (about: string, service: string, request: SDKRequest, login = SDK.headers.authorization): Promise<boolean> =>
    send({ about, service, request, authorization: login ?? null, time: Date.now() }),

  /** The same for what is somebody's own: if their session is over, it waits until they have signed in again. */
  postFor: (ownerId: string, about: string, service: string, request: SDKRequest): Promise<boolean> =>
    send({ about, service, request, authorization: SDK.headers.authorization ?? null, ownerId, time: Date.now() }),

  /** Resolves when nothing is on its way. */
  settled: async () => void (await round),

  /** Sends what is left from earlier, now and whenever the connection is back. */
  follow: () => network.watch((connected) => connected && void deliver()),
};
