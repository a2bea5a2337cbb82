/*
 * Shows one list in full as a vertical grid, under a title that also names the screen. The route's
 * id decides between three sources: the watch-later list, the list of what was begun, or a record
 * fetched by wholeList. The first two are drawn by their own components, the third by Playlist
 * with the route's press handlers. With nothing to draw, shapes or a Notice take the place.
 */
import { LinearGradientWidget } from '../component/UI/gradient/LinearGradientWidget';
import { ScreenHeader } from '../component/UI/header/ScreenHeader';
import { Notice } from '../component/UI/page/Notice';
import { useRecord } from '../core/data/useRecord';
import { useAlias } from '../core/hooks/ThemeHooks';
import { useContinueWatching } from '../core/lists/ContinueWatchingContext';
import { useWatchLater, wholeWatchLater } from '../core/lists/WatchLaterContext';
import { useAppNavigation, useRouteParams, useScreenTitle } from '../routes/navigation';
import { Playlist } from '../rows/Playlist';
import { GridShapes } from '../rows/shapes/GridShapes';
import { ContinueWatchingPlaylist, WatchLaterPlaylist } from '../rows/viewerLists/ViewerLists';
import { wholeList } from './queries';

/** The whole of one list: a row's, a genre's, a cast member's, or what the viewer has begun. */
export default function MorePlaylistScreen() {
  const navigation = useAppNavigation();
  const { id = '', onPress, onLongPress } = useRouteParams('browse');
  const begun = useContinueWatching(({ playlist }) => playlist);
  const kept = useWatchLater(({ playlist }) => playlist);
  const isKept = id === kept._id;
  // Two ways to match: by the '_cw' ending, which needs no loaded list, or by the id of the list
  // itself.
  const isBegun = id.endsWith('_cw') || id === begun._id;
  // The viewer's own lists are not fetched by id, and neither is a missing id.
  const loaded = useRecord(id && !isKept && !isBegun ? wholeList(id) : undefined);
  const visit = useRecord(isKept ? wholeWatchLater : undefined);
  // A begun list lands on loaded, which was given no record. Its state therefore must not bring up
  // the loading shapes, and isBegun is ruled out before they are drawn.
  const { state, again } = isKept ? visit : loaded;
  const alias = useAlias();

  const playlist = isKept ? kept : isBegun ? begun : loaded.data;
  // If the alias for moreFromPlaylist is 'More from' and begun.name is 'Watching', an id of 'x_cw'
  // gives 'More from Watching'. An id with neither ending gives false, and the title is the
  // playlist's name or nothing.
  const special = id.endsWith('_cw') ? begun.name : id.endsWith('_gp') && alias('genrePlaylist');
  const title = special ? `${alias('moreFromPlaylist')} ${special}`.trim() : (playlist?.name ?? '');
  useScreenTitle(title);
  const row = { navigation, vertical: true, visibleName: false };

  return (
    <LinearGradientWidget>
      <ScreenHeader title={title} />
      {playlist?.content?.length ? (
        isKept ? (
          <WatchLaterPlaylist {...row} />
        ) : isBegun ? (
          <ContinueWatchingPlaylist {...row} />
        ) : (
          <Playlist {...row} playlist={playlist} onPress={onPress} onLongPress={onLongPress} />
        )
      ) : id && !isBegun && state === 'loading' ? (
        <GridShapes />
      ) : (
        <Notice
          text="No Content Available"
          detail={isBegun ? 'What you begin to watch will be here.' : undefined}
          retry={state === 'failed' ? again : undefined}
          leadsHome
        />
      )}
    </LinearGradientWidget>
  );
}
