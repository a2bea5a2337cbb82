import { eventBus } from '../base/eventBus';
import { PlatformUtility } from '../base/PlatformUtility';
import { Toast } from '../base/Toast';
import { usePicked } from '../core/hooks/usePicked';
import { files } from '../platform/files';
import { network } from '../platform/network';
import type { ContentRecord } from '../services/records';
import { SDKFactory } from '../services/SDKFactory';
import { NativeStorage } from '../services/store/NativeStorage';
import { DownloadStore, type Downloads } from './DownloadStore';
import { filmPath } from './filePaths';

/** The file of an item. A record that carries its stream names the file too; else the back end is asked. */
async function sourceOf({ _id, webhookResponse, downloadUrl }: ContentRecord): Promise<string | undefined> {
  if (webhookResponse?.accessUrl && downloadUrl) return downloadUrl;
  const address = await new SDKFactory()
    .create('drives')
    .getVideoSourceUrl(_id)
    .catch(() => undefined);
  return address || webhookResponse?.sourceUrl;
}

/** What the viewer has taken along. It follows the session and the connection for as long as the app runs. */
export const downloads = new DownloadStore({
  files,
  keys: NativeStorage,
  now: Date.now,
  sourceOf,
  say: (text, isWarning) => (isWarning ? Toast.showWarning(text) : Toast.showInfo(text)),
});

/** Where players find an item that lies on the phone, whole. */
export async function addressOfDownload(contentId: string | undefined): Promise<string | undefined> {
  const item = downloads.find(contentId);
  return item?.downloadingStatus === 'downloaded' ? files.addressOf(filmPath(item)) : undefined;
}

if (PlatformUtility.isNative()) {
  void downloads.reload();
  eventBus.on('LOGIN', () => void downloads.reload());
  eventBus.on('LOGOUT', () => void downloads.reload());
  network.watch((isConnected) => isConnected && void downloads.resume());
}

export const useDownloads = <Picked>(pick: (state: Downloads) => Picked) => usePicked(downloads, pick);
