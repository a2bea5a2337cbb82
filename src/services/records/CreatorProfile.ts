/**
 * A creator with optional counts: `creator` and each part inside may be missing.
 */
export interface CreatorProfile {
  _id: string;
  name?: string;
  userName?: string;
  img?: string;
  description?: string;
  creator?: {
    subscribers?: { count?: number; subscriberIds?: string[] };
    videos?: { totalCount?: number };
  };
}
