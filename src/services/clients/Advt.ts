/*
 * Fetches the advert links of a configuration and turns them into a playlist of cards. The first
 * list that arrives is kept in a static field, so every instance shares it and later calls send
 * nothing.
 */
import { SDK } from '../base/SDK';
import type { AdvertLink, PlaylistRecord } from '../records';
import { advertLink } from '../records/playlists';
import { list } from '../records/readers';

/** The operator's own adverts, as a row of cards. */
export class Advt extends SDK {
  /** One answer serves the whole run. */
  static thirdPartyAds: AdvertLink[] | undefined;

  constructor() {
    super('yox-config');
  }

  async getAdvt(configurationId = this.appId): Promise<AdvertLink[] | undefined> {
    if (Advt.thirdPartyAds) return Advt.thirdPartyAds;
    try {
      const links = await this.read({ path: [configurationId, 'third-party-links'] }, list(advertLink));
      // An empty list is kept too, since it is truthy.
      if (links) Advt.thirdPartyAds = links;
      else console.log('No advt found');
    } catch (error) {
      // A failure is only logged. The field stays unset, so the next call asks again.
      console.error('error while getting the adverts: ', error);
    }
    return Advt.thirdPartyAds;
  }

  async getOrvaneAdvertisementPlaylist(): Promise<PlaylistRecord> {
    const links = await this.getAdvt();
    // An empty list passes and gives a playlist without cards.
    if (!links) throw new Error('No Advertisement found videos found');
    return {
      _id: 'advertisement_playlist',
      name: '',
      showHorizontal: true,
      content: links.map(({ _id, title, file, link }) => ({
        _id,
        title,
        horizontalThumbnail: file,
        type: 'advertisement',
        link,
      })),
    };
  }
}
