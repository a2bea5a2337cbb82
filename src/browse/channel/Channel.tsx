/*
 * Turns a channel's playlists into rows for LazyRows. channelRows decides which playlists show and
 * with what beside their cards; each survivor then gets a key, an expected height and a function
 * that draws it. The viewer's own lists share one row, and the others become a Playlist.
 */
import { useMemo } from 'react';
import { PlatformUtility } from '../../base/PlatformUtility';
import { useThemeConfig } from '../../core/hooks/ThemeHooks';
import type { Navigator } from '../../core/utilities/NavigationUtility';
import type { CardPress } from '../../rows/card/CardProps';
import { LazyRows, type LazyRow } from '../../rows/LazyRows';
import { Playlist } from '../../rows/Playlist';
import { rowHeight } from '../../rows/rowHeight';
import { useSliderWidth } from '../../rows/useSliderWidth';
import { ContinueWatchingPlaylist, WatchLaterPlaylist } from '../../rows/viewerLists/ViewerLists';
import type { PlaylistRecord } from '../../services/records';
import { channelRows, type ChannelRow } from './channelRows';

interface Props {
  playlists: readonly PlaylistRecord[];
  navigation: Navigator;
  vertical?: boolean;
  onPress?: CardPress | false;
}

/** The rows of a channel, one for each playlist that the theme wants to show. */
export function Channel({ playlists, navigation, vertical = false, onPress = false }: Props) {
  const theme = useThemeConfig();
  const sliderWidth = useSliderWidth();

  // Kept until an input changes by identity, so a caller that passes a new playlists array in each
  // render has the rows built again each time.
  const rows = useMemo<LazyRow[]>(() => {
    const draw = (row: ChannelRow) => {
      // One playlist whose id ends in '_cw' stands for both lists; its own content is not passed
      // on, as the two components get none.
      if (row.kind === 'viewerLists') {
        return (
          <>
            <ContinueWatchingPlaylist navigation={navigation} showProgressBar vertical={false} />
            <WatchLaterPlaylist navigation={navigation} vertical={false} />
          </>
        );
      }
      const { playlist, visibleName, showMore } = row;
      return (
        <Playlist
          playlist={playlist}
          navigation={navigation}
          visibleName={visibleName}
          showMore={showMore}
          vertical={vertical}
          onPress={onPress}
          isHero={playlist.type === 'hero'}
        />
      );
    };
    // The index counts the rows left after filtering. If the third of them has no _id, its key is
    // '2', and it changes when a row before it comes or goes.
    return channelRows(playlists, theme, PlatformUtility).map((row, index) => ({
      key: row.playlist._id || String(index),
      // The viewer's own lists are most often empty.
      height: row.kind === 'viewerLists' ? 0 : rowHeight(row.playlist, sliderWidth, theme),
      // Handed over as a function, so building the list creates no Playlist elements yet.
      draw: () => draw(row),
    }));
  }, [playlists, theme, sliderWidth, navigation, vertical, onPress]);

  return <LazyRows rows={rows} />;
}
