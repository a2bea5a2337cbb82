/*
 * Sends requests through SDK clients to a stubbed fetch, which notes each one in `sent` and
 * replies with what `answer` makes of its address. The hook before each test empties the one and
 * sets the other back to a plain success; a test that stubs fetch again goes round both. The
 * headers belong to the class and not to a client, so a token set in one test stays for the next
 * until it is cleared. The cases at the end check how finished replies are judged, without
 * sending.
 */
import { afterEach, beforeEach, describe, expect, it, vi } from 'vitest';
import { eventBus } from '../../base/eventBus';
import { webEnvironment } from '../environment/webEnvironment';
import { NativeStorage } from '../store/NativeStorage';
import { clock } from './clock';
import { confirmed, dataOf, isFailedReply, Refusal } from './reply';
import { SDK } from './SDK';
import { stay } from './stay';

const sent: { url: string; init: RequestInit }[] = [];
let answer: (url: string) => Response;

const ok = (data: unknown) => Response.json({ status: { code: 200, message: 'OK' }, data });

beforeEach(async () => {
  sent.length = 0;
  answer = () => ok('fine');
  Object.assign(webEnvironment, { appId: 'app1', apiBaseUrl: 'http://back.end/api/' });
  // With a country in store no lookup runs, which would go through the same fetch and could take
  // the first place in `sent`. Its first line alone, "India", reaches the header.
  await NativeStorage.setItem('country-from-ip', 'India\nIN', true);
  vi.stubGlobal('fetch', async (url: string, init: RequestInit) => {
    sent.push({ url, init });
    return answer(url);
  });
  vi.spyOn(console, 'error').mockImplementation(() => undefined);
});
afterEach(() => void vi.unstubAllGlobals());

describe('a request', () => {
  it.each([
    ['login', 'http://back.end/api/ott/users/login?appId=app1'],
    ['resetPswd?verifyCode=true', 'http://back.end/api/ott/users/resetPswd?verifyCode=true&appId=app1'],
    ['', 'http://back.end/api/ott/users?appId=app1'],
  ])('to "%s" goes to %s', async (path, url) => {
    await new SDK('ott/users').get(path);
    expect(sent[0]?.url).toBe(url);
  });

  it('encodes every named value', async () => {
    await new SDK('drives').request({ path: ['a/b'], query: { search: 'Tom & Jerry #1', genre: undefined } });
    expect(sent[0]?.url).toBe('http://back.end/api/drives/a%2Fb?search=Tom%20%26%20Jerry%20%231&appId=app1');
  });

  it('asks for nothing else when an id is made of dots', async () => {
    await new SDK('ott/watch-later').request({ path: ['u1', 'video', '..'] });
    // URL parsers take ".." and also "%2E%2E" for a step up, which would ask for /u1/ instead.
    // With the percent sign itself encoded, the dots stay an ordinary name.
    expect(new URL(sent[0]!.url).pathname).toBe('/api/ott/watch-later/u1/video/%252E%252E');
  });

  it('carries who asks, from where and when', async () => {
    SDK.setAuthorization('token');
    SDK.setAuthorization('');
    await new SDK('orders').post({ a: 1 });
    expect(sent[0]?.init.headers).toMatchObject({
      authorization: 'token',
      'app-id': 'app1',
      'x-platform': 'web',
      'x-origin-country': 'India',
      'X-Client-Timestamp': expect.stringMatching(/^\d{4}-.*Z$/),
    });
    // Whoever is confirmed goes on with what they do; whoever leaves ends it.
    const { signal } = stay;
    SDK.setAuthorization('token');
    expect(signal.aborted).toBe(false);
    // Not awaited: the call copies the headers before its first pause, so it keeps the token
    // although the sign-out comes before it is sent.
    const going = new SDK('orders').get();
    SDK.clearAuthorization();
    expect(signal.aborted).toBe(true);
    await going;
    // Taking this one out leaves a single entry, so the next request is again found at index 1.
    expect(sent.pop()?.init.headers).toHaveProperty('authorization', 'token');
    await new SDK('orders').get();
    expect(sent[1]?.init.headers).not.toHaveProperty('authorization');
  });

  it('is not sent for a missing id or without an app', async () => {
    expect(await new SDK('series').get(`seasons/${undefined}`)).toEqual([]);
    // A client reads the app's id when it is made, so the change shows in the new one below.
    webEnvironment.appId = '';
    expect(await new SDK('series').get('x')).toEqual([]);
    expect(sent).toEqual([]);
  });
});

