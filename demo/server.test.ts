/*
 * Starts one demo server for the whole suite and checks it from outside, over HTTP and over its
 * socket. The server's data is reset before each test, so a test may change records, faults or
 * payments and leave them so. Most requests go through ask, which returns the HTTP status, the
 * body, and the code and data found in its envelope; fetch serves where headers or a full address
 * matter, and visit where a path must arrive as written. Addresses under /__demo/ steer the server
 * and read back what it has noted. Steps within a test build on each other and must stay in order.
 */
import { readdirSync } from 'node:fs';
import { request } from 'node:http';
import { join } from 'node:path';
import { io } from 'socket.io-client';
import { afterAll, beforeAll, beforeEach, describe, expect, it } from 'vitest';
import { appHeaders, appRequest } from '../src/services/base/appRequest';
import { readBody } from './http/readBody';
import { startTestDemo } from './testDemo';
import { episodeId, ids } from './tinySeed';

/**
 * Filled by beforeAll, so it is undefined while the describe bodies and the it.each tables are
 * evaluated. Those may use only constants such as ids.
 */
let test: Awaited<ReturnType<typeof startTestDemo>>;
/**
 * Looks up test.ask at each call. Taking the method directly here would fail, because no server
 * has started when the module loads.
 */
const ask: typeof test.ask = (...args) => test.ask(...args);

/** As somebody from elsewhere comes, who writes addresses as they like. */
const visit = (method: string, path: string, body = '') =>
  new Promise((resolve) => {
    // The length counts characters, which equals bytes only in plain ASCII, so bodies given to
    // visit must stay within that.
    const headers = { host: 'lumen.example', 'content-length': body.length };
    // Node's request sends the path untouched, whereas fetch would first resolve a part such as
    // "/../". The connection goes to the local port while the host header names another machine. A
    // silent server yields 'nothing' after two seconds, so the comparison fails with a readable
    // value instead of running into the test's own time limit.
    request({ port: new URL(test.origin).port, host: '127.0.0.1', method, path, headers, timeout: 2000 }, (reply) =>
      resolve(reply.resume().statusCode),
    )
      .on('timeout', () => resolve('nothing'))
      .end(body);
  });

beforeAll(async () => {
  test = await startTestDemo();
});
// Counters go back as well as records. The test that uses up the sign-in tries for asha would
// otherwise spoil later ones that sign in by the same name.
beforeEach(() => test.reset());
afterAll(() => test.close());

