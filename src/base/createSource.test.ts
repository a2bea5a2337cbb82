/*
 * Covers two ways of passing on a change: a source, which replaces its value before its listeners
 * run, and the event bus, which catches what a listener throws.
 */
import { expect, it, vi } from 'vitest';
import { createSource } from './createSource';
import { eventBus } from './eventBus';

it('whoever hears of a change finds the new value, until they stop listening', () => {
  const source = createSource(1);
  const heard: number[] = [];
  const end = source.subscribe(() => heard.push(source.get()));
  source.set(2);
  end();
  source.set(3);
  expect(heard).toEqual([2]);
});

it('one listener that fails takes the news from nobody', () => {
  const log = vi.spyOn(console, 'error').mockImplementation(() => undefined);
  const heard = vi.fn();
  // Parsing a lone brace throws, and this listener is subscribed first, so `heard` is reached only
  // if the bus goes on after a failure.
  const ends = [() => JSON.parse('{'), heard].map((listener) => eventBus.on('LOGOUT', listener));
  eventBus.emit('LOGOUT');
  expect(heard).toHaveBeenCalledTimes(1);
  ends.forEach((end) => end());
  log.mockRestore();
});
