/**
 * A guide channel carries its programmes in `videos`, each with its start and end as text.
 */
export interface EpgProgramme {
  _id: string;
  title: string;
  description?: string;
  startAt: string;
  endAt: string;
}

export interface EpgChannelRecord {
  _id: string;
  title: string;
  description?: string;
  logo?: string;
  /** IANA name. */
  timezone: string;
  playerUrl?: string;
  videos: EpgProgramme[];
}
