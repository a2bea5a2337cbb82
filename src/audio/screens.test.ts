/*
 * Draws an audio screen and the mini player together over a make-believe device, then checks what
 * the viewer reads and what the device is told. Orders from the player end up in `device.told`;
 * reports go the other way through `device.news`, which the tests call as the device would.
 * `orders` and `hears` both empty the record, so an expectation sees what came since the last of
 * them ran. Player, query cache and record outlive a test, which is why they are cleared before
 * the next one.
 */
import { createElement, Fragment } from 'react';
import { beforeEach, expect, it, vi } from 'vitest';
import { answerWith } from '../../tests/unit/backEnd';
import { openScreen } from '../../tests/unit/screen';
import { beViewer } from '../../tests/unit/viewer';
import { wear } from '../../tests/unit/wear';
import { eventBus } from '../base/eventBus';
import { dataStore } from '../core/context/dataStore';
import { queryClient } from '../core/data/client';
import type { AudioNews } from '../platform/audioPlayer/contract';

/**
 * `vi.mock` is lifted above the imports, and its factories use this object. Without `vi.hoisted`
 * the constant would not exist yet when they run.
 */
const device = vi.hoisted(() => ({ news: {} as AudioNews, told: [] as unknown[][] }));
vi.mock('../platform/audioPlayer', () => {
  // Gives a pair for `Object.fromEntries`: the name, and a function that records its call with the
  // name in front. `seekTo(45)` is thus recorded as `['seekTo', 45]`.
  const tell = (name: string) => [name, (...given: unknown[]) => void device.told.push([name, ...given])];
  const orders = ['play', 'pause', 'seekTo', 'setRate', 'expectTrack', 'reset'].map(tell);
  return {
    audioPlayer: {
      ...Object.fromEntries(orders),
      // Keeps the callbacks that the player hands over, so that a test can report playing, moments
      // and failures itself.
      listen: (news: AudioNews) => void (device.news = news),
      // Takes the address alone out of the track, so the expectations need not spell out the other
      // fields that come with it.
      playTrack: ({ url }: { url: string }, position: number, speed: number) => void device.told.push(['playTrack', url, position, speed]),
    },
  };
});
vi.mock('../platform/share', () => ({ share: { open: async (shared: unknown) => (device.told.push(['share', shared]), 'copied') } }));
vi.mock('../platform/spaceKey', () => ({ spaceKey: { listen: () => () => undefined } }));

import { AudioPlayer, place } from './AudioPlayer';
import AudioPlayerScreen from './AudioPlayerScreen';
import MiniAudioPlayer from './MiniAudioPlayer';
import PodcastScreen from './PodcastScreen';

/**
 * `more` is spread last and so wins over the defaults, as the long description of an episode does
 * further down. The 60 seconds agree with the length that `sounds` reports.
 */
const song = (_id: string, more = {}) => ({
  _id,
  title: `Song ${_id}`,
  description: `About ${_id}`,
  videoMetadata: { duration: 60 },
  webhookResponse: { sourceUrl: `${_id}.mp3` },
  ...more,
});
/**
 * The request that the answers are filed under. Its id names `x`, which is no song of the album,
 * and the page then begins with Song a.
 */
const ALBUM = 'POST zemblo/drives/videos/m-sea-x_ap';
const album = { _id: 'sea', title: 'Sea', type: 'album', playable: true, content: [song('a'), song('b'), song('c')] };
const others = { _id: 'all', name: 'All', content: [], albums: [{ _id: 'sky', title: 'Sky', type: 'album' }] };

/** The page, and what plays at its foot. */
function open(screen = AudioPlayerScreen, id = 'm-sea-x_ap', width = 1280) {
  const page = openScreen(() => createElement(Fragment, null, createElement(screen), createElement(MiniAudioPlayer)), { id }, width);
  // The player's behaviour depends on the route, so the route has to be in place before a test
  // presses anything. Tests that go elsewhere put another `getCurrentRoute` over this one.
  Object.assign(dataStore.navigationRef.current!, { getCurrentRoute: () => ({ name: 'music', params: { id } }) });
  return page;
}
/**
 * `splice(0)` hands over the record and empties it at once, so a second call in a row gives an
 * empty list. `expectTrack` is dropped unseen: no test here makes a claim about it.
 */
