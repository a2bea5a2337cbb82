/*
 * Runs the browser's Video without a browser: a stubbed document hands out Film objects, and the
 * tests call the handlers that the component has put on them, as a page would on its events. The
 * page object carries what the tests share: the films that were made, whether sound is forbidden,
 * and the listener for a press. show draws the component and finds its film, and modules are
 * loaded anew for each test, so that the pool of elements starts out empty.
 */
import { createRoot } from 'test-renderer';
import { afterEach, beforeEach, expect, it, vi } from 'vitest';
import { createDrawing } from '../../../tests/unit/draw';
import type { VideoHandle, VideoProps } from './contract';

/** The page's element for a film. A browser may forbid it to sound. */
class Film {
  [event: `on${string}`]: (() => void) | null | undefined;
  style = {} as { objectFit?: string };
  src = '';
  paused = true;
  muted = false;
  currentTime = 0;
  /**
   * A length that is not finite is told as 0, which the first onMoment below expects.
   */
  duration = Infinity;
  defaultPlaybackRate = 1;
  playbackRate = 1;
  buffered = { length: 1, end: () => 7 };
  isShown = true;
  async play() {
    // The component looks at the error's name only. A muted film passes, so its second try
    // succeeds.
    if (page.isSilent && !this.muted) throw Object.assign(new Error('No press'), { name: 'NotAllowedError' });
    this.paused = false;
  }
  pause = () => void (this.paused = true);
  remove = () => void (this.isShown = false);
  removeAttribute = () => void (this.src = '');
  load = () => undefined;
}
const page = { isSilent: false, films: [] as Film[], press: () => undefined as void };
const documentOfFilms = {
  // push returns the new length: after the first film that is 1, and the film is at 0.
  createElement: () => page.films[page.films.push(new Film()) - 1],
  addEventListener: (_name: string, listener: () => void) => void (page.press = listener),
};
// What a browser's element has and a drawn one here lacks.
Object.assign(Object.getPrototypeOf(createRoot().container), { append: (film: Film) => void (film.isShown = true) });

async function show(props: Partial<VideoProps> = {}) {
  const { Video } = await import('./index.web');
  const drawing = createDrawing<VideoProps, object>(Video);
  const draw = (now: Partial<VideoProps> = {}) => drawing.draw({ source: 'https://films.example/a.mp4', ...props, ...now });
  draw();
  // The pool makes three elements and hands out the last one, so the film is found by its address
  // and not by its place.
  return { draw, leave: drawing.leave, film: page.films.find(({ src }) => src)! };
}

beforeEach(() => {
  // The pool lives in a module. Without this a film made for an earlier test would be handed out,
  // and page.films would not have it.
  vi.resetModules();
  vi.stubGlobal('document', documentOfFilms);
  Object.assign(page, { isSilent: false, films: [] });
});
afterEach(() => void vi.unstubAllGlobals());

it('a film plays without its sound where the browser allows no other, and says so', async () => {
  page.isSilent = true;
  const onSilenced = vi.fn();
  const { film } = await show({ onSilenced });
  await vi.waitFor(() => expect(film.paused).toBe(false));
  expect([film.muted, onSilenced.mock.calls.length]).toEqual([true, 1]);
});

it('a film that is interrupted keeps its sound, and looks as its screen wants it', async () => {
  const play = vi.spyOn(Film.prototype, 'play').mockRejectedValue(Object.assign(new Error('Another address'), { name: 'AbortError' }));
  const { film } = await show({ title: 'Night Ferry', loops: true, fit: 'cover' });
  // The refusal arrives later than the drawing. Without this pause the sound would be checked
  // before the component has dealt with it.
  await new Promise((resolve) => setTimeout(resolve));
  play.mockRestore();
  expect(film).toMatchObject({ muted: false, title: 'Night Ferry', loop: true, controls: false, style: { objectFit: 'cover' } });
});

it('a film that waits plays when it is told to, also when its stream comes later, and tells how it goes', async () => {
  const heard: unknown[] = [];
  const hear = (name: string) => (told?: unknown) => void heard.push(told === undefined ? name : [name, told]);
  const ref: { current: VideoHandle | null } = { current: null };
  const names = ['onPicture', 'onPlaying', 'onWaiting', 'onMoment', 'onEnd'];
  const { film, draw } = await show({ ref, waits: true, speed: 1.5, ...Object.fromEntries(names.map((name) => [name, hear(name)])) });
  film.onloadedmetadata!();
  expect([film.paused, film.playbackRate, film.defaultPlaybackRate]).toEqual([true, 1.5, 1.5]);
  ref.current!.seek(30);
  ref.current!.play();
  // No wait is needed: an async function runs at once up to its first await, and Film's play has
  // none.
  expect([film.paused, film.currentTime]).toEqual([false, 30]);
  // The film stops without the handle, so it is still wanted, and the next metadata starts it
  // again. After pause() below it doesn't.
  film.paused = true;
  film.onloadedmetadata!();
  expect(film.paused).toBe(false);
  ref.current!.pause();
  film.onloadedmetadata!();
  expect(film.paused).toBe(true);
  for (const name of ['loadeddata', 'play', 'waiting', 'playing', 'timeupdate', 'pause', 'ended'] as const) film[`on${name}`]!();
  expect(heard).toEqual([
    'onPicture',
    ['onPlaying', true],
    ['onWaiting', true],
    ['onWaiting', false],
    ['onMoment', { position: 30, duration: 0, buffered: 7 }],
    ['onPlaying', false],
    'onEnd',
  ]);
  film.duration = 90;
  film.ontimeupdate!();
  expect(heard.at(-1)).toEqual(['onMoment', { position: 30, duration: 90, buffered: 7 }]);
  // A new address or sound keeps the element: the same film object is looked at afterwards.
  draw({ muted: true, source: 'https://films.example/b.mp4' });
  expect(film).toMatchObject({ muted: true, src: 'https://films.example/b.mp4' });
});

it('one element after the other is used again, so that a press once has allowed all of them to sound', async () => {
  const used = new Set<Film>();
  // The free elements are a stack: what one round gives back the next one takes. Six rounds
  // therefore use 1 element of the 3.
  for (let swipe = 0; swipe < 6; swipe += 1) {
    const { film, leave } = await show();
    used.add(film);
    leave();
    expect([film.isShown, film.src, film.onended]).toEqual([false, '', null]);
  }
  expect([used.size, page.films.length]).toEqual([1, 3]);

  const touched = new Map(page.films.map((film) => [film, 0]));
  for (const film of page.films) {
    const touch = () => {
      touched.set(film, touched.get(film)! + 1);
    };
    // Counts each write. A press flips the sound there and back, which makes 2; the second press
    // finds the films allowed already and adds nothing.
    Object.defineProperty(film, 'muted', { get: () => false, set: touch });
  }
  page.press();
  page.press();
  expect([...touched.values()]).toEqual([2, 2, 2]);
});
