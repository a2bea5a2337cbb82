import { beforeEach, expect, it, vi } from 'vitest';
import { answerWith } from '../../tests/unit/backEnd';
import { films } from '../../tests/unit/film';
import { frame } from '../../tests/unit/frame';
import { openScreen } from '../../tests/unit/screen';
import { beViewer } from '../../tests/unit/viewer';
import { wear } from '../../tests/unit/wear';
import { queryClient } from '../core/data/client';
import { NativeStorage } from '../services/store/NativeStorage';
// They are here before somebody waits for them.
import './feed/HostedReel';
import './feed/ReelComments';
import ReelsScreen from './ReelsScreen';
import ShortSeriesScreen from './ShortSeriesScreen';

/**
 * Mock factories run before the imports, so what they write to must be hoisted along with them.
 */
const shared = vi.hoisted((): object[] => []);
vi.mock('../platform/share', () => ({ share: { open: async (sent: object) => (shared.push(sent), 'copied') } }));
vi.mock('../platform/spaceKey', () => ({ spaceKey: { listen: () => () => undefined } }));
// Requests are tried again at once.
vi.mock('../base/pause', () => ({ pause: () => new Promise((resolve) => setTimeout(resolve, 1)) }));
vi.mock('../platform/pageTurns', () => ({ pageTurns: { listen: () => () => undefined } }));

/** What the films in the pages were told since the last time, but for their way back to the beginning. */
const played = (...orders: string[]) =>
  vi.waitFor(() => {
    // The list must match in full and in order, so an unexpected order fails the test too. It is
    // emptied only after a match, which lets `waitFor` try again with nothing lost.
    expect(films.told.filter((order) => !order.endsWith('at 0'))).toEqual(orders);
    films.told.length = 0;
  });

const HEIGHT = 800;
function open(screen: typeof ReelsScreen, params: object = {}) {
  const page = openScreen(screen, params);
  // Reports a size to whichever views listen for one at this moment. Views that appear later need
  // another call, which is why the tests repeat it inside `waitFor`.
  const lay = () => page.views('View').forEach(({ onLayout }) => onLayout?.({ nativeEvent: { layout: { width: 1280, height: HEIGHT } } }));
  // The index may be a fraction: 0.9 is an offset of 720 where a page is 800 high.
  const scrollTo = (index: number) => page.views('ScrollView')[0]!.onScroll({ nativeEvent: { contentOffset: { y: index * HEIGHT } } });
  return { ...page, lay, scrollTo };
}

beforeEach(async () => {
  for (const level of ['info', 'warn', 'error'] as const) vi.spyOn(console, level).mockImplementation(() => undefined);
  queryClient.clear();
  // Emptied in place, since the films write to this same array.
  films.told.length = 0;
  wear();
  await beViewer('asha');
});

/**
 * The tests count on these numbers: one view more makes 10, and one comment more makes 3.
 */
const reel = (_id: string, more = {}) => ({
  _id,
  title: `Reel ${_id}`,
  url: `${_id}.m3u8`,
  isReel: true,
  likes: 3,
  comments: 2,
  reelViews: 9,
  ...more,
});
/** The back end's reels, all on the first page. */
const feed = (...reels: object[]) => {
  // Counts requests, not page numbers: the first gets the reels and later ones an empty page,
  // which ends the feed. A test that reads the first page twice needs an answer of its own.
  let page = 0;
  return () => Response.json({ status: { code: 200 }, data: page++ ? [] : reels });
};

