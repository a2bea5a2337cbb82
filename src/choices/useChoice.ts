import { useEffect, useState } from 'react';
import { eventBus } from '../base/eventBus';
import { Toast } from '../base/Toast';
import { DataContext } from '../core/context/DataContext';
import { resetTo } from '../core/context/resetTo';
import { refreshChannels } from '../core/data/channels';
import { useRecord } from '../core/data/useRecord';
import { stay } from '../services/base/stay';
import type { Choice } from '../services/choice';
import { User } from '../services/clients/User';
import { NativeStorage } from '../services/store/NativeStorage';
import { options } from './options';

const NONE: string[] = [];
const stored = async (choice: Choice) => (await NativeStorage.getItem<string[]>(choice)) ?? NONE;

const isSame = (one: string[], other: string[]) => one.length === other.length && one.every((id) => other.includes(id));

/** Tells the back end and the device of a choice, and begins home anew with the channels that belong to it. */
export async function keepChoice(choice: Choice, ids: string[], signal = stay.signal) {
  if (DataContext.get().isUserAuthorized) await new User().updateProfile({ [choice]: ids });
  if (signal.aborted) throw new Error('Whoever has chosen is gone.');
  await NativeStorage.setItem(choice, ids);
  await refreshChannels();
  resetTo({ name: 'home' });
}

/**
 * One of the viewer's choices: what there is, what is picked, and the way to keep it. What the back end refuses is
 * told, and changes nothing.
 */
export function useChoice(choice: Choice) {
  const { data, state, again } = useRecord(options(choice));
  const [kept, setKept] = useState(NONE);
  const [picked, setPicked] = useState(NONE);
  const [saving, setSaving] = useState(false);

  useEffect(() => {
    const read = () =>
      void stored(choice).then((ids) => {
        setKept(ids);
        setPicked(ids);
      });
    read();
    // Whoever comes brings choices of their own.
    const ends = [eventBus.on('LOGIN', read), eventBus.on('LOGOUT', read)];
    return () => ends.forEach((end) => end());
  }, [choice]);

  /** Whether it is kept now. */
  const save = async (ids = picked): Promise<boolean> => {
    if (saving) return false;
    const { signal } = stay;
    setSaving(true);
    setPicked(ids);
    try {
      await keepChoice(choice, ids, signal);
      setKept(ids);
      return true;
    } catch (error) {
      console.error('The choice could not be kept:', error);
      if (!signal.aborted) Toast.showError('Your choice could not be saved. Please try again.');
      return false;
    } finally {
      setSaving(false);
    }
  };

  return {
    options: data ?? [],
    state,
    again,
    picked,
    toggle: (id: string) => setPicked((ids) => (ids.includes(id) ? ids.filter((other) => other !== id) : [...ids, id])),
    /** What was picked differs from what is kept. */
    isChanged: !isSame(picked, kept),
    saving,
    save,
    /** Back to what is kept. */
    undo: () => setPicked(kept),
  };
}
