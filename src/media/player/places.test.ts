/*
 * Checks that a kept place is found again, and reads 0 once LOGOUT has been emitted.
 */
import { expect, it } from 'vitest';
import { eventBus } from '../../base/eventBus';
import { playerPlaces } from './places';

it('lets nobody go on where the one before them has stopped', () => {
  playerPlaces.keep('v-1-x', 61.5);
  expect(playerPlaces.find('v-1-x')).toBe(61.5);
  eventBus.emit('LOGOUT');
  expect(playerPlaces.find('v-1-x')).toBe(0);
});