it('the reel in view plays, its neighbours wait at their beginning, and each arrival counts as a view', async () => {
  const sent = await answerWith({ 'GET drives': feed(reel('a'), reel('b'), reel('c', { reelViews: undefined })) });
  const { lay, scrollTo, tab } = open(ReelsScreen);
  const views = () => sent.filter(({ name }) => name.endsWith('/patch')).map(({ name, body }) => [name, body]);
  // There are three reels, but only the one in view and its neighbour have a film so far.
  await vi.waitFor(() => (lay(), expect(films.shown.size).toBe(2)));
  await played('a.m3u8 plays', 'b.m3u8 stops');
  expect([views(), tab()]).toEqual([[['PUT drives/a/patch', { reelViews: 10 }]], 'Reel a']);
  // Not before most of it is in view.
  scrollTo(0.7);
  scrollTo(0.9);
  await played('a.m3u8 stops', 'b.m3u8 plays', 'c.m3u8 stops');
  expect([tab(), views().length]).toEqual(['Reel b', 2]);
  scrollTo(2);
  await played('b.m3u8 stops', 'c.m3u8 plays');
  // Reel a is now two pages away, and its film has been let go.
  expect([...films.shown.keys()]).toEqual(['b.m3u8', 'c.m3u8']);
  // It is the first who sees this one.
  expect(views().at(-1)).toEqual(['PUT drives/c/patch', { reelViews: 1 }]);
  // Each stands in the viewer's history.
  await vi.waitFor(() => expect(sent.flatMap(({ name }) => /asha\/video\/(.*)/.exec(name)?.[1] ?? [])).toEqual(['a', 'b', 'c']));
});

it('whoever goes past the last reel comes back to it, and new ones are there when somebody pulls for them', async () => {
  let tellEnd = () => {};
  let reels = [reel('a')];
  await answerWith({
    'GET drives': () => {
      // The reply is made before `reels` is emptied. The next request then finds nothing and hangs
      // until `tellEnd` is called, so the test can stand behind the last reel while nobody knows
      // yet that it is the last.
      const first = Response.json({ status: { code: 200 }, data: reels });
      if (reels.length) reels = [];
      else return new Promise((resolve) => (tellEnd = () => resolve(Response.json({ status: { code: 200 }, data: [] }))));
      return first;
    },
  });
  const { lay, scrollTo, views } = open(ReelsScreen);
  await vi.waitFor(() => (lay(), expect(films.told).toEqual(['a.m3u8 plays'])));
  films.told.length = 0;
  scrollTo(1);
  // The viewer is past the reel and the next page is still awaited. Only the empty answer below
  // sends them back.
  await played('a.m3u8 stops');
  tellEnd();
  await played('a.m3u8 plays');

  reels = [reel('b'), reel('a')];
  // Taken from the view anew at each call, as an older copy of the props would still show the old
  // `refreshing`.
  const pulled = () => (views('ScrollView')[0]!.refreshControl as { props: { refreshing: boolean; onRefresh(): void } }).props;
  pulled().onRefresh();
  await vi.waitFor(() => expect([pulled().refreshing, films.shown.has('b.m3u8')]).toEqual([false, true]));
});

/** The feed with one reel, and its buttons. */
async function openOne(more = {}, answers = {}, params = {}) {
  // Answers given by a test come last and replace the feed where they name it.
  const sent = await answerWith({ 'GET drives': feed(reel('a', more)), ...answers });
  const page = open(ReelsScreen, params);
  await vi.waitFor(() => (page.lay(), expect(page.lines()).toContain('Reel a')));
  await vi.waitFor(() => expect(page.buttons().filter((name) => name === 'Like')).toHaveLength(1));
  await vi.waitFor(() => expect(films.told).toContain('a.m3u8 plays'));
  // Whoever uses this page starts with a playing reel and an empty list, so the next order noted
  // is the answer to the next press.
  films.told.length = 0;
  return { ...page, sent };
}

it('a press stops a reel and lets it go on; it sounds once somebody wants that', async () => {
  const long = 'It rains on the harbour, and on all who wait there for the last ferry of the day';
  const { buttons, cover, lines, press, uncover } = await openOne({ description: long });
  const film = () => films.shown.get('a.m3u8')!;
  expect(buttons().filter((name) => !name.endsWith('more'))).toEqual(['Pause', 'Turn sound on', 'Like', 'Comments', 'Share']);
  press('Pause');
  press('Play');
  // `splice(0)` hands over the orders and empties the list in one step. Stopping and going on
  // leaves the reel muted, as it began.
  expect([films.told.splice(0), film().muted]).toEqual([['a.m3u8 stops', 'a.m3u8 plays'], true]);
  press('Turn sound on');
  expect(film().muted).toBe(false);
  // The film reports that it was silenced from outside. The screen has to follow and mute it, or
  // its button would claim a sound that is not there.
  film().onSilenced!();
  await vi.waitFor(() => expect(film().muted).toBe(true));
  cover();
  uncover();
  await vi.waitFor(() => expect(films.told.at(-1)).toBe('a.m3u8 plays'));
  const cut = lines().find((text) => text.endsWith('more'))!;
  press(cut);
  expect(lines()).not.toContain(cut);
});