it('learns the time from the back end, whatever the device’s clock says', async () => {
  const sent = new Date(Date.now() - 3600000);
  answer = () => Response.json({}, { headers: { date: sent.toUTCString() } });
  await new SDK('orders').get();
  // The header holds whole seconds, so up to 999 ms are lost; the rest of the margin is for the
  // run itself.
  expect(Math.abs(clock.now() - sent.getTime())).toBeLessThan(5000);
});

it('gives no list with gaps where records are gone, however deep, and moves no colour to another one’s place', async () => {
  const palette = ['#111', null, '#333'];
  // The palette holds texts, so its null stays and "#333" keeps index 2. The lists of records
  // close up, while `logo` is a property and keeps its null.
  answer = () => ok([null, { _id: 'a', logo: null, palette, playlists: [{ content: [{ _id: 'b' }, null] }, null] }]);
  const reply = await new SDK('channels').get<{ data: unknown }>();
  expect(reply.data).toEqual([{ _id: 'a', logo: null, palette, playlists: [{ content: [{ _id: 'b' }] }] }]);
});

describe('a failure', () => {
  it('resolves with the whole error body, which no reader takes for data', async () => {
    answer = () => Response.json({ status: { code: 404, message: 'No' }, data: null }, { status: 404 });
    const reply = await new SDK('series').get<never>('x');
    expect(reply).toMatchObject({ status: 404, data: { status: { code: 404 } } });
    expect(isFailedReply(reply)).toBe(true);
    expect(dataOf(reply)).toBeUndefined();
  });

  it('is tried again only when the request may be repeated', async () => {
    vi.useFakeTimers();
    answer = (url) => Response.json({}, { status: url.includes('/d?') ? 404 : 503 });
    const orders = new SDK('orders');
    // "a" is a GET and may be repeated, "b" is a POST and may not, "c" is a POST that `read` gives
    // retries, and "d" gets a 404, which is below 500 and final.
    const asks = [orders.get('a'), orders.post({}, 'b'), orders.read({ verb: 'post', path: 'c' }, (value) => value), orders.get('d')];
    // Handlers are attached before the timers run, or the rejection of "c" would count as
    // unhandled.
    const replies = Promise.allSettled(asks);
    await vi.runAllTimersAsync();
    // One that only reads has to know "nothing" from "no answer".
    expect((await replies).map(({ status }) => status)).toEqual(['fulfilled', 'fulfilled', 'rejected', 'fulfilled']);
    vi.useRealTimers();
    const tries = (path: string) => sent.filter(({ url }) => url.includes(`/${path}?`)).length;
    // Four is the first try and three more, after pauses of 200, 400 and 800 ms.
    expect([tries('a'), tries('b'), tries('c'), tries('d')]).toEqual([4, 1, 4, 1]);
  });

  it('is what a back end comes to that says nothing for so long, and it is not asked again', async () => {
    vi.useFakeTimers();
    // Settles only when the request's own time limit aborts it. The name of the error matters: any
    // other would be tried again.
    const ask = vi.fn((_url: string, { signal }: RequestInit) => {
      const ended = Object.assign(new Error('Ended'), { name: 'AbortError' });
      return new Promise((_resolve, reject) => signal!.addEventListener('abort', () => reject(ended)));
    });
    vi.stubGlobal('fetch', ask);
    const reply = new SDK('orders').get('a');
    // Longer than the 15,000 ms that one try may take.
    await vi.advanceTimersByTimeAsync(20000);
    vi.useRealTimers();
    expect(await reply).toBeUndefined();
    expect(ask).toHaveBeenCalledTimes(1);
  });

  it('without any reply is not taken for "there is none"', async () => {
    vi.useFakeTimers();
    vi.stubGlobal('fetch', () => Promise.reject(new TypeError('Failed to fetch')));
    const read = expect(new SDK('drives').read({ path: ['film'] }, (value) => value)).rejects.toThrow();
    await vi.runAllTimersAsync();
    await read;
    vi.useRealTimers();
  });

  it('tells of a session that may be over only when it is the one in use', async () => {
    const refused = vi.fn();
    const end = eventBus.on('UNAUTHORIZED', refused);
    const orders = new SDK('orders');
    answer = () => Response.json({ status: { code: 401 } }, { status: 401 });
    await orders.get();
    SDK.setAuthorization('asha');
    // Refused as "ravi" while "asha" is signed in, so it says nothing of her session.
    await orders.post({}, 'a', { authorization: 'ravi' });
    // Leaves as "asha", but by the time its 401 is read the token in use is "asha again", and the
    // two no longer match.
    const late = orders.get();
    SDK.setAuthorization('asha again');
    await late;
    expect(refused).not.toHaveBeenCalled();
    await orders.get();
    expect(refused).toHaveBeenCalledTimes(1);
    end();
    SDK.clearAuthorization();
  });

  // The 204 needs null, since a Response with that status takes no body. It is read as "{}" and so
  // counts as an answer; empty text or a page is not JSON, the call resolves with undefined, and
  // `write` fails.
  it.each([
    ['nothing, and says that this is all', null, { status: 204 }, 'done'],
    ['nothing', '', { status: 200 }, 'no answer'],
    ['the page of a hotel', '<h1>Welcome</h1>', { status: 200 }, 'no answer'],
  ])('that brings %s', async (_what, body, init, meaning) => {
    answer = () => new Response(body, init);
    const change = new SDK('coupons').write({ verb: 'put', path: ['c1', 'useCoupon'] });
    expect(
      await change.then(
        () => 'done',
        () => 'no answer',
      ),
    ).toBe(meaning);
  });

  it('leaves no code, token or password in the log', async () => {
    const log = vi.spyOn(console, 'error');
    answer = () => new Response('', { status: 400 });
    // The code stands behind the "?", where the logged address is cut off, and the body is not
    // handed to the log at all.
    await new SDK('ott/users').post({ password: 'hidden' }, 'login?code=hidden');
    expect(JSON.stringify(log.mock.calls)).not.toContain('hidden');
  });
});

// Undefined stands for no reply and the empty list for a request that was not sent. A `status` of
// 1 or true is a record's own field, not the back end's verdict.
it.each([
  [undefined, true],
  [[], true],
  [{ status: { code: 400, message: 'DEVICES_LIMIT_REACHED' }, data: {} }, true],
  [{ status: { code: 201, message: 'OK' }, data: {} }, false],
  [{ status: { code: '200' }, data: {} }, false],
  [{ _id: 'watch_later', status: 1, content: [] }, false],
  [{ status: true, authUrl: 'https://…' }, false],
])('of %j, failed is %s', (reply, failed) => {
  expect(isFailedReply(reply)).toBe(failed);
});

// What was refused is not tried again; what only came at the wrong moment is.
it.each([
  [400, true],
  [404, true],
  [401, false],
  [429, false],
  [503, false],
  [undefined, false],
])('a change that ends with %s is refused for good: %s', (code, isFinal) => {
  // Without a code the reply itself is undefined, as after a lost connection.
  const reply = code && { status: { code, message: 'No' } };
  let failure: unknown;
  try {
    confirmed(reply as never);
  } catch (error) {
    failure = error;
  }
  expect(failure instanceof Refusal).toBe(isFinal);
});
