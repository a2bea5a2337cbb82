/*
 * Runs the clients against a demo back end that is started once and reset before each test, so
 * that requests, storage and session work together as in the app. A test prepares records or
 * failures through the demo's control paths, calls a client, and checks the result, the stored
 * session or the log of requests. One table calls the clients by their keys; the groups after it
 * deal with the session, refused changes and the channels. The setup has an order: reset,
 * configuration and environment, device values, then the sign-in that needs them all.
 */
import { afterAll, afterEach, beforeAll, beforeEach, describe, expect, it, vi } from 'vitest';
import { startTestDemo } from '../../../demo/testDemo';
import { episodeId, ids } from '../../../demo/tinySeed';
import { eventBus } from '../../base/eventBus';
import { settings } from '../../base/settings';
import { dataOf } from '../base/reply';
import { SDK } from '../base/SDK';
import { pageConfiguration } from '../environment/pageConfiguration';
import { webEnvironment } from '../environment/webEnvironment';
import type { ContentRecord, PackageRecord } from '../records';
import { SDKFactory, type ClientKey } from '../SDKFactory';
import { NativeStorage } from '../store/NativeStorage';
import { currentUserId, storedToken, storedUser } from '../store/session';
import { Channel } from './Channel';
import { Genre } from './Genre';
import { PaymentNotVerified } from './Payment';
import { SmartQuiz } from './SmartQuiz';
import { User } from './User';

/**
 * Taken off its factory and called on its own, so create must work without "this".
 */
const { create } = new SDKFactory();
/**
 * Set only when beforeAll runs. Code that runs while the tests are being collected, such as the
 * building of the table below, must not read it.
 */
let demo: Awaited<ReturnType<typeof startTestDemo>>;

/**
 * Speaks to the demo's own paths, past the clients: "records" to put data, "faults" to plan
 * answers, "requests" to read or clear the log, "reset" to start over.
 */
const control = (method: string, path: string, body?: unknown) => demo.ask(method, `/__demo/${path}`, { body });
/**
 * The fields of the answer stand beside the path: a status or a whole body, a delay, and how many
 * times it is given. With times 1 the next request gets past it, which the genre test relies on.
 */
const fault = (path: string, answer: object) => control('POST', 'faults', { path, ...answer });
/**
 * The title has to equal that of the demo's own film, as the "item" row compares the two. The cast
 * lets the tests do with these few fields.
 */
const film = { _id: ids.film, title: 'Tom & Jerry', appId: ids.app } as ContentRecord;
/**
 * Two letters and 22 zeros make an id of 24 characters. The four records here start with different
 * letters, so their ids can't collide.
 */
const cast = { _id: 'ca'.padEnd(24, '0'), name: 'Mira Sen' };
const creator = { _id: 'cc'.padEnd(24, '0'), name: 'Rohan', subscriberIds: [] };
const receiver = { _id: 'ce'.padEnd(24, '0'), name: 'Old Library', gateway: 'Stripe' };
const guide = { _id: 'eb'.padEnd(24, '0'), title: 'News 24', timezone: 'Europe/London', videos: [] };

/**
 * The record that the login answers with is handed to saveAuthDetails, so that a test starts with
 * a stored session that it can keep or lose.
 */
async function signIn() {
  const user = dataOf(await create('user').login('asha@example.com', 'secret1'));
  await User.saveAuthDetails(user!);
}

beforeAll(async () => {
  demo = await startTestDemo();
  // The address is known only once the demo listens, so the setting can't be made at import.
  settings.api.development = `${demo.origin}/api/`;
});
afterAll(() => demo.close());

beforeEach(async () => {
  // Many tests provoke failures that the clients log. The spies keep these out of the output until
  // afterEach restores the console.
  vi.spyOn(console, 'error').mockImplementation(() => undefined);
  vi.spyOn(console, 'log').mockImplementation(() => undefined);
  // Comes first, so that the configuration and the sign-in below meet the back end as it was
  // reset, not as the test before left it.
  await control('POST', 'reset');
  const { data } = await demo.ask('GET', 'yox-config/?domain=localhost');
  // Fetched anew for each test, since a test may alter the configuration, as the one about the
  // order of the viewer's choices does with its theme.
  Object.assign(window, { __CONFIG__: data });
  // Changes the shared object in place: modules that imported it earlier see the new app id and
  // address too.
  Object.assign(webEnvironment, { appId: ids.app, apiBaseUrl: settings.api.development });
  // Stored before the sign-in, because the "devices" row later looks for a device of the name
  // "Test" among those of the user.
  await Promise.all([
    NativeStorage.setItem('country-from-ip', 'India', true),
    NativeStorage.setItem('deviceName', 'Test'),
    NativeStorage.setItem('deviceType', 'Browser'),
  ]);
  await signIn();
});
afterEach(() => vi.restoreAllMocks());

