/*
 * Offers what follows an ended item in a layer over the player and starts it after a countdown.
 * The item's key leads to the next record and to whether this viewer may play it; until that is
 * found, nothing is drawn and the countdown stands still. The countdown, the picture and the Play
 * Now button share one play function, which picks the destination. Skipping, Escape and loss of
 * focus go to onSkip, and it is up to the parent to take the component away.
 */
import { useEffect, useEffectEvent, useRef, useState, type Ref } from 'react';
import { StyleSheet, View } from 'react-native';
import { readableOn } from '../../base/colours';
import { Icon } from '../../component/UI/icon/Icon';
import { ImageComponent } from '../../component/UI/image/ImageComponent';
import { ProgressRing } from '../../component/UI/ProgressRing';
import { Touchable } from '../../component/UI/Touchable';
import { DataContext } from '../../core/context/DataContext';
import { useRecord } from '../../core/data/useRecord';
import { formStyles, useIsDesktop } from '../../core/form';
import { useColorPalette } from '../../core/hooks/ThemeHooks';
import { useDimensionsContext } from '../../core/providers/DimensionsProvider';
import { Text } from '../../core/text/Text';
import { decodeContentId } from '../../core/utilities/contentKey';
import { NavigationUtility } from '../../core/utilities/NavigationUtility';
import { pageLayer } from '../../platform/pageLayer';
import { useAppNavigation } from '../../routes/navigation';
import { SDKFactory } from '../../services/SDKFactory';
import type { PlayerItem } from '../usePlayerItem';
import { nextEpisodeKey, nextItem } from './nextItem';

interface Props {
  /** What has ended. */
  item: PlayerItem;
  /**
   * Has to unmount the component or the countdown runs on; it can be called more than once.
   */
  onSkip: () => void;
}

/**
 * Also the scale of the ring, which divides by one more than this: with 10 seconds left it shows
 * 1/11, about 9 %, and with 1 left 10/11, about 91 %.
 */
const SECONDS = 10;

/** What follows starts by itself unless the viewer wants otherwise. With nothing to follow, nothing shows. */
export function Autoplay({ item, onSkip }: Props) {
  const isSmall = !useIsDesktop();
  const styles = useStyles();
  const navigation = useAppNavigation();
  // Two alpha digits are appended to the background and text colours below (e6 is about 90 %, 66
  // is 40 %), so both have to be six-digit hex colours.
  const { backgroundColor, buttonColor, textColor } = useColorPalette();
  const { height = 0 } = useDimensionsContext() ?? {};
  const { contentType, playlistId = '' } = decodeContentId(item.key);
  const isEpisode = contentType === 'episode' || contentType === 'series';

  const { data: next } = useRecord({
    key: ['after', item.key],
    async read() {
      const found = await nextItem(item);
      if (!found) return undefined;
      // Who may watch an episode may watch the next one.
      const canPlay =
        isEpisode || Boolean(await new SDKFactory().create('drives').getPlayableStatus(found.item._id, DataContext.get().user?._id));
      return { ...found, canPlay };
    },
  });

  const play = () => {
    // A press can come here as well as the countdown, so the focus is checked at the moment of
    // playing.
    if (!next || !navigation.isFocused()) return;
    // Episodes have canPlay set to true above, so this branch takes films that the viewer may not
    // play, and opens their page instead.
    if (!next.canPlay) NavigationUtility.navigate(navigation, next.item, playlistId, true, DataContext.get());
    else if (isEpisode) NavigationUtility.navigateToVideoPlayer(navigation, nextEpisodeKey(item.key, next), next.item, true);
    else NavigationUtility.navigateToPlayerWithContent(navigation, next.item, playlistId, true);
  };
  // Nothing starts behind another screen.
  const skip = useEffectEvent(onSkip);
  // The listener's unsubscribe function is the effect's cleanup. Through the effect event it calls
  // the latest onSkip without subscribing again on each render.
  useEffect(() => navigation.addListener('blur', () => skip()), [navigation]);

  // A boolean, so that a new object for the same offer does not cover the page and take the focus
  // again.
  const isOffered = Boolean(next);
  const left = useCountdown(isOffered, play);
  const layer = useRef<View>(null);
  const playNow = useRef<View>(null);
  // The film's page had the keyboard, and would go on taking it.
  useEffect(() => {
    // Without an offer nothing is drawn and both refs are empty. The cleanup uncovers the page
    // when the offer goes or the component unmounts.
    if (!isOffered) return;
    const uncover = pageLayer.cover(layer.current);
    playNow.current?.focus();
    return uncover;
  }, [isOffered]);
  // Has to stay below the hooks, which must run in the same order on each render.
  if (!next) return null;

  const { title, horizontalThumbnail, blurHash } = next.item;
  // At a window height of 800 on a desktop the picture is 224 high and the card 224 × 16 / 9 + 32,
  // about 430 wide; the 32 is the card's padding on both sides. With no known height the minimums
  // hold: 96 and 280.
  const pictureHeight = Math.max(height * (isSmall ? 0.24 : 0.28), 96);
  return (
    <View
      ref={layer}
      tabIndex={-1}
      accessibilityViewIsModal
      accessibilityRole="alert"
      accessibilityLabel={`Next: ${title}`}
      {...({ onKeyDown: ({ key }: { key: string }) => key === 'Escape' && onSkip() } as object)}
      style={styles.overlay}
    >
      <View style={[styles.card, { backgroundColor: `${backgroundColor}e6`, width: Math.max((pictureHeight * 16) / 9 + 32, 280) }]}>
        <View style={{ height: pictureHeight }}>
          <ImageComponent
            source={{ uri: horizontalThumbnail }}
            blurhash={blurHash?.horizontal}
            borderRadius={8}
            style={StyleSheet.absoluteFill}
          />
          <Touchable accessibilityLabel={`Play ${title}`} onPress={play} style={styles.ring}>
            <View style={styles.disc}>
              <ProgressRing
                value={((SECONDS - left + 1) / (SECONDS + 1)) * 100}
                size={80}
                thickness={5}
                color="#ffffff"
                showValue={false}
              />
              <View style={styles.glyph}>
                <Icon iconType="Ionicons" iconName="play" size={34} color="#ffffff" />
              </View>
            </View>
          </Touchable>
        </View>
        <Text bold numberOfLines={2} style={styles.title}>
          {title}
        </Text>
        <View style={styles.buttons}>
          <Choice text="Skip Video" ground={backgroundColor} border={`${textColor}66`} onPress={onSkip} />
          <Choice ref={playNow} text="Play Now" ground={buttonColor} border={buttonColor} onPress={play} />
        </View>
      </View>
    </View>
  );
}

