/*
 * Checks that beginning one sound stops the other, and that a late end from the stopped one
 * changes nothing.
 */
import { beforeEach, expect, it, vi } from 'vitest';
import { eventBus } from '../base/eventBus';
import { sound } from './sound';

const film = { stop: vi.fn() };
const song = { stop: vi.fn() };
beforeEach(() => {
  // The current sound outlives a test, so it is stopped before the calls are cleared.
  sound.stop();
  vi.clearAllMocks();
});

it('lets one be heard at a time', () => {
  sound.begin(film);
  sound.begin(film);
  expect(film.stop).not.toHaveBeenCalled();
  sound.begin(song);
  expect(film.stop).toHaveBeenCalledTimes(1);
  // The film tells late that it has stopped: the song goes on.
  sound.end(film);
  eventBus.emit('LOGOUT');
  expect(song.stop).toHaveBeenCalledTimes(1);
  sound.stop();
  expect(song.stop).toHaveBeenCalledTimes(1);
});
