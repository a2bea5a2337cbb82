/*
 * Opens the player screen against prepared answers and checks what the viewer sees and where they
 * are led. Requests are answered by their name, the hosted page is held in `frame`, and films on
 * the device are held in `films`; a test plays the page's part by calling its onLoad and then its
 * onMessage. The page, and what it and the films were told, are shared by the tests and therefore
 * cleared before each one. What was asked of navigation is read from `went`, and what is on the
 * screen from `lines` and `buttons`.
 */
import { afterEach, beforeEach, expect, it, vi } from 'vitest';
import { answerWith } from '../../tests/unit/backEnd';
import { films } from '../../tests/unit/film';
import { frame } from '../../tests/unit/frame';
import { openScreen } from '../../tests/unit/screen';
import { later, stopTime } from '../../tests/unit/time';
import { beViewer } from '../../tests/unit/viewer';
import { wear } from '../../tests/unit/wear';
import { queryClient } from '../core/data/client';
// It is here before somebody waits for it.
import './native/NativeVideoPlayer';
import PlayerScreen from './PlayerScreen';

// Requests are tried again at once.
vi.mock('../base/pause', () => ({ pause: () => new Promise((resolve) => setTimeout(resolve, 1)) }));

/**
 * Counts how often an advert was asked for. The promise of the load never settles, so no advert
 * ever arrives to interrupt a test.
 */
const adverts = vi.hoisted(() => ({ asked: 0 }));
vi.mock('../platform/adverts', () => ({ adverts: { load: () => ((adverts.asked += 1), new Promise(() => undefined)) } }));

/**
 * The last part is the id that `open` gives by default. A test that opens another id needs an
 * answer under that name too.
 */
const DETAILS = 'POST zemblo/drives/videos/v-ferry-x';
const ferry = {
  _id: 'ferry',
  title: 'Night Ferry',
  playable: true,
  webhookResponse: { playerUrl: '/embed?ferry' },
  trailer: { playerUrl: '/embed?trailer' },
};

/**
 * The given params come last, so an `id` among them replaces the default one.
 */
const open = (params: object = {}) => openScreen(PlayerScreen, { id: 'v-ferry-x', ...params });
const plays = (address: string) => vi.waitFor(() => expect(frame.page?.address).toContain(address));

beforeEach(async () => {
  for (const level of ['warn', 'error'] as const) vi.spyOn(console, level).mockImplementation(() => undefined);
  // Answers of the test before would otherwise still be in the cache, and the screen could take
  // them instead of asking.
  queryClient.clear();
  Object.assign(frame, { page: undefined, told: [] });
  films.told.length = 0;
  wear();
  await beViewer('asha');
});
afterEach(() => void vi.useRealTimers());

// The film starts at 61, as the route asked, and has reached 300 when its page refuses to go on.
// The screen then asks for the details a second time and opens the renewed address at 300, not at
// 61, because the place where it broke off goes before the one in the params.
it('a film goes on where it was asked to, and again with another address once its own has run out', async () => {
  const answers = { [DETAILS]: { content: ferry } };
  const sent = await answerWith(answers);
  const { cover, uncover, went } = open({ currentTime: 61 });
  await plays('/embed?ferry&back_button=1&autoplay=1&startTime=61&');
  // Changed before the page refuses, so that the second request finds the new address.
  answers[DETAILS] = { content: { ...ferry, webhookResponse: { playerUrl: '/embed?renewed' } } };
  frame.page!.onLoad!();
  frame.page!.onMessage!({ currentTime: 300, duration: 600 });
  frame.page!.onMessage!({ refused: true });
  await plays('/embed?renewed&back_button=1&autoplay=1&startTime=300&');
  expect(sent.filter(({ name }) => name === DETAILS)).toHaveLength(2);
  // What the page asks for is done on this screen alone.
  cover();
  frame.page!.onMessage!({ backButtonClick: true });
  uncover();
  expect(went.filter(([way]) => way === 'goBack')).toEqual([]);
  frame.page!.onMessage!({ backButtonClick: true });
  expect(went).toContainEqual(['goBack']);
});

