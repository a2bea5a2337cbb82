import { appSignature } from '../../platform/appSignature';
import type { ConfigurationRecord } from '../../services/records';
import { SDKFactory } from '../../services/SDKFactory';
import { NativeStorage } from '../../services/store/NativeStorage';

async function readSignature(): Promise<string | undefined> {
  try {
    return (await appSignature.read())[0];
  } catch (error) {
    console.error('Error fetching app signatures:', error);
    return undefined;
  }
}

async function register(record: ConfigurationRecord) {
  try {
    if (await NativeStorage.getItem('appHash')) return;
    const hash = record.appHash || (await readSignature());
    if (!hash) return;
    if (!record.appHash) await new SDKFactory().create('yox').setOnlyAppHashInYox(hash);
    await NativeStorage.setItem('appHash', hash);
  } catch (error) {
    console.error('unable to get app Signature for generating appHash', error);
  }
}

let registering: Promise<void> | undefined;

/**
 * The hash by which the phone recognises the app's one-time-password messages. The back end puts it into
 * them, so a phone that finds none in the configuration registers its own. The start reads the configuration
 * more than once: one of them does it.
 */
export function generateAppHash(record: ConfigurationRecord): Promise<void> {
  registering ??= register(record).finally(() => (registering = undefined));
  return registering;
}
