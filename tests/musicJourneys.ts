/*
 * Holds the catalogue for the music tests and the means to listen to the player from outside. The
 * records are plain objects built once, and journeys puts them into the back end before each test.
 * It also plants a script in the page that keeps the latest audio element and the media key
 * handlers on window, where heard, player and pressMediaKey read them. Without journeys those
 * helpers have nothing to work with.
 */
import type { Page } from '@playwright/test';
import { expect, signInAs, test, type Demo } from './app';

/**
 * Fills up to 24 characters with c, so that 20 becomes 22 times c and then 20.
 */
const id = (number: number) => String(number).padStart(24, 'c');

/**
 * The number decides the sound file, which repeats after four: track 5 gives ((5 - 1) % 4) + 1 = 1
 * and track 6 gives 2. What is in rest comes last and wins.
 */
const track = (number: number, title: string, rest: object = {}) => ({
  _id: id(number),
  title,
  type: 'video',
  isAudio: true,
  isVideoFree: true,
  description: `About ${title}`,
  videoMetadata: { duration: 60 },
  // Real songs of about a minute.
  webhookResponse: { sourceUrl: `/media/songs/slow-tide-${((number - 1) % 4) + 1}.m4a` },
  ...rest,
});
/**
 * An album holds only the ids of its tracks, so the tracks have to be put into the back end as
 * records of their own.
 */
const album = (number: number, title: string, tracks: { _id: string }[], rest: object = {}) => ({
  _id: id(number),
  title,
  type: 'album',
  isAudio: true,
  isVideoFree: true,
  content: tracks.map(({ _id }) => _id),
  ...rest,
});

const ragas = ['Dawn', 'Noon', 'Dusk', 'Night'].map((name, index) => track(index + 1, `${name} Raga`));
const songs = ['Rain', 'Wind'].map((name, index) => track(index + 5, `${name} Song`));
const paid = track(7, 'Gold Song');
const film = { _id: id(8), title: 'The Harbour', type: 'video', isVideoFree: true };

export const morning = album(20, 'Morning Ragas', ragas);
export const weather = album(21, 'Weather', songs);
export const gold = album(22, 'Gold', [paid], { isVideoFree: false, SVOD: true });
export const loose = { _id: id(30), name: 'Loose Songs', content: [...ragas, ...songs].map(({ _id }) => _id) };
export const asha = { _id: id(40), username: 'asha.music@example.com', name: 'Asha', password: 'secret1', verified: true, status: 1 };

/**
 * The address names the album and then the playlist it was reached from. In listPage a song takes
 * the album's place, with a- in front instead of m-.
 */
export const pageOf = (item: { _id: string }) => `/music/x/m-${item._id}-${loose._id}_ap`;
export const listPage = (item: { _id: string } = ragas[0]!) => `/music/x/a-${item._id}-${loose._id}_ap`;
export const filmPage = `/content/the-harbour/v-${film._id}-x`;

/** Song rows play when they are pressed; the theme can make episodes of them. */
export function journeys() {
  test.beforeEach(async ({ demo, page }) => {
    for (const item of [...ragas, ...songs, paid, film, morning, weather, gold]) await demo.put('content', item._id, item);
    await demo.put('playlists', loose._id, loose);
    await demo.put('users', asha._id, asha);
    // The player's element is in no document.
    await page.addInitScript(() => {
      const Real = window.Audio;
      // A constructor that returns an object hands that object to the caller of new, so the app
      // gets a real audio element. If it makes several, the last one is kept.
      window.Audio = function Kept() {
        const element = new Real();
        Object.assign(window, { heard: element });
        return element;
      } as never;
      const keys: Record<string, unknown> = {};
      // The handlers are only stored, so a test can call them without a real key. A later one for
      // the same name replaces the earlier.
      navigator.mediaSession.setActionHandler = (name, handler) => void (keys[name] = handler);
      Object.assign(window, { mediaKeys: keys });
    });
  });
}

/** What can be heard, for example "slow-tide-1.m4a"; nothing while it is silent. */
export const heard = (page: Page) =>
  page.evaluate(() => {
    const element = (window as { heard?: HTMLAudioElement }).heard;
    return element && !element.paused && element.src ? element.src.split('/').at(-1) : undefined;
  });
/**
 * Sound starts and stops some time after a press, so this polls. Undefined waits for silence,
 * which also holds before anything has begun.
 */
export const hears = (page: Page, song: number | undefined) =>
  expect.poll(() => heard(page)).toBe(song === undefined ? undefined : `slow-tide-${song}.m4a`);
export const player = (page: Page, what: 'currentTime' | 'playbackRate') =>
  page.evaluate((name) => (window as { heard?: HTMLAudioElement }).heard?.[name] ?? -1, what);
/** A key of the keyboard, a headset or the lock screen. */
export const pressMediaKey = (page: Page, name: 'play' | 'pause') =>
  page.evaluate((key) => (window as unknown as { mediaKeys: Record<string, () => void> }).mediaKeys[key]!(), name);
export const bar = (page: Page) => page.getByRole('region', { name: 'Now playing' });
/** The row of a song is named with what stands below its title. */
export const button = (page: Page, name: string) =>
  page
    .getByRole('button', { name: new RegExp(`^${name}( About ${name})?$`) })
    .filter({ visible: true })
    .first();
/**
 * The name goes into a pattern that must fit from start to end. Play does not find Play video,
 * Wind Song does find the row named Wind Song About Wind Song, and a dot stands for any character.
 */
export const press = (page: Page, name: string) => button(page, name).click();

export const signIn = (page: Page, demo: Demo) => signInAs(page, demo, asha.username, asha.password);