// The first film leaves its place, 300, in the state of the screen, and `follow` gives the same
// screen another id. The second film is refused before it has told any time, so there is no place
// of its own, and the 300 must not be used since it belongs to the other id.
it('a film that was refused before it began knows nothing of the place of the one before', async () => {
  const salt = { ...ferry, _id: 'salt', title: 'Salt', webhookResponse: { playerUrl: '/embed?salt' } };
  await answerWith({
    [DETAILS]: { content: { ...ferry, title: 'Day Ferry' } },
    'POST zemblo/drives/videos/v-salt-x': () => ({ content: salt }),
  });
  const { follow } = open();
  await plays('/embed?ferry');
  frame.page!.onLoad!();
  frame.page!.onMessage!({ currentTime: 300, duration: 600 });
  frame.page!.onMessage!({ refused: true });
  // Waits until the screen has taken up the 300; only then is there an old place that could slip
  // into the next film.
  await plays('startTime=300');
  follow({ id: 'v-salt-x' });
  await plays('/embed?salt');
  frame.page!.onLoad!();
  salt.webhookResponse = { playerUrl: '/embed?renewed' };
  frame.page!.onMessage!({ refused: true });
  await plays('/embed?renewed');
  expect(frame.page!.address).not.toContain('startTime');
});

/** The page tells that its film is over. */
async function end(params: object = {}) {
  // Some tests end several films. Without this, the wait below would be content with the page of
  // the film before, as its address holds '/embed?' too.
  frame.page = undefined;
  const page = open(params);
  await plays('/embed?');
  frame.page!.onLoad!();
  frame.page!.onMessage!({ ended: true });
  return page;
}

// The playlist holds the ferry and then 'Salt', so 'Salt' is what follows the ferry. Its answer
// says that it is not playable for this viewer, and so 'Play Now' leads to its 'content' route
// instead of 'watch'. Of the two keys, 'a' leaves the offer open and Escape closes it.
it('its end offers what follows, where the theme wants that, and never a trailer’s', async () => {
  const content = [ferry, { _id: 'salt', title: 'Salt' }];
  const sent = await answerWith({
    [DETAILS]: { content: ferry, recommendations: { playlist: { _id: 'sea', content } } },
    'GET drives/videos/salt/playable': { playable: false },
  });
  const { happen, leave, lines, press, went } = await end();
  await vi.waitFor(() => expect(lines()).toEqual(['Salt', 'Skip Video', 'Play Now']));
  // It has to be bought first, unless this viewer has done so.
  expect(sent.find(({ name }) => name.endsWith('playable'))!.query).toMatchObject({ userId: 'asha' });
  press('Play Now');
  expect(went).toEqual([['replace', 'content', { title: 'salt', id: 's-salt-x' }]]);
  happen('Next: Salt', 'onKeyDown', { key: 'a' });
  expect(lines()).toContain('Salt');
  happen('Next: Salt', 'onKeyDown', { key: 'Escape' });
  expect(lines()).toEqual([]);
  leave();

  // Either reason is enough for no offer: a trailer although the theme has autoplay, and a film
  // when the theme has none.
  for (const [params, autoplay] of [
    [{ trailer: true }, true],
    [{}, false],
  ] as const) {
    wear({ autoplay });
    const page = await end(params);
    // That nothing appears can only be told after some time in which it could have appeared.
    await new Promise((resolve) => setTimeout(resolve, 100));
    expect(page.lines()).toEqual([]);
    page.leave();
  }
});

