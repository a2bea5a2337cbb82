/*
 * Builds the lists of one viewer and those ranked over the whole catalogue. viewerList gives a
 * name and bare ids for a known list id, while watchLater and continueWatching give whole playlist
 * records with cards. Each call reads the library's state anew. The two rankings share one
 * function and differ only in the number they sort by.
 */
import type { ContentRecord, PlaylistRecord } from '../../src/services/records';
import type { Library } from './library';

/** Lists that the app knows by name: the viewer's own, and those that everybody's viewing makes. */
export function viewerList(library: Library, id: string): { _id: string; name: string; ids: string[] } | undefined {
  const { user } = library.viewer;
  // Without a user this stays empty, and the three personal lists below come out with no ids.
  const lists = user && library.state.listsOf(user._id);
  switch (id) {
    case 'watch_later':
      return { _id: id, name: 'My List', ids: lists?.watchLater.filter((title) => !library.state.find('content', title)?.isReel) ?? [] };
    case 'continue_watching':
      return { _id: id, name: 'Continue Watching', ids: lists?.continueWatching.map(({ videoId }) => videoId) ?? [] };
    case 'watch_history':
      return { _id: id, name: 'Watch History', ids: lists?.history ?? [] };
    case 'trending_id':
      return { _id: id, name: 'Trending', ids: mostWatched(library) };
    case 'most_searched_playlist_id':
      return { _id: id, name: 'Recommended Videos', ids: highestRated(library) };
    case 'most_search_id':
      return { _id: id, name: 'Most Searched', ids: library.state.records.mostSearched };
    default:
      return undefined;
  }
}

export function watchLater(library: Library, userId: string): PlaylistRecord {
  const { configuration } = library.state.records;
  const ids = library.state.listsOf(userId).watchLater;
  const content = library.cards(ids).filter(({ isReel }) => !isReel);
  // The order of the spreads matters: the configured defaults may replace the status, but not the
  // id, name or content that follow them.
  return { status: 1, ...configuration.defaultPlaylists?.watchLater, _id: 'watch_later', name: 'My List', content };
}

export function continueWatching(library: Library, userId: string): PlaylistRecord {
  const { configuration } = library.state.records;
  const content = library.state.listsOf(userId).continueWatching.flatMap((entry): ContentRecord[] => {
    const card = library.card(entry.videoId);
    if (!card) return [];
    const { videoId: _videoId, ...position } = entry;
    // A stored duration of 0 counts as unknown, so the card's own figures are tried next.
    const duration = entry.duration || card.videoMetadata?.duration || card.webhookResponse?.duration;
    const series = library.state.find('series', entry.seriesId);
    if (!series) return [{ ...card, ...position, duration }];
    const { title, horizontalThumbnail, verticalThumbnail, blurHash } = series;
    // An episode appears under its series' title and pictures, which therefore come after the
    // card's own.
    return [{ ...card, ...position, duration, title, seriesName: title, horizontalThumbnail, verticalThumbnail, blurHash }];
  });
  return {
    status: 1,
    ...configuration.defaultPlaylists?.continueWatching,
    _id: 'continue_watching',
    name: 'Continue Watching',
    content,
  };
}

export function mostWatched(library: Library): string[] {
  return ranked(library, (title) => title.videoviews ?? title.views ?? 0);
}

export function highestRated(library: Library): string[] {
  return ranked(library, (title) => title.totalRating ?? 0);
}

function ranked(library: Library, rank: (title: { videoviews?: number; views?: number; totalRating?: number }) => number): string[] {
  const { content, series } = library.state.records;
  const films = content.filter((item) => !library.parentOf(item._id) && !item.isReel && !item.isAudio && !item.isNews && !item.link);
  const titles = [...films.filter(({ type }) => (type ?? 'video') === 'video'), ...series.filter(({ isShortReel }) => !isShortReel)];
  // Both spreads above made a new array, so sorting leaves the records as they are. Equal ranks
  // keep their order, films before series.
  return titles
    .sort((a, b) => rank(b) - rank(a))
    .slice(0, 20)
    .map(({ _id }) => _id);
}
