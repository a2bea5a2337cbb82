import { LinearGradientWidget } from '../component/UI/gradient/LinearGradientWidget';
import { ScreenHeader } from '../component/UI/header/ScreenHeader';
import { Notice } from '../component/UI/page/Notice';
import { useRecord } from '../core/data/useRecord';
import { useAlias } from '../core/hooks/ThemeHooks';
import { useContinueWatching } from '../core/lists/ContinueWatchingContext';
import { useAppNavigation, useRouteParams, useScreenTitle } from '../routes/navigation';
import { Playlist } from '../rows/Playlist';
import { GridShapes } from '../rows/shapes/GridShapes';
import { ContinueWatchingPlaylist } from '../rows/viewerLists/ViewerLists';
import { wholeList } from './queries';

/** The whole of one list: a row's, a genre's, a cast member's, or what the viewer has begun. */
export default function MorePlaylistScreen() {
  const navigation = useAppNavigation();
  const { id = '', onPress, onLongPress } = useRouteParams('browse');
  const isBegun = id.endsWith('_cw');
  const begun = useContinueWatching(({ playlist }) => playlist);
  const { data: playlist, state, again } = useRecord(id && !isBegun ? wholeList(id) : undefined);
  const alias = useAlias();

  const special = isBegun ? begun.name : id.endsWith('_gp') && alias('genrePlaylist');
  const title = special ? `${alias('moreFromPlaylist')} ${special}`.trim() : (playlist?.name ?? '');
  useScreenTitle(title);
  const row = { navigation, vertical: true, visibleName: false };

  return (
    <LinearGradientWidget>
      <ScreenHeader title={title} />
      {isBegun && begun.content.length > 0 ? (
        <ContinueWatchingPlaylist {...row} />
      ) : playlist?.content?.length ? (
        <Playlist {...row} playlist={playlist} onPress={onPress} onLongPress={onLongPress} />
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