const orders = () => device.told.splice(0).filter(([name]) => name !== 'expectTrack');

// `orders()` comes after `AudioPlayer.reset()` because a reset may itself be told to the device,
// and would otherwise turn up in the first expectation of the test. Clearing the query client
// keeps one test's album from answering the next.
beforeEach(async () => {
  for (const level of ['info', 'warn', 'error'] as const) vi.spyOn(console, level).mockImplementation(() => undefined);
  queryClient.clear();
  AudioPlayer.reset();
  orders();
  wear();
  await beViewer('asha');
});

/**
 * Waits for one order among those recorded, then throws away the whole record. Whatever was told
 * along with it can't be checked afterwards.
 */
const hears = async (...order: unknown[]) => {
  await vi.waitFor(() => expect(device.told).toContainEqual(order));
  orders();
};

/** It is heard, at this second. After a jump the player tells the old place for a moment. */
const sounds = (position = 30) =>
  vi.waitFor(() => {
    // The reports are made anew with each attempt, so one that the player passes over is followed
    // by another until the position is taken.
    device.news.onPlaying(true);
    device.news.onWaiting(false);
    device.news.onMoment(position, 60);
    expect(place.get().position).toBe(position);
  });

it('a desk has an album’s songs, and everything that plays them, in reach', async () => {
  await answerWith({ [ALBUM]: { content: album, recommendations: { playlist: others } } });
  const { back, buttons, happen, lines, part, press, views } = open();
  await vi.waitFor(() =>
    expect(lines().join(' | ')).toBe(
      'Song a | Play | About a | Sea | Song a | About a | Song b | About b | Song c | About c | You might also like | Sky',
    ),
  );
  press('Song bAbout b');
  await hears('playTrack', 'b.mp3', 0, 1);
  await sounds();
  await vi.waitFor(() => expect(lines()).toContain('00:30'));
  // The large picture is of what plays.
  expect(lines().slice(0, 3)).toEqual(['Song b', 'Pause', 'About b']);
  // Pressables without `aria-current` fall away, as `flatMap` flattens the empty list put in their
  // place. What remains is one value for each of the three songs.
  expect(views('Pressable').flatMap((song) => song['aria-current'] ?? [])).toEqual([false, true, false]);
  // The jumps count from 30: forward gives 45, and back from there gives 30 again, though the
  // device has reported nothing in between. Each speed button is named after the present speed, so
  // the second press has to look for `1.5x`.
  press('Forward 15 seconds');
  press('Back 15 seconds');
  press('Speed 1x');
  press('Speed 1.5x');
  // A release at 0.5 becomes a seek to 30, half of the 60 seconds.
  happen('Place in the track', 'onResponderRelease', { nativeEvent: { pageX: 0.5, locationX: 0.5 } });
  expect(orders()).toEqual([
    ['seekTo', 45],
    ['seekTo', 30],
    ['setRate', 1.5],
    ['setRate', 2],
    ['seekTo', 30],
  ]);
  press('Shuffle');
  press('Repeat this track');
  // The speed button does something but is neither on nor off, so it has no pressed state, unlike
  // the two toggles.
  expect(['Shuffle', 'Repeat this track', 'Speed 2x'].map((name) => part(name)['aria-pressed'])).toEqual([true, true, undefined]);
  // The page and its foot say the same.
  const says = (name: string) => vi.waitFor(() => expect(buttons().filter((text) => /^(Play|Pause)$/.test(text))).toEqual([name, name]));
  await says('Pause');
  press('Pause');
  await says('Play');
  press('Play');
  expect(orders()).toEqual([['pause'], ['play']]);
  press('More about Song a');
  press('Share');
  await hears('share', expect.objectContaining({ url: expect.stringMatching(/music\/song-a\/m-sea-a_ap$/) }));
  back();
  // Another song begins at its usual speed.
  press('Song cAbout c');
  await hears('playTrack', 'c.mp3', 0, 1);
  press('Close the player');
  expect(orders()).toEqual([['reset']]);
  expect(buttons()).not.toContain('Next');
});

