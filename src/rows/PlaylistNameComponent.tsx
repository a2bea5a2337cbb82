import { View } from 'react-native';
import { PlatformUtility } from '../base/PlatformUtility';
import { useColorPalette, useThemeConfig, useTitleColour } from '../core/hooks/ThemeHooks';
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
  const { playlistConfiguration } = useThemeConfig();
  const { buttonTextColor } = useColorPalette();
  const titleColour = useTitleColour();
  if (!visibleName || !playlist.content?.length) return null;

  const title = playlist.name;
  return (
    <View {...headingBox('Playlist name', title)} style={{ width: '100%' }}>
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
          // Over a trailer the ground is the film.
          { color: isTrailerCarousel ? buttonTextColor : titleColour },
        ]}
      >
        {title}
      </Text>
    </View>
  );
}
