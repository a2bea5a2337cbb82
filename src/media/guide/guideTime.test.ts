/*
 * Checks the guide's clock arithmetic, where a channel's local times are written as if they were
 * UTC.
 */
import { expect, it } from 'vitest';
import { clockAt, clockNameAt, firstShown, getFormatedDate, getFormatedDay, statusOf } from './guideTime';

/**
 * At this moment it is 19:30 in London, 14:30 in New York and midnight in Kolkata.
 */
const SUMMER = Date.parse('2026-07-01T18:30:00Z');

// A programme from seven to eight in the evening, by the clock of each place.
const evening = { startAt: '2026-07-01T19:00:00Z', endAt: '2026-07-01T20:00:00Z' };

it.each([
  ['Asia/Kolkata', 'ENDED'],
  ['Europe/London', 'NOW'],
  ['America/New_York', 'UPCOMING'],
  [undefined, 'NOW'],
  ['No/Where', 'NOW'],
])('tells by the clock of %s that the evening is %s', (zone, status) => {
  expect(statusOf(evening, clockAt(SUMMER, zone))).toBe(status);
});

// Holds only where the tests run in a zone with Berlin's time, which Madrid shares.
it.each([
  ['America/New_York', 'New York time'],
  ['Europe/London', 'London time'],
  ['No/Where', 'London time'],
  // The viewer is in Berlin.
  ['Europe/Madrid', undefined],
])('says whose clock %s has where it is not the viewer’s', (zone, name) => {
  expect(clockNameAt(SUMMER, zone)).toBe(name);
});

it('begins and ends to the second, and shows the times that it was given', () => {
  // Read directly as a wall clock, without clockAt.
  const at = (time: string) => statusOf(evening, Date.parse(time));
  expect([at('2026-07-01T19:00:00Z'), at('2026-07-01T19:59:59Z'), at('2026-07-01T20:00:00Z')]).toEqual(['NOW', 'NOW', 'ENDED']);
  expect([getFormatedDate(evening.startAt), getFormatedDate('2026-07-01T00:05:00'), getFormatedDate('soon')]).toEqual([
    '07:00 PM',
    '12:05 AM',
    '',
  ]);
  // Read as UTC; in Berlin's zone it would already be Thursday.
  expect(getFormatedDay('2026-07-01T23:30:00Z')).toBe('Wednesday');
  // Comparisons with NaN are all false, so no status fits.
  expect(statusOf({ startAt: 'soon', endAt: 'later' }, SUMMER)).toBeUndefined();
});

it('starts a row with what is on', () => {
  const videos = ['17', '18', '19', '20'].map((hour, index) => ({
    _id: hour,
    title: hour,
    startAt: `2026-07-01T${hour}:00:00Z`,
    endAt: `2026-07-01T${18 + index}:00:00Z`,
  }));
  // The first two ended at 18:00 and 19:00, the third runs until 20:00.
  expect(firstShown({ videos }, Date.parse('2026-07-01T19:30:00Z'))).toBe(2);
  expect(firstShown({ videos: [] }, SUMMER)).toBe(0);
});
