/*
 * Checks the text that goes out to browsers and crawlers, meaning composed pages, their policy,
 * the metadata of shared links and the site map, together with the helpers that remember answers
 * and share questions. The functions are called directly, with small hand-made back ends in place
 * of a network. Most tests stand alone, but some change the environment, the clock or the console
 * for the whole process and put it back at their end. Those that depend on environment variables
 * stub them first and then load the modules dynamically, because the imports at the top have been
 * evaluated by then.
 */
import { expect, it, vi } from 'vitest';
import type { ConfigurationRecord, ContentRecord } from '../src/services/records';
import { isKnownAddress } from './isKnownAddress';
import { generateMeataData, getMetaData, summarize, transformThumbnail } from './metaDataUtility';
import { composePage, pageScript } from './page';
import { Remembered, Together } from './remembered';
import { addressOf, getSiteMapUrls, toSiteMap } from './siteMapXmlUrlGenerator';

const template = '<html><head><title>App</title></head><body><div id="root"></div></body></html>';

it('lets no text of a customer become markup of the page', () => {
  // The quote and bracket would end an attribute and its tag, so the script element would stand
  // free in the page.
  const harm = '"><script>alert(1)</script>';
  // The gradient has the full five entries, so its length does not rule it out, only the check of
  // its colours. The second palette entry fails that check too, which leaves the splash with the
  // default ground.
  const configuration = {
    appName: harm,
    logoUrl: harm,
    theme: { palette: ['#000', `red;"></div>${harm}`], bgGradient: [harm, harm, harm, harm, harm] },
  } as unknown as ConfigurationRecord;
  const meta = { title: harm, description: harm, horizontalThumbnail: harm };
  const page = composePage(template, { configuration, meta, script: pageScript(configuration) });
  // This also finds a script tag whose preceding quote was changed on the way, which the search
  // for the exact text below would miss.
  expect(page).not.toContain('<script>alert');
  expect(page).not.toContain(harm);
});

it("tells a page no secrets, lets the gateway bring its scripts, and the customer's portal show the app", async () => {
  vi.stubEnv('VANTOR_API_URL', 'https://api.lumen.example/');
  vi.stubEnv('VANTOR_EMBEDDING_ORIGIN', 'https://portal.example');
  // Modules loaded before keep the values they were evaluated with. Emptying the registry makes
  // the imports below run them again under the stubs.
  vi.resetModules();
  for (const name of ['VANTOR_FACEBOOK_CLIENT_TOKEN', 'VANTOR_ANDROID_SIGNING', 'DATABASE_PASSWORD']) vi.stubEnv(name, 'hush');
  const { appPolicy } = await import('./policies');
  const told = (await import('./page')).pageScript();
  // The policy is built only after the environment is back, so the portal's origin expected in it
  // must have been taken up while the modules loaded.
  vi.unstubAllEnvs();
  expect([told.includes('https://api.lumen.example/'), told.includes('hush')]).toEqual([true, false]);
  const policy = appPolicy();
  // The directive is cut out up to its semicolon and split at spaces, so a source has to match as
  // a whole and within script-src, not somewhere else in the policy.
  for (const source of ["'self'", 'https://checkout.razorpay.com', 'https://*.razorpay.com', 'https://*.googletagmanager.com'])
    expect(policy.match(/script-src ([^;]*)/)?.[1]?.split(' ')).toContain(source);
  expect(policy).toContain("frame-ancestors 'self' https://portal.example");
  // The player's.
  expect(policy).toContain("worker-src 'self' blob:");
});

it('shows the customer from the first moment, and is found by what the page says', () => {
  const configuration = {
    appName: 'lumen',
    displayAppName: 'Lumen TV',
    logoUrl: '/logo.png',
    insideAppLogo: '/inside.png',
    theme: { palette: ['#fff', '#102030'] },
    seoConfig: { home: { title: 'Films' } },
  } as unknown as ConfigurationRecord;
  // Fields that a case does not name are empty, which also shows that an empty description leaves
  // no tag behind.
  const pageOf = (meta: object, given = configuration) =>
    composePage(template, { configuration: given, meta: { title: '', description: '', horizontalThumbnail: '', ...meta } });
  // This title equals the one configured for home, so the app's name comes first. Other titles, as
  // in the next case, stand before the name.
  expect(pageOf({ title: 'Films' })).toContain('<title>Lumen TV - Films</title>');
  // In a replacement string, $& stands for the matched text. Were the title handed to replace as a
  // plain string, part of the template would turn up in it.
  const page = pageOf({ title: 'Cost: $& more', horizontalThumbnail: '/still.webp' });
  for (const part of [
    '<title>Cost: $&amp; more - Lumen TV</title>',
    '<meta property="og:image" content="/still.webp">',
    '<link rel="icon" href="/inside.png">',
    '<style>body{background:#102030}</style>',
    '<img src="/inside.png"',
    // Where the app puts what opens over it.
    '<div id="portal"></div><div id="cityPortal"></div>',
  ])
    expect(page).toContain(part);
  expect(page).not.toContain('content=""');
  expect(pageOf({}, { appName: 'lumen' } as ConfigurationRecord)).toContain('<link rel="icon" href="data:,">');
});