describe('every client gets what its callers need', () => {
  // Runs after the outer beforeEach, so these records are put after the reset, which would
  // otherwise take them away again.
  beforeEach(async () => {
    await control('PUT', `records/casts/${cast._id}`, cast);
    await control('PUT', `records/creators/${creator._id}`, creator);
    await control('PUT', `records/contributions/${receiver._id}`, receiver);
    await control('PUT', `records/epg/${guide._id}`, guide);
    // Only two fields are sent and the film keeps the rest: the "item" row still finds its title.
    // This link is what the rows for the cast and the creator find the film by.
    await control('PUT', `records/content/${ids.film}`, { creatorId: creator._id, casts: [cast._id] });
  });

  // Matches a list that holds at least one such item, wherever it stands and whatever else is
  // there. A plain array as the wanted value demands the same length and order instead.
  const all = (shape: object) => expect.arrayContaining([expect.objectContaining(shape)]);
  const films = all({ _id: ids.film });

  // Client key, label, call and wanted result. The calls are functions because the table is built
  // during collection, before the demo runs and before anybody is signed in; a call made here
  // directly would have no back end.
  const calls: [ClientKey, string, () => Promise<unknown>, unknown][] = [
    ['yox', 'configuration', () => create('yox').getYoxConfig(), { _id: ids.app }],
    ['yox', 'single sign-on address', () => create('yox').getKeycloakAuthUrl(), { status: true }],
    ['channel', 'channel list', () => create('channel').getChannels(), ids.home],
    ['channel', 'bottom tabs', () => create('channel').getBottomChannels(), [{ _id: ids.hindi }]],
    ['channel', 'channel', () => create('channel').getChannelById(ids.home), { playlists: [{ _id: ids.row }] }],
    ['zemblo', 'channel', () => create('zemblo').getChannelById(ids.home), { playlists: [{ content: films }] }],
    [
      'zemblo',
      'item by its key',
      () => create('zemblo').getContentDetails(`v-${ids.film}-${ids.row}`, ids.asha),
      { content: { _id: ids.film }, recommendations: { playlist: {} } },
    ],
    [
      'zemblo',
      'item as its viewer left it',
      async () => {
        // The position is saved first, so that the item read for the same user comes back with 31,
        // which the film in the demo does not have by itself.
        await create('continue-watching').add({ ...film, currentTime: 31, duration: 90 });
        return create('zemblo').getContentDetails(`v-${ids.film}-${ids.row}`, ids.asha);
      },
      { content: { currentTime: 31 } },
    ],
    [
      'zemblo',
      'item among the results of a search',
      async () => {
        // The key asked for below ends in "_vsp" and holds no search text. The words are put into
        // the storage, and the wanted list is what "drama" finds.
        await NativeStorage.setItem('search', 'drama');
        return create('zemblo').getContentDetails(`v-${ids.film}-${ids.app}_vsp`);
      },
      { recommendations: { playlist: { content: [{ _id: ids.paidFilm }, { _id: ids.rental }] } } },
    ],
    ['drives', 'item', () => create('drives').getVideoById(ids.film), { title: film.title }],
    ['drives', 'items', () => create('drives').getVideoByIds([ids.film]), [{ _id: ids.film }]],
    ['drives', 'playable', () => create('drives').getPlayableStatus(ids.paidFilm, ids.asha), false],
    ['drives', 'source', () => create('drives').getVideoSourceUrl(ids.film), expect.stringMatching(/clip\.mp4$/)],
    ['drives', 'reels', () => create('drives').getReels(), [{ _id: ids.reel }]],
    [
      'drives',
      'reels, from a shared one on',
      async () => {
        // A second reel, so that the start makes a difference: asked for one reel from "r2" on,
        // the client has to give this one and not the demo's own.
        await control('PUT', 'records/content/r2', { title: 'More rain', isReel: true });
        return create('drives').getReels(1, 0, 'r2');
      },
      [{ _id: 'r2' }],
    ],
    ['drives', 'best rated', () => create('drives').getHighestPlaylist(), { name: 'Recommended Videos', content: films }],
    ['drives', 'cast list', () => create('drives').getCastPlaylist(cast._id), { content: [{ _id: ids.film }] }],
    ['drives', 'cast', () => create('drives').getCastById(ids.film, cast._id), cast],
    ['drives', 'creator', () => create('drives').getVideosByCreatorId(creator._id), { videos: [{ _id: ids.film }] }],
    ['drives', 'package', () => create('drives').getContentByPkgId(ids.monthly), { videos: all({ _id: ids.paidFilm }) }],
    ['drives', 'rating', () => create('drives').addRatings(ids.film, 4), { totalRating: 4, rating: { rating: 4 } }],
    ['drives', 'languages', () => create('drives').getAllLanguages(), [{ name: 'Hindi' }]],
    [
      'drives',
      'upload',
      async () => {
        // Read back by a second call, which shows that the upload was kept under the signed-in
        // user and not merely accepted.
        await create('drives').createVideo({ title: 'Mine', videoUrl: 'https://example.com/a.mp4' });
        return create('drives').getUserUploadedVideos();
      },
      [{ title: 'Mine' }],
    ],
    ['playlists', 'row', () => create('playlists').getPlaylistById(ids.row), { content: films }],
    ['playlists', 'seasons', () => create('playlists').getSeasons('Harbour Lights'), [{}, {}]],
    [
      'playlists',
      'series',
      () => create('playlists').getPlaylistById(`series_id_${ids.series}`),
      { name: 'Harbour Lights', content: all({ _id: episodeId(1, 1) }) },
    ],
    [
      'playlists',
      'related',
      () =>
        create('playlists').getRelatedContentPlaylist(
          [
            { contentId: 'gone', contentType: 'video' },
            { contentId: ids.series, contentType: 'series' },
            { contentId: ids.film, contentType: 'video' },
          ],
          'related',
        ),
      { _id: 'related', name: 'More Like This', content: [{ _id: ids.series }, { _id: ids.film }] },
    ],
    [
      'playlists',
      'whole list of what a search has found, but for the reels',
      async () => {
        // This reel's title matches "tom" as well. The wanted list has one entry and lengths must
        // agree, so the row fails if the reel is listed beside the film.
        await control('PUT', 'records/content/r2', { title: 'Tom in the rain', isReel: true, reelViews: 3 });
        return create('playlists').getMoreFromPlaylist('search_playlist_id', 0, '', 'tom');
      },
      { name: 'Search Results', content: [{ _id: ids.film }] },
    ],
    [
      'playlists',
      'whole lists of a cast, a genre, and what others search for',
      () =>
        Promise.all([
          create('playlists').getMoreFromPlaylist('cast_playlist_id', 0, 'Mira Sen', '', cast._id),
          create('playlists').getMoreFromPlaylist('genre_playlist_id', 0, 'Drama'),
          create('playlists').getMoreFromPlaylist('most_search_id'),
        ]),
      [
        { name: 'Mira Sen', content: [{ _id: ids.film }] },
        { name: 'Drama', content: all({ _id: ids.paidFilm }) },
        { name: 'Most Searched', content: [{ _id: ids.film }] },
      ],
    ],
    ['trending', 'list', () => create('trending').getTrendingVideosPlaylist('app'), { status: 1 }],
    [
      'watch-later',
      'list',
      async () => {
        // Relies on the sign-in of the setup: without a stored user, add resolves to undefined and
        // sends nothing, and the list would lack the film.
        await create('watch-later').add(film);
        return create('watch-later').getWatchLaterPlaylist();
      },
      { content: [{ _id: ids.film }] },
    ],
    [
      'watch-later',
      'reels, in a list of their own',
      async () => {
        // The isReel flag makes add send isSavedReel as true. The title must then be in the saved
        // reels and leave the other list empty, which the wanted empty array checks by its length.
        await create('watch-later').add({ ...film, _id: ids.reel, isReel: true });
        return [await create('watch-later').getSavedReels(), await create('watch-later').getWatchLaterPlaylist()];
      },
      [{ content: [{ _id: ids.reel }] }, { content: [] }],
    ],
    [
      'continue-watching',
      'list',
      async () => {
        await create('continue-watching').add({ ...film, currentTime: 31, duration: 90 });
        return create('continue-watching').getContinueWatchingPlaylist();
      },
      { content: [{ _id: ids.film, currentTime: 31 }] },
    ],
    [
      'watch-history',
      'list',
      async () => {
        // Written through one client and read through another: the history has its list under the
        // id "watch_history" of the playlists.
        await create('watch-history').addToWatchHistory(film);
        return create('playlists').getMoreFromPlaylist('watch_history');
      },
      { name: 'Watch History', content: [{ _id: ids.film }] },
    ],
    ['series', 'series', () => create('series').getSeriesById(ids.series), { seriesName: 'Harbour Lights', seasons: [{}, {}] }],
    ['series', 'by ids', () => create('series').getSeriesByIds([ids.series]), [{ _id: ids.series }]],
    [
      'series',
      'second page of a season',
      () => create('series').getMoreSeasonEpisodes(ids.series, ids.firstSeason, ids.asha, 1),
      [{ _id: episodeId(1, 6) }, { _id: episodeId(1, 7) }],
    ],
    ['series', 'search', () => create('series').getSearchedSeries('harbour'), [{ _id: ids.series }]],
    ['genre', 'row', () => create('genre').getGenrePlaylist(), { content: all({ name: 'Drama', isGenre: true }) }],
    ['search', 'most searched', () => create('search').getMostSearched(), [{ _id: ids.film }]],
    ['search', 'completions', () => create('search').getQuery('TOM'), ['Tom & Jerry']],
    ['epg', 'guide', () => create('epg').getEpgChannelsVideos(), { data: [{ title: 'News 24' }], count: 1 }],
    ['packages', 'on sale', () => create('packages').getPkgs('source=android'), [{ _id: ids.monthly }]],
    ['packages', 'pin code', () => create('packages').getPincodeInfo('400001'), { state: 'Maharashtra' }],
    [
      'orders',
      'order',
      async () => {
        // The order is made of a package that is on sale now. No amount is given beside it, so the
        // 199 that is wanted has to come from the package.
        const [product] = await create('packages').getPkgs();
        const { _id } = await create('orders').createOrvaneOrder(
          { senderId: ids.asha, currency: 'INR', gateway: 'PayU', products: [product as PackageRecord] },
          false,
        );
        return create('orders').getOrderDetailsById(_id);
      },
      { status: 'initial', amount: 199 },
    ],
    ['orders', 'history', () => create('orders').getUserOrderDetails(0, 'ppv-credit'), { orders: [], count: 0 }],
    ['orders', 'rental', () => create('orders').isAlreadyPurchasedVideo(ids.rental, '2.0.0'), { isPurchased: false }],
    ['location-currency', 'currency', () => create('location-currency').getCurrency(), expect.stringMatching(/^[A-Z]{3}$/)],
    ['coupon', 'coupon', () => create('coupon').getCouponByName('HALF'), { _id: ids.coupon }],
    ['coupon', 'unknown coupon', () => create('coupon').getCouponByName('A&B'), undefined],
    ['payment', 'public ids', () => create('payment').getAppCreds(), { credentials: { Razorpay: { APIKEY: 'rzp_test_demo' } } }],
    ['contribution', 'receivers', () => create('contribution').getContributionReceivers(), [receiver]],
    [
      'contribution',
      'order',
      async () => {
        // The amount goes in as the text "50" and is wanted back as the number 50.
        const { _id } = await create('contribution').initiatePaymentOrder({
          userId: ids.asha,
          orderDetails: { contributionContent: receiver, donorId: ids.asha, gateway: 'Stripe', amount: '50', timeZone: 'UTC' },
        });
        return create('contribution').getOrderById(_id);
      },
      { status: 'initial', amount: 50 },
    ],
    [
      'likes',
      'like',
      async () => {
        await create('likes').likeVideo(ids.film, ids.app);
        const client = create('likes');
        // One like has to show in all three answers: true for this viewer, a count of 1, and the
        // film in the list of what they liked.
        return [await client.getLikedStatus(ids.film), await client.getLikesCount(ids.film), await client.userlikedVideos()];
      },
      [true, 1, [{ _id: ids.film }]],
    ],
    [
      'likes',
      'like that is taken back',
      async () => {
        await create('likes').likeVideo(ids.film, ids.app);
        // The row before shows that the same like counts as 1, so the wanted 0 is the work of this
        // call.
        await create('likes').unlikeVideo(ids.film);
        return create('likes').getLikesCount(ids.film);
      },
      0,
    ],
    [
      'comments',
      'comment',
      async () => {
        // This client takes the author, the app and the video inside the comment; commentsV2 below
        // gets just the video's id and the text.
        const comment = { message: 'Lovely', username: 'Asha', userId: ids.asha, appId: ids.app, videoId: ids.film };
        await create('comments').postComment(comment);
        return create('comments').getAllComments(ids.film);
      },
      [{ message: 'Lovely' }],
    ],
    [
      'commentsV2',
      'search among comments',
      async () => {
        const { _id } = await create('commentsV2').postComment(ids.film, 'Good');
        // The third argument ties this one to the first comment as its answer.
        await create('commentsV2').postComment(ids.film, 'Answer', _id);
        // Only the changed text holds "d & b"; neither "Good" nor "Answer" does. The search
        // therefore finds one comment, and only if the change was stored.
        await create('commentsV2').updateComment(_id, 'Good & bad');
        return create('commentsV2').getComments(ids.film, 1, 10, 'asc', 'd & b');
      },
      { comments: [{ message: 'Good & bad' }], totalComments: 1 },
    ],
    ['interaction', 'reviews', () => create('interaction').getInteraction(ids.film), []],
    ['advt', 'row', () => create('advt').getOrvaneAdvertisementPlaylist(), { _id: 'advertisement_playlist', content: [] }],
    ['advtConfigs', 'configurations', () => create('advtConfigs').getAdvtConfigs(), []],
    ['multiBannerAds', 'rows', () => create('multiBannerAds').getMultiBannerAds(), []],
    [
      'file-upload',
      'signed address',
      () => create('file-upload').getPreSignedUrl('a.png', 'image/png', 'folder'),
      { signedUrl: expect.stringContaining('http'), fileUrl: expect.stringContaining('a.png') },
    ],
    ['notifications', 'list', () => create('notifications').getNotifications(0, 15), []],
    [
      'content-partner',
      'refused form',
      () =>
        create('content-partner').sendContentPartnerRequest({
          termsAgreed: true,
          infoAccuracyAgreed: true,
          deliveryGuidelinesAgreed: true,
          exclusiveRightsAgreed: true,
        }),
      { status: { code: 400, message: 'Please fill in name' } },
    ],
    ['otp-verification', 'code', () => create('otp-verification').sendOTP({ phone: '9' }), { status: { code: 200 }, data: {} }],
    [
      'creator',
      'subscription',
      async () => {
        // The creator is put with no subscribers before each row, so a count of 1 with this user's
        // id can come only from this call. It is read back through the other client that knows
        // creators.
        await create('creator').subscribeCreator(creator._id);
        return create('admin-user').getCreator(creator._id);
      },
      { creator: { subscribers: { count: 1, subscriberIds: [ids.asha] } } },
    ],
    ['admin-user', 'creator', () => create('admin-user').getCreator(creator._id), { name: 'Rohan' }],
    ['user', 'packages', () => create('user').getUserPackages(), []],
    ['user', 'may buy', () => create('user').PackageCanPurchase(ids.monthly), { canPurchase: true }],
    ['user', 'devices', () => create('user').getDevicesByUserId(ids.asha), all({ deviceName: 'Test' })],
    [
      'user',
      'answer to a poll',
      async () => {
        // Two polls of the same film, of which just the first is answered. The wanted pair, true
        // and false, shows that the status belongs to a poll and not to the film.
        const [poll, other] = ['ab', 'ac'].map((start) => start.padEnd(24, '0'));
        for (const _id of [poll, other]) await control('PUT', `records/polls/${_id}`, { contentId: ids.film });
        await create('user').answerPoll(poll!, 2);
        return Promise.all([poll!, other!].map((each) => create('user').getPollStatus(each)));
      },
      [true, false],
    ],
    ['user', 'existence', () => create('user').userExists('nobody'), false],
    ['user', 'start of a sign-in', () => create('user').sendOTP('ravi@example.com'), { data: { _id: ids.ravi } }],
  ];

  it.each(calls)('%s: %s', async (_key, _what, call, wanted) => {
    const result = await call();
    // Objects and arrays are compared by the fields that the table names, so a record may hold
    // more: one with the right _id passes, whatever else it has. Plain values, undefined and
    // matchers such as arrayContaining go to toEqual. The check for a truthy value keeps null away
    // from "in", which would throw on it.
    if (typeof wanted === 'object' && wanted && !('asymmetricMatch' in wanted)) expect(result).toMatchObject(wanted);
    else expect(result).toEqual(wanted);
  });

  // Each reader takes a page counted from 0 and asks for one item a page. The comments count their
  // pages from 1, hence the page + 1 there.
  it.each<[string, (page: number) => Promise<{ _id: string }[] | undefined>]>([
    [
      'a list',
      async (page) =>
        (await create('zemblo').getContentDetails(`v-${ids.app}-${ids.row}`, '', page, 1))?.recommendations?.playlist?.content,
    ],
    ['the reels', (page) => create('drives').getReels(1, page)],
    ['a creator’s films', async (page) => (await create('drives').getVideosByCreatorId(creator._id, page, 1))?.videos],
    ['comments', async (page) => (await create('commentsV2').getComments(ids.film, page + 1, 1))?.comments],
  ])('the second page of %s is another than the first', async (_what, read) => {
    // Gives two of the readers their second item: the reels have the demo's and this one, the
    // creator has the film of the setup and this one. The comments get theirs in the next step.
    await control('PUT', 'records/content/r2', { title: 'More rain', isReel: true, creatorId: creator._id });
    for (const message of ['Good', 'Better']) await create('commentsV2').postComment(ids.film, message);
    const [first, second] = [await read(0), await read(1)];
    // Checked before the ids: a missing or empty page fails here with its length, and the next
    // check can count on an item in both.
    expect([first, second].map((page) => page?.length)).toEqual([1, 1]);
    expect(second![0]!._id).not.toBe(first![0]!._id);
  });

  it('leaves no client out', () => {
    // The number of different keys in the table, kept by hand. The type refuses a key that doesn't
    // exist but not the lack of one, so a new client needs a row above and a higher number here.
    expect(new Set(calls.map(([key]) => key)).size).toBe(33);
  });
});

