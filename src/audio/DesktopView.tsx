import { Pressable, StyleSheet, useWindowDimensions, View } from 'react-native';
import { measures } from '../core/form';
import { useTitleColour } from '../core/hooks/ThemeHooks';
import { Text } from '../core/text/Text';
import { useAudioPlayer } from './AudioPlayer';
import type { AudioViewProps } from './AudioViewProps';
import { Cover } from './Cover';
import { PlayButton, usePlayPress } from './PlayButton';
import { TrackList } from './TrackList';

/** What stands above and below the picture, down to the button, and the bar of the track that plays. */
const BESIDE = 340;

/** How large the picture is: its title and the button stay in sight under it, and the tracks can be read beside it. */
export function useCoverSize(): number {
  const { width, height } = useWindowDimensions();
  return Math.round(Math.min(480, Math.max(height - BESIDE, 96), height / 2, width / 3));
}

/** Under a small picture its title and the button need more than its width. */
const NARROWEST = 220;

/** An album or a list on a desktop: a large picture of what plays, or will, and the tracks beside it. */
export function DesktopView({ page, preview, index, onTrackPress }: AudioViewProps) {
  const color = useTitleColour();
  const playing = useAudioPlayer(({ current }) => current?._id);
  const size = useCoverSize();
  const side = Math.max(size, NARROWEST);
  const shown = page.content.find(({ _id }) => _id === playing) ?? preview;
  const play = () => onTrackPress(index);
  const { press } = usePlayPress(shown, play);
  return (
    <View style={styles.page}>
      <View style={[styles.panel, { width: side }]}>
        {/* The button below says it to everybody else. */}
        <Pressable accessible={false} tabIndex={-1} disabled={page.isComing} onPress={press}>
          <Cover key={shown._id} item={shown} size={size} />
        </Pressable>
        <View style={styles.text}>
          <Text bold numberOfLines={2} style={styles.track}>
            {shown.title}
          </Text>
          <PlayButton item={shown} isComing={page.isComing} play={play} />
          {shown.description ? (
            <Text quiet numberOfLines={3} style={styles.about}>
              {shown.description}
            </Text>
          ) : null}
        </View>
      </View>
      <TrackList
        page={page}
        onTrackPress={onTrackPress}
        beside={edge + side + across}
        style={styles.list}
        header={
          <Text bold isScreenTitle style={[styles.title, { color }]}>
            {page.title}
          </Text>
        }
      />
    </View>
  );
}

const { edge, across } = measures(true);
const styles = StyleSheet.create({
  page: { flex: 1, flexDirection: 'row', gap: across, paddingLeft: edge },
  panel: { gap: 24, paddingTop: 24 },
  text: { gap: 12 },
  track: { fontSize: 26 },
  about: { fontSize: 15, lineHeight: 22 },
  list: { flex: 1 },
  title: { fontSize: 22, paddingHorizontal: edge, paddingVertical: 24 },
});