it('a reel without a stream plays in a page of its own, which is as loud as the feed', async () => {
  await answerWith({ 'GET drives': feed(reel('a', { url: undefined, webhookResponse: { playerUrl: '/embed?a' } })) });
  const { lay, press } = open(ReelsScreen);
  await vi.waitFor(() => (lay(), expect(frame.page?.address).toContain('/embed?a&')));
  // Orders given before the page has loaded don't count here; loading must bring them again.
  frame.told.length = 0;
  frame.page!.onLoad!();
  // The feed starts muted, so the page is told to play and gets volume 0.
  expect(frame.told.splice(0)).toEqual(['play', { setVolume: 0 }]);
  press('Turn sound on');
  expect(frame.told).toEqual(['play', { setVolume: 1 }, 'unmute']);
});

it('a reel waits while it is shared or given for, and goes on afterwards', async () => {
  const { back, bill, buttons, endPaying, press } = await openOne({ donation: [{ amount: 10 }] });
  press('Share');
  // Sharing stops the film and going back starts it. Emptying the list at every step ties each
  // order to its own press.
  expect(films.told.splice(0)).toEqual(['a.m3u8 stops']);
  back();
  expect([films.told.splice(0), buttons().includes('Whatsapp')]).toEqual([['a.m3u8 plays'], false]);
  press('Donate');
  expect([films.told.splice(0), bill()]).toEqual([
    ['a.m3u8 stops'],
    { visible: true, contentId: 'a', isReel: true, isDonationScreen: true },
  ]);
  endPaying();
  expect(films.told).toEqual(['a.m3u8 plays']);
});

it('a reel is saved and given up, and a comment on it counts', async () => {
  wear({ reelsConfig: { save: true } });
  const { buttons, lines, press, sent, told, type, words } = await openOne(
    {},
    {
      'GET ott/watch-later/asha/saved-reels': { _id: 'saved', content: [] },
      'POST ott/watch-later': true,
      'DELETE ott/watch-later/asha/video/a': true,
      'GET kesp/comments': [],
      'POST kesp/comments': { _id: 'said' },
    },
  );
  press('Save');
  await vi.waitFor(() => expect(told.splice(0)).toEqual(['Saved reel']));
  press('Unsave');
  await vi.waitFor(() => expect(told.splice(0)).toEqual(['Unsaved']));
  // The array must have exactly these two requests, while their bodies may hold more than is named
  // here.
  expect(sent.filter(({ name }) => /^(POST|DELETE) ott/.test(name))).toMatchObject([
    { name: 'POST ott/watch-later', body: { video: { _id: 'a' }, isSavedReel: true } },
    { name: 'DELETE ott/watch-later/asha/video/a' },
  ]);
  expect(lines()).toContain('2');
  press('Comments');
  await vi.waitFor(() => expect(words()).toContain('No comments available'));
  type('Comment', 'Louder');
  press('Post');
  // The feed's 2 becomes 3 without the feed being read again, and the new comment stands in the
  // list beside it.
  await vi.waitFor(() => expect(lines()).toEqual(expect.arrayContaining(['3', 'Louder'])));
  expect(buttons()).toContain('Post');
});

it('a guest who likes a reel signs in first, and comes back to it', async () => {
  // Replaces the signed-in viewer from the setup, and has to come before the screen opens.
  await beViewer();
  const { press, told, went } = await openOne();
  press('Like');
  await vi.waitFor(() => expect(went).toEqual([['navigate', 'login']]));
  expect(told).toHaveLength(1);
  // What is stored names the reel and its title, so that the way back after signing in can lead to
  // it.
  expect(await NativeStorage.getItem('lastTempUrlReels')).toBe(JSON.stringify({ reelId: 'a', title: 'reel-a' }));
});

