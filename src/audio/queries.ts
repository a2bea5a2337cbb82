import type { RecordQuery } from '../core/data/useRecord';
import { decodeContentId } from '../core/utilities/contentKey';
import { knownContent } from '../core/utilities/knownContent';
import { PaymentUtility } from '../core/utilities/PaymentUtility';
import type { ContentDetailsReply, ContentRecord, PlaylistRecord, ThemeConfig } from '../services/records';
import { SDKFactory } from '../services/SDKFactory';
import { storedUser } from '../services/store/session';
import type { AudioCollection, AudioItem } from './AudioPlayer';
import { coverOf } from './coverOf';

/** An album with its tracks, or a track with the list around it. */
export interface AudioPage extends AudioCollection {
  title: string;
  /** Albums only: a row of others. */
  recommendations?: PlaylistRecord;
  /** What the page of a single episode offers beside it. */
  musicRecommendations?: PlaylistRecord;
  /** Only what the card knew is here. */
  isComing?: boolean;
}

const PAGE_SIZE = 50;
const OTHER_ALBUMS = 6;

type Alias = ThemeConfig['alias'];

function albumPage(id: string, album: ContentRecord, playlist: PlaylistRecord, alias: Alias): AudioPage {
  const cover = coverOf(album);
  const others = (playlist.albums ?? []).filter(({ _id }) => _id !== album._id).slice(0, OTHER_ALBUMS);
  return {
    id,
    isAlbum: true,
    isPaidAlbum: !album.playable,
    title: album.title,
    content: (album.content as ContentRecord[]).map((track) => ({
      ...track,
      shareId: `m-${album._id}-${track._id}_ap`,
      // An album without any picture leaves its tracks theirs.
      ...(cover.uri && { thumbnail: cover.uri, blurHash: { thumbnail: cover.blurhash } }),
    })),
    recommendations: {
      ...playlist,
      name: alias?.albumMoreLikeThis || 'You might also like',
      // One album after the other would pile up.
      content: others.map((other) => ({ ...other, replaceScreen: true })),
    },
    musicRecommendations: playlist,
  };
}

async function listPage(id: string, playlist: PlaylistRecord, alias: Alias): Promise<AudioPage> {
  const suffix = playlist._id.endsWith('_asp') ? '' : '_ap';
  const content = playlist.content.map(async (track): Promise<AudioItem> => ({
    ...track,
    shareId: `a-${track._id}-${playlist._id}${suffix}`,
    isContentPaid: await PaymentUtility.isContentPaid(track),
  }));
  return {
    id,
    isAlbum: false,
    isPaidAlbum: false,
    title: (playlist.name ?? '').replace(`${alias?.moreFromPlaylist} `, ''),
    content: await Promise.all(content),
    musicRecommendations: playlist,
  };
}

/** Nothing for a key that the back end doesn't know. An item without the list around it is no answer. */
export async function readAudio(
  id: string,
  details: Partial<ContentDetailsReply> | undefined,
  alias: Alias,
): Promise<AudioPage | undefined> {
  const { content, recommendations } = details ?? {};
  const playlist = recommendations?.playlist;
  if (!content) return undefined;
  if (!playlist) throw new Error(`No list came with ${id}.`);
  return content.content ? albumPage(id, content, playlist, alias) : listPage(id, playlist, alias);
}

/** The track that a key names. One that it doesn't name, or that lies beyond the list, leaves the first. */
export function previewOf({ content }: Pick<AudioPage, 'content'>, key: string): number {
  const [letter, item, list] = key.replace('_ap', '').split('-');
  const id = letter === 'm' ? list : item;
  return Math.max(
    content.findIndex(({ _id }) => _id === id),
    0,
  );
}

/** What the card knew, until the list is here. */
function fromCard(id: string): AudioPage | undefined {
  const card = knownContent.find(decodeContentId(id).contentId);
  if (!card) return undefined;
  return {
    id,
    title: card.type === 'album' ? card.title : '',
    content: [{ ...card, shareId: id }],
    isAlbum: false,
    isPaidAlbum: false,
    isComing: true,
  };
}

export const audioPage = (id: string, alias: Alias): RecordQuery<AudioPage> => ({
  key: ['audio', id],
  async read() {
    const user = await storedUser();
    const details = await new SDKFactory().create('zemblo').getContentDetails(id, user?._id ?? '', 0, PAGE_SIZE);
    return readAudio(id, details, alias);
  },
  meanwhile: fromCard(id),
  forAll: true,
});
