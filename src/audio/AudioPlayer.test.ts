/*
 * Drives the real `AudioPlayer` against a fake device and compares the commands that the device
 * receives with the state that is shown. The player hands its callbacks to `device.listen` while
 * its module loads; the fake keeps them in `told.news`, through which the tests report playing,
 * moments, ends and failures. The player is one object for all tests, so each begins with a reset
 * and then brings track "a" to 30 of 60 seconds. Starting a track is asynchronous, which is why a
 * wait stands between a command and the look at what was played.
 */
import { beforeEach, expect, it, vi } from 'vitest';
import { answerWith } from '../../tests/unit/backEnd';
import { sound } from '../playback/sound';
import type { AudioNews } from '../platform/audioPlayer/contract';

/**
 * Hoisted together with the mock below, whose factory needs `device` before the player is
 * imported.
 */
const { device, told } = vi.hoisted(() => {
  const told = {} as { news: AudioNews };
  const device = {
    listen: (news: AudioNews) => void (told.news = news),
    playTrack: vi.fn(),
    play: vi.fn(),
    pause: vi.fn(),
    seekTo: vi.fn(),
    setRate: vi.fn(),
    expectTrack: vi.fn(),
    reset: vi.fn(),
  };
  return { device, told };
});
vi.mock('../platform/audioPlayer', () => ({ audioPlayer: device }));

import { AudioPlayer } from './AudioPlayer';

const content = ['a', 'b', 'c'].map((id) => ({ _id: id, title: id, shareId: `m-x-${id}_ap`, webhookResponse: { sourceUrl: `${id}.mp3` } }));
/**
 * An album that is not paid for separately is playable without a question to the back end, so most
 * tests need no answers from it.
 */
let album = { id: 'm-x-a_ap', content, isAlbum: true, isPaidAlbum: false };
/**
 * A timer fires after the pending promises have run, so a start that waits for nothing but its
 * access check has reached the device by then.
 */
const settled = () => new Promise((resolve) => setTimeout(resolve));
/**
 * The first letter of each address is the track's id, so "ab" reads as: first a, then b.
 */
const played = () => device.playTrack.mock.calls.map(([track]) => (track as { url: string }).url[0]).join('');

beforeEach(async () => {
  // Reset comes before the clearing, so that its own commands to the device are not counted.
  AudioPlayer.reset();
  vi.clearAllMocks();
  // Its addresses are new ones.
  album = { ...album };
  AudioPlayer.playIndex(album, 0);
  await settled();
  told.news.onPlaying(true);
  // A position above 0 marks the track as heard. Without that, an end would be ignored and a
  // failure would not be tried again.
  told.news.onMoment(30, 60);
});

it('moves on once, however often an end is told, and without a pause', async () => {
  device.pause.mockClear();
  told.news.onEnd();
  // Ignored, because the first end has already marked the track as no longer loaded. The third
  // one, below, meets a loaded "b" that has not been heard yet, and is ignored for that.
  told.news.onEnd();
  await settled();
  told.news.onEnd();
  await settled();
  expect(played()).toBe('ab');
  told.news.onMoment(30, 60);
  AudioPlayer.toggleRepeat();
  told.news.onEnd();
  await settled();
  expect(played()).toBe('abb');
  // After one, a phone with a locked screen would let nothing more begin.
  expect(device.pause).not.toHaveBeenCalled();
  // Here "b" is still loaded and sounding, so the start has to stop it first.
  AudioPlayer.next();
  expect(device.pause).toHaveBeenCalled();
});

it('commands nothing because of what the device tells', () => {
  AudioPlayer.setPaused(true);
  told.news.onPlaying(false);
  device.play.mockClear();
  told.news.onWaiting(true);
  told.news.onMoment(31, 60);
  told.news.onWaiting(false);
  expect(AudioPlayer.get().paused).toBe(true);
  told.news.onPlaying(true);
  expect(AudioPlayer.get().paused).toBe(false);
  // The single `playTrack` is the one from the set-up.
  expect([device.play, device.playTrack].map((call) => call.mock.calls.length)).toEqual([0, 1]);
});

it('stops a film when it is begun again from the lock screen', () => {
  const film = { stop: vi.fn() };
  AudioPlayer.setPaused(true);
  told.news.onPlaying(false);
  sound.begin(film);
  told.news.onPlaying(true);
  expect(film.stop).toHaveBeenCalledTimes(1);
});

it('keeps the device’s player from one pressed song to the next, and stops what still sounds', async () => {
  AudioPlayer.playIndex(album, 1);
  // The set-up counts here as well: one `expectTrack` from there and one from this press. The one
  // pause silences "a", which was loaded.
  expect([device.expectTrack, device.pause, device.reset].map((call) => call.mock.calls.length)).toEqual([2, 1, 0]);
  await settled();
  expect(played()).toBe('ab');
});

