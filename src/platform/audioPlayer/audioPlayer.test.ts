/*
 * Runs the phone's player against a hand-made expo-video whose loads finish or fail only when a
 * test says so, so that late and overtaken answers can be placed exactly. The player, its load
 * counters and its listener live in variables of the module, so each test imports that module
 * afresh through start(). What the player tells is recorded in one list, heard. The tests compare
 * that list, in order, with what they did to the device.
 */
import { beforeEach, expect, it, vi } from 'vitest';
import type { AudioNews, AudioTrack } from './contract';

type Listener = (news: object) => void;

/** A phone with the players that it has made. Each is handed its songs when the test says so. */
const phone = vi.hoisted(() => {
  // One listener is kept for a name, so a second one for the same name would take the place of the
  // first. play() and pause() tell their change before they return, which fixes the order in
  // heard.
  class Player {
    listeners = new Map<string, Listener>();
    /**
     * Loads in the order in which they were asked for; each stays open until the test takes or
     * refuses it.
     */
    handed: { take(): void; refuse(error: Error): void }[] = [];
    uri = '';
    type = '';
    status = 'idle';
    currentTime = 0;
    duration = 200;
    playing = false;
    playbackRate = 1;
    isReleased = false;
    addListener = (name: string, listener: Listener) => void this.listeners.set(name, listener);
    replaceAsync = ({ uri, contentType: type }: { uri: string; contentType: string }) =>
      new Promise<void>((resolve, refuse) => {
        // The place goes back to 0 before the promise resolves, so a place of 30 shows only if the
        // player seeks after the load.
        this.handed.push({ take: () => (Object.assign(this, { uri, type, currentTime: 0 }), resolve()), refuse });
      });
    /**
     * Throws for a name without a listener, so a lost subscription fails the test.
     */
    tell = (name: string, news = {}) => this.listeners.get(name)!(news);
    play() {
      this.playing = true;
      this.tell('playingChange', { isPlaying: true });
    }
    pause() {
      this.playing = false;
      this.tell('playingChange', { isPlaying: false });
    }
    release = () => void (this.isReleased = true);
  }
  return { Player, players: [] as Player[], openedBy: '' };
});
// Vitest lifts these mocks above the imports, so what they use has to come from vi.hoisted.
vi.mock('expo', () => ({ requireOptionalNativeModule: () => ({ leadToApp: async () => void (phone.openedBy = 'its notification') }) }));
vi.mock('expo-video', () => ({
  createVideoPlayer() {
    phone.players.push(new phone.Player());
    return phone.players.at(-1);
  },
}));

/** Without its ending it would be the browser's. */
const PHONE = './index.ts';
const song = (name: string) => ({ url: `https://songs.example/${name}`, title: name, artist: 'Mira' }) as AudioTrack;
/**
 * Runs after the promise callbacks that are waiting, so what playTrack does behind its await is
 * done by then.
 */
const settled = () => new Promise(setImmediate);

const heard: unknown[] = [];
/**
 * Has a function for every name, so news that no test expects lands in the list too.
 */
const news = new Proxy({} as AudioNews, {
  get:
    (_target, name) =>
    (...told: unknown[]) =>
      heard.push([name, ...told]),
});
const start = async () => {
  const { audioPlayer } = (await import(PHONE)) as typeof import('./index');
  audioPlayer.listen(news);
  return audioPlayer;
};

beforeEach(() => {
  // Without this, start() would get the module of the test before, with its player and its
  // counters.
  vi.resetModules();
  // Both are emptied in place, because the mocks and the Proxy go on writing to these same arrays.
  phone.players.length = heard.length = 0;
});

