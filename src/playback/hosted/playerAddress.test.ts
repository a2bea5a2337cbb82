/*
 * Checks how the opening keys are joined to an address: with `&` after an existing query,
 * otherwise with `?`, and with a start of 0 left out like a missing one.
 */
import { expect, it } from 'vitest';
import { playerAddress } from './playerAddress';

const page = 'https://player.example/embed6?video=1';

it.each([
  [undefined, {}, undefined],
  [page, {}, `${page}&autoplay=1`],
  [page, { startTime: 0 }, `${page}&autoplay=1`],
  [page, { startTime: 12.5, show: 'pip,play' }, `${page}&autoplay=1&startTime=12.5&show=pip,play&version=400`],
  ['https://www.youtube.com/embed/x', {}, 'https://www.youtube.com/embed/x?autoplay=1'],
])('%s with %j opens %s', (address, wishes, opened) => expect(playerAddress(address, wishes)).toBe(opened));
