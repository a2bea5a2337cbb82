/*
 * Tests the row of people together with the window it opens, through the texts and buttons on the
 * screen and prepared answers from the back end. The first test goes through opening, unfolding,
 * leaving, failing and retrying in one sitting, so its steps depend on their order. The second
 * checks the audio variant.
 */
import { createElement } from 'react';
import { beforeEach, expect, it, vi } from 'vitest';
import { answerWith } from '../../../tests/unit/backEnd';
import { openScreen } from '../../../tests/unit/screen';
import { soon } from '../../../tests/unit/time';
import { wear } from '../../../tests/unit/wear';
import { queryClient } from '../../core/data/client';
import { ContentCastsComponent } from './ContentCastsComponent';

/**
 * 30 × 11 + 12 = 342 characters, over the limit of 230, so the closing words are hidden until the
 * text is unfolded.
 */
const about = `${'She sails. '.repeat(30)}And returns.`;
/**
 * One person with everything, one without picture and designation, and one with an empty name, who
 * needs the substitute label.
 */
const casts = [
  { _id: 'anna', name: 'Anna', designation: 'Captain', about, image: '/media/anna.webp' },
  { _id: 'ben', name: 'Ben', about: 'He cooks.' },
  { _id: 'nobody', name: '' },
];
/**
 * Builds an answer under the request it belongs to, with the playlist id made as `titlesOf` in the
 * window makes it.
 */
const titlesOf = (_id: string, name: string, title: string) => ({
  [`POST zemblo/drives/videos/v-${_id}-${_id}_cp`]: {
    recommendations: {
      playlist: { _id: `${_id}_cp`, name, status: 1, content: [{ _id: 'ferry', title, type: 'video', verticalThumbnail: '/v' }] },
    },
  },
});

beforeEach(() => {
  for (const level of ['log', 'error'] as const) vi.spyOn(console, level).mockImplementation(() => undefined);
  // Loaded titles are kept by the client, so without this an earlier test's answer could serve a
  // later one.
  queryClient.clear();
  wear({ alias: { moreDescription: 'All of it' } });
});

it('a press on somebody tells of them and of what they are in, and closes before it leads on', async () => {
  // Ben's answer isn't JSON at first, which stands for a request that fails.
  const answers: Record<string, unknown> = {
    ...titlesOf('anna', 'Anna', 'Ferry'),
    'POST zemblo/drives/videos/v-ben-ben_cp': () => new Response('A proxy'),
  };
  await answerWith(answers);
  const screen = openScreen(() => createElement(ContentCastsComponent, { casts }), {}, 390);
  expect([screen.lines(), screen.buttons()]).toEqual([
    ['Cast', 'Anna', 'Captain', 'Ben'],
    ['AnnaCaptain', 'Ben', 'Cast member'],
  ]);
  expect(screen.views('img').map(({ src }) => src)).toEqual([expect.stringContaining('anna.webp')]);

  screen.press('AnnaCaptain');
  // Anna's playlist carries her own name, so the window calls it 'Videos'.
  await soon(() => expect(screen.lines()).toContain('Videos'));
  expect([screen.words().includes('returns'), screen.words().includes('All of it')]).toEqual([false, true]);
  const story = () => screen.press(screen.lines().find((line) => line.startsWith('She sails'))!);
  story();
  expect(screen.words()).toContain('returns');
  story();
  expect(screen.words()).not.toContain('returns');
  screen.press('Video tileFerry');
  // Four lines are those of the row alone, which shows that the window closed when the title was
  // pressed.
  expect([screen.went, screen.lines().length]).toEqual([[['push', 'content', { id: 'v-ferry-anna_cp', title: 'ferry' }]], 4]);

  // Each has films of their own, and somebody may have said little.
  screen.press('Ben');
  await soon(() => expect(screen.lines()).toContain('The titles could not be loaded.'));
  expect(screen.lines()).toContain('He cooks.');
  // Changes the same object that `answerWith` was given, so the retry finds a proper answer. 'With
  // Ben' differs from 'Ben' and is therefore kept as the heading.
  Object.assign(answers, titlesOf('ben', 'With Ben', 'Salt'));
  screen.press('Try again');
  await soon(() => expect(screen.lines()).toContain('With Ben'));
  screen.press('Close Ben');
  expect(screen.lines()).toHaveLength(4);
});

it('the artists of a song have no pages', () => {
  // Anna has a designation, yet the card says 'Singer', and the list of buttons is empty.
  const screen = openScreen(() => createElement(ContentCastsComponent, { casts: casts.slice(0, 1), isAudio: true }));
  expect([screen.lines(), screen.buttons()]).toEqual([['Artist', 'Anna', 'Singer'], []]);
});
