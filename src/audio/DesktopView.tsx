import { Pressable, StyleSheet, useWindowDimensions, View } from 'react-native';
import { measures } from '../core/form';
import { useTitleColour } from '../core/hooks/ThemeHooks';
import { Text } from '../core/text/Text';
import { useAudioPlayer } from './AudioPlayer';
import type { AudioViewProps } from './AudioViewProps';
import { Cover } from './Cover';
import { PlayButton, usePlayPress } from './PlayButton';
import { TrackList } from './TrackList';

/** How large the picture is: the words and the button stay in sight under it, and the tracks can be read beside it. */
export function useCoverSize(): number {
  const { width, height } = useWindowDimensions();
  return Math.round(Math.min(480, height / 2, width / 3));
}

/** An album or a list on a desktop: a large picture of what plays, or will, and the tracks beside it. */
export function DesktopView({ page, preview, index, onTrackPress }: AudioViewProps) {
  const color = useTitleColour();
  const playing = useAudioPlayer(({ current }) => current?._id);
  const size = useCoverSize();
  const shown = page.content.find(({ _id }) => _id === playing) ?? preview;
  const play = () => onTrackPress(index);
  const { press } = usePlayPress(shown, play);
  return (
    <View style={styles.page}>
      <View style={[styles.panel, { width: size }]}>
        {/* The button below says it to everybody else. */}
        <Pressable accessible={false} tabIndex={-1} disabled={page.isComing} onPress={press}>
          <Cover key={shown._id} item={shown} size={size} />
        </Pressable>
        <View style={styles.text}>
          <Text bold numberOfLines={2} style={styles.track}>
            {shown.title}
          </Text>
          {shown.description ? (
            <Text quiet numberOfLines={3} style={styles.about}>
              {shown.description}
            </Text>
          ) : null}
          <PlayButton item={shown} isComing={page.isComing} play={play} />
        </View>
      </View>
      <TrackList
        page={page}
        onTrackPress={onTrackPress}
        beside={edge + size + across}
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