it('another album has the page at once; within one its address moves without a question', async () => {
  const sky = { ...album, _id: 'sky', title: 'Sky', content: [song('d')] };
  const sent = await answerWith({
    [ALBUM]: { content: album, recommendations: { playlist: others } },
    'POST zemblo/drives/videos/m-sky-x_ap': { content: sky, recommendations: { playlist: others } },
  });
  const { follow, lines } = open();
  await vi.waitFor(() => expect(lines()[0]).toBe('Song a'));
  // `b` is among the tracks already loaded, so the title is expected at once, without waiting.
  // `sky` is not, and needs a request of its own.
  follow({ id: 'm-sea-b_ap' });
  expect(lines()[0]).toBe('Song b');
  follow({ id: 'm-sky-x_ap' });
  await vi.waitFor(() => expect(lines()[0]).toBe('Song d'));
  // One question for each album: the move to Song b within the first added none.
  expect(sent.filter(({ name }) => name.startsWith('POST zemblo'))).toHaveLength(2);
});

it('a phone opens what plays over its list, and the way back closes that', async () => {
  await answerWith({ [ALBUM]: { content: album, recommendations: { playlist: others } } });
  const { back, buttons, cover, lines, press, uncover } = open(undefined, undefined, 390);
  // Pressing inside `waitFor` also waits for the page: the attempt is repeated until the button is
  // there.
  await vi.waitFor(() => press('Play'));
  await hears('playTrack', 'a.mp3', 0, 1);
  await sounds();
  const isLarge = () => buttons().includes('Back to the list');
  // Three ways to close the large view, each from a freshly opened one. The last stands for
  // another screen that comes over this one and goes again.
  for (const close of [back, () => press('Back to the list'), () => (cover(), uncover())]) {
    press('Show Song a');
    expect([isLarge(), buttons().includes('Show Song a')]).toEqual([true, false]);
    close();
    expect(isLarge()).toBe(false);
  }
  // After a first failure the same song is asked for again, at whatever second it had reached.
  // When it fails once more after being heard, the viewer is told, and Next still leads on to Song
  // b.
  device.news.onFailure('gone');
  await hears('playTrack', 'a.mp3', expect.any(Number), 1);
  await sounds();
  device.news.onFailure('gone');
  await vi.waitFor(() => expect(lines()).toContain('This is no longer there.'));
  press('Next');
  await hears('playTrack', 'b.mp3', 0, 1);
});

// A row holds the title, who is signed in, the bill expected and the navigation expected. A
// signed-in viewer sees the bill and stays; a guest sees none and is sent to `login`.
it.each([
  [
    'whoever is signed in pays for an album before it plays',
    'asha',
    { visible: true, isDonationScreen: false, contentId: 'm-sea-b_ap' },
    [],
  ],
  ['a guest signs in first', undefined, { visible: false, isDonationScreen: false }, [['navigate', 'login']]],
])('%s', async (_what, viewer, wanted, ways) => {
  const answers = { [ALBUM]: { content: { ...album, playable: false }, recommendations: { playlist: others } } };
  await answerWith(answers);
  await beViewer(viewer);
  const { bill, endPaying, lines, press, went } = open();
  await vi.waitFor(() => press('Song bAbout b'));
  await vi.waitFor(() => expect([bill(), went]).toEqual([wanted, ways]));
  // The device got a reset and no `playTrack`, so nothing of the unpaid album was heard.
  expect([orders(), lines()]).toEqual([[['reset']], expect.not.arrayContaining(['Pause'])]);
  if (!viewer) return;
  // Changed in the very object given to `answerWith`, so the album turns playable without a new
  // set of answers.
  answers[ALBUM].content.playable = true;
  endPaying();
  // A press may come before the page knows of the payment, so it is repeated. `orders()` empties
  // the record each time, and an attempt is judged by what its own press and the 10 ms after it
  // brought.
  await vi.waitFor(async () => {
    press('Song bAbout b');
    await new Promise((resolve) => setTimeout(resolve, 10));
    expect(orders()).toContainEqual(['playTrack', 'b.mp3', 0, 1]);
  });
});