describe('the wire', () => {
  it('wraps most answers in an envelope, leaves the viewer lists bare, and merges slashes', async () => {
    const { token } = await test.signIn('asha');
    // The doubled slash must lead to the same title as a single one.
    expect((await ask('GET', `drives//${ids.film}`)).data.title).toBe('Tom & Jerry');
    expect((await ask('GET', `series/v2//search/?search=harbour`)).data).toHaveLength(1);
    // Some services count their pages from one.
    const pages = [1, 2].map(async (page) => (await ask('GET', `series/v2/search?search=harbour&page=${page}&limit=5`)).data.length);
    // One series matches, so page 1 holds it and page 2 is empty. Counted from zero, page 1 would
    // already be the second page and the result would be [0, 0].
    expect(await Promise.all(pages)).toEqual([1, 0]);
    // A viewer list has its fields directly in the body, and its status is the number 1, not the
    // object with a code that the envelope carries.
    const list = await ask('GET', `ott/watch-later/${ids.asha}/playlist`, { token });
    expect(list.body).toMatchObject({ _id: 'watch_later', status: 1, content: [] });
    // The second path begins like the existing drives/languages; a shared beginning must not be
    // enough to match.
    for (const path of ['nothing/here', 'drives/languages-and-more'])
      expect((await ask('GET', path)).body.status).toMatchObject({ code: 404 });
  });

  it('refuses a request that nobody should send, and tells tests of it', async () => {
    // Uses the app's own request builder, so the demo is held to what the app really sends. The
    // lines below then spoil one part of this good request at a time.
    const { url, headers } = appRequest(`${test.origin}/api/drives/languages`, ids.app, appHeaders(ids.app, 'web'));
    expect((await fetch(url, { headers })).status).toBe(200);
    // The address now names a different id from the one the headers were made for.
    expect((await fetch(url.replace(ids.app, ids.film), { headers })).status).toBe(400);
    // A request without an app is still answered, but it leaves a note in the refusals, whose
    // newest entry is the last.
    expect((await fetch(`${test.origin}/api/drives/languages`)).status).toBe(200);
    expect((await ask('GET', '/__demo/refusals')).body.at(-1)).toContain('names no app');
    expect((await fetch(url, { headers: { ...headers, 'x-platform': 'toaster' } })).status).toBe(400);
    expect((await ask('GET', 'drives/languages?lang=en')).status).toBe(400);
    // The field is spelled "userid" here, not "userId" as elsewhere. An unknown field is refused
    // by name, so a misspelling shows up in the app's tests instead of passing unnoticed.
    expect((await ask('PUT', `coupons/${ids.coupon}/useCoupon`, { body: { userid: ids.asha } })).status).toBe(400);
    expect((await ask('GET', '/__demo/refusals')).body.at(-1)).toContain('"userid"');
  });

  it('answers in whatever way a path is written', async () => {
    // Dot segments, something that is no path at all, and a percent sequence that is not valid
    // UTF-8, on which decodeURIComponent throws. Each must end in a plain 404, neither in an error
    // nor in silence.
    const paths = ['/a/../msockets/', '*:a', '/gateway/products/%ff'];
    expect(await Promise.all(paths.map((path) => visit('GET', path)))).toEqual([404, 404, 404]);
  });

  it('keeps no piece of what is sent letter by letter', async () => {
    // The same one-byte buffer is yielded for each letter and overwritten before the next. A
    // reader that stored the pieces without copying them would end up with the last letter
    // repeated throughout.
    const piece = Buffer.alloc(1);
    async function* letters(text: string) {
      for (const letter of text) {
        piece.write(letter);
        yield piece;
      }
    }
    // Twelve characters times 200 make 2400, and the JSON around them adds 11. The 2411 bytes pass
    // under the default limit and break the limit of 2000 given below.
    const text = 'a long name '.repeat(200);
    // A generator with a headers object attached is enough of a request for readBody, which gets
    // its pieces by iterating.
    const read = (most?: number) => readBody(Object.assign(letters(`{"name":"${text}"}`), { headers: {} }) as never, most);
    expect(await read()).toEqual({ name: text });
    await expect(read(2000)).rejects.toMatchObject({ httpStatus: 413 });
    // Nor does anybody wait for the end of a great many.
    await expect(readBody(Object.assign(letters('1'.repeat(6000)), { headers: {} }) as never)).rejects.toMatchObject({ httpStatus: 413 });
    // What somebody types is shorter.
    expect((await ask('POST', 'ott/users/v2/auth', { body: { username: text.repeat(3) } })).status).toBe(400);
  });

  it('names the host that was asked in every address', async () => {
    const { data } = await ask('GET', `drives/${ids.film}`);
    expect(data.horizontalThumbnail).toBe(`${test.origin}/media/posters/tom-h.webp`);
    expect(data.webhookResponse.playerUrl).toContain(`${test.origin}/embed6?video=${ids.film}&key=`);
    // The origin includes the port that the server got at its start, so no address here can be
    // written out as a constant.
    expect((await ask('GET', 'yox-config/?domain=localhost')).data.appUrl).toBe(test.origin);
    // A server in front says where its visitors are.
    const behind = async (host: string) => {
      // These two headers are what a proxy adds; together they replace both the host and the
      // scheme in the addresses that the answer contains.
      const headers = { 'x-forwarded-host': host, 'x-forwarded-proto': 'https' };
      const reply = await fetch(`${test.origin}/api/drives/${ids.film}`, { headers });
      // What is one viewer's it keeps for nobody else.
      expect(reply.headers.get('cache-control')).toBe('no-store');
      return ((await reply.json()) as { data: { horizontalThumbnail: string } }).data.horizontalThumbnail;
    };
    expect(await behind('lumen.example')).toBe('https://lumen.example/media/posters/tom-h.webp');
    // A host that could not stand in an address is replaced by localhost, while the forwarded
    // scheme is still used. The markup never reaches the answer.
    expect(await behind('"><script>')).toBe('https://localhost/media/posters/tom-h.webp');
  });

  it('sends pictures about as large as they are shown, and streams with their key alone', async () => {
    // Takes whichever wide poster the folder lists first, so the test does not depend on a certain
    // title's file.
    const picture = readdirSync(join(__dirname, 'media/files/posters')).find((name) => name.endsWith('-h.webp'));
    const sizeAt = async (service: string) =>
      Number((await fetch(`${test.origin}/${service}media/posters/${picture}`)).headers.get('content-length'));
    // The empty entry asks for the file without a width, which must be the largest of the four.
    const sizes = await Promise.all(['w:200/plain/', 'w:480/plain/', 'w:900/plain/', ''].map(sizeAt));
    // Holds only if the sizes strictly increase. Two equal sizes would shrink the set and fail, as
    // would missing length headers, which Number turns into 0.
    expect(sizes).toEqual([...new Set(sizes)].sort((a, b) => a - b));
    const [stream] = readdirSync(join(__dirname, 'media/files/streams'));
    // The playlist exists on disk, so the 403 comes from the absent key and not from a wrong path.
    expect((await fetch(`${test.origin}/media/streams/${stream}/hls/playlist.m3u8`)).status).toBe(403);
  });

  it('fails, answers and delays on demand, as often as asked', async () => {
    // The fault is given with a lower-case method and a doubled slash, yet it meets the plain
    // request. With times set to 1 it is spent after the first answer, hence 503 and then 200.
    await ask('POST', '/__demo/faults', { body: { method: 'get', path: 'drives//languages', status: 503, times: 1 } });
    expect((await ask('GET', 'drives/languages')).status).toBe(503);
    expect((await ask('GET', 'drives/languages')).status).toBe(200);
    // Without times the fault stays. Its query is a minimum: a request with an additional pageSize
    // still matches, one without reels does not.
    await ask('POST', '/__demo/faults', { body: { path: 'drives/?reels=true', status: 500 } });
    expect((await ask('GET', 'drives/?reels=true&pageSize=5')).status).toBe(500);
    expect((await ask('GET', 'drives/?search=tom')).status).toBe(200);
    // No status is given, so only the body is replaced and the answer held back for 50
    // milliseconds.
    await ask('POST', '/__demo/faults', { body: { path: 'drives/languages', body: { data: [] }, delay: 50 } });
    const start = Date.now();
    expect((await ask('GET', 'drives/languages')).body).toEqual({ data: [] });
    // Five milliseconds of slack, since timers and Date.now round differently and the measured
    // wait may come out just under 50.
    expect(Date.now() - start).toBeGreaterThanOrEqual(45);
    const { body: requests } = await ask('GET', '/__demo/requests');
    // The noted path lacks the /api/ prefix and the query is kept apart, with the app id that ask
    // added.
    expect(requests.at(-1)).toMatchObject({ method: 'GET', path: 'drives/languages', query: { appId: ids.app } });
  });

  it('takes changed records until a reset', async () => {
    // A null in the patch removes the field instead of storing null, as the check for the absent
    // gatewayName shows.
    await ask('PATCH', '/__demo/configuration', { body: { theme: { likes: true }, gatewayName: null } });
    const [changed] = (await ask('GET', `yox-config/${ids.app}`)).data;
    expect(changed.theme.likes).toBe(true);
    expect(changed).not.toHaveProperty('gatewayName');
    await ask('PUT', `/__demo/records/content/${ids.film}`, { body: { title: 'Changed' } });
    // Only the title was sent, and the genres are still there: a PUT on a record merges into it
    // and does not replace it.
    expect((await ask('GET', `drives/${ids.film}`)).data).toMatchObject({ title: 'Changed', genres: ['Comedy'] });
    await ask('PUT', `/__demo/records/content/${ids.film}`, { body: { countries: ['Germany'] } });
    const isRestrictedIn = async (country: string) => {
      const reply = await fetch(`${test.origin}/api/drives/${ids.film}`, { headers: { 'x-origin-country': country } });
      return ((await reply.json()) as { data: { restricted: boolean } }).data.restricted;
    };
    // The list names the countries where the title is withheld, not those where it may be seen, so
    // Germany is the one that gets true.
    expect([await isRestrictedIn('Germany'), await isRestrictedIn('India'), await isRestrictedIn('none')]).toEqual([true, false, false]);
    await ask('POST', '/__demo/reset');
    expect((await ask('GET', `drives/${ids.film}`)).data.title).toBe('Tom & Jerry');
  });
});