describe('the session', () => {
  // With true the record of this device is asked for as well, and can end the session on its own.
  const refresh = (checkDevice = false) => create('user').refreshUserAuth(checkDevice);

  // The session ends only on a clear word about this very user: status 0 or a 404. A 500, a
  // refusal inside the body, or status 0 for the id "b2" says nothing about the signed-in user,
  // and must not sign anybody out.
  it.each([
    ['the record cannot be read', { status: 500 }, true],
    ['the service refuses for a moment', { body: { status: { code: 400, message: 'Busy' }, data: {} } }, true],
    ['the user is inactive', { body: { status: { code: 200, message: 'OK' }, data: { _id: ids.asha, status: 0 } } }, false],
    ['the user is gone', { status: 404 }, false],
    ['the answer is about somebody else', { body: { status: { code: 200, message: 'OK' }, data: { _id: 'b2', status: 0 } } }, true],
  ])('when %s, stays: %j -> %s', async (_case, answer, stays) => {
    await fault(`ott/users/${ids.asha}`, answer);
    const told = vi.fn();
    // Subscribing returns the function that unsubscribes. It is called right after the refresh, so
    // the listener doesn't hear the events of later tests.
    const end = eventBus.on('SESSION_OVER', told);
    await refresh();
    end();
    // Once when the session ends and not at all when it stays: false becomes 1, true becomes 0.
    expect(told).toHaveBeenCalledTimes(Number(!stays));
    expect(Boolean(await storedUser())).toBe(stays);
    expect(Boolean(await storedToken())).toBe(stays);
    // User, token and header go or stay together. The header is shared by the clients, so one that
    // stayed behind would let requests go on in the name of a user who is no longer stored.
    expect('authorization' in SDK.headers).toBe(stays);
  });

  it('ends on a device that was signed out elsewhere, not on one whose record cannot be read', async () => {
    const deviceId = await NativeStorage.getItem<string>('deviceId');
    // A 502 doesn't tell whether the device is still signed in, so the refresh has to return the
    // user as before.
    await fault(`ott/users/devices/${deviceId}`, { status: 502, times: 4 });
    expect(await refresh(true)).toMatchObject({ _id: ids.asha });
    await create('user').logoutUserDevice(ids.asha, deviceId!);
    expect(await refresh(true)).toBeNull();
    // The device's id goes with the user and the token; left in place, it would still name the
    // device that was signed out.
    expect(await NativeStorage.getItems(['user', 'authorization', 'deviceId'])).toEqual([null, null, null]);
  });

  it('is not taken for a lost one by a device that could not read its login', async () => {
    // Nobody has told the requests who asks.
    SDK.clearAuthorization();
    // The login is stored but the header is gone, so a refusal now speaks of the request and not
    // of the session. The stored user has to outlast it.
    await refresh(true);
    expect(await storedUser()).toMatchObject({ _id: ids.asha });
  });

  it('is not brought back by an answer that comes after the sign-out', async () => {
    await fault(`ott/users/${ids.asha}`, { delay: 300 });
    // Empties the log, so that a length of 1 below means the request of this refresh and not one
    // of the sign-in.
    await control('DELETE', 'requests');
    const answer = refresh();
    // The sign-out must fall between the request and its delayed answer. Without this wait it
    // could come before the request was even sent, and the test would show nothing.
    await vi.waitFor(async () => expect((await control('GET', 'requests')).body).toHaveLength(1));
    await User.dropAuthDetails();
    // Lets the late answer arrive and be dealt with before the storage is read; only then can it
    // be seen whether the user was written again.
    await answer;
    expect(await storedUser()).toBeNull();
  });

  it('keeps the stored profile when the back end refuses a change', async () => {
    // The address is that of another account. The change is refused, so the stored profile must
    // still have the old one: it may be written only after the back end has agreed.
    await expect(create('user').updateProfile({ email: 'ravi@example.com' })).rejects.toThrow('Email/Mobile already exists!');
    expect(await storedUser()).toMatchObject({ email: 'asha@example.com' });
  });

  it('has no packages but those that still run', async () => {
    // 86400000 milliseconds are a day: one package ended yesterday, one ends tomorrow. The third
    // has no end at all and doesn't count as running either, since the wanted list holds just "b".
    const [past, future] = [-1, 1].map((days) => new Date(Date.now() + days * 86400000).toISOString());
    const packages = [{ pkgId: 'a', expiresAt: past }, { pkgId: 'b', expiresAt: future }, { pkgId: 'c' }];
    await control('PUT', `records/users/${ids.asha}`, { packages });
    expect(await create('user').getUserPackages()).toMatchObject([{ pkgId: 'b' }]);
    // Nor are they sold again to somebody whose clock is wrong.
    for (const days of [-30, 30]) {
      // Only Date is replaced, so timers and the request itself go on as usual. By a clock 30 days
      // behind, "a" would still run; by one 30 days ahead, "b" would be over. As "b" alone is
      // wanted both times, the device's clock can't be what decides.
      vi.useFakeTimers({ toFake: ['Date'], now: Date.now() + days * 86400000 });
      const held = await create('user').getHeldPackages();
      // The real clock returns before the check, so that a failed one doesn't leave the wrong date
      // to later tests.
      vi.useRealTimers();
      expect(held, `${days} days off`).toMatchObject([{ pkgId: 'b' }]);
    }
  });

  it('acts for its user, then for who has proved an account, and for nobody whose name was only typed', async () => {
    // Three ids are stored at once, and removing them one by one shows their order: the user, then
    // pendingUser. This userId stays to the end and is never acted for, so the last answer is
    // undefined although it is still there.
    await NativeStorage.setItem('userId', ids.ravi);
    await NativeStorage.setItem('pendingUser', { userId: ids.full });
    expect(await currentUserId()).toBe(ids.asha);
    await NativeStorage.removeItem('user');
    expect(await currentUserId()).toBe(ids.full);
    await NativeStorage.removeItem('pendingUser');
    expect(await currentUserId()).toBeUndefined();
  });
});

