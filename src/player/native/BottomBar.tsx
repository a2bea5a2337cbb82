/*
 * Draws the strip at the foot of the picture: play, mute, repeat, the time, the speed menu and the
 * slider for the place in the film. What the film does is held in `playback`; the state kept here
 * is whether the menu is open and what one drag of the slider needs. A drag pauses the film at its
 * first move and shows the finger's place as the time. Letting go seeks there, and the film goes
 * on if it ran before. The menu sets the speed through the same `playback` and asks the bar to
 * close it.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Icon } from '../../component/UI/icon/Icon';
import { useClosedByBack } from '../../component/UI/modal/useClosedByBack';
import { Slider } from '../../component/UI/slider/Slider';
import { Touchable } from '../../component/UI/Touchable';
import { useEdges } from '../../core/hooks/edges';
import { Text } from '../../core/text/Text';
import { PlayerButton } from './PlayerButton';
import { secondsToMS } from './secondsToMS';
import type { Playback } from './usePlayback';

/**
 * Each number serves as list key and is compared with the current speed by `===`, so there must be
 * no duplicates, and a speed set from elsewhere that is not in the list leaves no choice checked.
 */
const SPEEDS = [0.5, 1, 1.25, 1.5, 2];
const speedText = (speed: number) => `${speed}x`;

interface Props {
  playback: Playback;
  /** The viewer is at it: the controls must stay. */
  onUse: () => void;
}

/** Where the film is, and how it is played. */
export function BottomBar({ playback, onUse }: Props) {
  const { isPaused, position, duration, muted, loops, toggle, setMuted, setLoops } = playback;
  // A phone that lies down has its camera at one side, and the film goes on beside it.
  const { left, right } = useEdges();
  const [isMenuOpen, setIsMenuOpen] = useState(false);
  // Seconds under the finger, undefined while nobody slides. The check is against undefined and
  // not for a falsy value, because 0, the very beginning, is a place too.
  const [slid, setSlid] = useState<number>();
  // Whether the film ran when the drag began. `isPaused` cannot tell that on release: it turns
  // true once the film reports the pause that the drag asked for.
  const [wasPlaying, setWasPlaying] = useState(false);
  // During a drag the time follows the finger and not the film: 75 of 600 seconds reads "01:15 /
  // 10:00".
  const time = `${secondsToMS(slid ?? position)} / ${secondsToMS(duration)}`;

  const slide = (to: number) => {
    // Just the first move of a drag may note the state. A later one would note the drag's own
    // pause, and the film would stay still after release.
    if (slid === undefined) {
      setWasPlaying(!isPaused);
      playback.pause();
    }
    setSlid(to);
    // Every move gives the controls their whole time again, so a long drag does not see them fade.
    onUse();
  };
  const letGo = (to: number) => {
    setSlid(undefined);
    // `seek` rounds the place and holds it between 0 and the film's length, so the slider's value
    // needs no check here.
    playback.seek(to);
    // A change can come without a move before it. Then `slid` is undefined, `wasPlaying` may stem
    // from an earlier drag, and the present `isPaused` decides.
    if (slid === undefined ? !isPaused : wasPlaying) playback.play();
  };

  return (
    <View style={[styles.bar, { left: left + 16, right: right + 16 }]}>
      {isMenuOpen && <SpeedMenu playback={playback} onClose={() => setIsMenuOpen(false)} />}
      <View style={styles.row}>
        <PlayerButton
          label={isPaused ? 'Play film' : 'Pause film'}
          iconType="FontAwesome"
          iconName={isPaused ? 'play' : 'pause'}
          size={16}
          onPress={toggle}
        />
        <PlayerButton
          label="Mute"
          isOn={muted}
          iconType="MaterialCommunityIcons"
          iconName={muted ? 'volume-off' : 'volume-high'}
          size={20}
          onPress={() => setMuted(!muted)}
        />
        <Text style={styles.time}>{time}</Text>
        <PlayerButton
          label="Repeat"
          isOn={loops}
          iconType="Ionicons"
          iconName="repeat"
          size={22}
          color={loops ? 'lime' : '#ffffff'}
          onPress={() => setLoops(!loops)}
        />
        <PlayerButton
          label="Speed"
          isOn={isMenuOpen}
          iconType="MaterialIcons"
          iconName="more-vert"
          size={25}
          onPress={() => setIsMenuOpen(!isMenuOpen)}
        />
      </View>
      <Slider
        label="Place in the film"
        value={position}
        max={duration}
        step={10}
        valueText={time}
        color="#ffffff"
        onSlide={slide}
        onChange={letGo}
      />
    </View>
  );
}

/** One line that tells the speed, and unfolds into all of them. */
function SpeedMenu({ playback, onClose }: { playback: Playback; onClose: () => void }) {
  // Called here and not in the bar, because this component is mounted just while the menu is open.
  useClosedByBack(onClose);
  const { speed, setSpeed } = playback;
  // Closing the menu unmounts it, so it is folded again at the next opening.
  const [isUnfolded, setIsUnfolded] = useState(false);
  const choose = (chosen: number) => {
    onClose();
    setSpeed(chosen);
  };
  return (
    <View style={styles.menu}>
      <Touchable aria-expanded={isUnfolded} pressedOpacity={0.7} onPress={() => setIsUnfolded(!isUnfolded)} style={styles.speed}>
        {isUnfolded && <Icon iconType="MaterialIcons" iconName="chevron-left" size={18} color="#000000" />}
        <Text style={styles.word}>Speed</Text>
        {!isUnfolded && (
          <>
            <Text style={styles.word}>{speed === 1 ? 'Normal' : speedText(speed)}</Text>
            <Icon iconType="MaterialIcons" iconName="chevron-right" size={18} color="#000000" />
          </>
        )}
      </Touchable>
      {isUnfolded && (
        <View accessibilityRole="radiogroup">
          {SPEEDS.map((each) => (
            <Touchable
              key={each}
              accessibilityRole="radio"
              aria-checked={each === speed}
              onPress={() => choose(each)}
              style={[styles.speed, styles.choice]}
            >
              {each === speed && <Icon iconType="FontAwesome" iconName="check" size={12} color="#000000" />}
              <Text style={styles.word}>{speedText(each)}</Text>
            </Touchable>
          ))}
        </View>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  bar: { position: 'absolute', bottom: 8 },
  row: { flexDirection: 'row', alignItems: 'center' },
  time: { flex: 1, marginLeft: 8, color: '#ffffff', fontSize: 13, fontVariant: ['tabular-nums'] },
  menu: { alignSelf: 'flex-end', width: 170, borderRadius: 8, backgroundColor: '#ffffff', overflow: 'hidden' },
  speed: { minHeight: 40, flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', paddingHorizontal: 12 },
  choice: { minHeight: 36, justifyContent: 'flex-end', gap: 8 },
  word: { color: '#000000', fontSize: 14 },
});