// The first of two episodes is ended twice. Skipping closes the offer and goes nowhere; playing
// replaces the route by 'watch' with the key of the second episode, still in its season and
// series. The second one is the last of the season and of the playlist alike, so nothing is
// offered after it.
it('an episode is followed by the next, which nobody has to pay for a second time, and the last by nothing', async () => {
  const key = 'e-one-season-sea-x';
  const episodes = [
    { ...ferry, _id: 'one' },
    { _id: 'two', title: 'Salt' },
  ];
  const series = { _id: 'sea', title: 'Sea', seasons: [{ _id: 'season', content: episodes }] };
  const recommendations = { playlist: { _id: 'sea', content: episodes } };
  await answerWith({
    [`POST zemblo/drives/videos/${key}`]: { content: episodes[0], series, recommendations },
    'POST zemblo/drives/videos/e-two-season-sea-x': { content: { ...ferry, ...episodes[1] }, series, recommendations },
  });
  const first = await end({ id: key });
  // vi.waitFor calls again while its callback throws, so this presses the button as soon as it can
  // be found.
  await vi.waitFor(() => first.press('Skip Video'));
  expect([first.lines(), first.went]).toEqual([[], []]);
  first.leave();
  const { leave, press, went } = await end({ id: key });
  await vi.waitFor(() => press('Play Now'));
  expect(went).toEqual([['replace', 'watch', { id: 'e-two-season-sea-x', title: 'salt' }]]);
  leave();
  const last = await end({ id: 'e-two-season-sea-x' });
  await new Promise((resolve) => setTimeout(resolve, 100));
  expect(last.lines()).toEqual([]);
});

// Each row gives what is added to the film, the params of the route and the number of adverts
// asked for. The theme allows adverts in all three, so the difference comes from the AVOD mark of
// the film and from `trailer`.
it.each([
  ['one that lives from them', { AVOD: true }, {}, 1],
  ['the trailer of one', { AVOD: true }, { trailer: true }, 0],
  ['one that was paid for', {}, {}, 0],
])('adverts come in a film: %s', async (_what, more, params, asked) => {
  adverts.asked = 0;
  wear({ screens: { admobAds: true } } as object, { adMobAdInterval: 2 });
  await answerWith({ [DETAILS]: { content: { ...ferry, ...more } } });
  open(params);
  await plays('/embed?');
  frame.page!.onLoad!();
  // The film moves through the places 1 to 4 with an interval of 2. One request is expected and
  // not more, while the promise of the first load is still open. The short pause lets the screen
  // draw between two messages.
  for (const currentTime of [1, 2, 3, 4]) {
    await new Promise((resolve) => setTimeout(resolve, 5));
    frame.page!.onMessage!({ currentTime, duration: 600 });
  }
  expect(adverts.asked).toBe(asked);
});

// Time stands still here and is moved by `later`. Four seconds after the page has loaded there is
// no button yet, after six there is 'Back', and the first message takes it away again. When the
// page loads anew and speaks at once, the button stays away for all six seconds.
it('a page that stays silent, such as a server’s error, gets a way back, and one that speaks has its own', async () => {
  stopTime();
  await answerWith({ [DETAILS]: { content: ferry } });
  const { buttons } = open();
  await later();
  frame.page!.onLoad!();
  await later(4000);
  expect(buttons()).toEqual([]);
  await later(2000);
  expect(buttons()).toEqual(['Back']);
  frame.page!.onMessage!({ play: true });
  await later();
  expect(buttons()).toEqual([]);
  frame.page!.onLoad!();
  frame.page!.onMessage!({ play: true });
  await later(6000);
  expect(buttons()).toEqual([]);
});

// Three messages are expected in this order: the viewer, the film and the settings of the code.
// `enable` only decides whether the last one is sent and isn't part of it.
it('a page is told who watches, and what the customer wants to be shown over it', async () => {
  wear({}, { qr: { enable: true, appearance: 60, delay: 10 } });
  await answerWith({ [DETAILS]: { content: { ...ferry, encodeId: '7', videoAppId: 'app' } } });
  open();
  await plays('/embed?ferry');
  // Emptied just before the load, so that the list holds only what the load itself runs in the
  // page.
  frame.ran = [];
  frame.page!.onLoad!();
  // It tells what happens in it from there on.
  expect(frame.ran).toEqual([expect.stringContaining("player.on('pause'")]);
  await vi.waitFor(() =>
    expect(frame.told).toEqual([{ userId: 'asha' }, { videoId: '7', videoAppId: 'app' }, { qr: { appearance: 60, delay: 10 } }]),
  );
});

