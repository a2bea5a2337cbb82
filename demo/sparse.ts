import { seed } from './catalogue';
import type { Seed } from './seed';

/** What a back end may leave out of its records, wherever it stands in them. */
const OPTIONAL = new Set(
  [
    'ageRating attachments blurHash casts creatorDetails genres horizontalPreviewThumbnails polls reelViews releaseDate',
    'seriesName totalDuration totalRating trailer userInfo verticalPreviewThumbnails verticalThumbnail videoMetadata videoviews views',
    'delay numberOfCardsForApp numberOfCardsForWeb showDescription showGenre showHorizontal showName showTime',
    'about appUrl customShareMessage designation image img newsSummary showTitle userName',
  ].flatMap((names) => names.split(' ')),
);

type Json = Record<string, unknown>;
const isRecord = (value: unknown): value is Json => typeof value === 'object' && value !== null && !Array.isArray(value);
const idsOf = (items: unknown) => (Array.isArray(items) ? items.map((item) => (isRecord(item) ? item._id : item)) : items);

/** For `JSON.stringify`: gives each member of an answer in the other form that it may have, or not at all. */
function sparsely(this: Json, name: string, value: unknown) {
  if (OPTIONAL.has(name)) return undefined;
  // Comments name their author so; users have an address.
  if (name === 'username' && '_id' in this && !('message' in this)) return undefined;
  if (name === 'recommendations' && isRecord(value) && isRecord(value.playlist)) {
    const { content, ...playlist } = value.playlist;
    return { ...value, playlist: { ...playlist, videos: content } };
  }
  return name === 'videos' && 'seasons' in this ? idsOf(value) : value;
}

/** The catalogue of a customer who has named the app, its colours and who takes the money, and left all else as it was. */
function barely(): Seed {
  const records = seed();
  const { _id, videoAppId, appName, gatewayName, internationalGatewayName, theme } = records.configuration;
  return {
    ...records,
    configuration: { _id, videoAppId, appName, gatewayName, internationalGatewayName, theme: { palette: theme?.palette } },
  };
}

/** A second customer, whose back end tells as little as it may. */
export const sparse = { seed: barely, replacer: sparsely };