it('goes back and forth in its list, and on with the same song when the order becomes another', async () => {
  // Back from the first track leads to the last one, "c", and forward from there to "a" again.
  AudioPlayer.previous();
  await settled();
  AudioPlayer.next();
  await settled();
  AudioPlayer.shuffle();
  expect([AudioPlayer.get().shuffle, AudioPlayer.get().current?._id, played()]).toEqual([true, 'a', 'aca']);
  // A song that is pressed begins all the same.
  AudioPlayer.playIndex(album, 1);
  await settled();
  expect([AudioPlayer.get().shuffle, played()]).toEqual([true, 'acab']);
});

it('plays nothing that was given up while it still waited', async () => {
  AudioPlayer.next();
  // The start of "b" is still waiting for its access check. It goes on afterwards, finds the
  // player paused and stops short of the device; taking the pause back then has to start it anew.
  AudioPlayer.setPaused(true);
  await settled();
  expect(played()).toBe('a');
  AudioPlayer.setPaused(false);
  await settled();
  expect(played()).toBe('ab');
  AudioPlayer.next();
  // A reset raises the count of starts, so the waiting one sees that it is outdated and gives up.
  AudioPlayer.reset();
  await settled();
  expect([played(), AudioPlayer.get().current]).toEqual(['ab', undefined]);
});

it('tries a track that fails in its middle a little before, once for each place', async () => {
  const fails = async (position: number) => {
    told.news.onMoment(position, 60);
    told.news.onFailure('unplayable');
    await settled();
  };
  await fails(31);
  await fails(50);
  expect(device.playTrack.mock.calls.map(([, position]) => position)).toEqual([0, 26, 45]);
  // The place of the last failure was 50, and 50.2 lies within 5 seconds of it, so the failure is
  // shown. At 50 the distance to 31 was 19, which allowed another try from 45.
  await fails(50.2);
  expect([AudioPlayer.get().failure, device.playTrack.mock.calls.length]).toEqual(['unplayable', 3]);
});

it('goes on with a live stream at its newest moment, and gives up one that is gone', async () => {
  vi.useFakeTimers();
  const radio = { ...content[0]!, isLive: true, webhookResponse: { accessUrl: 'air/list.m3u8' } };
  AudioPlayer.playIndex({ ...album, content: [radio] }, 0);
  // Lets the promises of the start run while the clock stands still.
  await vi.advanceTimersByTimeAsync(0);
  device.playTrack.mockClear();
  told.news.onMoment(500, 0);
  told.news.onFailure('gone');
  expect(AudioPlayer.get().failure).toBe('unreachable');
  await vi.advanceTimersByTimeAsync(30000);
  // It begins at 0 and not at 500: the place in a live stream is cleared at each start.
  expect(device.playTrack.mock.calls.map(([, position]) => position)).toEqual([0]);
  // Nothing has been heard since the new start, so "gone" is final this time, and the 90 seconds
  // bring no further try.
  told.news.onFailure('gone');
  await vi.advanceTimersByTimeAsync(90000);
  expect([AudioPlayer.get().failure, device.playTrack.mock.calls.length]).toEqual(['gone', 1]);
  // The next set-up waits for a real timer.
  vi.useRealTimers();
});

it('asks for the addresses of an album anew once they have run out, and goes on where it was', async () => {
  const renewed = (id: string) => ({ content: { _id: id, title: id, webhookResponse: { sourceUrl: `new-${id}.mp3` } } });
  await answerWith({ 'POST zemblo/drives/videos/v-a-a': renewed('a'), 'POST zemblo/drives/videos/v-b-b': renewed('b') });
  told.news.onFailure('refused');
  await vi.waitFor(() => expect(device.playTrack).toHaveBeenCalledTimes(2));
  // The album stays marked as outdated, so the address of "b" is asked for as well before it is
  // used.
  AudioPlayer.next();
  await vi.waitFor(() => expect(device.playTrack).toHaveBeenCalledTimes(3));
  const asked = device.playTrack.mock.calls.map(([track, position]) => [(track as { url: string }).url, position]);
  expect(asked).toEqual([
    ['a.mp3', 0],
    ['new-a.mp3', 30],
    ['new-b.mp3', 0],
  ]);
});

it('gives up an album whose new addresses are refused too', async () => {
  await answerWith({ 'POST zemblo/drives/videos/v-a-a': { content: { _id: 'a', webhookResponse: { sourceUrl: 'new-a.mp3' } } } });
  const refuse = async (times: number) => {
    told.news.onFailure('refused');
    await vi.waitFor(() => expect(device.playTrack).toHaveBeenCalledTimes(times));
  };
  await refuse(2);
  // The number stays at 2: the album is already marked as outdated, and the renewed track has not
  // been heard, so neither way to another try is open.
  await refuse(2);
  expect(AudioPlayer.get()).toMatchObject({ failure: 'refused', isWaiting: false });
});
