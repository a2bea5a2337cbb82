/*
 * Plays a back end's answers for one title and looks at what its page then shows. Most of it works
 * on one cached record: visits read it, changeContent() writes it and a sign-in goes over it,
 * while the answers are swapped in between. The last test holds two requests open and lets them
 * end one by one.
 */
import { expect, it, vi } from 'vitest';
import { answerWith } from '../../../tests/unit/backEnd';
import { eventBus } from '../../base/eventBus';
import { changeContent, contentDetails, detailsOnTheirWay, loadDetails, shownContent } from './contentDetails';
import { readRecord } from './useRecord';

it('a title that shows stays when a later answer is empty, and when none comes', async () => {
  vi.spyOn(console, 'error').mockImplementation(() => undefined);
  const answers: Record<string, unknown> = { 'POST zemblo/drives/videos/v-film-x': { content: { _id: 'film', title: 'Rain' } } };
  await answerWith(answers);
  const visit = () => readRecord(contentDetails('v-film-x')).catch(() => undefined);
  await visit();
  for (const later of [{}, 404, 500]) {
    answers['POST zemblo/drives/videos/v-film-x'] = later;
    await visit();
    expect(shownContent('v-film-x')).toMatchObject({ title: 'Rain' });
  }
  changeContent('v-film-x', { _id: 'film', title: 'Rain', isLiked: true } as never);
  expect(shownContent('v-film-x')).toMatchObject({ title: 'Rain', isLiked: true });
  // Nor does it go from under whoever signs in on its page.
  eventBus.emit('LOGIN');
  // forget() empties whatever is not for all before its first await, so a title without that mark
  // would be gone by now.
  expect(shownContent('v-film-x')).toMatchObject({ title: 'Rain' });
});

it('that there is no such thing is an answer, and no failure', async () => {
  // TanStack Query takes undefined for a failed read, so a missing thing has to be held as null.
  expect(await readRecord({ key: ['none'], read: async () => undefined })).toBeNull();
});

it('whoever wants details that are on their way hears the newest answer', async () => {
  const arrive: (() => void)[] = [];
  await answerWith({
    'POST zemblo/drives/videos/v-rain-x': () => new Promise((resolve) => arrive.push(() => resolve({}))),
  });
  const [first, second] = [loadDetails('v-rain-x'), loadDetails('v-rain-x')];
  await vi.waitFor(() => expect(arrive).toHaveLength(2));
  arrive[0]!();
  await first;
  // The first load finds the second's promise under the key when it ends, and must leave it there.
  expect(detailsOnTheirWay('v-rain-x')).toBe(second);
  arrive[1]!();
  await second;
  expect(detailsOnTheirWay('v-rain-x')).toBeUndefined();
});