describe('a refused or failed change is never taken for a made one', () => {
  it.each([
    ['ott/watch-later', () => create('watch-later').add(film)],
    ['ott/watch-later', () => create('watch-later').deleteWatchLater(film)],
    ['ott/continue-watching', () => create('continue-watching').deleteContinueWatching(film)],
    ['kesp/likes', () => create('likes').likeVideo(ids.film)],
    ['kesp/comments', () => create('comments').deleteComment('x')],
    ['comments-v2', () => create('commentsV2').postComment(ids.film, 'Hi')],
    ['orders', () => create('orders').updateOrder({ status: 'payment_verified' }, 'x')],
  ])('%s', async (path, change) => {
    // Planned after the sign-in of the setup, so that only the change meets the refusal. The
    // promise must reject: a caller that got a value back could show the change as made.
    await fault(path, { status: 400 });
    await expect(change()).rejects.toThrow();
  });

  it('counts as paid only what the back end has verified', async () => {
    const order = { hrId: 'ORD-1', appId: ids.app, transactionId: 'forged' };
    // Nothing is planned for this one: the demo itself doesn't know the transaction. The class of
    // the error lets callers tell a payment that wasn't verified from other failures.
    await expect(create('payment').verifyPurchase(order)).rejects.toBeInstanceOf(PaymentNotVerified);
    // An answer that arrives without trouble but carries code 201 is still no payment; it has to
    // end as "failed". The code 200 planned next is what lets the third call resolve.
    await fault('payment/cashFree', { body: { status: { code: 201, message: 'Pending' } } });
    await expect(create('payment').verifyCashFreePayment(order)).rejects.toMatchObject({ status: 'failed' });
    await fault('payment/stripe', { body: { status: { code: 200, message: 'OK' } } });
    const intent = { paymentIntent: { client_secret: '' }, customer: '', ephemeralKey: '' };
    expect(await create('payment').verifyStripeOrder({ ...order, intent })).toEqual({ status: 'payment_verified' });
  });
});

