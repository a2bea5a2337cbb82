import { PlatformUtility } from '../../base/PlatformUtility';
import { Channel } from '../../services/clients/Channel';
import { SDKFactory } from '../../services/SDKFactory';
import { DataContext } from '../context/DataContext';

/** Rows that home draws before anything is scrolled. */
const FIRST_ROWS = 5;

/** Fetches the channel that home opens with, while the cover still shows. */
export async function loadFirstChannel(): Promise<void> {
  const factory = new SDKFactory();
  const id = await factory.create('channel').getChannels();
  if (!id) return;
  const { configuration } = DataContext.get();
  const { playlists = [] } = await factory.create('zemblo').getChannelById(id, 0, FIRST_ROWS, configuration);
  if (!PlatformUtility.isDesktopWeb()) Channel.PLAYLISTS = playlists.slice(0, FIRST_ROWS);
}