describe('the catalogue', () => {
  // An unknown language drops the Hindi channel but keeps the home one, so the home channel does
  // not depend on the languages asked for.
  it.each([
    ['', [ids.home, ids.hindi]],
    [`?languages=${ids.hindiLanguage}&cities=${ids.pune}`, [ids.home, ids.hindi]],
    ['?languages=unknown', [ids.home]],
    ['?bottom=true', [ids.hindi]],
  ])('lists the channels of "%s"', async (query, expected) => {
    const { data } = await ask('GET', `channels/${query}`);
    expect(data.map(({ _id }: { _id: string }) => _id)).toEqual(expected);
  });

  it('finds a title by what was typed, special characters and all', async () => {
    // The text must be encoded, or the "&" in a title would end the search parameter and start
    // another.
    const search = async (text: string) => (await ask('GET', `drives/?search=${encodeURIComponent(text)}&videos=true&consumer=app`)).data;
    expect(await search('Tom & Jerry')).toHaveLength(1);
    // A backslash before the special character is ignored, and the last word may be only the
    // beginning of one.
    expect(await search('tom \\& j')).toHaveLength(1);
    expect(await search('Tom')).toHaveLength(1);
    // Order of words, surplus spaces, case and accents make no difference.
    expect(await search(' jerry  tóm ')).toHaveLength(1);
    expect(await search('episode 1')).toHaveLength(0);
    // Nobody types so much, and it would be looked for in every name that there is.
    expect(await search('tom '.repeat(60))).toHaveLength(0);
  });

  it('gives an episode with its whole season, and a series with five episodes a season', async () => {
    const episode = episodeId(1, 2);
    // The key begins with a letter for the kind and then goes from the inside out: episode,
    // season, series, and last the row it was opened from. A series key has the same form with
    // fewer parts.
    const key = `e-${episode}-${ids.firstSeason}-${ids.series}-${ids.row}`;
    const { data } = await ask('POST', `zemblo/drives/videos/${key}`, { body: { pageNumber: 0, pageSize: 5 } });
    expect(data.content._id).toBe(episode);
    // All seven episodes come back although the page size sent is 5; the size does not cut the
    // season of an opened episode.
    expect(data.recommendations.playlist.content).toHaveLength(7);
    expect(data.series.seasons).toHaveLength(2);

    const { data: page } = await ask('POST', `zemblo/drives/videos/s-${ids.series}-${ids.row}`, { body: {} });
    // A series opened as such starts with the first episode of its first season.
    expect(page.content).toMatchObject({ episodeId: episodeId(1, 1), seasonId: ids.firstSeason });
    expect(page.content.seasons[0]).toMatchObject({ totalEpisodes: 7 });
    expect(page.content.seasons[0].content).toHaveLength(5);
    // This pageNumber counts from zero, unlike the page of the series search. Page 1 therefore
    // holds what is left after the first five: 7 - 5 = 2.
    const more = await ask('GET', `series/v2/${ids.series}/seasons/${ids.firstSeason}/?pageNumber=1&pageSize=5`);
    expect(more.data.content).toHaveLength(2);
  });

  it('sends a series once, however often it is named', async () => {
    const named = await ask('POST', 'series/v2/bulk?bulk=true', { body: { seriesIds: [ids.series, ids.series] } });
    expect(named.data).toHaveLength(1);
  });

  it('gives titles like one that was opened from no list, and all of them by the name of that list', async () => {
    const listOf = async (key: string) => (await ask('POST', `zemblo/drives/videos/${key}`, { body: {} })).data.recommendations.playlist;
    // Where a list id would stand, the key repeats the title's own id, which means that it was
    // opened from no list. The server then makes up a list of similar titles with an id of its
    // own.
    const beside = await listOf(`v-${ids.paidFilm}-${ids.paidFilm}`);
    expect(beside.content).toHaveLength(2);
    // The app id in the place of the title asks for the list itself. The id made up above must
    // lead back to the same name and content.
    expect(await listOf(`v-${ids.app}-${beside._id}`)).toMatchObject({ name: beside.name, content: beside.content });
  });

  it('counts one rating among those that a title came with', async () => {
    const { token } = await test.signIn('asha');
    await ask('PUT', `/__demo/records/content/${ids.film}`, { body: { totalRating: 4 } });
    const rate = async (driveId: string) =>
      (await ask('POST', 'drives/rating', { token, body: { userId: ids.asha, driveId, rating: 1 } })).data;
    // Counted as one voice of two, a 1 beside a 4 would give 2.5. The result 3.9 shows that the 4
    // stands for many earlier ratings. The other title has none to weigh against, so its average
    // is the 1 itself.
    expect([(await rate(ids.film)).totalRating, (await rate(ids.paidFilm)).totalRating]).toEqual([3.9, 1]);
  });

  it('counts a like for as long as it is given', async () => {
    const { token } = await test.signIn('asha');
    const about = { videoId: ids.film, userId: ids.asha, liked: true };
    const counted = async () => (await ask('GET', `kesp/likes/${ids.film}/users`)).data;
    await ask('POST', 'kesp/likes', { token, body: about });
    expect(await counted()).toBe(1);
    await ask('DELETE', `kesp/likes/${ids.film}?userId=${ids.asha}`, { token });
    expect(await counted()).toBe(0);
    // Liked again so that deleting the account has something to take away; the count was already 0
    // after the line above.
    await ask('POST', 'kesp/likes', { token, body: about });
    // It goes with its account.
    await ask('PUT', 'ott/users/auth', { token, body: { _id: ids.asha, delete: true } });
    expect(await counted()).toBe(0);
  });

  it('keeps one episode of a series to go on with', async () => {
    const { token } = await test.signIn('asha');
    // Saves episode 1 at 60 and then episode 2 at 120, in this order. The later entry must replace
    // the earlier one because both name the same series.
    for (const episode of [1, 2]) {
      const place = { seriesId: ids.series, seasonId: ids.firstSeason };
      const video = { currentTime: 60 * episode, duration: 600, ...place };
      const body = { userId: ids.asha, videoId: episodeId(1, episode), video, ...place };
      await ask('POST', 'ott/continue-watching', { body, token });
    }
    const { body: list } = await ask('GET', `ott/continue-watching/${ids.asha}/playlist`, { token });
    expect(list.content).toHaveLength(1);
    expect(list.content[0]).toMatchObject({ _id: episodeId(1, 2), currentTime: 120, duration: 600, title: 'Harbour Lights' });
  });
});

