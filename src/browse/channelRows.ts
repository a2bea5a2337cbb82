import type { createPlatformUtility } from '../base/PlatformUtility';
import type { PlaylistRecord, ThemeConfig } from '../services/records';

export type ChannelRow =
  /** What the viewer has begun, and what they keep for later. */
  | { kind: 'viewerLists'; playlist: PlaylistRecord }
  | { kind: 'playlist'; playlist: PlaylistRecord; visibleName: boolean; showMore: boolean };

type Choices = Pick<ThemeConfig, 'genrePlaylist' | 'creatorMode' | 'creatorPlaylist'>;
type Platform = Pick<ReturnType<typeof createPlatformUtility>, 'isDesktopWeb'>;

/** A row with more items than this offers its whole list. */
const FEW = 3;

const isCreators = ({ _id, type }: PlaylistRecord) => type === 'trending-creators' || _id === 'trending-creators';

/** The playlists of a channel that become rows, and what each row shows beside its cards. */
export function channelRows(playlists: readonly PlaylistRecord[], theme: Choices, platform: Platform): ChannelRow[] {
  const hasCreators = theme.creatorMode && theme.creatorPlaylist && !platform.isDesktopWeb();
  return playlists.flatMap((playlist): ChannelRow[] => {
    if (playlist._id?.endsWith('_cw')) return [{ kind: 'viewerLists', playlist }];
    if (playlist.type === 'genres' && !theme.genrePlaylist) return [];
    if (isCreators(playlist) && !hasCreators) return [];
    const isBanners = playlist.type === 'multiBannerAds';
    return [
      {
        kind: 'playlist',
        playlist,
        visibleName: !isBanners,
        showMore: !isBanners && !isCreators(playlist) && (playlist.content?.length ?? 0) > FEW,
      },
    ];
  });
}
