/*
 * Draws the switch in its final state and lets CSS transitions carry colour and knob there. The
 * knob's brief swelling has no final state to move to, so an effect starts it through the
 * browser's `animate`.
 */
import { useEffect, useRef } from 'react';
import { View, type ViewStyle } from 'react-native';
import { knobOffset, trackStyles, type TrackProps } from './trackStyles';

/** The browser moves it: the toolkit's own animations would weigh a tenth of the first download. */
export function ToggleTrack(props: TrackProps) {
  const { on, width, height, knob, onColor, offColor, thumbColor, duration } = props;
  const knobView = useRef<View>(null);
  // The value last animated: the effect also runs on mount and when `duration` changes, and the
  // knob must not swell then.
  const drawn = useRef(on);

  useEffect(() => {
    if (drawn.current === on) return;
    drawn.current = on;
    // `scale` is a CSS property of its own, so it doesn't disturb the slide, which moves
    // `transform`.
    (knobView.current as unknown as HTMLElement).animate({ scale: [1, 1.1, 1] }, duration);
  }, [on, duration]);

  const slide = { transitionProperty: 'background-color, transform', transitionDuration: `${duration}ms` } as ViewStyle;
  return (
    <View style={[trackStyles.track, { width, height, borderRadius: height / 2, backgroundColor: on ? onColor : offColor }, slide]}>
      <View
        ref={knobView}
        style={[
          trackStyles.knob,
          { width: knob, height: knob, borderRadius: knob / 2, backgroundColor: thumbColor },
          { transform: [{ translateX: knobOffset(props, on) }] },
          slide,
        ]}
      />
    </View>
  );
}
