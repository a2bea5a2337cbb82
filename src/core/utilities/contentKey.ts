/** The kinds of a plain key. An episode has a form of its own. */
const LETTERS = { video: 'v', series: 's', trailer: 't', audio: 'a', album: 'm', book: 'b' } as const;

export type ContentKind = keyof typeof LETTERS;

/** Kinds that a screen tells apart when it reads a key. To it, songs, albums and books are like videos. */
export type DecodedKind = 'episode' | 'video' | 'series' | 'trailer';

const DECODED = new Map<string, DecodedKind>(Object.entries({ e: 'episode', v: 'video', s: 'series', t: 'trailer' }));

/**
 * The one text under which an item travels between screens, addresses and the content service: its kind,
 * its id and the list that it was opened from.
 */
export const getContentId = (id: string, kind: ContentKind, playlistId: string) => [LETTERS[kind], id, playlistId].join('-');

export const getEpisodeContentId = (id: string, seasonId: string, seriesId: string, playlistId: string) =>
  ['e', id, seasonId, seriesId, playlistId].join('-');

export const getContentTypeFromId = (letter: string): DecodedKind => DECODED.get(letter) ?? 'video';

/** For an episode, `playlistId` is its season's id. */
export function decodeContentId(key: string) {
  const [letter = '', contentId, playlistId] = key.split('-');
  return { contentType: getContentTypeFromId(letter), contentId, playlistId };
}