describe('the channels', () => {
  it("follow the viewer's choices, in one order", async () => {
    await NativeStorage.setItem('switchers', ['s']);
    await NativeStorage.setItem('languages', ['a', 'b']);
    await control('DELETE', 'requests');
    // The assignment is shallow: it replaces the whole theme and not just these two settings.
    Object.assign(pageConfiguration()!, { theme: { screens: { languages: true }, switchers: true } });
    await create('channel').getChannels();
    const { body } = await control('GET', 'requests');
    // The switchers were stored first and still come second, so the order is the client's own and
    // equal choices give equal addresses. The array travels as "a,b"; slicing leaves room for
    // further parameters.
    expect(Object.entries(body[0].query).slice(0, 2)).toEqual([
      ['languages', 'a,b'],
      ['switchers', 's'],
    ]);
  });

  it('are emptied by an empty answer, and kept when there is none', async () => {
    await create('channel').getChannels();
    await fault('channels', { status: 400, times: 6 });
    expect(await create('channel').getChannels()).toBeUndefined();
    // The two lists belong to the class and not to a client, so they outlive a failed call: no
    // answer leaves both channels in place, while the empty array planned next clears top and
    // bottom.
    expect(Channel.TOP_CHANNELS).toHaveLength(2);
    await fault('channels', { body: { status: { code: 200, message: 'OK' }, data: [] } });
    await create('channel').getChannels();
    expect([Channel.TOP_CHANNELS, Channel.BOTTOM_CHANNELS]).toEqual([[], []]);
  });

  it('are those of the last choice, also when an earlier answer comes late', async () => {
    // A whole answer with one channel. The top bar flag puts it among TOP_CHANNELS, where the test
    // looks for its name.
    const only = (name: string) => ({
      status: { code: 200, message: 'OK' },
      data: [{ _id: name, name, showOnAppTopBar: true, playlists: [{}] }],
    });
    // The slow answer is given once, so it goes to the first request, and the second gets "latest"
    // without delay. The answers thus arrive in the opposite order of the questions.
    await fault('channels', { body: only('former'), delay: 200, times: 1 });
    await fault('channels', { body: only('latest') });
    const former = create('channel').getChannels();
    // Waits until the first request has arrived and used up the slow answer; otherwise the second
    // could take it. The log still holds the requests of the setup, so the last entry is looked
    // at.
    await vi.waitFor(async () => expect((await control('GET', 'requests')).body.at(-1).path).toBe('channels'));
    await create('channel').getChannels();
    // Gives the late answer its chance to overwrite the list before the list is checked.
    await former;
    expect(Channel.TOP_CHANNELS).toMatchObject([{ name: 'latest' }]);
  });

  it('come without the rows that are switched off', async () => {
    // This is the only row of the channel, as the table above shows, so switching it off must
    // leave an empty list.
    await control('PUT', `records/playlists/${ids.row}`, { status: 0 });
    expect((await create('zemblo').getChannelById(ids.home)).playlists).toEqual([]);
  });

  it('have one that the app opens with', () => {
    const playlists = [{ _id: 'row', name: '', content: [] }];
    // The channel with the bottom bar flag is the one to open with, although another stands before
    // it. With true as the second argument the same id is not.
    new Channel().saveChannels([
      { _id: 'on top', name: '', playlists },
      { _id: 'first', name: '', showOnAppBottomBar: true, playlists },
    ]);
    expect([Channel.isPrimaryChannel('first'), Channel.isPrimaryChannel('first', true)]).toEqual([true, false]);
    expect(Channel.isPrimaryChannel('another')).toBe(false);
  });
});

