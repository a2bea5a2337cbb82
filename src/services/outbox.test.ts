/*
 * Checks the outbox, which holds changes that the back end has not taken and sends them later,
 * through the real clients and storage with only fetch replaced. Most tests take the connection
 * away, post some changes, bring the connection back and follow the outbox until told or the
 * storage shows the result. A post gives true once the back end has answered, even with a refusal,
 * and false while the change is kept.
 */
import { afterEach, beforeEach, expect, it, vi } from 'vitest';
import { secureStore } from '../platform/secureStore';
import { SDK } from './base/SDK';
import { ContinueWatching } from './clients/ContinueWatching';
import { webEnvironment } from './environment/webEnvironment';
import { outbox } from './outbox';
import { NativeStorage } from './store/NativeStorage';

/** What the back end was told, in whose name; nothing reaches it while there is no connection. */
let told: [path: string, who: string | null, body: unknown][];
/**
 * Undefined means no connection: fetch then throws as a browser's does.
 */
let answer: ((path: string) => Response) | undefined;

beforeEach(async () => {
  told = [];
  answer = () => Response.json({ _id: 'done' });
  Object.assign(webEnvironment, { appId: 'app1', apiBaseUrl: 'http://back.end/api/' });
  await NativeStorage.setItem('country-from-ip', 'India', true);
  vi.spyOn(console, 'error').mockImplementation(() => undefined);
  vi.stubGlobal('fetch', async (url: string, { headers, body }: { headers: Record<string, string>; body?: string }) => {
    if (!answer) throw new TypeError('Failed to fetch');
    const { pathname } = new URL(url);
    const reply = answer(pathname);
    // A refusal such as 401 counts as told, since the back end has seen the request; a 500 does
    // not.
    if (reply.status < 500) told.push([pathname, headers.authorization ?? null, body && JSON.parse(body)]);
    return reply;
  });
  // The token is sent as it is in the authorization header, so told shows in whose name a request
  // went.
  SDK.setAuthorization('asha');
});
afterEach(() => {
  SDK.clearAuthorization();
  vi.unstubAllGlobals();
});

/**
 * The first argument says what the change is about. A later change about the same thing takes the
 * place of the one that waits.
 */
const place = (seconds: number) => outbox.post('place in f1', 'list', { verb: 'post', body: { seconds } });

it("keeps what could not be sent, the latest of its kind, and sends it in its order and its owner's name", async () => {
  answer = undefined;
  expect(await place(10)).toBe(false);
  answer = () => new Response('<html>Sign in to the hotel</html>');
  // A page with status 200 that is not JSON is no answer of the back end, so the change stays.
  expect(await place(20)).toBe(false);
  answer = () => Response.json({ status: { code: 500, message: 'Down' } }, { status: 500 });
  expect(await outbox.post('device d1', 'users', { verb: 'delete', path: ['devices', 'd1'], sending: { retries: 0 } })).toBe(false);
  // Two and not three: the place at 20 seconds has replaced the one at 10.
  expect(await NativeStorage.getItem('outbox')).toHaveLength(2);

  // The hotel has seen one; the back end none. Somebody else has signed in meanwhile.
  told = [];
  // The kept changes must still go out with asha's token, the one in force when they were posted.
  SDK.setAuthorization('ravi');
  answer = () => Response.json({ _id: 'done' });
  const end = outbox.follow();
  await vi.waitFor(() => expect(told).toHaveLength(2));
  end();
  expect(told).toEqual([
    ['/api/list', 'asha', { seconds: 20 }],
    ['/api/users/devices/d1', 'asha', undefined],
  ]);
  // The storage is emptied after the last request, so this has to be waited for as well.
  await vi.waitFor(async () => expect(await NativeStorage.getItem('outbox')).toBeNull());
});

it('keeps the newest place of each film', async () => {
  answer = undefined;
  await NativeStorage.setItem('user', { _id: 'asha' });
  for (const [_id, currentTime] of [
    ['f1', 10],
    ['f2', 20],
    ['f1', 30],
  ] as const)
    // Whoever is signed in goes before who was awaited.
    expect(await new ContinueWatching().add({ _id, title: _id, currentTime }, '', '', 'ravi')).toBe(false);
  answer = () => Response.json({ _id: 'done' });
  const end = outbox.follow();
  await vi.waitFor(() => expect(told).toHaveLength(2));
  end();
  // The second place of f1 went to the end of the line instead of taking over the first one's
  // position, so f2 goes out before it.
  expect(told.map(([, , body]) => body)).toMatchObject([
    { userId: 'asha', videoId: 'f2', video: { currentTime: 20 } },
    { userId: 'asha', videoId: 'f1', video: { currentTime: 30 } },
  ]);
});