it('a song plays from its place, at its speed, also behind the lock, and tells how it goes', async () => {
  const player = await start();
  player.playTrack({ ...song('a'), type: 'hls' }, 30, 2);
  // It is there already, since playTrack makes the player and asks for the load before its first
  // wait.
  const [device] = phone.players as [InstanceType<typeof phone.Player>];
  // The place of the song before.
  device.tell('timeUpdate', { currentTime: 99 });
  // One load was asked for and none is taken yet, 1 against 0, so the 99 is dropped.
  expect(heard).toEqual([]);
  device.handed[0]!.take();
  await settled();
  // playTrack only remembers the speed; the playingChange that play() sets off applies it.
  expect(device).toMatchObject({ playing: true, type: 'hls', currentTime: 30, playbackRate: 2 });
  expect(device).toMatchObject({
    staysActiveInBackground: true,
    preservesPitch: true,
    showNowPlayingNotification: true,
    audioMixingMode: 'doNotMix',
    keepScreenOnWhilePlaying: false,
    // Seconds.
    timeUpdateEventInterval: 0.5,
  });

  heard.length = 0;
  // Behind the lock no timer runs: what waits for its time is woken by the song's clock.
  const { alarm } = await import('../../base/alarm');
  // Imported after start(), so this is the same copy of the module that the player wakes.
  alarm.set(0, () => heard.push('alarm'));
  device.tell('timeUpdate', { currentTime: 31 });
  expect(phone.openedBy).toBe('its notification');
  // Set before the news is told, because the playingChange listener reads the status from the
  // player and not from the event.
  device.status = 'loading';
  device.tell('statusChange', { status: 'loading' });
  // It waits, and was not paused.
  device.tell('playingChange', { isPlaying: false });
  device.status = 'readyToPlay';
  device.tell('statusChange', { status: 'readyToPlay' });
  player.pause();
  player.setRate(3);
  player.seekTo(50);
  // While it is paused the 3 is only remembered, so the speed is still 2 until play() below.
  expect(device).toMatchObject({ playing: false, playbackRate: 2, currentTime: 50 });
  player.play();
  expect(device.playbackRate).toBe(3);
  device.tell('playToEnd');
  // An error also ends the waiting, which is why onWaiting(false) comes just before the failure.
  device.tell('statusChange', { status: 'error', error: { message: 'Response code: 403' } });
  expect(heard).toEqual([
    'alarm',
    ['onMoment', 31, 200],
    ['onWaiting', true],
    ['onWaiting', false],
    ['onPlaying', false],
    ['onPlaying', true],
    ['onEnd'],
    ['onWaiting', false],
    ['onFailure', 'refused'],
  ]);
});

it('only the last song that was asked for plays, and only its failure counts', async () => {
  const player = await start();
  // The loads get the numbers 1, 2 and 3, all on one player. The first is taken and the second
  // refused, but neither is number 3, so both pass in silence.
  for (const name of ['a', 'b', 'c']) player.playTrack(song(name), 0, 1);
  const [device] = phone.players as [InstanceType<typeof phone.Player>];
  device.handed[0]!.take();
  device.handed[1]!.refuse(new Error('404'));
  await settled();
  expect([device.playing, heard]).toEqual([false, []]);
  device.handed[2]!.refuse(new Error('Response code: 404'));
  await settled();
  expect(heard).toEqual([['onFailure', 'gone']]);
});

it('a player that was closed plays nothing that comes late, is given back, and is not heard any more', async () => {
  const player = await start();
  player.playTrack(song('a'), 0, 1);
  // Raises the count from 1 to 2, so the load taken below no longer matches and does not start to
  // play.
  player.reset();
  const [device] = phone.players as [InstanceType<typeof phone.Player>];
  device.handed[0]!.take();
  await settled();
  for (const name of ['playingChange', 'statusChange', 'timeUpdate', 'playToEnd']) device.tell(name);
  expect([device.playing, device.isReleased, heard]).toEqual([false, true, []]);
  // The first player was let go, so this song makes a second one, found at players[1].
  player.playTrack(song('b'), 0, 1);
  phone.players[1]!.handed[0]!.take();
  await settled();
  expect(phone.players[1]!.playing).toBe(true);
});
