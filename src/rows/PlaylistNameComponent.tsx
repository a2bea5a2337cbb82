import { View } from 'react-native';
import { PlatformUtility } from '../base/PlatformUtility';
import { useIsDesktop } from '../core/form';
import { useColorPalette, useThemeConfig } from '../core/hooks/ThemeHooks';
import { headingBox, headingText } from '../core/text/headingProps';
import { Text } from '../core/text/Text';
import { TextUtility } from '../core/text/TextUtility';
import type { PlaylistRecord } from '../services/records';

interface Props {
  playlist: PlaylistRecord;
  visibleName?: boolean;
  isTrailerCarousel?: boolean;
  onPress?: () => void;
}

/** The title over a row. A list without items has none. */
export function PlaylistNameComponent({ playlist, visibleName, isTrailerCarousel, onPress }: Props) {
  const isDesktop = useIsDesktop();
  const { playlistConfiguration, leftSideGap, sidebar } = useThemeConfig();
  const { buttonTextColor } = useColorPalette();
  if (!visibleName || !playlist.content?.length) return null;

  const colour = isTrailerCarousel ? buttonTextColor : playlistConfiguration?.titleTextColor;
  const hasGap = isDesktop && leftSideGap && !sidebar;
  const title = playlist.name;
  return (
    <View
      {...headingBox('Playlist name', title)}
      style={{ width: '100%', paddingLeft: hasGap ? 40 : 0 }}
    >
      <Text
        {...headingText(2)}
        bold
        numberOfLines={2}
        onPress={onPress}
        style={[
          {
            width: '100%',
            fontSize: PlatformUtility.select(TextUtility.getFontSize(playlistConfiguration)),
            textTransform: TextUtility.getFontTransform(playlistConfiguration),
          },
          colour ? { color: colour } : undefined,
        ]}
      >
        {title}
      </Text>
    </View>
  );
}
