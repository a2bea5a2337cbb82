import { SDK } from '../base/SDK';
import type { PlaylistRecord } from '../records';
import { playlist } from '../records/playlists';
import { list } from '../records/readers';
import { NativeStorage } from '../store/NativeStorage';

/** The back end counts rows from 1, and gives each advert one picture for both shapes. */
const toRow = (row: PlaylistRecord): PlaylistRecord => ({
  ...row,
  showHorizontal: true,
  orderIndex: (row.orderIndex ?? 1) - 1,
  content: row.content.map((advert) => ({
    ...advert,
    horizontalThumbnail: advert.thumbnail,
    verticalThumbnail: advert.thumbnail,
  })),
});

export class MultiBannerAds extends SDK {
  constructor() {
    super('multi-banner-ads');
  }

  /** The device's copy at once while it is fresh, renewed behind it; else the back end's rows. */
  async getMultiBannerAds(refresh = false): Promise<PlaylistRecord[]> {
    const stored = await NativeStorage.getItem<PlaylistRecord[]>('multiBannerAds', true);
    const asked = this.fetchRows();
    return stored?.length && !refresh ? stored : asked;
  }

  private async fetchRows(): Promise<PlaylistRecord[]> {
    try {
      const rows = (await this.read({ query: { status: 'active' } }, list(playlist)))?.map(toRow);
      if (rows) await NativeStorage.setItem('multiBannerAds', rows, true);
      return rows ?? [];
    } catch (error) {
      console.error('error while getting the banner adverts: ', error);
      return [];
    }
  }
}
