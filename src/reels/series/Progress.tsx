/*
 * Shows a bar and the time as text, fed through a handle that the parent calls with each moment of
 * the film, so that a new moment renders this component and not the page around it.
 */
import { useImperativeHandle, useState, type Ref } from 'react';
import { StyleSheet, View } from 'react-native';
import { Text } from '../../core/text/Text';
import type { VideoMoment } from '../../platform/video/contract';
import { clock } from './episodes';

export interface ProgressHandle {
  show(moment: VideoMoment): void;
}

/** How far an episode is. It hears the player by itself: nothing else is drawn several times a second. */
export function Progress({ ref }: { ref: Ref<ProgressHandle> }) {
  // Position 30 of 120 fills 25%. While the duration is 0 the width is 0 too, as dividing would
  // give NaN.
  const [{ position, duration }, show] = useState({ position: 0, duration: 0 });
  // The handle is the state setter itself, which stays the same between renders, so it needs no
  // dependencies.
  useImperativeHandle(ref, () => ({ show }), []);
  return (
    <View style={styles.box}>
      <View style={styles.track}>
        <View style={[styles.fill, { width: `${duration ? (100 * position) / duration : 0}%` }]} />
      </View>
      <Text style={styles.time}>
        {clock(position)} / {clock(duration)}
      </Text>
    </View>
  );
}

const styles = StyleSheet.create({
  box: { gap: 6 },
  track: { height: 3, borderRadius: 2, overflow: 'hidden', backgroundColor: 'rgba(255,255,255,0.3)' },
  fill: { height: 3, backgroundColor: '#ffffff' },
  time: { color: '#ffffff', fontSize: 12, fontVariant: ['tabular-nums'] },
});
