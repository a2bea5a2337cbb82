import { StyleSheet, View } from 'react-native';
import { Icon } from '../component/UI/icon/Icon';
import { Spinner } from '../component/UI/spinner/Spinner';
import { Touchable } from '../component/UI/Touchable';
import { useColorPalette, useOnButtonColour } from '../core/hooks/ThemeHooks';
import { Text } from '../core/text/Text';
import { AudioPlayer, useTrackState, type AudioItem } from './AudioPlayer';

interface Props {
  item: AudioItem;
  play: () => void;
  /** The list that it begins is still on its way. */
  isComing?: boolean;
}

/** A press plays the item that a page opens on; while it plays, it pauses it. */
export function usePlayPress(item: AudioItem, play: () => void) {
  const state = useTrackState(item);
  const isPlaying = state === 'playing';
  return { isPlaying, press: () => (state === 'other' ? play() : AudioPlayer.setPaused(isPlaying)) };
}

export function PlayButton({ item, play, isComing = false }: Props) {
  const { buttonColor } = useColorPalette();
  const color = useOnButtonColour();
  const { isPlaying, press } = usePlayPress(item, play);
  return (
    <Touchable disabled={isComing} onPress={press} style={[styles.button, { backgroundColor: buttonColor }]}>
      <View style={styles.glyph}>
        {isComing ? (
          <Spinner visible size={18} color={color} />
        ) : (
          <Icon iconType="MaterialCommunityIcons" iconName={isPlaying ? 'pause' : 'play'} size={24} color={color} />
        )}
      </View>
      <Text bold style={{ color, fontSize: 16 }}>
        {isPlaying ? 'Pause' : 'Play'}
      </Text>
    </Touchable>
  );
}

const styles = StyleSheet.create({
  // A browser may enlarge letters alone, and this is one.
  glyph: { minWidth: 24, minHeight: 24 },
  button: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    alignSelf: 'flex-start',
    gap: 6,
    minWidth: 120,
    minHeight: 44,
    paddingHorizontal: 20,
    borderRadius: 22,
  },
});
