import { LinearGradient } from 'expo-linear-gradient';
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { Icon } from '../component/UI/icon/Icon';
import { useClosedByBack } from '../component/UI/modal/useClosedByBack';
import { Touchable } from '../component/UI/Touchable';
import { useColorPalette } from '../core/hooks/ThemeHooks';
import { AudioPlayer, useAudioPlayer } from './AudioPlayer';
import { Controls, MoreControls, ProgressBar } from './controls';
import { Cover } from './Cover';
import { NowText } from './NowText';

/** What the controls and the tabs take of the window's height. */
const BESIDE = 450;
/** A smaller picture shows nothing. */
const SMALLEST = 100;
/** On a phone that lies down the picture stands beside the controls, and this much is above and below it. */
const AROUND = 190;

/** The full view of what plays, over the audio page of a phone. */
export function NowPlaying() {
  const current = useAudioPlayer(({ current }) => current);
  const { primaryColor, backgroundColor, textColor } = useColorPalette();
  const { width, height } = useWindowDimensions();
  useClosedByBack(AudioPlayer.closeNowPlaying);
  if (!current) return null;
  const isLow = height - BESIDE < SMALLEST;
  const lies = isLow && width > height;
  return (
    <View style={[styles.view, { backgroundColor }]}>
      <LinearGradient colors={[`${primaryColor}80`, `${primaryColor}00`]} style={styles.light} />
      <Touchable accessibilityLabel="Back to the list" onPress={AudioPlayer.closeNowPlaying} style={styles.close}>
        <Icon iconType="MaterialCommunityIcons" iconName="chevron-down" size={34} color={textColor} />
      </Touchable>
      <View style={[styles.player, lies && styles.lying]}>
        <View style={styles.picture}>
          {(lies || !isLow) && (
            <Cover key={current._id} item={current} size={lies ? height - AROUND : Math.min(width - 64, height - BESIDE, 420)} />
          )}
        </View>
        <View style={[styles.controls, isLow && styles.low, lies && styles.beside]}>
          <NowText color={textColor} titleStyle={styles.title} centred />
          <ProgressBar color={textColor} />
          <Controls color={textColor} size={68} />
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
  player: { flex: 1 },
  lying: { flexDirection: 'row', alignItems: 'center' },
  picture: { flexGrow: 1, flexShrink: 0, alignItems: 'center', justifyContent: 'center' },
  controls: { width: '100%', maxWidth: 480, alignSelf: 'center', gap: 12, paddingHorizontal: 24, paddingVertical: 24 },
  low: { paddingVertical: 0 },
  beside: { flexShrink: 1 },
  title: { fontSize: 20 },
  more: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
});
