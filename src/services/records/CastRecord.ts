/**
 * Someone listed in a content record's `casts`; only id and name are certain.
 */
export interface CastRecord {
  _id: string;
  name: string;
  image?: string;
  /** Goes before it. */
  thumbnail?: string;
  about?: string;
  designation?: string;
}
