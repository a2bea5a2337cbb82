import { afterEach, beforeEach, describe, expect, it, vi } from 'vitest';
import { webEnvironment } from '../environment/webEnvironment';
import { NativeStorage } from '../store/NativeStorage';
import { dataOf, isFailedReply } from './reply';
import { SDK } from './SDK';

const sent: { url: string; init: RequestInit }[] = [];
let answer: (url: string) => Response;

const ok = (data: unknown) => Response.json({ status: { code: 200, message: 'OK' }, data });

beforeEach(async () => {
  sent.length = 0;
  answer = () => ok('fine');
  Object.assign(webEnvironment, { appId: 'app1', apiBaseUrl: 'http://back.end/api/' });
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
    SDK.clearAuthorization();
    await new SDK('orders').get();
    expect(sent[1]?.init.headers).not.toHaveProperty('authorization');
  });

  it('is not sent for a missing id or without an app', async () => {
    expect(await new SDK('series').get(`seasons/${undefined}`)).toEqual([]);
    webEnvironment.appId = '';
    expect(await new SDK('series').get('x')).toEqual([]);
    expect(sent).toEqual([]);
  });
});

it('gives no list with gaps where records are gone, however deep, and moves no colour to another one’s place', async () => {
  const palette = ['#111', null, '#333'];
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
    answer = () => new Response('', { status: 503 });
    const orders = new SDK('orders');
    const replies = Promise.allSettled([orders.get('a'), orders.post({}, 'b'), orders.read({ verb: 'post', path: 'c' }, (value) => value)]);
    await vi.runAllTimersAsync();
    await replies;
    vi.useRealTimers();
    const tries = (path: string) => sent.filter(({ url }) => url.includes(`/${path}?`)).length;
    expect([tries('a'), tries('b'), tries('c')]).toEqual([4, 1, 4]);
  });

  it('leaves no code, token or password in the log', async () => {
    const log = vi.spyOn(console, 'error');
    answer = () => new Response('', { status: 400 });
    await new SDK('ott/users').post({ password: 'hidden' }, 'login?code=hidden');
    expect(JSON.stringify(log.mock.calls)).not.toContain('hidden');
  });
});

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
