import { expect, it } from 'vitest';
import { flag } from './readers';

it.each([
  [[true, 1, '1', 'true'], true],
  [[false, 0, '0', 'false'], false],
  // Nobody has said either.
  [[null, '', 'yes', 2, {}, undefined], undefined],
])('%j are read as %s', (given, value) => expect(given.map(flag)).toEqual(given.map(() => value)));
