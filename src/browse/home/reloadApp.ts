import { DataContext } from '../../core/context/DataContext';
import { refreshChannels } from '../../core/data/channels';
import { SDKFactory } from '../../services/SDKFactory';
import { NativeStorage } from '../../services/store/NativeStorage';

/** Takes a fresh configuration in place of everything cached. The old copies stay until the new one is there. */
async function reloadConfiguration() {
  const client = new SDKFactory().create('yox');
  const fresh = await client.getConfig();
  if (!fresh) throw new Error('There is no fresh configuration.');
  await NativeStorage.resetCache();
  await client.saveYOXConfig(fresh);
  await DataContext.get().getConfigData(fresh);
}

const log = (text: string) => (error: unknown) => console.error(text, error);

/** What a pull on home or on a channel brings up to date: the configuration, the channels and the viewer. */
export async function reloadApp(alsoUser = false) {
  await reloadConfiguration().catch(log('error while reloading configuration: '));
  await refreshChannels();
  if (alsoUser) await DataContext.get().refreshUserAuth().catch(log('error while reloading configuration: '));
}