it('knows the series of an episode by the episode’s key: it may come as its seasons alone', async () => {
  // The parts after "e" are the episode, its season and its series. The wanted _id equals the one
  // in the key, so it can be given even where the answer holds nothing but seasons.
  const { series } = (await create('zemblo').getContentDetails(`e-${episodeId(1, 1)}-${ids.firstSeason}-${ids.series}-x`))!;
  expect(series).toMatchObject({ _id: ids.series, seasons: [{}, {}] });
});

it('has the rows of adverts at hand, and asks for new ones when somebody wants them', async () => {
  // The back end would answer "new" and the storage holds "old", so the name alone tells where a
  // result came from. The plain call must take the stored one, the call with true the other.
  await fault('multi-banner-ads', { body: { status: { code: 200 }, data: [{ _id: 'new', name: 'Summer', content: [] }] } });
  await NativeStorage.setItem('multiBannerAds', [{ _id: 'old', name: 'Spring', content: [] }], true);
  expect(await create('multiBannerAds').getMultiBannerAds()).toMatchObject([{ _id: 'old' }]);
  expect(await create('multiBannerAds').getMultiBannerAds(true)).toMatchObject([{ _id: 'new' }]);
});

it('asks for genres again after a failure, and never after an answer', async () => {
  // The genres are kept on the class, and an earlier test may have filled them; the first call
  // would then send nothing and never meet the failure.
  Genre.genres = undefined;
  await fault('genres', { status: 400, times: 1 });
  // A failure gives an empty list but must not be remembered as one, or the next call would not
  // ask again.
  expect(await create('genre').getGenre()).toEqual([]);
  await create('genre').getGenre();
  // By now the second call has had a real answer. With the log emptied here, the empty log at the
  // end shows that the third was answered from memory.
  await control('DELETE', 'requests');
  expect(await create('genre').getGenre()).toHaveLength(2);
  expect((await control('GET', 'requests')).body).toEqual([]);
});

it('drops questions that cannot be answered', async () => {
  // The answer "c" of the second question is not among its options, so nobody could get it right.
  const body = [
    { question: '1?', options: ['a', 'b'], answer: 'a' },
    { question: '2?', options: ['a', 'b'], answer: 'c' },
  ];
  await fault('dwik/smart-quiz', { body });
  // Two questions are asked for and one comes back: the dropped one is not replaced, so callers
  // must be ready for fewer than they wanted.
  expect(await new SmartQuiz().getSmartQuizQuestions('Film & TV', 2)).toEqual([body[0]]);
});
