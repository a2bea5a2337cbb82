export interface GenreRecord {
  _id: string;
  name: string;
  thumbnail?: string;
  /** Stands in for it. */
  image?: string;
  /** Set by the app on the cards of the genre row. */
  isGenre?: boolean;
}
