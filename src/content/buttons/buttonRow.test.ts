/*
 * Checks which buttons `buttonRow` gives and in what order, starting from a film and a viewer for
 * whom nearly every button shows. Each case names just its differences, which are spread over
 * `item` and `viewer` before the call. `toEqual` compares whole lists, so a button in the wrong
 * place fails as surely as one that is absent.
 */
import { expect, it } from 'vitest';
import { settings } from '../../base/settings';
import type { ContentRecord } from '../../services/records';
import type { BannerName } from '../banner/chooseBanner';
import { buttonRow, type ButtonName, type Viewer } from './buttonRow';

/**
 * Has no `donation`, so the `Donation` button is absent from `WHOLE`.
 */
const item = { title: 'Film', trailerUrl: '/t', feedbackFormLink: '/f', playable: true, isDownloadble: true } as ContentRecord;
const viewer: Viewer = {
  theme: { screens: { downloadScreen: true }, rating: true, likes: true, feedback: true },
  isUser: true,
  isNative: true,
  chromeCast: true,
};

const WHOLE: ButtonName[] = [
  'TrailerButton',
  'WatchLaterButton',
  'RatingButton',
  'OfflineVideoButton',
  'ShareButton',
  'FeedbackComponent',
  'ChromecastButton',
];
/**
 * Filtering keeps the order of `WHOLE`, whatever the order of the names passed in.
 */
const without = (...names: ButtonName[]) => WHOLE.filter((name) => !names.includes(name));

it.each<[string, BannerName, Partial<ContentRecord>, Partial<Viewer>, ButtonName[]]>([
  ['a user on a phone', 'Banner0', {}, {}, WHOLE],
  [
    'a page that was drawn in the middle',
    'Banner4',
    {},
    {},
    ['WatchLaterButton', 'ShareButton', 'OfflineVideoButton', 'RatingButton', 'FeedbackComponent'],
  ],
  ['a guest', 'Banner0', {}, { isUser: false }, without('OfflineVideoButton', 'ChromecastButton')],
  ['a browser', 'Banner0', {}, { isNative: false }, without('OfflineVideoButton', 'ChromecastButton')],
  ['a series', 'Banner0', { seasons: [{ _id: 's', content: [] }] }, {}, without('OfflineVideoButton')],
  ['a live stream', 'Banner0', { live: true }, {}, without('OfflineVideoButton')],
  ['a film to be bought', 'Banner0', { playable: false }, {}, without('OfflineVideoButton', 'ChromecastButton')],
  ['a theme that says nothing of ratings', 'Banner0', {}, { theme: {} }, without('OfflineVideoButton', 'FeedbackComponent')],
  ['a theme without ratings', 'Banner0', {}, { theme: { ...viewer.theme, rating: false } }, without('RatingButton')],
])('the buttons for %s', (_name, layout, content, changes, expected) => {
  // The spread is shallow: `theme: {}` replaces the whole theme, so the feedback and download
  // settings go too. `RatingButton` stays, because outside `Banner4` just an explicit `false`
  // hides it.
  expect(buttonRow({ content: { ...item, ...content }, layout, viewer: { ...viewer, ...changes } })).toEqual(expected);
});

it('leaves out a trailer that nothing could play', () => {
  // Kept for the last line of the test, because `settings` is one object shared by the whole
  // module graph.
  const { playerHost } = settings;
  settings.playerHost = { development: '', qa: '', production: '' };
  const shown = (content: Partial<ContentRecord>) => buttonRow({ content: { ...item, ...content }, layout: 'Banner0', viewer });
  expect(shown({})).not.toContain('TrailerButton');
  expect(shown({ trailer: { playerUrl: 'https://player.example/t?id=1' } })).toContain('TrailerButton');
  settings.playerHost = playerHost;
});
