/*
 * Lays the large buttons over the middle of the picture and passes their presses to `playback`.
 * While the film runs or is paused there are three of them; once it has ended, a single replay
 * button takes their place.
 */
import { StyleSheet, View } from 'react-native';
import { PlayerButton } from './PlayerButton';
import { LEAP, type Playback } from './usePlayback';

/** Play and pause, with ten seconds back and ahead; at the end, the film once more. */
export function CentreControls({ playback }: { playback: Playback }) {
  // `toggle` serves for replay as well: at the end the film has been paused and set to 0, so going
  // on means starting over. `leap` stops at the film's edges: 10 seconds back from 4 lands on 0.
  const { isPaused, isWaiting, hasEnded, toggle, leap } = playback;
  return (
    <View pointerEvents="box-none" style={styles.row}>
      {!hasEnded && (
        <PlayerButton label="10 seconds back" iconType="MaterialIcons" iconName="replay-10" size={38} onPress={() => leap(-LEAP)} />
      )}
      <View style={[styles.centre, isWaiting && styles.hidden]}>
        {hasEnded ? (
          <PlayerButton label="Replay" iconType="Feather" iconName="rotate-cw" size={45} onPress={toggle} />
        ) : (
          <PlayerButton
            label={isPaused ? 'Play' : 'Pause'}
            iconType="Entypo"
            iconName={isPaused ? 'controller-play' : 'controller-paus'}
            size={60}
            onPress={toggle}
          />
        )}
      </View>
      {!hasEnded && (
        <PlayerButton label="10 seconds ahead" iconType="MaterialIcons" iconName="forward-10" size={38} onPress={() => leap(LEAP)} />
      )}
    </View>
  );
}

/**
 * `centre` has a fixed width and is hidden by opacity, so the side buttons don't shift when
 * waiting begins or ends.
 */
const styles = StyleSheet.create({
  row: { ...StyleSheet.absoluteFill, flexDirection: 'row', alignItems: 'center', justifyContent: 'center', gap: '14%' },
  centre: { width: 64, alignItems: 'center' },
  // The spinner stands there.
  hidden: { opacity: 0 },
});
