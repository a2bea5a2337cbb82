/*
 * Runs the browser's player against a made-up audio element and a made-up media session. The
 * module is imported once, so both tests share one player and one element, and beforeEach empties
 * them through reset() instead of loading them anew. The tests act as the browser by changing the
 * element's fields and sending its events, then compare the news in heard.
 */
import { beforeEach, expect, it, vi } from 'vitest';
import { audioPlayer } from '.';
import type { AudioNews } from './contract';

/** The page's one element for sound, and the system's own controls of it. */
class Sound extends EventTarget {
  src = '';
  paused = true;
  ended = false;
  currentTime = 0;
  /**
   * As in a browser before the length is known.
   */
  duration = NaN;
  playbackRate = 1;
  defaultPlaybackRate = 1;
  error: { code: number } | null = null;
  isAllowed = true;
  /**
   * The listeners have run when this returns, so a test can read heard at once.
   */
  tell = (name: string) => void this.dispatchEvent(new Event(name));
  load = () => undefined;
  removeAttribute = () => void (this.src = '');
  async play() {
    // In an async method this becomes a rejected promise, as with a real element. The player looks
    // at the error's name.
    if (!this.isAllowed) throw Object.assign(new Error('No press'), { name: 'NotAllowedError' });
    this.paused = false;
    this.tell('play');
  }
  pause() {
    this.paused = true;
    this.tell('pause');
  }
}
/**
 * Filled when the player makes its element, which the first reset() in beforeEach brings about.
 */
let sound: Sound;
const controls = { metadata: null as { title: string } | null, handlers: new Map<string, (() => void) | null>() };
// Called with new, Object gives back the very object it was handed, so the title can be read from
// it.
vi.stubGlobal('MediaMetadata', Object);
// An arrow function can't be called with new; the object returned here becomes the result of "new
// Audio()".
vi.stubGlobal('Audio', function () {
  return (sound = new Sound());
});

const heard: unknown[] = [];
audioPlayer.listen(
  new Proxy({} as AudioNews, {
    get:
      (_target, name) =>
      (...told: unknown[]) =>
        heard.push([name, ...told]),
  }),
);
const song = { url: 'https://songs.example/a.m4a', title: 'Song', artist: 'Mira', album: '', duration: 200 };
const setActionHandler = (name: string, handler: (() => void) | null) => void controls.handlers.set(name, handler);

beforeEach(() => {
  // Has to be in place before reset(), which clears the session's metadata and handlers. The line
  // after reset() in turn needs the element that it makes.
  vi.stubGlobal('navigator', { onLine: true, mediaSession: Object.assign(controls, { setActionHandler }) });
  audioPlayer.reset();
  Object.assign(sound, { isAllowed: true, error: null });
  heard.length = 0;
});

it('a song plays from its place at its speed, and the system’s own keys pause and play it', () => {
  audioPlayer.playTrack(song, 30, 2);
  expect(sound).toMatchObject({ src: song.url, paused: false, currentTime: 30, playbackRate: 2 });
  expect(controls.metadata).toMatchObject({ title: 'Song' });
  audioPlayer.setRate(3);
  audioPlayer.seekTo(45);
  // The next file of this element begins at the usual speed, which is this one.
  expect(sound).toMatchObject({ playbackRate: 3, defaultPlaybackRate: 2, currentTime: 45 });
  sound.currentTime = 30;
  controls.handlers.get('pause')!();
  controls.handlers.get('play')!();
  // A live stream has this length; it is told as 0, hence the moment of 30 and 0 below.
  sound.duration = Infinity;
  sound.tell('timeupdate');
  sound.tell('waiting');
  sound.tell('playing');
  // At its end it is not paused by anybody.
  sound.ended = true;
  sound.tell('pause');
  sound.tell('ended');
  sound.ended = false;
  expect(heard).toEqual([
    ['onPlaying', true],
    ['onPlaying', false],
    ['onPlaying', true],
    ['onMoment', 30, 0],
    ['onWaiting', true],
    ['onWaiting', false],
    ['onEnd'],
  ]);
});

it('a song that the browser does not let sound stands paused; one that breaks says so; after the last nothing is told', async () => {
  sound.isAllowed = false;
  audioPlayer.playTrack(song, 0, 1);
  // The refusal comes as a rejected promise, after playTrack has returned.
  await vi.waitFor(() => expect(heard).toEqual([['onPlaying', false]]));
  // Set before the event, since the player reads the reason from the element.
  sound.error = { code: 3 };
  sound.tell('error');
  expect(heard.at(-1)).toEqual(['onFailure', 'unplayable']);

  heard.length = 0;
  // With no track loaded, the listeners of the three events below stay silent.
  audioPlayer.reset();
  for (const name of ['pause', 'timeupdate', 'error']) sound.tell(name);
  expect([heard, sound.src, controls.metadata, controls.handlers.get('play')]).toEqual([[], '', null, null]);
});