it('takes a refusal for an answer, and is held up by nothing that it can not read', async () => {
  // Entries that are no changes at all. The last has a fresh time, so its age can't be what
  // removes it.
  await NativeStorage.setItem('outbox', [null, 'place', { time: Date.now() }]);
  answer = () => Response.json({ status: { code: 401, message: 'No' } }, { status: 401 });
  // Sent with post, a 401 settles the change; with postFor, as below, it is kept for its viewer.
  expect(await place(30)).toBe(true);
  expect(told).toHaveLength(1);
});

it('keeps the place in a film for its viewer, whose session ran out while it played', async () => {
  const signIn = async (_id: string, token: string) => {
    await NativeStorage.setItem('user', { _id });
    SDK.setAuthorization(token);
    // Waits for whatever the sign-in has set going, so that an empty told afterwards means that
    // nothing was sent.
    await outbox.settled();
  };
  const left = (film: string, seconds: number) =>
    outbox.postFor('asha', `place in ${film}`, 'list', { verb: 'post', body: { film, seconds } });
  await NativeStorage.setItem('user', { _id: 'asha' });
  answer = () => Response.json({ status: { code: 401, message: 'Who?' } }, { status: 401 });
  expect(await left('f1', 5400)).toBe(false);
  expect(await left('f2', 60)).toBe(false);
  // By now the device knows it too.
  await NativeStorage.removeItem('user');
  SDK.clearAuthorization();
  // This replaces the place at 5400 and moves f1 behind f2, which explains the order expected
  // below.
  expect(await left('f1', 5460)).toBe(false);

  told = [];
  answer = () => Response.json({ _id: 'done' });
  await signIn('ravi', 'ravi');
  expect(told).toEqual([]);
  // What waits for her does not hold up others: a tab that is being closed can't wait for its turn.
  vi.stubGlobal('navigator', { onLine: true, locks: { request: () => new Promise(() => {}) } });
  void place(7);
  // The lock is never granted, so the change can only arrive without waiting for it. Here splice
  // compares what was told and empties it in one step.
  await vi.waitFor(() => expect(told.splice(0)).toEqual([['/api/list', 'ravi', { seconds: 7 }]]));
  vi.stubGlobal('navigator', { onLine: true });
  // Her next session may have ended too before they go out.
  answer = () => Response.json({ status: { code: 401, message: 'Who?' } }, { status: 401 });
  // Another 401 must leave both places waiting for the sign-in after it.
  await signIn('asha', 'asha again');
  told = [];
  answer = () => Response.json({ _id: 'done' });
  await signIn('asha', 'asha at last');
  expect(told).toEqual([
    ['/api/list', 'asha at last', { film: 'f2', seconds: 60 }],
    ['/api/list', 'asha at last', { film: 'f1', seconds: 5460 }],
  ]);

  // A login that works and is refused for this one thing is an answer.
  answer = (path) =>
    path.endsWith('/ott/users/asha')
      ? Response.json({ _id: 'asha' })
      : Response.json({ status: { code: 401, message: 'Not that' } }, { status: 401 });
  // At first even this refusal keeps the change. At the next sign-in the viewer's own record can
  // be read, which proves the session good, so the repeated 401 is final and the change is
  // dropped.
  expect(await left('f3', 5)).toBe(false);
  await signIn('asha', 'asha once more');
  expect(await NativeStorage.getItem('outbox')).toBeNull();
});

it('sends for a tab that is being closed what browsers send for one, and anything else as usual', async () => {
  const ways: unknown[] = [];
  vi.stubGlobal('fetch', async (_url: string, { body, keepalive }: RequestInit) => {
    // Browsers limit the body of a keepalive request to 64 KiB and fail above that.
    if (keepalive && new Blob([body as string]).size > 65536) throw new TypeError('Failed to fetch');
    ways.push(keepalive);
    return Response.json({ _id: 'done' });
  });
  const leave = (description: string) => outbox.post('place in f1', 'list', { verb: 'post', body: { description } });
  expect(await leave('A film')).toBe(true);
  // The limit counts bytes, not characters: each of these letters and signs takes three in UTF-8,
  // so the text has at least 75000 bytes but no more than 30000 characters.
  expect(await leave('फ़िल्म'.repeat(5000))).toBe(true);
  expect(ways).toEqual([true, undefined]);
});

