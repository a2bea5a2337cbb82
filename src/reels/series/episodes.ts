import type { ContentRecord } from '../../services/records';

/** From the first to the last; what has no number comes after them, as it came. */
export const inOrder = (episodes: readonly ContentRecord[]) =>
  [...episodes].sort((a, b) => (a.shortReelEpisodeNo ?? Infinity) - (b.shortReelEpisodeNo ?? Infinity) || 0);

const rendition = (height: number) => `/hls/${height}p/${height}p-plain.m3u8`;

/** What a viewer may choose. With the first one the player chooses, as the connection allows. */
export const QUALITIES = [
  { label: 'Auto', path: '/hls/playlist-plain.m3u8' },
  { label: '1080p', path: rendition(1080) },
  { label: '720p', path: rendition(720) },
  { label: '480p', path: rendition(480) },
  { label: '360p', path: rendition(360) },
] as const;

export const SPEEDS = [0.5, 0.75, 1, 1.25, 1.5] as const;

/** The stream of an episode in one of the qualities; nothing when the viewer may not see it. */
export function streamOf({ webhookResponse }: Pick<ContentRecord, 'webhookResponse'>, quality: number): string | undefined {
  const address = webhookResponse?.accessUrl;
  return address && address.split('/hls')[0] + QUALITIES[quality]!.path;
}

export interface EpisodeRange {
  from: number;
  to: number;
}
const A_TAB = 20;

/** The tabs over a long list: 45 episodes are 1-20, 21-40 and 41-45. */
export const rangesOf = (count: number): EpisodeRange[] =>
  Array.from({ length: Math.ceil(count / A_TAB) }, (_none, tab) => ({
    from: tab * A_TAB + 1,
    to: Math.min((tab + 1) * A_TAB, count),
  }));

/** The tab that an episode stands under, both counted from 0. */
export const rangeAt = (index: number) => Math.floor(index / A_TAB);

const twoDigits = (value: number) => String(value).padStart(2, '0');
/** Minutes within the hour, and seconds: "01:15". */
export const clock = (seconds: number) => `${twoDigits(Math.floor(seconds / 60) % 60)}:${twoDigits(Math.floor(seconds) % 60)}`;

/** What is sent to a friend. */
export function episodeMessage({ url, name }: { url: string; name: string }, id: string) {
  const link = `${url.replace(/\/+$/, '')}/shorts-reels/${id}`;
  return {
    title: `Enjoy Exclusive *${name}* Originals With Popular Movies, Web-Series & Songs.\r\n`,
    message: ` ${link} \r\n\n Enjoy Exclusive *${name}* Originals With Popular Movies, Web-Series, reels, & Songs.`,
    url: link,
  };
}