describe('accounts', () => {
  it('answers only the owner', async () => {
    const { token } = await test.signIn('ravi');
    // A real sign-in provides a device id that exists, so the DELETE below is refused for its
    // owner's sake and not because it finds nothing.
    const { deviceId } = await test.signIn('asha');
    const foreign = [
      ['GET', `ott/users/${ids.asha}`],
      ['PUT', `ott/users/${ids.asha}`],
      ['GET', `ott/users/${ids.asha}/packages`],
      ['GET', `ott/watch-later/${ids.asha}/playlist`],
      ['DELETE', `ott/users/devices/${deviceId}/user/${ids.asha}`],
      ['GET', `orders/${ids.asha}/getOrdersByOttUser`],
    ];
    // Each path is tried twice: with a valid token of another viewer, which gives 403, and with
    // none, which gives 401. The path is passed as the message so that a failure names its row.
    for (const [method, path] of foreign) {
      const body = method === 'PUT' ? { name: 'Mallory' } : undefined;
      expect((await ask(method!, path!, { token, body })).status, path).toBe(403);
      expect((await ask(method!, path!, { body })).status, path).toBe(401);
    }
  });

  it('refuses a wrong password, and a name without a ticket', async () => {
    const wrong = await ask('POST', 'ott/users/login', { body: { username: 'asha@example.com', password: 'secret2' } });
    // Such refusals arrive with HTTP status 200 and the 400 inside the envelope. That is why some
    // checks here read code and others status; the two are not interchangeable.
    expect(wrong).toMatchObject({ status: 200, code: 400 });
    const byName = (ticket?: string) => ask('POST', 'ott/users/login/v2', { body: { username: 'asha@example.com', ticket } });
    expect((await byName()).code).toBe(400);
    // Made directly on the running demo, without a request. Knowing the name alone is not enough,
    // as the line above shows.
    const ticket = test.demo.makeLoginTicket('asha@example.com');
    expect((await byName(ticket)).data.name).toBe('Asha');
    // The same ticket a second time: it was used up by the first sign-in.
    expect((await byName(ticket)).code).toBe(400);
  });

  it('lets a newcomer in by code and has a password set', async () => {
    const username = 'new@example.com';
    const { data: started } = await ask('POST', 'ott/users/v2/auth?newPass=true', { body: { username } });
    expect((await ask('POST', `ott/users/${started._id}/verifyOtp`, { body: { code: '0000' } })).code).toBe(400);
    expect((await ask('POST', `ott/users/${started._id}/verifyOtp`, { body: { code: '1234' } })).data.verified).toBe(true);
    const { data: reset } = await ask('POST', 'ott/users/resetPswd?verifyCode=true', { body: { username, code: '1234' } });
    // The token comes from the step before, where the code was proved. Setting the password needs
    // this token and not the code again.
    const body = { username, token: reset.token, password: 'hunter22' };
    expect((await ask('POST', 'ott/users/resetPswd?resetPassword=true', { body })).data.verified).toBe(true);
    const { data: first } = await ask('POST', 'ott/users/login', { body: { username, password: body.password } });

    // Another password ends what was open under the old one, and what else was allowed to change it.
    const prove = async () => {
      await ask('POST', 'ott/users/v2/auth?newPass=true', { body: { username } });
      return (await ask('POST', 'ott/users/resetPswd?verifyCode=true', { body: { username, code: '1234' } })).data.token;
    };
    const change = (token: string, password: string) =>
      ask('POST', 'ott/users/resetPswd?resetPassword=true', { body: { username, token, password } });
    // Array elements are awaited from left to right, so other is the older proof and token the
    // newer. Both are valid side by side until a password is changed.
    const [other, token] = [await prove(), await prove()];
    // The password already in use is refused, and the refusal does not spend the token, which
    // works two lines further down.
    expect((await change(token, 'hunter22')).code).toBe(400);
    // The login data is passed whole as the options, since it carries the token under the name
    // that ask expects.
    expect((await ask('GET', `ott/users/${first._id}`, first)).status).toBe(200);
    expect((await change(token, 'hunter23')).code).toBe(200);
    expect((await ask('GET', `ott/users/${first._id}`, first)).status).toBe(401);
    expect((await change(other, 'hunter24')).code).toBe(400);
  });

  it('gives nobody the address of somebody else', async () => {
    const { token } = await test.signIn('ravi');
    const email = 'later@example.com';
    const body = { email };
    // The address is stored without any proof that it belongs to this viewer.
    expect((await ask('PUT', `ott/users/${ids.ravi}`, { token, body })).data.email).toBe(email);
    const { data: newcomer } = await ask('POST', 'ott/users/v2/auth', { body: { username: email } });
    // Starting with that address must lead to a new account. Otherwise whoever really owns it
    // would land in the account that merely wrote it down.
    expect(newcomer._id).not.toBe(ids.ravi);
    expect((await ask('PUT', `ott/users/${ids.ravi}`, { token, body: { email: 'asha@example.com' } })).code).toBe(400);
  });

  it('stops at the device limit until the owner has freed a device', async () => {
    const credentials = { username: 'full@example.com', password: 'secret1' };
    const devices = `ott/users/devices/user/${ids.full}`;
    // The same tokenless request is made three times in this test: refused before the password was
    // given, answered after it, and refused again once the sign-in is complete.
    expect((await ask('GET', devices)).status).toBe(401);
    const refusal = await ask('POST', 'ott/users/login', { body: credentials });
    expect(refusal.body).toMatchObject({ status: { code: 400, message: 'DEVICES_LIMIT_REACHED' }, data: { userId: ids.full } });
    const [device] = (await ask('GET', devices)).data;
    // No token is sent, since the refused login gave none. The right password in that attempt is
    // what permits this.
    expect((await ask('DELETE', `ott/users/devices/${device._id}/user/${ids.full}`)).status).toBe(200);
    // Whoever has proved the account may make room, and nothing else.
    expect((await ask('GET', `ott/users/${ids.full}`)).status).toBe(401);
    expect((await ask('PUT', 'ott/users/auth', { body: { _id: ids.full, delete: true } })).status).toBe(401);
    expect((await ask('POST', 'ott/users/login', { body: credentials })).data.token).toBeTruthy();
    expect((await ask('GET', devices)).status).toBe(401);
  });

  it('lets nobody try passwords without end, and keeps nobody else out', async () => {
    const guesser = '203.0.113.9';
    const signIn = async (password: string, visitor: string, name = 'asha') =>
      (await ask('POST', 'ott/users/login', { body: { username: `${name}@example.com`, password }, visitor })).code;
    // The visitor is a list whose first address changes with each try while the last stays. All
    // ten count against the last, so a made-up beginning does not help.
    for (let tries = 0; tries < 10; tries += 1) expect(await signIn('wrong', `198.51.100.${tries}, ${guesser}`)).toBe(400);
    expect(await signIn('secret1', guesser)).toBe(429);
    // Tries are counted for a name and an address together: another name from the same address
    // gets in, and so does the same name from another address.
    expect(await signIn('secret1', guesser, 'ravi')).toBe(200);
    expect(await signIn('secret1', '203.0.113.10')).toBe(200);
    // The hosted pages use the same count as the API, so the ten tries made there already close
    // both forms.
    const form = { method: 'POST', headers: { 'x-forwarded-for': guesser }, body: '{"username":"asha@example.com","password":"secret1"}' };
    for (const page of ['sso', 'portal']) expect((await fetch(`${test.origin}/hosted/${page}`, form)).status, page).toBe(429);
    // Somebody has addresses without number.
    for (let tries = 0; tries < 40; tries += 1) await signIn('wrong', `198.51.100.${tries}`);
    // This address got in a moment ago. After 40 more failures spread over as many addresses, the
    // name itself is closed to it.
    expect(await signIn('secret1', '203.0.113.10')).toBe(429);
  });

  it('signs nobody in by a form of another page', async () => {
    const send = async (origin: string) => {
      // The password is a wrong one, so the 200 below says only that the form was accepted for
      // handling, not that anybody was signed in.
      const body = new URLSearchParams({ username: 'asha@example.com', password: 'secret2' });
      return (await fetch(`${test.origin}/hosted/portal`, { method: 'POST', headers: { origin }, body })).status;
    };
    // Browsers send the literal text null as origin from pages without one of their own, such as
    // sandboxed frames, so it must not pass as absent.
    expect([await send('https://evil.example'), await send('null'), await send(test.origin)]).toEqual([403, 403, 200]);
  });

  it('shows the addresses of visitors to nobody', async () => {
    await ask('POST', 'ott/users/v2/auth', { body: { username: 'visitor@example.com' } });
    const page = await (await fetch(`${test.origin}/hosted/provider/google`)).text();
    // The page offers the seeded account but not the address that a visitor has just entered.
    expect([page.includes('asha@example.com'), page.includes('visitor@example.com')]).toEqual([true, false]);
  });

  it('does not give a guesser new tries with each new code', async () => {
    const guess = async (code: string) => (await ask('POST', `ott/users/${ids.asha}/verifyOtp`, { body: { code } })).code;
    const sendCode = () => ask('POST', 'ott/users/v2/auth', { body: { username: 'asha@example.com' } });
    // Sixteen wrong tries spread over four codes, after which the right code is still taken.
    for (let codes = 0; codes < 4; codes += 1) {
      await sendCode();
      for (let tries = 0; tries < 4; tries += 1) await guess('0000');
    }
    // Whoever only mistypes still gets in, and begins afresh.
    expect(await guess('1234')).toBe(200);
    // Seven codes with four wrong tries each make 28, and then even the right code is refused.
    // Sending a new code must not set the count back.
    for (let codes = 0; codes < 7; codes += 1) {
      await sendCode();
      for (let tries = 0; tries < 4; tries += 1) await guess('0000');
    }
    await sendCode();
    expect(await guess('1234')).toBe(429);
  });

  it('lets nobody guess the code of an address, however often it is sent', async () => {
    const prove = async (otp: string) => {
      const { data } = await ask('POST', 'users/otp-verification/send-otp', { body: { email: 'studio@example.com' } });
      return (await ask('POST', 'users/otp-verification/verify-otp', { body: { token: data.token, otp } })).code;
    };
    expect([await prove('0000'), await prove('1234')]).toEqual([400, 200]);
    // Each round sends a fresh code and tries it once, so the 25 failures add up only if they are
    // counted for the address and not for the code.
    for (let tries = 0; tries < 25; tries += 1) await prove('0000');
    expect(await prove('1234')).toBe(429);
    // A code that proves an address opens no account.
    await ask('POST', 'users/otp-verification/send-otp', { body: { phone: ids.ravi } });
    // The account id was given as the phone number above, so the code just sent would be found
    // here if both kinds were kept under one key.
    expect((await ask('POST', `ott/users/${ids.ravi}/otp/login`, { body: { code: '1234' } })).code).toBe(400);
  });

  // Besides plain HTML, this tries a list that hides it behind a picture type, and a value whose
  // line break would begin a further header.
  it.each(['text/html', 'image/png, text/html', 'image/png\r\nX-A: b'])('takes no upload as %j', async (contentType) => {
    const { token } = await test.signIn('asha');
    expect((await ask('POST', 'file-upload/gcpStorageSignedURL', { token, body: { fileName: 'a', contentType } })).status).toBe(400);
  });

  it('keeps only what belongs into a profile', async () => {
    const { token } = await test.signIn('ravi');
    const { data } = await ask('GET', `ott/users/${ids.ravi}`, { token });
    const body = { email: 5, mobile: { a: 1 }, languages: 'hi', status: 0, packages: [{ pkgId: ids.monthly }], maxDevices: 99 };
    // The request is not refused, but nothing in it is kept. Some values have the wrong type, and
    // others, such as packages and maxDevices, are not the viewer's to set. The answer therefore
    // equals the profile read before.
    expect((await ask('PUT', `ott/users/${ids.ravi}`, { token, body })).data).toEqual(data);
    // Somebody else signs in afterwards, because a number stored as an email could break the
    // search through all accounts.
    expect((await test.signIn('asha')).token).toBeTruthy();
  });

  it('tells a device over the socket only when its login is gone', async () => {
    const first = await test.signIn('asha');
    const second = await test.signIn('asha');
    const socket = io(`${test.origin}/api/`, { path: '/msockets/' });
    const heard: string[] = [];
    socket.on('logout_request_received', ({ deviceId }) => heard.push(deviceId));
    // Payloads of the wrong shape come first; the real join after them must still work on the same
    // connection.
    for (const junk of [null, 5, { deviceId: {} }]) socket.emit('join_room', junk);
    socket.emit('join_room', { deviceId: first.deviceId, userId: ids.asha });
    // Joining this room is what lets the socket hear the donation answer that request waits for.
    socket.emit('join_live_stream_room', { contentId: ids.film });
    // Messages keep their order, so whatever the request causes has come once this later answer is there.
    const request = () =>
      new Promise((resolve) => {
        // Listens before anything is sent, so the answer cannot slip past.
        socket.once('update_donations_request_received', resolve);
        socket.emit('send_logout_request', { userId: ids.asha, deviceId: first.deviceId });
        socket.emit('send_update_donation_request', { contentId: ids.film });
      });
    await request();
    // Asking by socket alone achieves nothing while the device is still signed in.
    expect(heard).toEqual([]);
    await ask('DELETE', `ott/users/devices/${first.deviceId}/user/${ids.asha}`, { token: second.token });
    await request();
    // The same message is passed on now, exactly once, because the device was removed over HTTP in
    // between.
    expect(heard).toEqual([first.deviceId]);
    expect((await ask('GET', `ott/users/${ids.asha}`, { token: first.token })).status).toBe(401);
    socket.close();
  });
});

