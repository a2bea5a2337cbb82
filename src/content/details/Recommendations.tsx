import { decodeContentId } from '../../core/utilities/contentKey';
import { useAppNavigation } from '../../routes/navigation';
import { Playlist } from '../../rows/Playlist';
import type { ContentDetailsReply, Season } from '../../services/records';
import { SeriesComponent } from '../series/SeriesComponent';

interface Props {
  visible: boolean;
  /** The key of the page. */
  contentId: string;
  recommendations?: Partial<ContentDetailsReply['recommendations']>;
  seasons: Season[];
  playlistId?: string;
  contentPlayable?: boolean;
  contentDownloadable?: boolean;
  showMore?: boolean;
  paymentCallback: () => void;
  seasonNumber?: number;
  handleSetSeason: (index: number) => void;
}

/** What to watch from here: the episodes of a series, or titles like the one that shows. */
export function Recommendations(props: Props) {
  const { visible, contentId, recommendations, showMore, playlistId = '', seasonNumber = 0, ...series } = props;
  const navigation = useAppNavigation();
  const { contentType, contentId: id = '' } = decodeContentId(contentId);
  if (!visible) return null;
  if (contentType === 'series') {
    return <SeriesComponent {...series} seriesId={id} playlistId={playlistId} seasonNumber={seasonNumber} />;
  }
  const playlist = recommendations?.playlist;
  if (!playlist?.content?.length || playlist.status !== 1) return null;
  return <Playlist playlist={playlist} showMore={showMore} navigation={navigation} selectedContentId={id} />;
}
