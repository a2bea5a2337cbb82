/*
 * Splits a channel's playlists in two: the first goes to FirstRowDisplay in a display chosen for
 * it, the rest go to Channel as rows. An empty list gives a Notice that can ask for the channel
 * again.
 */
import { View } from 'react-native';
import { PlatformUtility } from '../../base/PlatformUtility';
import { Notice } from '../../component/UI/page/Notice';
import { useThemeConfig } from '../../core/hooks/ThemeHooks';
import { useAppNavigation } from '../../routes/navigation';
import type { PlaylistRecord } from '../../services/records';
import type { FirstPlaylistProps } from '../firstRow/FirstPlaylistProps';
import { firstChannelPlaylistType } from '../firstRow/firstPlaylistType';
import { FirstRowDisplay } from '../firstRow/FirstRowDisplay';
import { Channel } from './Channel';

/** The first playlist of a channel's own screen. */
function HomePlaylistsComponent(props: FirstPlaylistProps) {
  const theme = useThemeConfig();
  // On desktop web this gives a TRAILER_CAROUSEL unless the theme's trailerCarousel is false or a
  // hero plays as VIDEO_CARDS.
  return <FirstRowDisplay {...props} type={firstChannelPlaylistType(props.firstPlaylist.type, theme, PlatformUtility)} />;
}

interface Props {
  playlists: readonly PlaylistRecord[];
  activeChannelId?: string;
  homeChannelId?: string;
  /** Asks for the channel again. */
  retry: () => unknown;
}

/** A channel on a screen of its own: its first playlist in large, the others as rows. */
export function HomeContent({ playlists, activeChannelId, homeChannelId, retry }: Props) {
  const navigation = useAppNavigation();
  // From [a, b, c] come a and [b, c]. From an empty list first is undefined, which the next line
  // catches; a single playlist leaves Channel an empty list.
  const [first, ...others] = playlists;
  if (!first) return <Notice persistent text="No Data Available" retry={retry} />;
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
