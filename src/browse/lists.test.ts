/*
 * Reads a list of 70 films the way a screen does: `wholeList` brings the first items,
 * `furtherItems` tells where to go on and reads the pages after them. The two have to agree on
 * where a page begins, or films between them would be missing.
 */
import { expect, it, vi } from 'vitest';
import { answerWith } from '../../tests/unit/backEnd';
import { dataStore } from '../core/context/dataStore';
import { furtherItems } from '../rows/queries';
import { wholeList } from './queries';

// Nothing here navigates, and the container needs a device.
vi.mock('@react-navigation/native', () => import('@react-navigation/core'));

dataStore.mount();

it.each([
  ['somebody signed in', { user: { _id: 'asha', name: 'Asha' }, isUserAuthorized: true }, 'asha'],
  // Who is held up at the device limit is known, but not let in.
  ['somebody who is not let in', { user: { _id: 'asha', name: 'Asha' }, isUserAuthorized: false }, undefined],
])('the pages of a list hold all of it, as it is for %s', async (_who, person, userId) => {
  dataStore.set({ ...person, configuration: { _id: 'app', appName: 'Lumen' } });
  const films = Array.from({ length: 70 }, (_none, number) => ({ _id: `f${number}`, title: `Film ${number}` }));
  // Cuts the page out of the films by the number and size that were asked for, counting from 0.
  // With a size of 25, page 2 would hold films 50 to 69.
  const page = ({ pageNumber, pageSize }: { pageNumber: number; pageSize: number }) => ({
    recommendations: { playlist: { _id: 'l1', name: 'New', content: films.slice(pageNumber * pageSize, (pageNumber + 1) * pageSize) } },
  });
  const sent = await answerWith({ 'POST zemblo/drives/videos/v-app-l1': page });
  const list = await wholeList('l1').read();
  const { start = 0, readPage } = furtherItems(list!);
  const seen = [list!.content, await readPage(start), await readPage(start + 1)].flatMap((items) => items!.map(({ _id }) => _id));
  // A set counts each film once, so a gap between the pages shows as fewer than 70.
  expect(new Set(seen).size).toBe(films.length);
  expect(sent[0]!.query.userId).toBe(userId);
});