it('paints the splash in the gradient of the theme, and in its ground when that is incomplete', () => {
  const splashOf = (bgGradient: string[], direction = 3) =>
    composePage(template, {
      configuration: {
        logoUrl: '/logo.png',
        theme: { palette: ['#111111', '#222222'], bgGradient, bgConfig: { type: 'linear', direction } },
      } as never,
    }).match(/id="app-loader" style="([^"]*)"/)?.[1];
  // Five valid colours keep their order, and each stop is its index times 25, so the third, #300,
  // lands at 50%. Direction 3 is the last entry of the list, to bottom.
  expect(splashOf(['#1', '#2', '#3', '#4', '#5'].map((colour) => `${colour}00`))).toBe(
    'background: linear-gradient(to bottom, #100 0%, #200 25%, #300 50%, #400 75%, #500 100%)',
  );
  expect(splashOf(['#100', '#200'])).toContain('#222222 0%');
  // One bad entry discards the whole gradient, not just itself: all five stops become the second
  // palette colour.
  expect(splashOf(['#100', '#200', '#300', '#400', 'red; position: fixed'])).toContain('#222222 0%');
  // No direction has the number 99, so the first one in the list is taken.
  expect(splashOf([], 99)).toContain('linear-gradient(to bottom right,');
});

it.each([
  ['https://pictures.example/a.webp', 'https://small.example/w:500/plain/https://pictures.example/a.webp'],
  ['https://small.example/w:500/plain/https://pictures.example/a.webp', undefined],
  ['http://pictures.example/a.webp', undefined],
  ['', undefined],
])('makes the shared picture %j small once', (horizontalThumbnail, expected) => {
  // An https picture gets the service's address and its size put in front. One that already has
  // them, one over plain http and a missing one stay as they are, which the table writes as
  // undefined.
  const record = transformThumbnail({ ...generateMeataData(), horizontalThumbnail }, 'https://small.example/');
  expect(record.horizontalThumbnail).toBe(expected ?? horizontalThumbnail);
});

it.each([
  [{ type: 'video', title: 'Tom & Jerry' }, 'content/tom--jerry/v-i1-p1'],
  [{ title: 'बारिश' }, 'content/-/s-i1-p1'],
  [{ type: 'album', title: 'Monsoon' }, 'music/monsoon/m-i1-p1_ap'],
  [{ type: 'book', title: 'Night' }, 'book/night/b-i1-p1'],
  [{ isReel: true, title: 'Rain' }, 'reels/-/i1'],
  [{ isShortReel: true, type: 'series', title: 'Rain' }, 'shorts-reels/i1'],
  [{ type: 'video' }, undefined],
  [{ title: 'Festival', link: 'https://festival.example/' }, undefined],
  [{ title: 'Drama', isGenre: true }, undefined],
])('lists %j as a press on its card opens it', (item, address) => {
  // The last part joins a letter for the kind, the item's id and the playlist's id, as in v-i1-p1.
  // Characters that do not fit are dropped from the title while its spaces become hyphens, hence
  // tom--jerry, and a title with nothing left becomes a single hyphen. Undefined means that the
  // item is not listed.
  expect(addressOf({ _id: 'i1', ...item } as ContentRecord, 'p1')).toBe(address);
});