it('asks a back end in trouble less and less often', async () => {
  vi.useFakeTimers();
  let tries = 0;
  answer = () => {
    tries += 1;
    return Response.json({}, { status: 500 });
  };
  await place(10);
  // Ten minutes pass at once, and the retries come without anyone following the outbox.
  await vi.advanceTimersByTimeAsync(600000);
  vi.useRealTimers();
  // This includes the first try. At an even pace the number would grow with the time waited.
  expect(tries).toBe(5);
  answer = () => Response.json({ _id: 'done' });
  expect(await place(20)).toBe(true);
});

it('keeps what several tabs have left without a connection, and one of them sends it', async () => {
  // One after the other, as browsers grant them.
  let last: Promise<unknown> = Promise.resolve();
  // Each callback starts when the one before it has ended. It is taken from the end because
  // request may be given options before it.
  const request = (_name: string, ...given: unknown[]) => (last = last.then(given.at(-1) as () => Promise<unknown>));
  vi.stubGlobal('navigator', { onLine: true, locks: { request } });
  // Importing again after this gives modules with a state of their own, as a second tab has, while
  // both use the same storage. The new webEnvironment starts empty and the new SDK has no token,
  // so both are filled below.
  vi.resetModules();
  const [{ outbox: otherTab }, { SDK: otherSDK }] = await Promise.all([import('./outbox'), import('./base/SDK')]);
  const { webEnvironment: environment } = await import('./environment/webEnvironment');
  Object.assign(environment, webEnvironment);
  otherSDK.setAuthorization('asha');

  answer = undefined;
  await place(10);
  await otherTab.post('place in f2', 'list', { verb: 'post', body: { seconds: 20 } });
  await outbox.post('place in f3', 'list', { verb: 'post', body: { seconds: 30 } });
  expect(told).toEqual([]);

  answer = () => Response.json({ _id: 'done' });
  const ends = [outbox.follow(), otherTab.follow()];
  await vi.waitFor(async () => expect(await NativeStorage.getItem('outbox')).toBeNull());
  // Lets the last holder of the lock finish, so that a change sent twice would show in told.
  await last;
  expect(told.map(([, , body]) => body)).toEqual([{ seconds: 10 }, { seconds: 20 }, { seconds: 30 }]);
  ends.forEach((end) => end());
});

it('holds what a full device does not take, for as long as the app is open', async () => {
  answer = undefined;
  // Writing fails only while the change is posted, so it can be held in memory alone. Storage
  // works again before the outbox is followed.
  const set = vi.spyOn(secureStore, 'set').mockRejectedValue(new Error('There is no room'));
  await place(10);
  set.mockRestore();
  answer = () => Response.json({ _id: 'done' });
  const end = outbox.follow();
  await vi.waitFor(() => expect(told.map(([, , body]) => body)).toEqual([{ seconds: 10 }]));
  end();
});

it('loses nothing while the device refuses to read what it keeps', async () => {
  answer = undefined;
  await place(10);
  // The first change is stored but can't be read while the second is posted. The second must
  // neither overwrite it nor go out ahead of it.
  const get = vi.spyOn(secureStore, 'get').mockRejectedValue(new Error('The database is locked'));
  await outbox.post('place in f2', 'list', { verb: 'post', body: { seconds: 20 } });
  get.mockRestore();

  answer = () => Response.json({ _id: 'done' });
  const end = outbox.follow();
  await vi.waitFor(() => expect(told.map(([, , body]) => body)).toEqual([{ seconds: 10 }, { seconds: 20 }]));
  end();
  await vi.waitFor(async () => expect(await NativeStorage.getItem('outbox')).toBeNull());
});

it('keeps the newest hundred changes, for a month', async () => {
  // The shape in which a waiting change is stored, with its age given in days.
  const letter = (n: number, days: number) => ({
    about: `change ${n}`,
    service: 'list',
    request: { verb: 'post', body: { n } },
    authorization: 'asha',
    time: Date.now() - days * 24 * 3600000,
  });
  await NativeStorage.setItem('outbox', [letter(0, 31), ...Array.from({ length: 100 }, (_, n) => letter(n + 1, 29))]);
  answer = undefined;
  await place(7);
  answer = () => Response.json({ _id: 'done' });
  const end = outbox.follow();
  await vi.waitFor(async () => expect(await NativeStorage.getItem('outbox')).toBeNull(), 5000);
  end();
  const bodies = told.map(([, , body]) => body);
  // Change 0 is 31 days old and has expired. Changes 1 to 100 and the new place make 101, one too
  // many, so the oldest, change 1, goes too: 99 old ones and the new one are sent.
  expect([bodies.length, bodies[0], bodies.at(-1)]).toEqual([100, { n: 2 }, { seconds: 7 }]);
});