describe('the shop', () => {
  // The price of 1 is deliberately false; the tests below show that the amount comes from the
  // server's own package.
  const product = { _id: ids.monthly, price: 1, payments: [] };
  const isPlayable = async (id: string, token: string) => (await ask('GET', `drives/videos/${id}/playable/`, { token })).data.playable;

  // Half of 199 is 99.5 and is charged as 99, so the half is rounded down.
  it.each([
    ['its price', 'INR', undefined, 199],
    ['the price for other countries', 'EUR', undefined, 3],
    ['half of it with a coupon', 'INR', ids.coupon, 99],
  ])('asks %s for a package, whatever the order says', async (_what, currency, coupon, amount) => {
    const { token } = await test.signIn('asha');
    // The order claims 100 percent for its coupon, while the stored coupon gives 50. Only its id
    // may count.
    const products = [{ ...product, ...(coupon && { coupon: { _id: coupon, discount: { percent: 100 } } }) }];
    const order = await ask('POST', 'orders', { token, body: { senderId: ids.asha, currency, products } });
    expect(order.data).toMatchObject({ status: 'initial', amount });
  });

  it('opens nothing before the gateway has reported the money, and counts a coupon once', async () => {
    const { token } = await test.signIn('asha');
    const body = { senderId: ids.asha, currency: 'INR', products: [{ ...product, coupon: { _id: ids.coupon } }] };
    const { data: order } = await ask('POST', 'orders', { token, body });
    // Money is still owed on this order, so its buyer may not declare it paid.
    expect((await ask('PUT', `orders/${order._id}`, { token, body: { status: 'payment_verified' } })).code).toBe(400);
    const claim = { packages: { pkgId: ids.monthly, validity: 3650 } };
    expect((await ask('POST', `ott/users/${ids.asha}/packages`, { token, body: claim })).code).toBe(400);
    expect(await isPlayable(ids.paidFilm, token)).toBe(false);
    // The title itself can be read without the package, but the address of its stream is left out.
    expect((await ask('GET', `drives/${ids.paidFilm}`, { token })).data.webhookResponse).not.toHaveProperty('sourceUrl');

    const page = await ask('POST', 'payment/payU/createTransactionRequest', { token, body: { txnid: order.hrId, productinfo: 'Monthly' } });
    // The answer is an HTML form. Its target and its key are cut out and posted below, as a
    // browser would do on submitting it.
    const [, checkout, key] = page.data.match(/action="([^"]+)".* value="([^"]+)"/);
    const shown = await (await fetch(checkout, { method: 'POST', body: new URLSearchParams({ key }) })).text();
    const [pay] = shown.match(/\/hosted\/pay\/\w+/)!;
    // Fetch follows the redirect, so url is the page where the buyer ends up.
    expect((await fetch(new URL(pay, checkout), { method: 'POST' })).url).toContain('successfulPayment');
    expect((await ask('GET', '/__demo/payments')).body).toEqual([
      { hrId: order.hrId, gateway: 'PayU', amount: order.amount, currency: 'INR' },
    ]);
    expect((await ask('GET', `orders/${order._id}`, { token })).data.status).toBe('payment_verified');
    expect(await isPlayable(ids.paidFilm, token)).toBe(true);
    // The same body as the first order, refused now because its coupon was counted when the
    // payment arrived.
    expect((await ask('POST', 'orders', { token, body })).status).toBe(400);
  });

  it.each([
    [100, 400],
    [50, 409],
  ])('gives a coupon of %d percent no more often than it may be used', async (percent, refusal) => {
    const { token } = await test.signIn('asha');
    const once = { noOfUse: 1, noOfTimesUsed: 0, type: 2, discount: { percent } };
    await ask('PUT', `/__demo/records/coupons/${ids.coupon}`, { body: once });
    const products = [{ ...product, coupon: { _id: ids.coupon } }];
    const order = async (currency: string) =>
      (await ask('POST', 'orders', { token, body: { senderId: ids.asha, currency, products } })).data;
    // Both orders are opened before the coupon is used. They need different currencies, since a
    // second equal order would be answered with the first one.
    const opened = [await order('INR'), await order('USD')];
    // The shop does not hear of the first payment in time.
    await ask('PATCH', '/__demo/payments', { body: { confirmAfter: 60000 } });
    // At 100 percent nothing is left to pay and the buyer confirms the order; otherwise the
    // gateway is charged. The two ways refuse differently, with 400 and 409.
    const settle = async ({ _id, hrId }: { _id: string; hrId: string }) =>
      percent === 100
        ? (await ask('PUT', `orders/${_id}`, { token, body: { status: 'payment_verified' } })).code
        : (await ask('POST', '/gateway/charges', { body: { hrId } })).status;
    // The orders are settled one after the other. In the 50 percent case the shop has not yet been
    // told of the first payment, and the second must be stopped all the same.
    expect([await settle(opened[0]), await settle(opened[1])]).toEqual([200, refusal]);
  });

  it.each(['', '{}', '{"request":"bm90IGpzb24="}', '{"request":"bnVsbA=="}'])('refuses the unsigned payment %j', async (body) => {
    const reply = await fetch(`${test.origin}/gateway/phonepe`, { method: 'POST', body });
    // No request here carries a signature. Whether it fails as unreadable or as unsigned is left
    // open, but it may neither succeed nor end in a server error.
    expect(reply.status).toBeOneOf([400, 403]);
  });

  it('takes no money that is none, and leaves the order to be paid', async () => {
    const { token } = await test.signIn('asha');
    const { data: order } = await ask('POST', 'orders', { token, body: { senderId: ids.asha, currency: 'INR', products: [product] } });
    const pay = async (sum: object) => (await ask('POST', `/gateway/bills/${order.transaction.payment.orderId}`, { body: sum })).status;
    // The two malformed sums must not use up the bill, since the third payment goes to the same
    // one. An empty body states no sum and pays what is owed.
    expect([await pay({ currency: 5 }), await pay({ amount: 'much' }), await pay({})]).toEqual([400, 400, 200]);
    expect((await ask('GET', `orders/${order._id}`, { token })).data.status).toBe('payment_verified');
  });

  it('lets nobody use up the order of somebody else with a payment of their own', async () => {
    const order = async (buyer: 'asha' | 'ravi') => {
      const { token } = await test.signIn(buyer);
      const { data } = await ask('POST', 'orders', { token, body: { senderId: ids[buyer], currency: 'INR', products: [product] } });
      return { token, hrId: data.hrId, bill: data.transaction.payment.orderId };
    };
    const [own, other] = [await order('ravi'), await order('asha')];
    const { token } = own;
    const pay = async (bill: string, told: object) => (await ask('POST', `/gateway/bills/${bill}`, { body: told })).status;
    const plan = { KEY: 'k', amount: 100, currency: 'INR', purchasingPkgId: ids.monthly };
    const { data } = await ask('POST', 'payment/razorpay/v2/createRzpAutopayPlan', { token, body: plan });
    // The buyer's own plan is paid while naming the order of somebody else, which is a conflict.
    expect(await pay(data.id, { hrId: other.hrId })).toBe(409);
    await pay(own.bill, { hrId: other.hrId, amount: 1 });
    // This has to come last: whatever the payments above claimed about that order, its own bill
    // must still be open.
    expect(await pay(other.bill, {})).toBe(200);
  });

  it('keeps no order that would hold up all others', async () => {
    const { token } = await test.signIn('asha');
    const long = 'x'.repeat(20_000);
    // The long text sits in a nested field with no fixed form, where a check of the top-level
    // fields alone would not notice it.
    const products = [{ ...product, geoRestrictedData: { pincode: long } }];
    const gift = { amount: 5, contributionContent: {}, certificateDetails: { name: long } };
    expect([
      (await ask('POST', 'orders', { token, body: { senderId: ids.asha, currency: 'INR', products } })).status,
      (await ask('POST', 'temple/orders', { token, body: { userId: ids.asha, orderDetails: gift } })).status,
    ]).toEqual([400, 400]);
  });

  it('answers a second order for the same with the first one', async () => {
    const { token } = await test.signIn('asha');
    const order = async () =>
      (await ask('POST', 'orders', { token, body: { senderId: ids.asha, currency: 'INR', products: [product] } })).data._id;
    const first = await order();
    expect(await order()).toBe(first);
    const listOf = async (buyer: string, key: string) =>
      (await ask('GET', `orders/${buyer}/getOrdersByOttUser`, { token: key })).data.orders;
    // For arrays toMatchObject also compares the length, so this proves that the second request
    // left no second order behind.
    expect(await listOf(ids.asha, token)).toMatchObject([{ _id: first }]);
    expect(await listOf(ids.ravi, (await test.signIn('ravi')).token)).toEqual([]);
    const rental = { senderId: ids.asha, videoId: ids.rental, contentType: 'video', currency: 'INR' };
    const { data: newest } = await ask('POST', 'orders/ppv', { token, body: rental });
    // The newest order stands first, and the earlier one is kept.
    expect(await listOf(ids.asha, token)).toMatchObject([{ _id: newest._id }, { _id: first }]);
  });

  it('shows an invoice to its buyer alone', async () => {
    const { token } = await test.signIn('asha');
    const body = { senderId: ids.asha, donationId: ids.film, amount: 50 };
    const { data: order } = await ask('POST', 'orders/donation', { token, body });
    await ask('POST', '/gateway/charges', { body: { hrId: order.hrId } });
    const [donor] = (await ask('GET', `orders/video/${ids.film}/getUsers`)).data;
    // The list of donors is read without a token and contains the order id, so the id alone must
    // not open the invoice.
    expect((await fetch(`${test.origin}/hosted/invoices/${donor.orderId}.pdf`)).status).toBe(403);
    const { data: address } = await ask('GET', `orders/${order.hrId}/invoice`, { token });
    // The address must end with the file name, so no query may follow it.
    expect(address).toMatch(/\/[^/?]+\.pdf$/);
    expect((await fetch(address)).status).toBe(200);
    // Only the order id is exchanged and the rest of the address stays, which shows that its key
    // fits a single order.
    expect((await fetch(address.replace(order._id, ids.film))).status).toBe(403);
  });

  it('plays what a package opens until it ends', async () => {
    const { token } = await test.signIn('asha');
    // A package that ended yesterday opens nothing, and one that ends tomorrow does. The second
    // PUT replaces the list of packages from the first round.
    for (const days of [-1, 1]) {
      const expiresAt = new Date(Date.now() + days * 24 * 60 * 60 * 1000).toISOString();
      await ask('PUT', `/__demo/records/users/${ids.asha}`, { body: { packages: [{ pkgId: ids.monthly, expiresAt }] } });
      expect(await isPlayable(ids.paidFilm, token)).toBe(days > 0);
    }
  });

  it('rents one title for its time', async () => {
    const { token } = await test.signIn('asha');
    const body = { senderId: ids.asha, videoId: ids.rental, contentType: 'video', currency: 'INR', amount: 1 };
    const { data: order } = await ask('POST', 'orders/ppv', { token, body });
    // The body offered 1; the stored price is asked instead.
    expect(order.amount).toBe(99);
    // Sent by visit under a foreign host name, charging does not exist, with or without a closing
    // slash. The same call through ask succeeds just below.
    for (const path of ['/gateway/charges', '/gateway/charges/'])
      expect(await visit('POST', path, JSON.stringify({ hrId: order.hrId }))).toBe(404);
    await ask('POST', '/gateway/charges', { body: { hrId: order.hrId } });
    expect(await isPlayable(ids.rental, token)).toBe(true);
    const { data: rented } = await ask('GET', `orders/video/${ids.rental}?validity=2`, { token });
    // A precision of -5 allows a difference of 10^5 / 2 = 50,000 milliseconds, which covers the
    // time between the payment and this line. The two days come from validity=2 in the query.
    expect(new Date(rented.expiresAt).getTime()).toBeCloseTo(Date.now() + 2 * 24 * 60 * 60 * 1000, -5);
  });
});