it.each([
  [
    `/content/-/${'5a'.repeat(12)}`,
    { title: `v-${'5a'.repeat(12)}-${'5a'.repeat(12)}`, description: 'In words', horizontalThumbnail: '/still.webp' },
  ],
  ['/music/-/a-m1-p1_ap', { title: 'a-m1-p1_ap' }],
  ['/podcast/-/m-m1-p1', { title: 'm-m1-p1' }],
  ['/book/-/b-b1-p1', { title: 'b-b1-p1' }],
  // An article's own text is no description.
  ['/news/-/n-n1-p1', { title: 'n-n1-p1', description: '' }],
  // Without words or a picture of its own.
  ['/reels/-/r1', { title: 'A reel', description: '', horizontalThumbnail: '' }],
  ['/shorts-reels/s1', { title: 'Nights in s1' }],
  ['/packages', { title: 'Our plans', horizontalThumbnail: '/plans.webp' }],
  ['/profile', { title: 'You' }],
  ['/my-list', { title: 'Lumen' }],
  ['/search', { title: 'Lumen' }],
  ['/about-us', { title: 'About Us', description: 'We show films.' }],
  ['/our-story', { title: 'Our story', description: 'We show films.' }],
  ['/help', { title: 'Lumen' }],
])('a shared link to %s shows what it leads to', async (path, shown) => {
  // The answers echo the question: post uses the last part of the requested path as the title, so
  // the expected titles show which id was asked for. A bare id of 24 hex digits, for instance, is
  // asked for as v-id-id.
  const backEnd = {
    pageText: async () => '<h1>We</h1> show films.',
    get: async () => ({ _id: 'r1', title: 'A reel' }),
    post: async (asked: string, _appId: string, { seriesIds = [] }: { seriesIds?: string[] }) => {
      const title = asked.split('/').at(-1)!;
      // Only questions about series carry these ids. The answer has both an episode title and a
      // series name, and the shared link has to show the latter.
      if (seriesIds.length) return seriesIds.map((_id) => ({ _id, title: 'Episode 1', seriesName: `Nights in ${_id}` }));
      return { content: { _id: '1', title, isNews: title.startsWith('n'), description: 'In words', thumbnail: '/still.webp' } };
    },
  };
  const seoConfig = {
    home: { title: 'Lumen' },
    packages: { title: 'Our plans', imageUrl: '/plans.webp' },
    updateProfile: { title: 'You' },
  };
  // The alias wins over the title for the page at /our-story. The page at /about-us has no such
  // link and gets its heading from elsewhere.
  const theme = { footerLinks: [{ key: 'ourStory', title: 'Story', alias: 'Our story' }] };
  const configuration = { _id: 'a1', seoConfig, theme, aboutUs: true, ourStory: true };
  // Only the fields named in a row are compared, so a row lists just what matters for its address.
  expect(await getMetaData(path, backEnd as never, configuration as never)).toMatchObject(shown);
});

it('lists titles once, and not the genres and creators that stand in rows of their own', async () => {
  const playlists = ['hero', 'genres', 'trending-creators'].map((type) => ({ _id: 'p1', type, content: [{ _id: 'i1', title: type }] }));
  // Both channels get the same record, so the one title that counts is met twice and has to come
  // out once.
  const get = async (path: string) => (path === 'channels' ? [{ _id: 'c1' }, { _id: 'c2' }] : { _id: 'c1', playlists });
  expect(await getSiteMapUrls({ get } as never, 'a1', 'https://lumen.example')).toEqual(['https://lumen.example/content/hero/s-i1-p1']);
});

it('asks for a few channels at a time, again for one that has failed, and goes without one that always does', async () => {
  const said = vi.spyOn(console, 'error').mockImplementation(() => undefined);
  const asked: string[] = [];
  let [now, most] = [0, 0];
  let fails = (id: string, tries: number) => id === 'c9' || (id === 'c7' && tries === 1);
  const get = async (path: string) => {
    if (path === 'channels') return Array.from({ length: 20 }, (_, n) => ({ _id: `c${n}` }));
    const id = /c\d+/.exec(path)![0];
    most = Math.max(most, ++now);
    // Giving way here lets other requests start before this one ends; otherwise the count of those
    // under way could never rise above one.
    await new Promise(setImmediate);
    now -= 1;
    asked.push(id);
    // The id has been noted just above, so the first try counts as 1. That lets c7 fail once and
    // then succeed.
    if (fails(id, asked.filter((each) => each === id).length)) throw new Error('Too late');
    return { _id: id, playlists: [{ _id: 'p1', content: [{ _id: id, title: id }] }] };
  };
  const addresses = () => getSiteMapUrls({ get } as never, 'a1', '');
  const there = Array.from({ length: 20 }, (_, n) => n).filter((n) => n !== 9);
  expect(await addresses()).toEqual(there.map((n) => `/content/c${n}/s-c${n}-p1`));
  // Twenty first tries and one more each for c7 and c9 make 22, so a channel is tried twice at
  // most.
  expect(asked).toHaveLength(22);
  expect(most).toBeLessThan(6);
  // When no channel can be had, the list is refused altogether instead of coming out empty.
  fails = () => true;
  await expect(addresses()).rejects.toThrow('Too late');
  said.mockRestore();
});

