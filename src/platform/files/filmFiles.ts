import { requireOptionalNativeModule } from 'expo';
import { pause } from '../../base/pause';

/** A transfer of an earlier run: the file that it has brought, or how to go on with it. */
interface EarlierTransfer {
  address: string;
  file?: string;
  resumeData?: string;
}

interface FilmFiles {
  keepOutOfBackup(folder: string): Promise<void>;
  takeEarlierTransfers(): Promise<EarlierTransfer[]>;
}

/** Our own module, which only iPhones need. */
const native = requireOptionalNativeModule<FilmFiles>('FilmFiles');

/** The system must not keep downloads waiting. */
const PATIENCE = 5000;

let earlier: Promise<EarlierTransfer[]> | undefined;
const askOnce = () =>
  (earlier ??= Promise.race([native?.takeEarlierTransfers(), pause(PATIENCE)]).then(
    (found) => found ?? [],
    () => [],
  ));

/**
 * All transfers of a run, up and down, share the session that is looked through here, and would end with it. So none begins
 * before that is over.
 */
export const transfersMayBegin = async () => void (await askOnce());

/** The same film's address is signed anew each time. */
const fileOf = (address: string) => address.split('?')[0];

/** What the system did for this file after the app had ended. */
export async function takeEarlierTransfer(address: string): Promise<EarlierTransfer | undefined> {
  const all = await askOnce();
  const at = all.findIndex((transfer) => fileOf(transfer.address) === fileOf(address));
  return at < 0 ? undefined : all.splice(at, 1)[0];
}

/** Films can be had again: they would only fill their owner's backup. */
export const keepOutOfBackup = (folder: string) =>
  void native?.keepOutOfBackup(folder).catch((error: unknown) => console.error('The films will be backed up:', error));
