import { useNavigation } from '@react-navigation/native';
import { View } from 'react-native';
import type { Navigator } from '../../core/utilities/NavigationUtility';
import type { PlaylistRecord } from '../../services/records';
import { HomePlaylistsComponent } from '../firstRow/HomePlaylistsComponent';
import { Channel } from './Channel';
import { NoData } from './NoData';

interface Props {
  playlists: readonly PlaylistRecord[];
  activeChannelId?: string;
  homeChannelId?: string;
}

/** A channel on a screen of its own: its first playlist in large, the others as rows. */
export function HomeContent({ playlists, activeChannelId, homeChannelId }: Props) {
  const navigation = useNavigation() as Navigator;
  const [first, ...others] = playlists;
  if (!first) return <NoData />;
  return (
    <View>
      <HomePlaylistsComponent
        channelId={activeChannelId}
        homeChannelId={homeChannelId}
        firstPlaylist={first}
        overlayPlaylist={first}
        navigation={navigation}
      />
      <Channel playlists={others} navigation={navigation} />
    </View>
  );
}
