import { network } from '../platform/network';
import { isFailedReply } from './base/reply';
import { SDK, type SDKRequest } from './base/SDK';
import type { FailedReply } from './records';
import { NativeStorage } from './store/NativeStorage';

/** A change that must not be lost: it lies on the device until the back end has decided about it. */
interface Letter {
  /** What it changes. A newer letter about the same takes its place. */
  about: string;
  /** The client's service word. */
  service: string;
  request: SDKRequest;
  /** In whose name it goes, also after somebody else has signed in. */
  authorization: string | null;
  time: number;
}

const KEY = 'outbox';
const MOST = 100;
const TOO_OLD = 30 * 86400000;
const PAUSE = 30000;

let letters: Promise<Letter[]> | undefined;
const read = () =>
  (letters ??= NativeStorage.getItem<Letter[]>(KEY).then((stored) =>
    Array.isArray(stored) ? stored.filter((letter) => letter?.request && Date.now() - letter.time < TOO_OLD) : [],
  ));

async function change(alter: (held: Letter[]) => Letter[]) {
  letters = read().then(alter);
  const held = await letters;
  await (held.length ? NativeStorage.setItem(KEY, held) : NativeStorage.removeItem(KEY));
}

/** No answer, or that of a back end in trouble, decides nothing. */
const isUndecided = (reply: unknown) =>
  reply === undefined || (isFailedReply(reply) && ((reply as FailedReply).status >= 500 || Array.isArray(reply)));

let round: Promise<boolean> | undefined;
let timer: ReturnType<typeof setTimeout> | undefined;

/**
 * In their order, one after the other: a place in a film goes out before the sign-out that came after it. False when
 * the back end could not be reached.
 */
async function deliverAll(): Promise<boolean> {
  clearTimeout(timer);
  for (let [letter] = await read(); letter; [letter] = await read()) {
    const { service, request, authorization } = letter;
    const sent = letter;
    const headers = authorization ? { authorization } : undefined;
    if (isUndecided(await new SDK(service).request({ ...request, headers }))) {
      timer = setTimeout(deliver, PAUSE);
      return false;
    }
    await change((held) => held.filter((other) => other !== sent));
  }
  return true;
}

const deliver = (): Promise<boolean> => (round ??= deliverAll().finally(() => (round = undefined)));

export const outbox = {
  /**
   * Resolves, after a first try, with whether the back end has it. Else it goes out when there is a connection again. It
   * goes in the name of whoever is signed in now, unless another login is given.
   */
  async post(about: string, service: string, request: SDKRequest, login = SDK.headers.authorization): Promise<boolean> {
    const authorization = login ?? null;
    const letter: Letter = { about, service, request, authorization, time: Date.now() };
    const isSame = (other: Letter) => other.about === about && other.authorization === letter.authorization;
    await change((held) => [...held.filter((other) => !isSame(other)), letter].slice(-MOST));
    // It may have come when the round before it was at its end.
    if ((await deliver()) && (await read()).includes(letter)) await deliver();
    return !(await read()).includes(letter);
  },

  /** Resolves when nothing is on its way. */
  settled: async () => void (await round),

  /** Sends what is left from earlier, now and whenever the connection is back. */
  follow: () => network.watch((connected) => connected && void deliver()),
};
