/*
 * Draws a channel from its playlists: the first goes to `FirstRowDisplay`, the rest pass through
 * `channelRows` and become entries for `LazyRows`, each with a key, a height, an outline and a
 * function that draws it. Theme, platform and slider width decide both which rows there are and
 * how high they are, so a change in one of them builds the list anew. Without a first playlist, a
 * page with a retry takes the place of everything.
 */
import { memo, useMemo } from 'react';
import { View } from 'react-native';
import { loadedPart } from '../component/UI/loadedScreen';
import { Notice } from '../component/UI/page/Notice';
import { usePlatform } from '../core/form';
import { useThemeConfig } from '../core/hooks/ThemeHooks';
import { useDimensionsContext } from '../core/providers/DimensionsProvider';
import { useAppNavigation } from '../routes/navigation';
import { LazyRows, type LazyRow } from '../rows/LazyRows';
import { Playlist } from '../rows/Playlist';
import { rowHeight } from '../rows/rowHeight';
import { RowOutline } from '../rows/shapes/RowOutline';
import { useRowOutline } from '../rows/shapes/useRowOutline';
import { useSliderWidth } from '../rows/useSliderWidth';
import { ContinueWatchingPlaylist, WatchLaterPlaylist } from '../rows/viewerLists/ViewerLists';
import type { PlaylistRecord } from '../services/records';
import { channelRows } from './channelRows';
import { firstChannelPlaylistType, firstPlaylistType } from './firstRow/firstPlaylistType';
import { FirstRowDisplay } from './firstRow/FirstRowDisplay';

/**
 * The page comes through a dynamic import. The notice handed along takes the same `retry`, so the
 * viewer can ask again from either.
 */
const NothingHere = loadedPart(
  () => import('./home/NothingHere'),
  ({ retry }: Pick<Props, 'retry'>) => <Notice persistent text="No Data Available" retry={retry} />,
);

interface Props {
  playlists: readonly PlaylistRecord[];
  /** Home shows its first playlist differently from a channel with a screen of its own. */
  isHome?: boolean;
  /** The screen reaches up behind the phone's status bar. */
  isUnderStatusBar?: boolean;
  /** Asks for the rows again. */
  retry: () => unknown;
}

/** A channel: its first playlist in large, the others as rows. */
export const ChannelBody = memo(function ChannelBody({ playlists, isHome = false, isUnderStatusBar = false, retry }: Props) {
  const navigation = useAppNavigation();
  const theme = useThemeConfig();
  const platform = usePlatform();
  const sliderWidth = useSliderWidth();
  const { height = 0 } = useDimensionsContext() ?? {};
  const outline = useRowOutline();
  const [first] = playlists;

  // Built before the early return below, because hooks must run in the same order in every
  // drawing. An empty channel just gives an empty list here. A row without a visible name gets no
  // outline.
  const rows = useMemo<LazyRow[]>(
    () =>
      channelRows(playlists.slice(1), theme, platform).map((row, index) => ({
        key: row.playlist._id || String(index),
        // The viewer's own lists are most often empty.
        height: row.kind === 'viewerLists' ? 0 : rowHeight(row.playlist, sliderWidth, theme),
        shape: row.kind === 'playlist' && row.visibleName && <RowOutline {...outline(row.playlist)} />,
        // A function, so that building the list creates no playlists yet. One `viewerLists` row
        // stands for two lists, continue watching and watch later.
        draw: () =>
          row.kind === 'viewerLists' ? (
            <>
              <ContinueWatchingPlaylist navigation={navigation} showProgressBar vertical={false} />
              <WatchLaterPlaylist navigation={navigation} vertical={false} />
            </>
          ) : (
            <Playlist
              playlist={row.playlist}
              navigation={navigation}
              visibleName={row.visibleName}
              showMore={row.showMore}
              isHero={row.playlist.type === 'hero'}
            />
          ),
      })),
    [playlists, theme, platform, sliderWidth, navigation, outline],
  );

  // Only an empty `playlists` leads here; a single playlist is drawn in large with no rows below.
  if (!first) return <NothingHere retry={retry} />;
  // Both take the same arguments, so only the choice of function sets home apart.
  const typeOf = isHome ? firstPlaylistType : firstChannelPlaylistType;
  return (
    <View style={{ minHeight: isHome ? height - 270 : 0, marginTop: isUnderStatusBar ? 6 : 0 }}>
      <FirstRowDisplay type={typeOf(first.type, theme, platform)} playlist={first} navigation={navigation} />
      <View style={{ marginTop: isUnderStatusBar ? 8 : 0 }}>
        <LazyRows rows={rows} />
      </View>
    </View>
  );
});
