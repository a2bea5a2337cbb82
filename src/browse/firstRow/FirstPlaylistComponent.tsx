import { View } from 'react-native';
import { PlatformUtility } from '../../base/PlatformUtility';
import { useThemeConfig } from '../../core/hooks/ThemeHooks';
import { Playlist } from '../../rows/Playlist';
import type { FirstPlaylistProps } from './FirstPlaylistProps';
import { firstPlaylistType } from './firstPlaylistType';
import { FirstRowDisplay } from './FirstRowDisplay';

/** The first playlist of the home screen. */
export function FirstPlaylistComponent(props: FirstPlaylistProps) {
  const theme = useThemeConfig();
  const { firstPlaylist, navigation } = props;
  if (theme.velunorHeader && !PlatformUtility.isWeb()) {
    return (
      <View style={{ marginTop: -8 }}>
        <Playlist playlist={firstPlaylist} isHero isFirstPlaylist visibleName={false} navigation={navigation} />
      </View>
    );
  }
  return <FirstRowDisplay {...props} type={firstPlaylistType(firstPlaylist.type, theme, PlatformUtility)} />;
}
