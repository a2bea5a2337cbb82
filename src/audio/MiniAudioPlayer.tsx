/*
 * Draws the bar of the current track and ties the player to the life of the app: unmounting resets
 * it, and the space key toggles pause. The bar reads the track from the player's store and sends
 * presses back to AudioPlayer, while the progress line follows the separate place store. A wide
 * window gets all controls in three columns, a narrow one play, close and, after a failure, next.
 */
import { useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import { readableOn, SMALL_TEXT_CONTRAST } from '../base/colours';
import { Touchable } from '../component/UI/Touchable';
import { useColorPalette } from '../core/hooks/ThemeHooks';
import { useHasSide } from '../core/hooks/useHasSide';
import { usePicked } from '../core/hooks/usePicked';
import { spaceKey } from '../platform/spaceKey';
import { AudioPlayer, place, useAudioPlayer } from './AudioPlayer';
import { Control, Controls, MoreControls, PlayControl, ProgressBar } from './controls';
import { Cover } from './Cover';
import { NowText } from './NowText';

/** What plays, at the foot of the app: a line that opens the full view, or, in a wide window, everything in reach. */
export default function MiniAudioPlayer() {
  const { current, nowPlaying, failure } = useAudioPlayer(({ current, nowPlaying, failure }) => ({ current, nowPlaying, failure }));
  const { primaryColor, textColor } = useColorPalette();
  // When the whole app is taken down, its sound goes too.
  useEffect(() => AudioPlayer.reset, []);
  // The paused state is read when the key is pressed, not when the effect runs, so the empty
  // dependency list leaves nothing stale. What listen returns serves as the effect's cleanup.
  useEffect(() => spaceKey.listen(() => AudioPlayer.setPaused(!AudioPlayer.get().paused)), []);
  const isWide = useHasSide();
  // The full view replaces the bar in a narrow window. This return has to stay below the hooks
  // above, which keep working while nothing is drawn, so the space key still answers under the
  // full view.
  if (!current || (nowPlaying && !isWide)) return null;

  const color = readableOn(primaryColor, textColor, SMALL_TEXT_CONTRAST);
  const close = <Control label="Close the player" glyph="close" size={26} color={color} onPress={AudioPlayer.reset} />;
  return (
    <View role="region" aria-label="Now playing" style={[styles.bar, isWide && styles.wide, { backgroundColor: primaryColor }]}>
      <Touchable
        accessibilityLabel={`Show ${current.title}`}
        onPress={() => AudioPlayer.openCurrentPlaying(!isWide)}
        style={[styles.track, isWide && styles.side]}
      >
        <Cover item={current} size={isWide ? 56 : 44} />
        <NowText color={color} />
      </Touchable>
      {isWide ? (
        <>
          <View style={styles.middle}>
            <View style={styles.controls}>
              <Controls color={color} size={44} />
            </View>
            <ProgressBar beside color={color} />
          </View>
          <View style={[styles.side, styles.more]}>
            <MoreControls color={color} />
            {close}
          </View>
        </>
      ) : (
        <>
          <PlayControl color={color} size={34} />
          {failure ? <Control label="Next" glyph="skip-next" size={30} color={color} onPress={AudioPlayer.next} /> : null}
          {close}
          <ProgressLine color={color} />
        </>
      )}
    </View>
  );
}

/** How far the track is, as a hair's breadth along the edge. */
function ProgressLine({ color }: { color: string }) {
  // Rounded to half percents, so small moves leave the picked value as it was: 50 of 180 seconds
  // gives 55.6, rounded to 56, halved to 28. An unknown or zero duration gives 0 instead of a
  // division by zero.
  const share = usePicked(place, ({ position, duration }) => (duration ? Math.round((position / duration) * 200) / 2 : 0));
  return <View style={[styles.progress, { width: `${share}%`, backgroundColor: color }]} />;
}

const styles = StyleSheet.create({
  bar: { height: 64, flexDirection: 'row', alignItems: 'center', paddingLeft: 12, paddingRight: 4 },
  wide: { height: 96, paddingHorizontal: 24, gap: 24 },
  track: { flex: 1, height: '100%', flexDirection: 'row', alignItems: 'center', gap: 12 },
  side: { flex: 1 },
  middle: { flex: 2, maxWidth: 640 },
  controls: { width: 280, alignSelf: 'center' },
  more: { flexDirection: 'row', alignItems: 'center', justifyContent: 'flex-end', gap: 4 },
  progress: { position: 'absolute', left: 0, top: 0, height: 2 },
});
