/*
 * Checks that unsent words follow the person who typed them through the sign-ins and sign-outs
 * that the tests write into `dataStore`. The subscription in `person` reacts to each change of
 * user id, and its map of known users lives as long as the module, so the second test starts with
 * what the first left there.
 */
import { beforeAll, expect, it } from 'vitest';
import { dataStore } from './dataStore';
import { person } from './person';

const signIn = (_id: string) => dataStore.set({ user: { _id } as never });
const signOut = () => dataStore.set({ user: null });
const write = (words: string) => person.get().drafts.set('comment', words);
const seen = () => person.get().drafts.get('comment');

beforeAll(() => dataStore.mount());

it('what was typed goes with whoever typed it, into their sign-in and back out of it', () => {
  write('As a guest');
  const guest = person.get();
  signIn('asha');
  expect([seen(), person.get()]).toEqual(['As a guest', guest]);
  signIn('ravi');
  expect(seen()).toBeUndefined();
  signOut();
  expect(seen()).toBeUndefined();
  signIn('asha');
  expect(seen()).toBe('As a guest');
  signOut();
});

it('a session that the back end ends leaves the words where they are, until somebody else signs in', () => {
  signIn('asha');
  write('Half a thought');
  person.expectBack();
  signOut();
  // The user id has not changed here, so this update must not end the wait for asha.
  dataStore.set({ isPlaying: true });
  expect([seen(), person.awaitedId()]).toEqual(['Half a thought', 'asha']);
  signIn('asha');
  expect([seen(), person.awaitedId()]).toEqual(['Half a thought', undefined]);

  person.expectBack();
  signOut();
  signIn('ravi');
  expect(seen()).toBeUndefined();
  signOut();
  expect(seen()).toBeUndefined();
  // Of her own will this time.
  signIn('asha');
  signOut();
  expect(seen()).toBeUndefined();
});
