/*
 * Decides by the kind in the page's key what follows the banner: a series gets its seasons and
 * episodes, anything else a row of recommended titles.
 */
import { decodeContentId } from '../../core/utilities/contentKey';
import { useAppNavigation } from '../../routes/navigation';
import { Playlist } from '../../rows/Playlist';
import type { ContentDetailsReply, Season } from '../../services/records';
import { SeriesComponent } from '../series/SeriesComponent';

interface Props {
  /** The key of the page. */
  contentId: string;
  recommendations?: Partial<ContentDetailsReply['recommendations']>;
  seasons: Season[];
  playlistId?: string;
  contentPlayable?: boolean;
  contentDownloadable?: boolean;
  paymentCallback: () => void;
  seasonNumber?: number;
  handleSetSeason: (index: number) => void;
}

/** What to watch from here: the episodes of a series, or titles like the one that shows. */
export function Recommendations(props: Props) {
  // `series` gathers the props left over, such as the seasons and callbacks, which go to
  // `SeriesComponent` unchanged.
  const { contentId, recommendations, playlistId = '', seasonNumber = 0, ...series } = props;
  const navigation = useAppNavigation();
  // The key carries both kind and id; the children are given the decoded id, not the key.
  const { contentType, contentId: id = '' } = decodeContentId(contentId);
  if (contentType === 'series') {
    return <SeriesComponent {...series} seriesId={id} playlistId={playlistId} seasonNumber={seasonNumber} />;
  }
  const playlist = recommendations?.playlist;
  // A playlist that is missing, empty or of another status leaves no trace on the page.
  if (!playlist?.content?.length || playlist.status !== 1) return null;
  return <Playlist showMore playlist={playlist} navigation={navigation} selectedContentId={id} />;
}
