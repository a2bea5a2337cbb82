/*
 * Draws the switch's track and knob from a single animated value, 0 for off and 1 for on. A change
 * of `on` sends that value to its other end, and colour, place and size of the knob are all
 * derived from it, so they stay in step.
 */
import { useEffect, useState } from 'react';
import { Animated } from 'react-native';
import { knobOffset, trackStyles, type TrackProps } from './trackStyles';

/** The phone's; a browser moves its own. */
export function ToggleTrack(props: TrackProps) {
  const { on, width, height, knob, onColor, offColor, thumbColor, duration } = props;
  // Begins at the end that `on` names, so a switch that is first drawn on doesn't slide there.
  const [position] = useState(() => new Animated.Value(on ? 1 : 0));

  useEffect(() => {
    // The track's colour moves with the knob, and colours can't be left to the native side.
    Animated.timing(position, { toValue: on ? 1 : 0, duration, useNativeDriver: false }).start();
  }, [on, position, duration]);

  const backgroundColor = position.interpolate({ inputRange: [0, 1], outputRange: [offColor, onColor] });
  // A medium track, 50 wide with a knob of 26, moves it from 2 to 22.
  const translateX = position.interpolate({
    inputRange: [0, 1],
    outputRange: [knobOffset(props, false), knobOffset(props, true)],
  });
  const scale = position.interpolate({ inputRange: [0, 0.5, 1], outputRange: [1, 1.1, 1] });
  return (
    <Animated.View style={[trackStyles.track, { width, height, borderRadius: height / 2, backgroundColor }]}>
      <Animated.View
        style={[
          trackStyles.knob,
          { width: knob, height: knob, borderRadius: knob / 2, backgroundColor: thumbColor },
          { transform: [{ translateX }, { scale }] },
        ]}
      />
    </Animated.View>
  );
}
