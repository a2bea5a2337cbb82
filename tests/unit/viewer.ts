import { dataStore } from '../../src/core/context/dataStore';
import { beSignedIn } from './backEnd';

/** Whoever is signed in from here on, for the device and for what is drawn; nobody without an id. */
export async function beViewer(_id?: string) {
  await beSignedIn(_id);
  dataStore.set({ user: _id ? ({ _id } as never) : null, isUserAuthorized: Boolean(_id) });
}
