import { useSyncExternalStore } from 'react';
import { person, usePerson } from '../context/person';

/**
 * What somebody types and has not sent yet, kept for as long as the app runs: leaving the screen loses no words, and
 * neither does the sign-in that has to come first. They are shown to nobody else. `field` names the field and what it is
 * about. `write` changes what was typed in it when it is called, be it after a request, and `forget` empties it.
 */
export function useDraft<Words>(field: string, beginning: Words) {
  const { drafts } = usePerson();
  const read = () => drafts.get(field) as Words | undefined;
  const words = useSyncExternalStore(person.subscribe, read, read) ?? beginning;
  const write = (change: Words | ((before: Words) => Words)) => {
    drafts.set(field, change instanceof Function ? change(read() ?? beginning) : change);
    person.tell();
  };
  const forget = () => {
    if (drafts.delete(field)) person.tell();
  };
  return [words, write, forget] as const;
}
