import { StyleSheet, type ViewStyle } from 'react-native';

export interface TrackProps {
  on: boolean;
  width: number;
  height: number;
  knob: number;
  onColor: string;
  offColor: string;
  thumbColor: string;
  /** Milliseconds from one end to the other. */
  duration: number;
}

const INSET = 2;

/** Where the knob stands, from the track's left edge. */
export const knobOffset = ({ width, knob }: TrackProps, on: boolean) => (on ? width - knob - INSET : INSET);

const shadow: ViewStyle = {
  shadowColor: '#000',
  shadowOffset: { width: 0, height: 2 },
  shadowOpacity: 0.25,
  shadowRadius: 3.84,
  elevation: 5,
};

export const trackStyles = StyleSheet.create({
  track: { justifyContent: 'center', ...shadow },
  knob: { position: 'absolute', left: 0, ...shadow },
});