it('waits for no answer for ever, and asks anew for one that was lost', async () => {
  vi.useFakeTimers();
  const questions = new Together<string>(5000);
  // The rejections are collected before the clock moves, so that none of them goes unhandled when
  // the time runs out.
  const lost = Promise.allSettled([1, 2].map(() => questions.ask('a', () => new Promise(() => undefined))));
  await vi.advanceTimersByTimeAsync(5000);
  expect((await lost).map(({ status }) => status)).toEqual(['rejected', 'rejected']);
  expect(await questions.ask('a', async () => 'here')).toBe('here');
  // An answer in time has to clear its timer as well, or it would go on running for nothing.
  expect(vi.getTimerCount()).toBe(0);
  vi.useRealTimers();
});

it.each(['<', '<style', '<a ', '&a', '-', ' '])('is not held up by a text or an address of nothing but %j', (piece) => {
  // A pattern that starts over at every piece needs time that grows with the square of the length,
  // some 40 billion steps here, and would miss the limit by far.
  const text = piece.repeat(200000);
  const start = performance.now();
  summarize(text);
  isKnownAddress(`/${text}`, undefined);
  expect(performance.now() - start).toBeLessThan(1000);
});

it('takes the words out of a page', () => {
  const page =
    '<style>p { color: red }</style><h1 class="a">Tea &amp; cake</h1>\n<p>from <b>five</b>,\n 2 < 3</p><script>if (a) b()</script>';
  // Tags turn into spaces, which is why one stands before the comma, and runs of white space
  // shrink to one. The contents of style and script go entirely, while a bracket followed by a
  // space is text and stays.
  expect(summarize(page)).toBe('Tea & cake from five , 2 < 3');
  expect(summarize('word '.repeat(1000)).length).toBeLessThan(210);
});

it('remembers what there is room for, names and all, and forgets what was renewed longest ago', () => {
  const remembered = new Remembered<string>(10000, (text) => text.length);
  const kept = () => ['a', 'b', 'c', 'd'].filter((name) => remembered.get(name) !== undefined).join('');
  // Three values of 3000 characters would fit into 10000 by themselves, so more than the values is
  // counted. Setting a again makes b the oldest, and b has to go.
  for (const name of ['a', 'b', 'a', 'c']) remembered.set(name, '1234'.repeat(750));
  expect(kept()).toBe('ac');
  // This value alone takes up the whole 10000, so with its name it can't fit. It is not kept, and
  // nothing else is pushed out for it.
  remembered.set('d', '1234'.repeat(2500));
  expect(kept()).toBe('ac');
  remembered.set('d', '');
  expect(kept()).toBe('acd');
  // The name has 3600 characters, and its weight pushes out a and c, the two oldest.
  remembered.set('whatever a visitor sends'.repeat(150), '');
  expect(kept()).toBe('d');
  // However little each of them is.
  for (let count = 0; count < 20; count += 1) remembered.set(String(count), '');
  expect(kept()).toBe('');
});

it('writes addresses into the site map as text', () => {
  // A bare ampersand would make the XML malformed, and a reader could reject the whole site map
  // for it.
  expect(toSiteMap(['https://lumen.example/a?b&c'])).toContain('<loc>https://lumen.example/a?b&amp;c</loc>');
});

it('whoever serves a customer’s app is told what it goes without', async () => {
  vi.stubEnv('VANTOR_API_URL', 'https://back.example/');
  vi.stubEnv('VANTOR_DEFAULT_DOMAIN', '');
  vi.stubEnv('VANTOR_READER_HOST', 'https://reader.example/');
  vi.resetModules();
  // Loaded only now, after the stubs and the reset, since the settings take their values from the
  // environment on loading.
  const { defaultDomain, leftOut, settings } = await import('./settings');
  expect(defaultDomain).toBeUndefined();
  const told = leftOut(settings).join();
  expect([told.includes('VANTOR_DEFAULT_DOMAIN'), told.includes('VANTOR_READER_HOST')]).toEqual([true, false]);
  vi.unstubAllEnvs();
});