it('what plays stops where music has no place, and when its viewer signs out', async () => {
  await answerWith({ [ALBUM]: { content: album, recommendations: { playlist: others } } });
  const { buttons, cover, press, uncover } = open();
  // Used twice, and the second time a player may still be closing. Waiting until its close button
  // is gone keeps the press from meeting the old one.
  const begin = async () => {
    await vi.waitFor(() => expect(buttons()).not.toContain('Close the player'));
    await vi.waitFor(() => press('Song aAbout a'));
    await hears('playTrack', 'a.mp3', 0, 1);
  };
  await begin();
  for (const [name, stops] of [
    ['home', false],
    ['player', true],
  ] as const) {
    // The route's name has to change before `cover()`, since being covered is the moment at which
    // the music goes on or stops: it goes on under `home` and stops under `player`.
    Object.assign(dataStore.navigationRef.current!, { getCurrentRoute: () => ({ name }) });
    cover();
    expect(orders()).toEqual(stops ? [['reset']] : []);
  }
  uncover();
  await begin();
  eventBus.emit('LOGOUT');
  // Signing out may tell the device other things first; what counts is that a reset comes last.
  expect(orders().at(-1)).toEqual(['reset']);
});

// The songs of a list are asked for one by one here, and `playable` stands in those answers:
// `v-a-a` may play, `v-b-b` may not.
it('a song that has to be paid for opens its page, wherever its turn comes', async () => {
  const answers = {
    'POST zemblo/drives/videos/a-b-sea_ap': {
      content: song('b'),
      recommendations: { playlist: { _id: 'sea', name: 'Sea', content: [song('a'), song('b')] } },
    },
    'POST zemblo/drives/videos/v-a-a': { content: { ...song('a'), playable: true } },
    'POST zemblo/drives/videos/v-b-b': { content: { ...song('b'), playable: false } },
  };
  await answerWith(answers);
  const { bill, press, went } = open(undefined, 'a-b-sea_ap');
  await vi.waitFor(() => press('Song aAbout a'));
  await hears('playTrack', 'a.mp3', 0, 1);
  // The viewer is elsewhere when Next reaches the unpaid song, so the player has to navigate to
  // its page, with a title made from `Song b`.
  Object.assign(dataStore.navigationRef.current!, { getCurrentRoute: () => ({ name: 'home' }) });
  press('Next');
  await vi.waitFor(() => expect(went).toEqual([['navigate', 'music', { id: 'a-b-sea_ap', title: 'song-b' }]]));
  // There it is offered.
  await vi.waitFor(() => expect(bill().contentId).toBe('v-b-b'));
});

const EPISODES = 'POST zemblo/drives/videos/a-b-sea_ap';

it('an episode has a page of its own, and is played from its list too', async () => {
  // Ten characters fifty times, less the last space, are 499: long enough to be cut. The text
  // begins unfolded, and folding must bring its line below 420.
  const long = 'It rains. '.repeat(50).trim();
  const content = [song('a'), song('c'), song('b', { description: long, createdAt: '2024-05-01' })];
  await answerWith({
    [EPISODES]: { content: content[2], recommendations: { playlist: { _id: 'sea', name: 'Sea', content } } },
    'POST zemblo/drives/videos/v-b-b': { content: { ...content[2], playable: true } },
  });
  const page = open(PodcastScreen, 'a-b-sea_ap');
  await vi.waitFor(() => expect(page.lines()).toEqual(['Song b', '2024', `${long} ...see less`, 'Play']));
  page.press(' ...see less');
  expect(page.lines()[2]!.length).toBeLessThan(420);
  page.press('Play');
  await hears('playTrack', 'b.mp3', 0, 1);
  // Another episode of the same list is there without waiting, as its record came with the first
  // answer.
  page.follow({ id: 'a-a-sea_ap' });
  expect(page.lines()).toEqual(expect.arrayContaining(['Song a', 'About a']));
  page.leave();

  // With this setting a row of the list has a play button of its own. Pressing the button starts
  // or pauses the episode, while pressing the row opens its page, so a single `push` is expected
  // at the end.
  wear({ newPodcastUI: true });
  const list = open(undefined, 'a-b-sea_ap');
  await vi.waitFor(() => list.press('Play Song a'));
  await vi.waitFor(() => expect(list.buttons()).toContain('Pause Song a'));
  list.press('Pause Song a');
  list.press('Song cAbout c');
  expect(list.went).toEqual([['push', 'podcast', { title: 'song-c', id: 'a-c-sea_ap' }]]);
});
