/*
 * Checks `TrailerCarousel` from outside: which trailer plays and with what sound, which tile is
 * framed, when the picture covers the film, and where presses lead. `open` sets the theme,
 * provides the scroll news through its context and hands back both the news and the screen, so
 * that a test can scroll or cover the stage. `films.shown` lists the trailers that play, with
 * their props, whose callbacks the tests call in the player's place.
 */
import { createElement } from 'react';
import type { ViewStyle } from 'react-native';
import { beforeEach, expect, it, vi } from 'vitest';
import { answerWith } from '../../../tests/unit/backEnd';
import { films } from '../../../tests/unit/film';
import { openScreen } from '../../../tests/unit/screen';
import { soon } from '../../../tests/unit/time';
import { wear } from '../../../tests/unit/wear';
import { useAppNavigation } from '../../routes/navigation';
import type { PlaylistRecord } from '../../services/records';
import { createScrollNews, ScrollNews } from '../ScrollNews';
import { TrailerCarousel } from './TrailerCarousel';

const known = { type: 'video', horizontalThumbnail: '/media/h.webp', userInfo: { _id: 'mira', name: 'Mira' } };
/**
 * The three items differ on purpose: Ferry has a trailer, a description and an age rating, Salt
 * only a trailer, and Mill is news with a summary and no trailer.
 */
const playlist: PlaylistRecord = {
  _id: 'new',
  name: 'New films',
  type: 'hero',
  showName: true,
  showDescription: true,
  autoMove: true,
  content: [
    { ...known, _id: 'ferry', title: 'Ferry', description: 'Nobody sleeps.', trailerUrl: '/media/ferry.mp4', ageRating: '12+' },
    { ...known, _id: 'salt', title: 'Salt', trailerUrl: '/media/salt.mp4' },
    { ...known, _id: 'mill', title: 'Mill', isNews: true, newsSummary: 'It burns.' },
  ],
};

/**
 * The theme is set before the screen opens, so that the first render already has it.
 */
function open(theme: object = {}) {
  wear(theme);
  const news = createScrollNews();
  // `useAppNavigation` is a hook, so the element is built within a component.
  const Stage = () =>
    createElement(ScrollNews, { value: news }, createElement(TrailerCarousel, { playlist, navigation: useAppNavigation() }));
  return { news, screen: openScreen(Stage) };
}
const playing = () => [...films.shown].map(([source, { muted }]) => [source, muted]);

beforeEach(async () => {
  for (const level of ['log', 'error'] as const) vi.spyOn(console, level).mockImplementation(() => undefined);
  await answerWith({});
});

it('the trailer of the chosen film plays, in silence until somebody wants its sound', async () => {
  const { screen } = open();
  await soon(() => expect(playing()).toEqual([['/media/ferry.mp4', true]]));
  expect(films.shown.get('/media/ferry.mp4')!.loops).toBe(true);
  // The cards below say nothing, and wait to be chosen from.
  expect(screen.lines()).toEqual(['Ferry', 'Nobody sleeps.', 'Play', 'U/A 12+', 'New films']);
  // Autoplay is 0 although the playlist asks for `autoMove`.
  expect(screen.views('Carousel')).toMatchObject([{ autoplay: 0 }]);
  expect(screen.icons()).toContain('volume-mute');
  screen.press('Sound on');
  expect(screen.icons()).toContain('volume-high');
  expect(playing()).toEqual([['/media/ferry.mp4', false]]);
  const tiles = ['Ferry', 'Salt', 'Mill'].map((title) => `Video tile${title}`);
  // The chosen tile is known by its border. A pressable's style may be a function of its state and
  // may give nested arrays, so it is called with an empty state and flattened before the search.
  const framed = () =>
    tiles.filter((name) =>
      screen
        .part(name)
        .style({})
        .flat(9)
        .some((style: ViewStyle) => style?.borderWidth),
    );
  expect(framed()).toEqual(['Video tileFerry']);
  screen.press('Video tileSalt');
  expect(framed()).toEqual(['Video tileSalt']);
  // Salt plays with sound because the choice made on Ferry carries over to the next film.
  expect(playing()).toEqual([['/media/salt.mp4', false]]);
  screen.press('Sound off');
  expect(playing()).toEqual([['/media/salt.mp4', true]]);
  // Mill has no trailer, so no film plays and there is no sound button. Its `newsSummary` stands
  // where Ferry had its description.
  screen.press('Video tileMill');
  expect([playing(), screen.lines().slice(0, 3), screen.buttons().includes('Sound on')]).toEqual([
    [],
    ['Mill', 'It burns.', 'Play'],
    false,
  ]);
  // Pressing tiles has only changed the stage. Navigation starts with the play button.
  expect(screen.went).toEqual([]);
  screen.press('Play Mill');
  expect(screen.went).toEqual([['push', 'content', { id: 'v-mill-new', title: 'mill' }]]);
});

it('its picture lies over a trailer that does not move', async () => {
  const { screen } = open();
  const pictures = () => screen.views('img').length;
  await soon(() => expect(playing()).toHaveLength(1));
  // Other pictures may be on the screen too, so the count is compared with its own start: one
  // fewer once the film moves, and the same again after a failure.
  const all = pictures();
  const [trailer] = films.shown.values();
  trailer!.onPicture!();
  await soon(() => expect(pictures()).toBe(all - 1));
  trailer!.onFailure!('lost' as never);
  await soon(() => expect(pictures()).toBe(all));
});

it('a trailer that nobody sees stops', async () => {
  const { screen, news } = open();
  await soon(() => expect(playing()).toHaveLength(1));
  // Two separate causes are tried, a covered screen and then a scroll. The film must be playing
  // again in between, or the second check would prove nothing.
  screen.cover();
  expect(playing()).toEqual([]);
  screen.uncover();
  await soon(() => expect(playing()).toHaveLength(1));
  news.scrolled(900);
  await soon(() => expect(playing()).toEqual([]));
});

it('among creators, the name over a trailer leads to its film, and the face to whoever made it', async () => {
  const { screen } = open({ creatorMode: true });
  // The cards below come later, and bear the same names.
  const [face, words] = screen.views('Pressable');
  // The words are pressed before the face, and `went` keeps that order: first the film, then the
  // creator, whose id comes from the item's `userInfo`.
  words!.onPress();
  face!.onPress();
  expect(screen.went).toEqual([
    ['push', 'content', { id: 'v-ferry-new', title: 'ferry' }],
    ['navigate', 'creator', { creatorId: 'mira' }],
  ]);
});
