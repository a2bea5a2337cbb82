/*
 * Checks how a notification's age and date are worded, and where its link leads. The navigation is
 * a mock, so a link's outcome is read from the calls it recorded.
 */
import { expect, it, vi } from 'vitest';
import { calculateTimePassed, formatedDate } from './notificationTime';
import { openLink } from './openLink';

// The seconds lie on both sides of each unit's edge: 3599 is still 59 minutes, 3600 is an hour.
it.each([
  [-500, 'now'],
  [59, 'now'],
  [60, '1 min ago'],
  [119, '1 min ago'],
  [120, '2 mins ago'],
  [3599, '59 mins ago'],
  [3600, '1 hour ago'],
  [86399, '23 hours ago'],
  [86400, '1 day ago'],
  [400 * 86400, '400 days ago'],
])('%i seconds are %s', (seconds, text) => {
  // Created at the epoch, so the second argument, in milliseconds, is the age itself.
  expect(calculateTimePassed({ createdAt: new Date(0).toISOString() }, seconds * 1000)).toBe(text);
});

it('writes the date as the whole app does', () => {
  expect(formatedDate({ createdAt: new Date(2024, 2, 5, 16, 7).toISOString() })).toBe('Mar 5, 2024 | 4:07 PM');
});

it.each([
  ['https://WWW.Lumen.example/content/the-harbour/v-1-2?from=mail', ['content', { title: 'the-harbour', id: 'v-1-2' }]],
  ['//lumen.example/packages?id=5&note=two%20words', ['packages', { id: '5', note: 'two words' }]],
  ['https://lumen.example/search?q=100%', ['search', { q: '100%' }]],
  ['https://lumen.example', undefined],
])('%s opens inside the app', async (redirectionURL, call) => {
  const navigate = vi.fn();
  await openLink({ redirectionURL }, { navigate } as never, { configuration: { appUrl: 'https://lumen.example' } });
  // The bare host has an empty route, and so makes no call.
  expect(navigate.mock.calls).toEqual(call ? [call] : []);
});
