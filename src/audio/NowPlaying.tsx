import { LinearGradient } from 'expo-linear-gradient';
import { useState } from 'react';
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { Icon } from '../component/UI/icon/Icon';
import { useClosedByBack } from '../component/UI/modal/useClosedByBack';
import { Touchable } from '../component/UI/Touchable';
import { useColorPalette } from '../core/hooks/ThemeHooks';
import { AudioPlayer, useAudioPlayer } from './AudioPlayer';
import { Controls, MoreControls, ProgressBar } from './controls';
import { Cover } from './Cover';
import { NowText } from './NowText';

/** What stands above and below the picture. */
const BESIDE = 382;
/** A smaller picture shows nothing. */
const SMALLEST = 100;
/** Stays free above and below a picture that stands beside the controls. */
const AROUND = 40;
/** In a narrower room the picture and the controls find no place side by side. */
const SIDE_BY_SIDE = 480;
/** The tabs below, until the room is measured. */
const TABS = 68;

/** The full view of what plays, over the audio page of a phone. */
export function NowPlaying() {
  const current = useAudioPlayer(({ current }) => current);
  const { primaryColor, backgroundColor, textColor } = useColorPalette();
  const window = useWindowDimensions();
  // A phone's bars take more of a low window than can be spared.
  const [room, setRoom] = useState({ width: window.width, height: window.height - TABS });
  useClosedByBack(AudioPlayer.closeNowPlaying);
  if (!current) return null;
  const { width, height } = room;
  const isLow = height - BESIDE < SMALLEST;
  const lies = isLow && width >= SIDE_BY_SIDE;
  const size = lies ? Math.min(height - AROUND, width * 0.3) : Math.min(width - 64, height - BESIDE, 420);
  return (
    <View onLayout={({ nativeEvent }) => setRoom(nativeEvent.layout)} style={[styles.view, { backgroundColor }]}>
      <LinearGradient colors={[`${primaryColor}80`, `${primaryColor}00`]} style={styles.light} />
      <Touchable accessibilityLabel="Back to the list" onPress={AudioPlayer.closeNowPlaying} style={[styles.close, isLow && styles.corner]}>
        <Icon iconType="MaterialCommunityIcons" iconName="chevron-down" size={34} color={textColor} />
      </Touchable>
      <View style={[styles.player, lies && styles.lying]}>
        {(lies || !isLow) && (
          <View style={styles.picture}>
            <Cover key={current._id} item={current} size={size} />
          </View>
        )}
        <View style={[styles.controls, isLow && styles.low, lies && styles.beside]}>
          <View style={isLow && !lies && styles.besideCorner}>
            <NowText color={textColor} titleStyle={styles.title} centred />
          </View>
          <ProgressBar color={textColor} />
          <Controls color={textColor} size={isLow ? 52 : 68} />
          <View style={styles.more}>
            <MoreControls color={textColor} />
          </View>
        </View>
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  view: { flex: 1 },
  light: { position: 'absolute', top: 0, left: 0, right: 0, height: '60%' },
  close: { margin: 8, width: 48, height: 48, alignItems: 'center', justifyContent: 'center' },
  corner: { position: 'absolute', top: 0, left: 0, zIndex: 1 },
  player: { flex: 1, justifyContent: 'center' },
  lying: { flexDirection: 'row', alignItems: 'center', paddingLeft: 56 },
  picture: { flexGrow: 1, flexShrink: 0, alignItems: 'center', justifyContent: 'center' },
  controls: { width: '100%', maxWidth: 480, alignSelf: 'center', gap: 12, paddingHorizontal: 24, paddingVertical: 24 },
  low: { gap: 4, paddingVertical: 0 },
  beside: { flexShrink: 1 },
  besideCorner: { paddingHorizontal: 40 },
  title: { fontSize: 20 },
  more: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
});
