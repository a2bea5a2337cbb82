/*
 * Draws the phone's Video on fakes of expo, expo-video, the platform's name and playOn, which all
 * work on one phone object. The component's listeners land in phone.listeners, and tell passes
 * news to them as a real player would. The tests then read the player's fields, the props of the
 * drawn view, and the isWanted that playOn was given. That player outlives a test, so its play
 * state, speed and place are put back before each.
 */
import { beforeEach, expect, it, vi } from 'vitest';
import { createDrawing } from '../../../tests/unit/draw';
import type { VideoHandle, VideoProps } from './contract';

type Listener = (news: object) => void;

/** A phone with its player for one film. */
const phone = vi.hoisted(() => {
  const listeners = new Map<string, Listener>();
  const player = {
    playing: false,
    playbackRate: 1,
    muted: false,
    currentTime: 0,
    duration: 90,
    // playing is set before the news goes out, since applyRate looks at it when the listener calls
    // it.
    play: () => tell('playingChange', { isPlaying: (player.playing = true) }),
    pause: () => tell('playingChange', { isPlaying: (player.playing = false) }),
  };
  // While the player is being prepared nobody listens yet, so the news of a film that plays from
  // the start is lost here.
  const tell = (name: string, news = {}) => listeners.get(name)?.(news);
  return { platformName: 'ios', listeners, player, tell, isMade: false, watched: 0, isWanted: { current: false } };
});
// The phone object is the module itself: a test that changes its platformName changes what the
// component reads.
vi.mock('../target', () => phone);
vi.mock('./playOn', () => ({
  playOn(_player: object, isWanted: { current: boolean }) {
    phone.isWanted = isWanted;
    // Counts the films that are being helped; what is returned takes one off again.
    phone.watched += 1;
    return () => (phone.watched -= 1);
  },
}));
vi.mock('expo', () => ({
  // A redraw replaces the listener of the same name, so news reaches the props that were drawn
  // last.
  useEventListener: (_player: object, name: string, listener: Listener) => void phone.listeners.set(name, listener),
}));
vi.mock('expo-video', () => ({
  VideoView: 'VideoView',
  useVideoPlayer(_source: string, prepare: (player: object) => void) {
    // A redraw gets the same player without preparing it again. What changes later has to come
    // through the effects.
    if (!phone.isMade) prepare(phone.player);
    phone.isMade = true;
    return phone.player;
  },
}));

/** Without its ending it would be the browser's. */
const PHONE = './index.tsx';

async function show(props: Partial<VideoProps>) {
  const { Video } = (await import(PHONE)) as typeof import('./index');
  const drawing = createDrawing<VideoProps, Record<string, unknown>>(Video);
  const draw = (now: Partial<VideoProps> = {}) => drawing.draw({ source: 'https://films.example/a', ...props, ...now });
  draw();
  // This draw stands last so that it replaces the drawing's own, and keeps the first props under
  // the new ones.
  return { ...drawing, draw };
}

beforeEach(() => {
  phone.listeners.clear();
  Object.assign(phone, { platformName: 'ios', isMade: false, watched: 0 });
  // The screen starts out as kept lit, so that a test can see the component turn that off.
  Object.assign(phone.player, { playing: false, playbackRate: 1, currentTime: 0, keepScreenOnWhilePlaying: true });
});

it('a film plays at its speed, gives way to calls while it sounds, and keeps the screen lit only while it plays', async () => {
  const onPlaying = vi.fn();
  const film = await show({ speed: 2, muted: true, loops: true, onPlaying });
  expect(phone.player).toMatchObject({ playing: true, muted: true, audioMixingMode: 'mixWithOthers', preservesPitch: true });
  // Told by hand, because the play at the making found no listener.
  phone.tell('playingChange', { isPlaying: true });
  expect(phone.player).toMatchObject({ playbackRate: 2, keepScreenOnWhilePlaying: true });
  phone.tell('playToEnd');
  expect(phone.isWanted.current).toBe(true);
  // The player is playing, so the new speed gets through at once.
  film.draw({ muted: false, speed: 1.5, loops: false });
  expect(phone.player).toMatchObject({ muted: false, audioMixingMode: 'doNotMix', playbackRate: 1.5, loop: false });
  phone.tell('playToEnd');
  expect(phone.isWanted.current).toBe(false);
  phone.player.pause();
  expect(phone.player).toMatchObject({ keepScreenOnWhilePlaying: false });
  // Only the last two calls count: the news told by hand, and the pause.
  expect(onPlaying.mock.calls.slice(-2)).toEqual([[true], [false]]);
});

it('a film that waits stands still with the screen dark until it is told to play', async () => {
  const ref: { current: VideoHandle | null } = { current: null };
  const buffer = { ahead: 20, first: 2, isEager: true };
  const film = await show({ ref, waits: true, speed: 2, buffer });
  expect(phone.player).toMatchObject({
    playing: false,
    // An iPhone would begin to play with it.
    playbackRate: 1,
    keepScreenOnWhilePlaying: false,
    bufferOptions: { preferredForwardBufferDuration: 20, minBufferForPlayback: 2, waitsToMinimizeStalling: false },
  });
  ref.current!.seek(40);
  // The news of playing brings the speed of 2 along without a redraw.
  ref.current!.play();
  expect([phone.player, phone.isWanted]).toMatchObject([{ playing: true, currentTime: 40, playbackRate: 2 }, { current: true }]);
  ref.current!.pause();
  expect([phone.player, phone.isWanted]).toMatchObject([{ playing: false }, { current: false }]);
  // Android's usual surface would stay behind while its list moves.
  expect(film.draw({ moves: true, fit: 'cover' })).toMatchObject({
    surfaceType: 'textureView',
    contentFit: 'cover',
    nativeControls: false,
  });
});

it('whoever shows the film hears how it goes', async () => {
  const heard: unknown[] = [];
  const hear = (name: string) => (told?: unknown) => void heard.push([name, told]);
  const names = ['onPicture', 'onPlaying', 'onWaiting', 'onMoment', 'onEnd', 'onFailure'];
  const film = await show(Object.fromEntries(names.map((name) => [name, hear(name)])));
  heard.length = 0;
  // Seconds.
  expect(phone.player).toMatchObject({ timeUpdateEventInterval: 0.25 });
  // draw returns the drawn view's props, so the first picture is reported by calling its handler.
  (film.draw().onFirstFrameRender as () => void)();
  phone.tell('statusChange', { status: 'loading' });
  phone.tell('statusChange', { status: 'readyToPlay' });
  // A length and a store that are not known yet.
  phone.player.duration = NaN;
  // NaN and -1 both have to come out as 0.
  phone.tell('timeUpdate', { currentTime: 3, bufferedPosition: -1 });
  phone.tell('playToEnd');
  // Gives two calls, the end of waiting and then the failure that 403 stands for.
  phone.tell('statusChange', { status: 'error', error: { message: 'Response code: 403' } });
  expect(heard).toEqual([
    ['onPicture', undefined],
    ['onWaiting', true],
    ['onWaiting', false],
    ['onMoment', { position: 3, duration: 0, buffered: 0 }],
    ['onEnd', undefined],
    ['onWaiting', false],
    ['onFailure', 'refused'],
  ]);
});

it.each([
  ['ios', 1],
  ['android', 0],
])('on %s, %i film is helped to play on, until it is left', async (platformName, watched) => {
  phone.platformName = platformName;
  const film = await show({});
  expect(phone.watched).toBe(watched);
  // On iOS the effect's cleanup takes the count from 1 to 0. On Android playOn was not called, so
  // it stays 0.
  film.leave();
  expect(phone.watched).toBe(0);
});
