import { useNavigation } from '@react-navigation/native';
import { memo, useMemo } from 'react';
import { View } from 'react-native';
import { Spinnerr as Spinner } from '../../component/UI/spinner/Spinnerr';
import { useDimensionsContext } from '../../core/providers/DimensionsProvider';
import type { Navigator } from '../../core/utilities/NavigationUtility';
import type { PlaylistRecord } from '../../services/records';
import { Channel } from '../channel/Channel';
import { NoData } from '../channel/NoData';
import { FirstPlaylistComponent } from '../firstRow/FirstPlaylistComponent';

interface Props {
  channelId: string | undefined;
  playlists: readonly PlaylistRecord[];
  loading: boolean;
  /** The screen reaches up behind the phone's status bar. */
  isUnderStatusBar: boolean;
}

/** What home shows below its top bar. */
export const HomeBody = memo(function HomeBody({ channelId, playlists, loading, isUnderStatusBar }: Props) {
  const navigation = useNavigation() as Navigator;
  const { height = 0 } = useDimensionsContext() ?? {};
  const others = useMemo(() => playlists.slice(1), [playlists]);
  const [first] = playlists;

  if (loading) {
    return (
      <View style={{ alignSelf: 'center', marginTop: height / 2.5 }}>
        <Spinner visible />
      </View>
    );
  }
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
        <NoData />
      )}
    </View>
  );
});
