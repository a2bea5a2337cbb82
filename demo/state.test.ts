/*
 * Checks that going over the cap on added records drops the oldest of them and spares the seeded
 * ones.
 */
import { expect, it } from 'vitest';
import { newId } from './newId';
import { DemoState, mostAdded } from './state';
import { ids, tinySeed } from './tinySeed';

it('keeps the newest of what visitors make, and the whole catalogue', () => {
  const state = new DemoState(tinySeed);
  // One more than the 5000 that are kept, so only the first must go.
  const users = Array.from({ length: mostAdded + 1 }, () => ({ _id: newId(), username: 'somebody' }));
  for (const user of users) state.add('users', user);
  expect([users[0]!._id, users[1]!._id, ids.asha].map((id) => state.find('users', id)?._id)).toEqual([undefined, users[1]!._id, ids.asha]);
});
