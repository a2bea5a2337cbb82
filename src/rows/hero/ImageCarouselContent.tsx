import { View } from 'react-native';
import { BgColorTool, hexToHsl } from '../../base/colours';
import { useColorPalette } from '../../core/hooks/ThemeHooks';
import { Text } from '../../core/text/Text';
import { formatDuration } from '../../core/utilities/formatDuration';
import type { ContentRecord, PlaylistRecord } from '../../services/records';
import { GENRE_DOT } from '../card/detailLines';

/** What the desktop's hero says about an item. */
export function ImageCarouselContent({ content, playlist }: { content: ContentRecord; playlist: PlaylistRecord }) {
  const { backgroundColor, textColor } = useColorPalette();
  const { title, seriesName, isNews, newsSummary, description, genres, videoMetadata } = content;
  // A little quieter than the title, on a dark ground as on a light one.
  const color = hexToHsl(textColor, BgColorTool(backgroundColor) === '#000000' ? 30 : 80);
  const lines = [
    { text: playlist.showDescription && (isNews ? newsSummary : description), size: 16, most: 5 },
    { text: playlist.showGenre && genres?.join(GENRE_DOT), size: 20, most: 2 },
    { text: playlist.showTime && !isNews && formatDuration(videoMetadata?.duration), size: 20, most: 1 },
  ];
  return (
    <View style={{ flex: 1, marginLeft: 72, marginRight: 32, marginVertical: 24, gap: 16 }}>
      <Text bold numberOfLines={2} style={{ fontSize: 32, marginBottom: 16 }}>
        {title || seriesName}
      </Text>
      {lines.map(({ text, size, most }) =>
        text ? (
          <Text key={text} numberOfLines={most} style={{ fontSize: size, lineHeight: size * 1.5, color }}>
            {text}
          </Text>
        ) : null,
      )}
    </View>
  );
}