it('the reel of a link stands first, and its address says its title', async () => {
  await answerWith({ 'GET drives': feed(reel('a'), reel('b')), 'GET drives//b': reel('b') });
  const { lay, params } = open(ReelsScreen, { reelId: 'b' });
  // The back end's page has b in second place, and the link moves it to the front without showing
  // it twice. The map keeps the order in which films appeared.
  await vi.waitFor(() => (lay(), expect([...films.shown.keys()]).toEqual(['b.m3u8', 'a.m3u8'])));
  expect(params()).toEqual({ reelId: 'b', title: 'reel-b' });
});

it('the next reels are asked for again when they did not come', async () => {
  const answers: Record<string, unknown> = { 'GET drives': feed(reel('a')) };
  const sent = await answerWith(answers);
  const first = answers['GET drives'] as () => Response;
  // A request is already in `sent` when its answer is made. The first one counts 1 and gets the
  // reel; the second and its repeats count more and get 500.
  answers['GET drives'] = () => (sent.filter(({ name }) => name === 'GET drives').length > 1 ? 500 : first());
  const { lay, lines, press, scrollTo } = open(ReelsScreen);
  await vi.waitFor(() => (lay(), expect(films.told).toContain('a.m3u8 plays')));
  scrollTo(1);
  await vi.waitFor(() => expect(lines()).toContain('The next reels could not be loaded.'));
  // A new feed starts its count anew, so trying again gets b and not an empty page.
  answers['GET drives'] = feed(reel('b'));
  press('Try again');
  await vi.waitFor(() => (lay(), expect(films.shown.has('b.m3u8')).toBe(true)));
});

it('reels that did not come are asked for again', async () => {
  const answers: Record<string, unknown> = { 'GET drives': 500 };
  await answerWith(answers);
  const { lay, lines, press } = open(ReelsScreen);
  await vi.waitFor(() => expect(lines()).toContain('The reels could not be loaded.'));
  answers['GET drives'] = feed(reel('a'));
  press('Try again');
  await vi.waitFor(() => (lay(), expect(lines()).toContain('Reel a')));
});

const episode = (number: number, more = {}) => ({
  _id: `e${number}`,
  title: `Part ${number}`,
  description: `So goes ${number}`,
  shortReelEpisodeNo: number,
  webhookResponse: { accessUrl: `e${number}/hls/x` },
  ...more,
});

const EPISODES = 'GET drives/shortreels/getEpisodesbyEpisodeId/';
const series = { _id: 's', title: 'Sea', description: 'About ships' };
/**
 * An episode has no `url` of its own. Its access address ends in `hls/x`, and the film is expected
 * to take this list in place of the `x`.
 */
const AUTO = 'hls/playlist-plain.m3u8';

/** A short series of two episodes, in the order in which they came. */
async function openSeries(id: string, answers = {}) {
  // The episodes come as 2, 1, so a test that sees episode 1 first also shows that they were
  // sorted.
  const sent = await answerWith({ [`${EPISODES}${id}`]: { series, episodes: [episode(2), episode(1)] }, ...answers });
  const page = open(ShortSeriesScreen, { id });
  await vi.waitFor(() => (page.lay(), expect(films.shown.size).toBe(2)));
  return { ...page, film: (name: string) => films.shown.get(name)!, sent };
}

it('an episode that has ended leads to the next, and the last one rests', async () => {
  const { film, lines, tab } = await openSeries('e1');
  expect(tab()).toBe('Sea');
  expect(lines()).toEqual(expect.arrayContaining(['Sea Ep.1', 'Ep 1/2', 'Part 1', 'So goes 1']));
  await played(`e1/${AUTO} plays`, `e2/${AUTO} stops`);
  // 65 seconds are 01:05, and 130 are 02:10.
  film(`e1/${AUTO}`).onMoment!({ position: 65, duration: 130, buffered: 70 });
  await vi.waitFor(() => expect(lines()).toContain('01:05 / 02:10'));
  film(`e1/${AUTO}`).onEnd!();
  await played(`e1/${AUTO} stops`, `e2/${AUTO} plays`);
  film(`e2/${AUTO}`).onEnd!();
  // No order to play follows, neither for this episode nor for the first.
  await played(`e2/${AUTO} stops`);
});