// 'Ok' alone isn't enough: no page is opened until the box for the age is ticked too. The
// agreement is state of the screen, so a screen opened anew asks again, this time for the sake of
// the app, as the film is no longer marked. 'Cancel' goes back without a page ever having been
// there.
it('who is old enough is asked before a film for adults, and every film of an adults’ app', async () => {
  const answers = { [DETAILS]: { content: { ...ferry, isAdultContent: true } } };
  await answerWith(answers);
  const first = open();
  await vi.waitFor(() => expect(first.lines()).toContain('Maturity 18+'));
  first.press('Ok');
  expect(frame.page).toBeUndefined();
  first.press('I am 18 or older');
  first.press('Ok');
  await plays('/embed?ferry');
  first.leave();
  answers[DETAILS].content.isAdultContent = false;
  wear({ adultAppConfig: { enabled: true } });
  frame.page = undefined;
  const second = open();
  await vi.waitFor(() => expect(second.lines()).toContain('Maturity 18+'));
  second.press('Cancel');
  expect([frame.page, second.went]).toEqual([undefined, [['goBack']]]);
});

// Each row gives the answer, the last step of navigation and the texts on the screen. A refusal
// leads back and shows no text, while a missing address and a failed request stay and offer
// another try. The arrow back is there in all three.
it.each([
  ['may not be watched leads back', { content: { ...ferry, playable: false } }, ['goBack'], []],
  [
    'has no address says so',
    { content: { ...ferry, webhookResponse: {} } },
    undefined,
    ['This video can’t be played right now.', 'Try again'],
  ],
  ['did not come says so', 500, undefined, ['This video can’t be played right now.', 'Try again']],
])('a film that %s', async (_what, answer, way, texts) => {
  await answerWith({ [DETAILS]: answer });
  const { buttons, lines, went } = open();
  await vi.waitFor(() => expect([went.at(-1), lines()]).toEqual([way, texts]));
  expect(buttons()).toContain('Back');
});

