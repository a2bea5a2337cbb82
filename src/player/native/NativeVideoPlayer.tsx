/*
 * Puts the film, the layer that takes presses, the spinner and the fading controls on top of each
 * other, and adds keys for a keyboard. `usePlayback` holds the state of the film and
 * `useFadingControls` that of the controls; both are handed down from `Player`. The exported
 * component around it merely counts attempts. A failure replaces the whole player with a notice,
 * whose retry raises that count.
 */
import { useEffect, useRef, useState, type ComponentRef } from 'react';
import { Pressable, StyleSheet, View, type ViewProps } from 'react-native';
import { Moving } from '../../component/UI/motion/Moving';
import { Notice } from '../../component/UI/page/Notice';
import { Spinner } from '../../component/UI/spinner/Spinner';
import { Video } from '../../platform/video';
import { BottomBar } from './BottomBar';
import { CentreControls } from './CentreControls';
import { useFadingControls } from './useFadingControls';
import { LEAP, usePlayback } from './usePlayback';

interface Props {
  uri: string;
  title?: string;
}

/** Plays a file in the device's own player, under controls of the app. */
export default function NativeVideoPlayer(props: Props) {
  // The count is the key of `Player`: a new number mounts a new one, and with it the failure,
  // position, speed and all other state start afresh.
  const [attempt, setAttempt] = useState(0);
  return <Player key={attempt} {...props} retry={() => setAttempt(attempt + 1)} />;
}

/**
 * The part of a key event that is used here. `target` equals `currentTarget` when the player's own
 * view has the focus and not a button inside it.
 */
interface KeyPress {
  key: string;
  target: unknown;
  currentTarget: unknown;
  isDefaultPrevented(): boolean;
  preventDefault(): void;
}

function Player({ uri, title, retry }: Props & { retry: () => void }) {
  const playback = usePlayback();
  // Once the film has ended the controls are held in view, whatever the timer says, so that replay
  // can be reached.
  const { isShown, show, toggle } = useFadingControls(playback.isPaused, playback.hasEnded);
  const place = useRef<ComponentRef<typeof View>>(null);

  // Keys work at once, without a press on the picture first.
  useEffect(() => place.current?.focus(), []);

  // This must stay below the hooks: React needs the same hooks in the same order on each render,
  // failed or not.
  if (playback.failure) return <Notice onDark text="This video can’t be played right now." retry={retry} />;

  // Built on each render, so that a leap starts from the present position. A key that is not
  // listed gives undefined. Letters are matched by case: "M" does nothing.
  const KEYS = new Map<string, () => void>(
    Object.entries({
      ArrowLeft: () => playback.leap(-LEAP),
      ArrowRight: () => playback.leap(LEAP),
      m: () => playback.setMuted(!playback.muted),
      k: playback.toggle,
    }),
  );
  const keys = {
    tabIndex: 0,
    onKeyDown(event: KeyPress) {
      // A button that has the focus takes the space bar for itself.
      const press = event.key === ' ' && event.target === event.currentTarget ? playback.toggle : KEYS.get(event.key);
      // Keys without a meaning here, and those that something inside has already dealt with, pass
      // on untouched.
      if (!press || event.isDefaultPrevented()) return;
      // In a browser, arrows and space would else scroll the page as well.
      event.preventDefault();
      press();
      show();
    },
    // Whoever walks through the controls with the keyboard sees them.
    onFocus: show,
  } as ViewProps;

  // Later siblings lie on top. The pressable layer covers the film, and the controls above it use
  // `box-none`, so a press between the buttons falls through to it and toggles the controls.
  return (
    <View
      ref={place}
      {...keys}
      accessibilityLabel={title ? `Player: ${title}` : 'Player'}
      onPointerMove={({ nativeEvent }) => nativeEvent.pointerType === 'mouse' && show()}
      style={styles.player}
    >
      <Video {...playback.video} source={uri} title={title} />
      <Pressable accessible={false} tabIndex={-1} onPress={toggle} style={StyleSheet.absoluteFill} />
      {playback.isWaiting && (
        <View pointerEvents="none" style={StyleSheet.absoluteFill}>
          <Spinner visible color="#ffffff" />
        </View>
      )}
      <Moving isHere={isShown} away="unseen" pointerEvents={isShown ? 'box-none' : 'none'} style={StyleSheet.absoluteFill}>
        <View pointerEvents="none" style={[StyleSheet.absoluteFill, styles.shade]} />
        <CentreControls playback={playback} />
        {/* Made anew when the controls come back, and so with its menu closed. */}
        <BottomBar key={String(isShown)} playback={playback} onUse={show} />
      </Moving>
    </View>
  );
}

const styles = StyleSheet.create({
  player: { flex: 1, backgroundColor: '#000000', outlineStyle: 'none' as 'solid' },
  shade: { backgroundColor: '#00000050' },
});
