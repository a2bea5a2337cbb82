/*
 * The buttons and the progress line from which a player is put together. They keep no state: each
 * reads what it shows from the player through useAudioPlayer, or from place, and sends presses
 * back to AudioPlayer, whose change then comes round as new values. Colour and size come from the
 * caller.
 */
import { StyleSheet, View } from 'react-native';
import { Icon } from '../component/UI/icon/Icon';
import { Slider } from '../component/UI/slider/Slider';
import { Spinner } from '../component/UI/spinner/Spinner';
import { Touchable } from '../component/UI/Touchable';
import { usePicked } from '../core/hooks/usePicked';
import { Text } from '../core/text/Text';
import { formatDuration } from '../core/utilities/formatDuration';
import { AudioPlayer, place, useAudioPlayer } from './AudioPlayer';

interface ControlProps {
  label: string;
  glyph: string;
  size: number;
  color: string;
  onPress: () => void;
  /** For a switch: whether it is on. */
  isOn?: boolean;
}

/** One button of a player. */
export function Control({ label, glyph, size, color, onPress, isOn }: ControlProps) {
  // Undefined and false differ: without isOn this is a plain button that claims no state, while
  // false is a switch that is off and says so to a screen reader.
  const state = isOn === undefined ? {} : { 'aria-pressed': isOn, accessibilityState: { selected: isOn } };
  return (
    <Touchable accessibilityLabel={label} {...state} onPress={onPress} style={styles.control}>
      <Icon iconType="MaterialCommunityIcons" iconName={glyph} size={size} color={color} />
      {isOn !== undefined && <View style={[styles.mark, { backgroundColor: isOn ? color : 'transparent' }]} />}
    </Touchable>
  );
}

interface Look {
  color: string;
  /** Of the button that plays; the others follow. */
  size: number;
}

/** Plays and pauses. While something has not come yet it turns, and still takes presses. */
export function PlayControl({ color, size }: Look) {
  // A failure counts as paused, so the button offers Play, and a press then calls setPaused(false)
  // even if the player's own paused was false.
  const { paused, isWaiting } = useAudioPlayer(({ paused, isWaiting, failure }) => ({ paused: paused || Boolean(failure), isWaiting }));
  // Nothing turns while paused, even if the track has not come: the play glyph shows instead.
  // While it turns, the label is Pause and a press pauses.
  const isTurning = isWaiting && !paused;
  return (
    <Touchable
      accessibilityLabel={paused ? 'Play' : 'Pause'}
      onPress={() => AudioPlayer.setPaused(!paused)}
      style={[styles.control, { minWidth: size, minHeight: size }]}
    >
      {isTurning ? (
        <Spinner visible color={color} size={size * 0.6} />
      ) : (
        <Icon iconType="MaterialCommunityIcons" iconName={paused ? 'play-circle' : 'pause-circle'} size={size} color={color} />
      )}
    </Touchable>
  );
}

/**
 * The methods of AudioPlayer are handed over uncalled here, so they must work without being called
 * on AudioPlayer.
 */
export function Controls({ color, size }: Look) {
  // With a size of 60 the outer glyphs are 27 and the skips 42. Their areas for the finger stay at
  // least 44 wide and high, by the control style.
  const small = size * 0.45;
  const large = size * 0.7;
  return (
    <View style={styles.controls}>
      <Control label="Back 15 seconds" glyph="rewind-15" size={small} color={color} onPress={AudioPlayer.rewind15} />
      <Control label="Previous" glyph="skip-previous" size={large} color={color} onPress={AudioPlayer.previous} />
      <PlayControl color={color} size={size} />
      <Control label="Next" glyph="skip-next" size={large} color={color} onPress={AudioPlayer.next} />
      <Control label="Forward 15 seconds" glyph="fast-forward-15" size={small} color={color} onPress={AudioPlayer.forward15} />
    </View>
  );
}

/** Speed, order and repeat. */
export function MoreControls({ color }: Pick<Look, 'color'>) {
  // Only a repeat of 'one' lights its switch; any other value shows as off.
  const { speed, shuffle, repeat } = useAudioPlayer(({ speed, shuffle, repeat }) => ({ speed, shuffle, repeat }));
  return (
    <>
      <Touchable accessibilityLabel={`Speed ${speed}x`} onPress={AudioPlayer.speed} style={styles.control}>
        <Text bold style={[styles.speed, { color }]}>{`${speed}x`}</Text>
      </Touchable>
      <Control
        label="Shuffle"
        isOn={shuffle}
        glyph={shuffle ? 'shuffle' : 'shuffle-disabled'}
        size={25}
        color={color}
        onPress={AudioPlayer.shuffle}
      />
      <Control
        label="Repeat this track"
        isOn={repeat === 'one'}
        glyph={repeat === 'one' ? 'repeat-once' : 'repeat'}
        size={25}
        color={color}
        onPress={AudioPlayer.toggleRepeat}
      />
    </>
  );
}

/**
 * An empty result becomes '00:00', so that neither time vanishes before a track has a length.
 */
const timeOf = (seconds: number) => formatDuration(seconds) || '00:00';

/** The only reader of the place: the rest of a player stands still while it moves. */
export function ProgressBar({
  color,
  beside,
}: Pick<Look, 'color'> & { /** The times stand left and right of the line, not under it. */ beside?: boolean }) {
  // Whole seconds are enough for the text and the line: 61.2 and 61.9 both give 61. Only the
  // position is rounded down; the duration goes on as it came.
  const { position, duration } = usePicked(place, ({ position, duration }) => ({ position: Math.floor(position), duration }));
  const elapsed = <Text style={[styles.time, { color }]}>{timeOf(position)}</Text>;
  const whole = <Text style={[styles.time, styles.end, { color }]}>{timeOf(duration)}</Text>;
  const slider = (
    <Slider
      label="Place in the track"
      value={position}
      max={duration}
      valueText={`${timeOf(position)} of ${timeOf(duration)}`}
      onChange={AudioPlayer.seek}
      color={color}
      style={beside && styles.fill}
    />
  );
  // The same three pieces in two layouts. Only in the row does the slider get the fill style, to
  // take the width that the times leave.
  return beside ? (
    <View style={styles.line}>
      {elapsed}
      {slider}
      {whole}
    </View>
  ) : (
    <View>
      {slider}
      <View style={styles.times}>
        {elapsed}
        {whole}
      </View>
    </View>
  );
}

/**
 * The mark is placed absolutely, so a glyph doesn't shift when its switch is turned on. Digits of
 * equal width and a least width keep the times from jittering as they count.
 */
const styles = StyleSheet.create({
  control: { minWidth: 44, minHeight: 44, alignItems: 'center', justifyContent: 'center' },
  mark: { position: 'absolute', bottom: 4, width: 4, height: 4, borderRadius: 2 },
  controls: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
  speed: { fontSize: 17 },
  line: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  fill: { flex: 1 },
  times: { flexDirection: 'row', justifyContent: 'space-between', marginTop: -8 },
  time: { minWidth: 44, fontSize: 13, fontVariant: ['tabular-nums'] },
  end: { textAlign: 'right' },
});
