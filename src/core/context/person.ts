import { useSyncExternalStore } from 'react';
import { createNews } from '../../base/createSource';
import { dataStore } from './dataStore';

/**
 * Who sits before the app, as far as that can be told. A guest who signs in is the same person before and after it. So is
 * somebody whose session the back end has ended, until somebody else signs in.
 */
export interface Person {
  /** What they have typed and not sent yet, by field. */
  readonly drafts: Map<string, unknown>;
}

const users = new Map<string, Person>();
const stranger = (): Person => ({ drafts: new Map() });
const { tell, subscribe } = createNews();

let current = stranger();
/** Whom they are known as; nothing for a guest. */
let userId: string | undefined;
let signedInId: string | undefined;
let isAwaited = false;

/** A guest brings along what they have typed, and finds what they left here as a user. */
function signedIn(id: string): Person {
  const known = users.get(id);
  if (userId) return known ?? stranger();
  known?.drafts.forEach((words, field) => current.drafts.has(field) || current.drafts.set(field, words));
  return current;
}

dataStore.subscribe(() => {
  const id = dataStore.get().user?._id;
  if (id === signedInId) return;
  signedInId = id;
  if (!id && isAwaited) return;
  isAwaited = false;
  if (id === userId) return;
  current = id ? signedIn(id) : stranger();
  if (id) users.set(id, current);
  userId = id;
  person.tell();
});

export const person = {
  get: () => current,
  subscribe,
  /** They have typed something. */
  tell,
  /** Their session ends without their doing: they will sign in again, and go on. */
  expectBack() {
    isAwaited = signedInId !== undefined;
  },
  /** Who will: what they leave behind meanwhile is theirs. */
  awaitedId: () => (isAwaited ? userId : undefined),
};

/** Whose the screen is. What somebody else began is not shown to them. */
export const usePerson = () => useSyncExternalStore(person.subscribe, person.get, person.get);
