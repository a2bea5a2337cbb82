/*
 * Draws shapes while the rows load, then the first playlist in its own display with the others
 * below it as a Channel, or a Notice with retry when there are none. It is memoized, so it renders
 * again when a prop or a context that it reads changes.
 */
import { memo, useMemo } from 'react';
import { View } from 'react-native';
import { Notice } from '../../component/UI/page/Notice';
import { useDimensionsContext } from '../../core/providers/DimensionsProvider';
import { useAppNavigation } from '../../routes/navigation';
import type { PlaylistRecord } from '../../services/records';
import { Channel } from '../channel/Channel';
import { FirstPlaylistComponent } from '../firstRow/FirstPlaylistComponent';
import { RowShapes } from './RowShapes';

interface Props {
  channelId: string | undefined;
  playlists: readonly PlaylistRecord[];
  loading: boolean;
  /** Asks for the rows again. */
  retry: () => unknown;
  /** The screen reaches up behind the phone's status bar. */
  isUnderStatusBar: boolean;
}

/** What home shows below its top bar. */
export const HomeBody = memo(function HomeBody({ channelId, playlists, loading, retry, isUnderStatusBar }: Props) {
  const navigation = useAppNavigation();
  const { height = 0 } = useDimensionsContext() ?? {};
  // Channel builds its rows anew whenever this array's identity changes, so a bare slice in each
  // render would undo its useMemo.
  const others = useMemo(() => playlists.slice(1), [playlists]);
  const [first] = playlists;

  // Stands below the hooks, which must run whether or not the rows are loading.
  if (loading) return <RowShapes />;
  return (
    <View style={{ minHeight: height - 270, marginTop: isUnderStatusBar ? 6 : 0 }}>
      {first ? (
        <>
          <FirstPlaylistComponent
            channelId={channelId}
            homeChannelId={channelId}
            firstPlaylist={first}
            overlayPlaylist={first}
            navigation={navigation}
          />
          <View style={{ marginTop: isUnderStatusBar ? 8 : 0 }}>
            <Channel key={channelId} playlists={others} navigation={navigation} />
          </View>
        </>
      ) : (
        <Notice persistent text="No Data Available" retry={retry} />
      )}
    </View>
  );
});
