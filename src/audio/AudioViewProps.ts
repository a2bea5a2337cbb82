import type { AudioItem } from './AudioPlayer';
import type { AudioPage } from './queries';

/** What both layouts of an audio page draw. */
export interface AudioViewProps {
  page: AudioPage;
  /** The track that the page opens on, and its place in the list. */
  preview: AudioItem;
  index: number;
  onTrackPress: (index: number) => void;
}