// The request for the details fails on purpose: a file on the device is played without them.
it('a film on the device is played, paused and moved by buttons, keys and its slider', async () => {
  await answerWith({ [DETAILS]: 500 });
  const { buttons, happen, lines, press, part } = open({ offlineVideoUri: 'file:ferry', title: 'Night Ferry' });
  // Looked up at each use, because a drawing may give the film new handlers and settings.
  const film = () => films.shown.get('file:ferry')!;
  await vi.waitFor(() => film().onPlaying!(true));
  film().onWaiting!(false);
  film().onMoment!({ position: 95.4, duration: 600, buffered: 100 });
  await vi.waitFor(() => expect(lines()).toEqual(['01:35 / 10:00']));
  // The film reports no new place between the two presses. The second one counts from where the
  // first has put it: 95.4 becomes 85.4 and then 95.4 again, not 105.4.
  press('10 seconds back');
  press('10 seconds ahead');
  press('Pause');
  film().onPlaying!(false);
  await vi.waitFor(() => press('Play film'));
  expect(films.told.splice(0)).toEqual(['file:ferry at 85', 'file:ferry at 95', 'file:ferry stops', 'file:ferry plays']);
  film().onPlaying!(true);

  const name = 'Player: Night Ferry';
  // A key struck on a button inside the player reaches the player with another `target`. The space
  // bar must then be left to the button, which would otherwise act together with the player.
  const strike = (key: string, isOfButton = false) =>
    happen(name, 'onKeyDown', {
      key,
      target: isOfButton ? {} : name,
      currentTarget: name,
      isDefaultPrevented: () => false,
      preventDefault() {},
    });
  await vi.waitFor(() => expect(buttons()).toContain('Pause'));
  strike('ArrowRight');
  strike('ArrowLeft');
  strike('k');
  strike(' ');
  strike(' ', true);
  strike('m');
  // Four of the six strikes are noted. 'k' and the space bar both stop the film, as it has not
  // reported a pause in between; the space bar on a button does nothing, and 'm' changes a setting
  // of the film instead of calling it.
  expect(films.told.splice(0)).toEqual(['file:ferry at 105', 'file:ferry at 95', 'file:ferry stops', 'file:ferry stops']);
  expect(film().muted).toBe(true);

  press('Speed');
  press('SpeedNormal');
  press('1.5x');
  expect(buttons()).not.toContain('2x');
  press('Repeat');
  expect([film().speed, film().loops, part('Repeat')['aria-pressed']]).toEqual([1.5, true, true]);
  // The slider takes the places 0 to 1 here, so 0.5 of 600 seconds is 300, shown as 05:00.
  const event = (pageX: number) => ({ nativeEvent: { pageX, locationX: pageX } });
  happen('Place in the film', 'onResponderGrant', event(0));
  happen('Place in the film', 'onResponderMove', event(0.5));
  expect(lines()).toContain('05:00 / 10:00');
  happen('Place in the film', 'onResponderRelease', event(0.5));
  // The film stops for the drag, jumps once and plays on. There is no jump to 0 for the first
  // touch, and speed and repeat have left no note because they are settings of the film.
  expect(films.told).toEqual(['file:ferry stops', 'file:ferry at 300', 'file:ferry plays']);
  film().onFailure!('unplayable');
  await vi.waitFor(() => press('Try again'));
  expect(lines()).toEqual(['00:00 / 00:00']);
});

it('the controls of a film leave it alone after a while, come back when somebody is there, and stay at its end', async () => {
  stopTime();
  await answerWith({});
  const { happen, views } = open({ offlineVideoUri: 'file:ferry', title: 'Night Ferry' });
  await later();
  const film = films.shown.get('file:ferry')!;
  // The box of the controls stays in the tree while they are hidden, so its pointerEvents tell
  // whether they are there.
  const areHere = () => views('View').find((view) => view.onLayout && view.pointerEvents)!.pointerEvents === 'box-none';
  const pressPicture = () =>
    views('Pressable')
      .find(({ accessible }) => accessible === false)!
      .onPress();
  // The controls go only from a film that plays: they are still there after four seconds and gone
  // after six.
  film.onPlaying!(true);
  await later(4000);
  expect(areHere()).toBe(true);
  await later(2000);
  expect(areHere()).toBe(false);
  happen('Player: Night Ferry', 'onPointerMove', { nativeEvent: { pointerType: 'touch' } });
  expect(areHere()).toBe(false);
  happen('Player: Night Ferry', 'onPointerMove', { nativeEvent: { pointerType: 'mouse' } });
  // The press that the mouse begins with doesn't hide them again, a later one does.
  pressPicture();
  await later();
  expect(areHere()).toBe(true);
  await later(1000);
  pressPicture();
  await later();
  expect(areHere()).toBe(false);
  // Whoever presses a key sees what it does.
  happen('Player: Night Ferry', 'onKeyDown', { key: 'm', isDefaultPrevented: () => false, preventDefault() {} });
  expect(areHere()).toBe(true);
  await later(6000);
  expect(areHere()).toBe(false);
  // At the end no time limit runs, so even ten seconds later the controls are there to start
  // again.
  film.onEnd!();
  await later(10000);
  expect(areHere()).toBe(true);
});

// The address is the one of the hosted film, but it is handed to the device's player, without
// autoplay or a start time in it. The list of keys also shows that no second film is there.
it('a film in Dolby is played by the device', async () => {
  await answerWith({ [DETAILS]: { content: ferry } });
  open({ isDolby: true });
  await vi.waitFor(() => expect([...films.shown.keys()]).toEqual(['/embed?ferry&back_button=1']));
});
