import { memberOf } from '../../base/memberOf';
import type { ContentRecord } from '../../services/records';

type Reel = Pick<ContentRecord, '_id' | 'url'>;

export interface Kept {
  /** The stream that the playlist was made from. With another one the reel is another film, or has another key. */
  url: string;
  /** Where a player finds the playlist: on this device, or that of one rendition at its source. */
  address: string;
}
export type KeptPlaylists = Readonly<Record<string, Kept>>;

/** What it needs of the device and the network. Each fails when it can't do it. */
interface Means {
  read(address: string): Promise<string>;
  /** Not given where players take no playlist from the device: a reel then still begins with one list fewer. */
  write?(name: string, text: string): Promise<string>;
  /** Keeps the list across restarts. */
  keep(list: KeptPlaylists): Promise<void>;
  /** Bits a second that a reel may take. */
  mostBits?: number;
}

const bitsOf = (description = '') => Number(/[:,]BANDWIDTH=(\d+)/.exec(description)?.[1] ?? 0);

/** The rendition that a list of them ends with, in the order of their names: "720" for "720p/720p-plain.m3u8". */
export const chooseRendition = (master: string, mostBits = Infinity): string | undefined =>
  master
    .split('\n')
    .map((line) => line.trim())
    .filter((line, at, lines) => line.endsWith('.m3u8') && bitsOf(lines[at - 1]) <= mostBits)
    .map((line) => line.split('/')[0]!.replace('p', ''))
    .sort()
    .at(-1);

/** The same pieces, named so that they are found from anywhere. */
export const withWholeAddresses = (playlist: string, folder: string) =>
  playlist
    .split('\n')
    .map((line) => (/^\s*(#|$|https?:)/.test(line) ? line : folder + line))
    .join('\n');

/**
 * Keeps playlists of reels on the device: a reel then begins with its first piece, without asking for two lists before.
 * They are prepared one after the other, what was named last before the rest. One that fails waits for the next start
 * and holds up none behind it.
 */
export function createPreCache({ read, write, keep, mostBits }: Means, kept: KeptPlaylists = {}) {
  let list = kept;
  let queue: Required<Reel>[] = [];
  let isBusy = false;
  const asked = new Set<string>();

  const addressOf = ({ _id, url }: Reel) => {
    const kept = memberOf(list, _id);
    return kept?.url === url ? kept?.address : undefined;
  };

  // An id becomes the name of a file.
  const canKeep = (reel: Reel): reel is Required<Reel> =>
    /^[\w-]+$/.test(reel._id) && Boolean(reel.url?.endsWith('/playlist.m3u8')) && !addressOf(reel);

  async function prepare({ _id, url }: Required<Reel>) {
    const folder = url.slice(0, url.lastIndexOf('/') + 1);
    const rendition = chooseRendition(await read(`${folder}playlist-plain.m3u8`), mostBits);
    if (!rendition) throw new Error('The stream has no renditions.');
    const place = `${folder}${rendition}p/`;
    const source = `${place}${rendition}p-plain.m3u8`;
    const address = write ? await write(`${_id}.m3u8`, withWholeAddresses(await read(source), place)) : source;
    list = { ...list, [_id]: { url, address } };
    await keep(list);
  }

  return {
    addressOf,
    async cache(reels: readonly Reel[]) {
      const wanted = reels.filter(canKeep).filter(({ _id }) => !asked.has(_id) && asked.add(_id));
      queue = [...wanted, ...queue];
      if (isBusy) return;
      isBusy = true;
      for (let next = queue.shift(); next; next = queue.shift()) {
        await prepare(next).catch((error) => console.error('error downloading hls', error));
      }
      isBusy = false;
    },
  };
}
