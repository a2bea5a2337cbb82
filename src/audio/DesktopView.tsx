import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { readableOn } from '../base/colours';
import { useColorPalette, useThemeConfig } from '../core/hooks/ThemeHooks';
import { Text } from '../core/text/Text';
import { useAudioPlayer } from './AudioPlayer';
import type { AudioViewProps } from './AudioViewProps';
import { Cover } from './Cover';
import { PlayButton } from './PlayButton';
import { TrackList } from './TrackList';

/** An album or a list on a desktop: a large picture of what plays, or will, and the tracks beside it. */
export function DesktopView({ page, preview, index, onTrackPress }: AudioViewProps) {
  const { playlistConfiguration } = useThemeConfig();
  const { textColor, backgroundColor } = useColorPalette();
  const playing = useAudioPlayer(({ current }) => current?._id);
  // The words and the button stay in sight under it.
  const size = Math.min(480, useWindowDimensions().height * 0.5);
  const shown = page.content.find(({ _id }) => _id === playing) ?? preview;
  return (
    <View style={styles.page}>
      <View style={[styles.panel, { width: size }]}>
        <Cover key={shown._id} item={shown} size={size} />
        <View style={styles.text}>
          <Text bold numberOfLines={2} style={styles.track}>
            {shown.title}
          </Text>
          {shown.description ? (
            <Text numberOfLines={3} style={styles.about}>
              {shown.description}
            </Text>
          ) : null}
          <PlayButton item={shown} isComing={page.isComing} play={() => onTrackPress(index)} />
        </View>
      </View>
      <TrackList
        page={page}
        onTrackPress={onTrackPress}
        style={styles.list}
        header={
          <Text
            bold
            accessibilityRole="header"
            style={[styles.title, { color: readableOn(backgroundColor, playlistConfiguration?.titleTextColor || textColor) }]}
          >
            {page.title}
          </Text>
        }
      />
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, flexDirection: 'row', width: '100%', maxWidth: 1500, alignSelf: 'center', gap: 24, paddingHorizontal: 24 },
  panel: { gap: 24, paddingTop: 24 },
  text: { gap: 12 },
  track: { fontSize: 26 },
  about: { fontSize: 15, lineHeight: 22, opacity: 0.8 },
  list: { flex: 1 },
  title: { fontSize: 22, paddingHorizontal: 16, paddingVertical: 24 },
});
