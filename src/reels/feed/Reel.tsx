/*
 * Draws one page of the feed in layers: the film at the bottom, then the shade, a press area over
 * the whole picture, and above that the sound button and the words. A reel without a stream goes
 * to the hosted player, loaded only when needed; the others go to the film component with their
 * cached copy and a way to renew the address. The page holds no state of playing or sound itself:
 * presses call back to the feed, and the answer returns as props.
 */
import { LinearGradient } from 'expo-linear-gradient';
import { memo } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import { PlatformUtility } from '../../base/PlatformUtility';
import { Icon } from '../../component/UI/icon/Icon';
import { loadedPart } from '../../component/UI/loadedScreen';
import { Touchable } from '../../component/UI/Touchable';
import { formStyles } from '../../core/form';
import { Text } from '../../core/text/Text';
import type { ContentRecord } from '../../services/records';
import { preCache } from '../preCache/preCache';
import { isHosted, renewReel } from '../queries';
import { Film } from '../upright/Film';
import { PlayBadge } from '../upright/PlayBadge';
import { UprightPage } from '../upright/UprightPage';
import { ReelButtons } from './ReelButtons';
import { ReelDescription } from './ReelDescription';

/**
 * The component is memoised, so these props decide when a page draws again. The feed passes its
 * state setters straight through as the two callbacks; they keep their identity, and a swipe
 * leaves pages alone whose flags and reel stay the same.
 */
interface Props {
  reel: ContentRecord;
  /**
   * False as well for the reel in view while the screen is not in front.
   */
  isCurrent: boolean;
  /**
   * The feed gives true to the neighbours whatever the viewer chose, so a pause concerns the one
   * reel in view. The play badge therefore asks for isCurrent too.
   */
  isPlaying: boolean;
  isMuted: boolean;
  onPlay: (isPlaying: boolean) => void;
  /**
   * Called by the sound button, by news from the hosted page, and with true when the film had to
   * go silent. The feed keeps one setting for all its reels.
   */
  onMute: (isMuted: boolean) => void;
}

const HostedReel = loadedPart(() => import('./HostedReel'));

/** An iPhone would else wait until it is sure of the whole reel. */
const BUFFER = PlatformUtility.isIOS() ? { ahead: 15, first: 2.5, isEager: true } : undefined;

/** One page of the feed: the film, with everything that can be done about it under the thumb. */
export const Reel = memo(function Reel({ reel, isCurrent, isPlaying, isMuted, onPlay, onMute }: Props) {
  const styles = useStyles();
  return (
    <UprightPage item={reel} beside={<ReelButtons reel={reel} isPlaying={isPlaying} onPlay={onPlay} />}>
      {isHosted(reel) ? (
        <HostedReel reel={reel} isCurrent={isCurrent} isPlaying={isPlaying} isMuted={isMuted} onMute={onMute} />
      ) : (
        <Film
          source={reel.url}
          copy={preCache.addressOf(reel)}
          renew={() => renewReel(reel._id)}
          still={reel.verticalThumbnail}
          blurhash={reel.blurHash?.vertical}
          title={reel.title}
          fit="contain"
          buffer={BUFFER}
          loops
          isCurrent={isCurrent}
          isPlaying={isPlaying}
          isMuted={isMuted}
          onSilenced={() => onMute(true)}
        />
      )}
      <LinearGradient pointerEvents="none" colors={['transparent', 'rgba(0,0,0,0.85)']} style={styles.shade} />
      <Pressable
        accessibilityRole="button"
        accessibilityLabel={isPlaying ? 'Pause' : 'Play'}
        onPress={() => onPlay(!isPlaying)}
        style={[StyleSheet.absoluteFill, styles.middle]}
      >
        <PlayBadge isShown={isCurrent && !isPlaying} />
      </Pressable>
      <Touchable accessibilityLabel={isMuted ? 'Turn sound on' : 'Turn sound off'} onPress={() => onMute(!isMuted)} style={styles.mute}>
        <Icon iconType="Octicons" iconName={isMuted ? 'mute' : 'unmute'} size={20} color="#ffffff" />
      </Touchable>
      <View pointerEvents="box-none" style={styles.foot}>
        <Text bold numberOfLines={2} accessibilityRole="header" style={styles.title}>
          {reel.title}
        </Text>
        <ReelDescription description={reel.description} />
      </View>
    </UprightPage>
  );
});

/**
 * Later layers lie over earlier ones, so the sound button has to follow the press area in the tree
 * to be reachable. The foot spans the full width but lets presses beside its words through to play
 * or pause.
 */
const useStyles = formStyles((isDesktop) => ({
  shade: { position: 'absolute', left: 0, right: 0, bottom: 0, height: '33%' },
  middle: { alignItems: 'center', justifyContent: 'center' },
  mute: {
    position: 'absolute',
    top: 16,
    // Above the column of buttons.
    right: isDesktop ? 12 : 14,
    width: 44,
    height: 44,
    borderRadius: 22,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: 'rgba(0,0,0,0.5)',
  },
  foot: {
    position: 'absolute',
    left: 0,
    right: 0,
    bottom: 0,
    gap: 6,
    padding: 16,
    // On a phone the buttons stand there.
    paddingRight: isDesktop ? 16 : 76,
  },
  title: { color: '#ffffff', fontSize: 18, lineHeight: 24 },
}));
