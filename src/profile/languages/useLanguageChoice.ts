/*
 * Holds the viewer's choice of content languages while it is being made and saves it on submit.
 * The stored list is the starting point, and toggling an id updates both the choice and the record
 * of changes. Submitting writes to the account, then to the device, fetches the channels and goes
 * home.
 */
import { useEffect, useState } from 'react';
import { RouteNames } from '../../base/RouteNames';
import { DataContext } from '../../core/context/DataContext';
import { SDKFactory } from '../../services/SDKFactory';
import { NativeStorage } from '../../services/store/NativeStorage';

/** Takes the id out of the list, or puts it at its end. */
const toggled = (ids: string[], id: string) => (ids.includes(id) ? ids.filter((held) => held !== id) : [...ids, id]);

const goHome = () => DataContext.get().navigationRef.current?.reset({ index: 0, routes: [{ name: RouteNames.HOME }] });

async function keepChoice(chosen: string[]) {
  const stored = (await NativeStorage.getItem<string[]>('languages')) ?? [];
  // With nothing chosen and nothing stored there is nothing to save. An empty choice over a stored
  // one goes on, and clears it.
  if (!chosen.length && !stored.length) return;
  const factory = new SDKFactory();
  // Comes before the local write: if the back end refuses, the error skips the rest and the device
  // keeps its old list.
  if (DataContext.get().isUserAuthorized) await factory.create('user').updateProfile({ languages: chosen });
  await NativeStorage.setItem('languages', chosen);
  await factory.create('channel').getChannels(true);
  goHome();
}

/** The content languages that the viewer picks. What they differ in from the kept ones is `changed`. */
export function useLanguageChoice() {
  const [chosen, setChosen] = useState<string[]>([]);
  const [changed, setChanged] = useState<string[]>([]);

  useEffect(() => {
    void NativeStorage.setItem('languagePageShown', true);
    void NativeStorage.getItem<string[]>('languages').then((stored) => stored?.length && setChosen(stored));
  }, []);

  return {
    chosen,
    isChanged: changed.length > 0,
    toggle(id: string) {
      setChosen((held) => toggled(held, id));
      // Toggling the same id twice cancels out. With hindi stored, picking tamil makes changed
      // [tamil], and picking it again leaves it empty.
      setChanged((held) => toggled(held, id));
    },
    submit: () => keepChoice(chosen).catch((error) => console.error('Error in handlesubmit', error)),
    skip: goHome,
  };
}
