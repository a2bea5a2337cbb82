/*
 * Loads the genres once and keeps them on the class, so every instance shares them. The same list
 * can be had as a playlist row for display.
 */
import { SDK } from '../base/SDK';
import type { GenreRecord, PlaylistRecord } from '../records';
import { genre } from '../records/playlists';
import { list } from '../records/readers';

export class Genre extends SDK {
  /** Genres hardly ever change: one answer serves the whole run. */
  static genres: GenreRecord[] | undefined;

  constructor() {
    super('genres');
  }

  async getGenre(): Promise<GenreRecord[]> {
    if (Genre.genres) return Genre.genres;
    try {
      const genres = await this.read({}, list(genre));
      // Only a real list is kept; after any other answer or a failure the next call asks again.
      if (Array.isArray(genres)) Genre.genres = genres;
      return Genre.genres ?? [];
    } catch (error) {
      console.error('error while loading genre', error);
      throw error;
    }
  }

  async getGenrePlaylist(): Promise<PlaylistRecord> {
    // getGenre passes failures on, but here one leaves a row without content instead of an error.
    const genres = await this.getGenre().catch((error) => {
      console.error('Err while getting genre playlist', error);
      return [];
    });
    return {
      _id: 'genre_playlist_id',
      name: 'Genres',
      showHorizontal: true,
      numberOfCardsForWeb: 6,
      numberOfCardsForApp: 3,
      content: genres.map((genre) => ({ ...genre, title: genre.name, isGenre: true })),
    };
  }
}
