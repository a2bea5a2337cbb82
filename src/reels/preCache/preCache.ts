import { PlatformUtility } from '../../base/PlatformUtility';
import { files } from '../../platform/files';
import type { ContentRecord } from '../../services/records';
import { SDKFactory } from '../../services/SDKFactory';
import { NativeStorage } from '../../services/store/NativeStorage';
import { createPreCache, type KeptPlaylists } from './createPreCache';

const FOLDER = 'reels';
const A_PAGE = 10;

async function read(address: string): Promise<string> {
  const reply = await new SDKFactory().create('drives').makeGenericCall(address);
  if (typeof reply?.body !== 'string') throw new Error('No playlist came.');
  return reply.body;
}

let cache: ReturnType<typeof createPreCache> | undefined;

/** Only Android's player takes a playlist from the device. An iPhone's would choose a picture that is finer than its screen. */
const means = () =>
  PlatformUtility.isAndroid() ? { write: (name: string, text: string) => files.write(`${FOLDER}/${name}`, text) } : { mostBits: 2_000_000 };

/** What was kept before this start. An address on the device may hold for one start only, and the file may have gone. */
async function keptBefore(): Promise<KeptPlaylists> {
  const kept = Object.entries((await NativeStorage.getItem<KeptPlaylists>('reels')) ?? {}).filter(([, playlist]) => playlist?.url);
  if (!PlatformUtility.isAndroid()) return Object.fromEntries(kept);
  const addresses = await Promise.all(kept.map(([id]) => files.addressOf(`${FOLDER}/${id}.m3u8`)));
  return Object.fromEntries(kept.flatMap(([id, { url }], index) => (addresses[index] ? [[id, { url, address: addresses[index] }]] : [])));
}

/** What phones know of the reels' playlists before they play. */
export const preCache = {
  /** Readies the first reels before anybody asks for them. */
  async start() {
    if (cache || PlatformUtility.isWeb()) return;
    cache = createPreCache({ read, keep: (list) => NativeStorage.setItem('reels', list), ...means() }, await keptBefore());
    // What is named last is prepared first.
    for (const page of [1, 0]) {
      await new SDKFactory()
        .create('drives')
        .getReels(A_PAGE, page)
        .then((reels) => void cache?.cache(reels))
        .catch((error) => console.error('error in fetchAndCache', error));
    }
  },

  cache: (reels: readonly ContentRecord[]) => void cache?.cache(reels),
  addressOf: (reel: ContentRecord) => cache?.addressOf(reel),
};
