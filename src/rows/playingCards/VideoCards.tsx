import type { PlaylistRecord } from '../../services/records';
import { PlayingCards } from './PlayingCards';

/** Plays the films themselves, as far as the viewer may see them. */
export const VideoCards = ({ playlist }: { playlist: PlaylistRecord }) => <PlayingCards playlist={playlist} />;