/** Counts the seconds down while it is on, and calls once at their end. */
function useCountdown(isOn: boolean, onEnd: () => void): number {
  const [left, setLeft] = useState(SECONDS);
  // The callback is new on each render; as an effect event it does not restart the running second.
  const end = useEffectEvent(onEnd);
  useEffect(() => {
    if (!isOn) return;
    // One timeout for each second. At 1 the callback runs and left stays as it is, so the effect
    // does not run again and no further timeout is set.
    const timer = setTimeout(() => (left > 1 ? setLeft(left - 1) : end()), 1000);
    return () => clearTimeout(timer);
  }, [isOn, left]);
  return left;
}

interface ChoiceProps {
  ref?: Ref<View>;
  text: string;
  /**
   * The text colour is worked out against this one.
   */
  ground: string;
  border: string;
  onPress: () => void;
}

function Choice({ ref, text, ground, border, onPress }: ChoiceProps) {
  const styles = useStyles();
  const isSmall = !useIsDesktop();
  const { textColor } = useColorPalette();
  return (
    <Touchable ref={ref} onPress={onPress} style={[styles.choice, { backgroundColor: ground, borderColor: border }]}>
      <Text bold style={{ fontSize: isSmall ? 13 : 16, color: readableOn(ground, textColor) }}>
        {text}
      </Text>
    </Touchable>
  );
}

/**
 * The disc's radius is half the ring's size of 80; the two have to change together for it to stay
 * round.
 */
const useStyles = formStyles((isDesktop) => ({
  overlay: {
    ...StyleSheet.absoluteFill,
    outlineStyle: 'none' as 'solid',
    zIndex: 20,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: '#000000cc',
  },
  card: { maxWidth: '94%', gap: 12, padding: 16, borderRadius: 16 },
  ring: { ...StyleSheet.absoluteFill, alignItems: 'center', justifyContent: 'center' },
  // The ring is seen on any picture.
  disc: { borderRadius: 40, backgroundColor: '#00000080' },
  glyph: { ...StyleSheet.absoluteFill, alignItems: 'center', justifyContent: 'center' },
  title: { fontSize: !isDesktop ? 14 : 18, lineHeight: !isDesktop ? 19 : 24 },
  buttons: { flexDirection: 'row', gap: 12 },
  choice: { flex: 1, minHeight: 44, alignItems: 'center', justifyContent: 'center', borderRadius: 10, borderWidth: 1 },
}));
