import { View } from 'react-native';
import { Contained } from '../../component/UI/Contained';
import { Notice } from '../../component/UI/page/Notice';
import { useAppNavigation } from '../../routes/navigation';
import type { PlaylistRecord } from '../../services/records';
import { HomePlaylistsComponent } from '../firstRow/HomePlaylistsComponent';
import { Channel } from './Channel';

interface Props {
  playlists: readonly PlaylistRecord[];
  activeChannelId?: string;
  homeChannelId?: string;
  /** Asks for the channel again. */
  retry: () => void;
}

/** A channel on a screen of its own: its first playlist in large, the others as rows. */
export function HomeContent({ playlists, activeChannelId, homeChannelId, retry }: Props) {
  const navigation = useAppNavigation();
  const [first, ...others] = playlists;
  if (!first) return <Notice persistent text="No Data Available" retry={retry} />;
  return (
    <View>
      <Contained of={first}>
        <HomePlaylistsComponent
          channelId={activeChannelId}
          homeChannelId={homeChannelId}
          firstPlaylist={first}
          overlayPlaylist={first}
          navigation={navigation}
        />
      </Contained>
      <Channel playlists={others} navigation={navigation} />
    </View>
  );
}
