import type { PlaylistRecord } from '../../services/records';
import { PlayingCards } from './PlayingCards';

/** Plays trailers only. */
export const TrailerCards = ({ playlist, loaded }: { playlist: PlaylistRecord; loaded?: (isLoaded: boolean) => void }) => (
  <PlayingCards playlist={playlist} loaded={loaded} trailers />
);
