/*
 * Renders `Playlist` and `PlayingCards` as on an Android device and checks which buttons a viewer
 * gets, where a press leads and which trailers play. Each test sets the back end's answers and the
 * theme first, then opens the screen at a given width, since the components read all of these as
 * they render. Effects are seen from outside: `screen.went` holds the navigation calls, `sent` the
 * requests, and `films.shown` the trailers that play, by source, with the props they were given.
 * What settles later is awaited through `soon`.
 */
import { createElement } from 'react';
import { beforeEach, expect, it, vi } from 'vitest';
import { answerWith } from '../../tests/unit/backEnd';
import { films } from '../../tests/unit/film';
import { openScreen } from '../../tests/unit/screen';
import { soon } from '../../tests/unit/time';
import { beViewer } from '../../tests/unit/viewer';
import { wear } from '../../tests/unit/wear';
import { useAppNavigation } from '../routes/navigation';
import type { PlaylistRecord } from '../services/records';
import { PlayingCards } from './playingCards/PlayingCards';
import { Playlist } from './Playlist';

// Vitest lifts a hoisted call above the imports, so the variable is set before any imported module
// can read it while loading. As a plain statement it would run after them.
vi.hoisted(() => void (process.env.VANTOR_DEVICE = 'android'));

const known = { type: 'video', horizontalThumbnail: '/media/h.webp', verticalThumbnail: '/media/v.webp' };
/**
 * An item's own fields are spread last and win over `known`. The list's id `new` comes back in the
 * routes below, as in `v-ferry-new`.
 */
const list = (...content: object[]) =>
  ({ _id: 'new', name: 'New films', content: content.map((item) => ({ ...known, ...item })) }) as PlaylistRecord;
const ferry = { _id: 'ferry', title: 'Ferry', trailerUrl: '/media/ferry.mp4' };

beforeEach(async () => {
  for (const level of ['log', 'error'] as const) vi.spyOn(console, level).mockImplementation(() => undefined);
  wear();
  await beViewer('asha');
});

it('the first film’s poster fills the window, and only its two buttons can be pressed', async () => {
  // The DELETE path carries the viewer, the type and the film, so it must agree with
  // `beViewer('asha')` and with `ferry`.
  const sent = await answerWith({ 'POST ott/watch-later': true, 'DELETE ott/watch-later/asha/video/ferry': true });
  wear({ velunorHeader: true, iconText: { myList: 'Later' } });
  // A component, not a bare element, because `useAppNavigation` is a hook and has to be called
  // during a render.
  const Hero = () =>
    createElement(Playlist, {
      playlist: list(ferry),
      isHero: true,
      isFirstPlaylist: true,
      visibleName: false,
      navigation: useAppNavigation(),
    });
  const screen = openScreen(Hero, {}, 390);
  // The whole list is compared, so one more pressable thing in the hero would fail here.
  await soon(() => expect(screen.buttons()).toEqual(['Play Ferry', 'Later']));
  expect(screen.views('img')).toMatchObject([{ src: '/media/v.webp' }]);
  screen.press('Later');
  await soon(() => expect(screen.part('Later')['aria-pressed']).toBe(true));
  expect(screen.icons()).toEqual(['check']);
  // The request is awaited apart from the button's state, so the test does not depend on which of
  // them comes first.
  await soon(() => expect(sent.find(({ name }) => name === 'POST ott/watch-later')?.body).toMatchObject({ videoId: 'ferry' }));
  screen.press('Later');
  await soon(() => expect(screen.part('Later')['aria-pressed']).toBe(false));
  expect(screen.icons()).toEqual(['add']);
  await soon(() => expect(sent.some(({ name }) => name.startsWith('DELETE'))).toBe(true));
  screen.press('Play Ferry');
  // One entry in all: neither press of `Later` has navigated.
  expect(screen.went).toEqual([['push', 'content', { id: 'v-ferry-new', title: 'ferry' }]]);
});

it.each([
  [390, 'Video thumbnail Ferry'],
  [800, 'Ferry'],
])('a hero in a window %d wide has slides that suit it', async (width, name) => {
  await answerWith({});
  const screen = openScreen(
    () => createElement(Playlist, { playlist: list(ferry), isHero: true, navigation: useAppNavigation() }),
    {},
    width,
  );
  expect(screen.buttons()[0]).toBe(name);
});

// With the quiz screen on, the last banner is Quiz and leads to `quiz`. With it off, that item is
// gone, the last banner is Soap, and pressing it leads nowhere.
it.each([
  [true, ['Video thumbnail Soap', 'Video thumbnail Quiz'], [['push', 'quiz']]],
  [false, ['Video thumbnail Soap'], []],
])('a banner leads to the quiz where there is one: %s', async (quiz, names, ways) => {
  await answerWith({});
  wear({ multiBannerAds: true, screens: { quiz } });
  const playlist = {
    ...list({ _id: 'soap', title: 'Soap' }, { _id: 'quiz', title: 'Quiz', isQuiz: true }),
    type: 'multiBannerAds',
    layout: 'single',
  };
  const screen = openScreen(() => createElement(Playlist, { playlist, navigation: useAppNavigation() }), {}, 390);
  const banners = screen.buttons().filter((name) => name.startsWith('Video'));
  screen.press(banners.at(-1)!);
  expect([banners, screen.went]).toEqual([names, ways]);
});

it('of a row of playing cards the one in the middle plays, under its picture until it moves, as loud as the row', async () => {
  await answerWith({});
  const playlist = list(ferry, { _id: 'salt', title: 'Salt', trailerUrl: '/media/salt.mp4' });
  const screen = openScreen(() => createElement(PlayingCards, { playlist, trailers: true }), {}, 390);
  // Read anew at every call, because the films shown and their sound change during the test.
  const playing = () => [...films.shown].map(([source, { muted }]) => [source, muted]);
  await soon(() => expect(playing()).toEqual([['/media/ferry.mp4', true]]));
  const pictures = () => screen.views('img').length;
  expect(pictures()).toBe(2);
  // Two moments at different positions, 0 and then 0.5, tell that the film moves. Its picture then
  // goes, and two pictures become one.
  films.shown.get('/media/ferry.mp4')!.onMoment!({ position: 0 } as never);
  films.shown.get('/media/ferry.mp4')!.onMoment!({ position: 0.5 } as never);
  await soon(() => expect(pictures()).toBe(1));

  // The icon shows the present state while the button's name says what a press will do: `mute`
  // goes with `Sound on`.
  expect(screen.icons()).toEqual(['mute']);
  expect(films.shown.get('/media/ferry.mp4')!.loops).toBe(true);
  screen.press('Sound on');
  expect(screen.icons()).toEqual(['unmute']);
  expect(playing()).toEqual([['/media/ferry.mp4', false]]);
  // Stands in for a swipe to the second card. Salt starts with sound because the choice belongs to
  // the row, not to the card.
  screen.views('Carousel')[0]!.onSnapToItem(1);
  await soon(() => expect(playing()).toEqual([['/media/salt.mp4', false]]));
  // Ferry has stopped and has its picture back, and Salt has not reported any movement yet, so
  // both pictures show.
  expect(pictures()).toBe(2);
  screen.press('Sound off');
  expect(playing()).toEqual([['/media/salt.mp4', true]]);
  screen.cover();
  expect(playing()).toEqual([]);
});
