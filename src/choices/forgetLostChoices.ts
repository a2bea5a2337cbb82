import { DataContext } from '../core/context/DataContext';
import { refreshChannels } from '../core/data/channels';
import { readRecord } from '../core/data/useRecord';
import { isOffered, type Choice } from '../services/choice';
import { NativeStorage } from '../services/store/NativeStorage';
import { options } from './options';

const CHOICES: readonly Choice[] = ['languages', 'switchers', 'cities'];

/** Whether something that was chosen here exists no more. */
async function forget(choice: Choice): Promise<boolean> {
  const chosen = await NativeStorage.getItem<string[]>(choice);
  if (!chosen?.length || !isOffered(choice, DataContext.get().themeConfig)) return false;
  const there = (await readRecord(options(choice))) ?? [];
  const left = chosen.filter((id) => there.some(({ _id }) => _id === id));
  if (left.length === chosen.length) return false;
  await (left.length ? NativeStorage.setItem(choice, left) : NativeStorage.removeItem(choice));
  return true;
}

/**
 * What the customer no longer offers would go on hiding channels from those who once chose it, and none of them could undo
 * it. A back end that fails has not said that something is gone.
 */
export async function forgetLostChoices() {
  const results = await Promise.allSettled(CHOICES.map(forget));
  if (results.some((result) => result.status === 'fulfilled' && result.value)) await refreshChannels();
}
