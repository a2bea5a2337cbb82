import { StyleSheet, View } from 'react-native';
import { hexToHsl, readableOn, SMALL_TEXT_CONTRAST } from '../../base/colours';
import { useColorPalette } from '../../core/hooks/ThemeHooks';
import { Text } from '../../core/text/Text';
import { formatDuration } from '../../core/utilities/formatDuration';
import type { ContentRecord, PlaylistRecord } from '../../services/records';
import { GENRE_DOT } from '../card/detailLines';

interface Props {
  content: ContentRecord;
  playlist: PlaylistRecord;
  /** The words lie on the foot of the picture, which is dark under every theme. */
  onPicture?: boolean;
}

/** What the desktop's hero says about an item. */
export function ImageCarouselContent({ content, playlist, onPicture }: Props) {
  const { backgroundColor, textColor } = useColorPalette();
  const { title, seriesName, isNews, newsSummary, description, genres, videoMetadata } = content;
  // A little quieter than the title, on a dark ground as on a light one. A strong blue is dark, however bright it looks.
  const isDark = readableOn(backgroundColor, '#ffffff', SMALL_TEXT_CONTRAST) === '#ffffff';
  const color = onPicture ? '#e6e6e6' : hexToHsl(textColor, isDark ? 80 : 30);
  const small = onPicture ? 15 : 20;
  const lines = [
    { text: playlist.showDescription && (isNews ? newsSummary : description), size: onPicture ? 15 : 16, most: onPicture ? 2 : 5 },
    { text: playlist.showGenre && genres?.join(GENRE_DOT), size: small, most: onPicture ? 1 : 2 },
    { text: playlist.showTime && !isNews && formatDuration(videoMetadata?.duration), size: small, most: 1 },
  ];
  return (
    <View style={onPicture ? styles.over : styles.beside}>
      <Text bold numberOfLines={2} style={onPicture ? styles.titleOver : styles.title}>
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

const styles = StyleSheet.create({
  beside: { flex: 1, marginRight: 32, marginVertical: 24, gap: 16 },
  title: { fontSize: 32, marginBottom: 16 },
  // The arrows have their room on the right.
  over: { position: 'absolute', left: 24, right: 128, bottom: 20, gap: 6 },
  titleOver: { fontSize: 28, color: '#ffffff' },
});