it('the address follows the episode, and another link leads to another series', async () => {
  const { follow, params, sent } = await openSeries('e1', {
    [`${EPISODES}x1`]: { series, episodes: [{ ...episode(1), _id: 'x1', title: 'Elsewhere' }] },
  });
  films.shown.get(`e1/${AUTO}`)!.onEnd!();
  await vi.waitFor(() => expect(params()).toEqual({ id: 'e2' }));
  // Going back to e1 stays within the loaded series, so the number of requests must not grow. x1
  // is not among its episodes and has to be asked for.
  const { length } = sent;
  follow({ id: 'e1' });
  expect(sent).toHaveLength(length);
  follow({ id: 'x1' });
  await vi.waitFor(() => expect(sent.at(-1)!.name).toBe(`${EPISODES}x1`));
});

it('quality and speed hold for all episodes, and for one visit', async () => {
  const { cover, film, press, uncover } = await openSeries('e2');
  press('Quality');
  press('720p');
  const HALF = 'hls/720p/720p-plain.m3u8';
  // Both films change their address, not just the one in view. They are sorted because their order
  // on the screen is not the point here.
  expect([...films.shown.keys()].sort()).toEqual([`e1/${HALF}`, `e2/${HALF}`]);
  press('Settings');
  press('Share');
  await vi.waitFor(() => expect(shared).toMatchObject([{ url: 'http://localhost:4000/shorts-reels/e2' }]));
  press('Playback Speed');
  press('1.5x');
  // The speed was chosen while e2 was showing, yet e1 has it too.
  expect(film(`e1/${HALF}`).speed).toBe(1.5);
  cover();
  uncover();
  // While the film with this address is not there yet, reading its speed throws, and `waitFor`
  // tries again.
  await vi.waitFor(() => expect(film(`e1/${AUTO}`).speed).toBe(1));
});

it('an episode waits while its viewer reads about the series or chooses another', async () => {
  const { back, lines, press, views } = await openSeries('e2', {
    [`${EPISODES}e2`]: { series, episodes: [episode(2), episode(1, { playable: false })] },
  });
  await played(`e1/${AUTO} stops`, `e2/${AUTO} plays`);
  press('Pause');
  await played(`e2/${AUTO} stops`);
  press('Play');
  await played(`e2/${AUTO} plays`);
  // The button has no name but its texts, title and description, which run together without a
  // space.
  press('Part 2So goes 2');
  expect(lines()).toContain('About ships');
  await played(`e2/${AUTO} stops`);
  back();
  await played(`e2/${AUTO} plays`);
  press('Episodes, Ep 2/2');
  await played(`e2/${AUTO} stops`);
  expect(views('Text').filter(({ accessibilityLabel }) => accessibilityLabel === 'Locked')).toHaveLength(1);
  press('Episode 1 : Part 1');
  // There is no order to stop e2: opening the list of episodes had already done that.
  await played(`e1/${AUTO} plays`);
  expect(lines()).not.toContain('Episode 1 : Part 1');
  press('Hide controls');
});

it('each twentieth episode of a long series has a tab that leads to it', async () => {
  const episodes = Array.from({ length: 25 }, (_none, index) => episode(index + 1));
  const { part, press, scrolls } = await openSeries('e1', { [`${EPISODES}e1`]: { series, episodes } });
  press('Episodes, Ep 1/25');
  // Looks the tabs up afresh at each call, so it shows the choice as it is after the press.
  const isChosen = () => ['1-20', '21-25'].map((tab) => part(tab, 'aria-selected')['aria-selected']);
  expect(isChosen()).toEqual([true, false]);
  press('21-25');
  // Places count from 0, so episode 21, the first of the second tab, is at index 20.
  expect([isChosen(), scrolls.at(-1)]).toEqual([[false, true], { index: 20 }]);
});
