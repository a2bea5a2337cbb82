/*
 * Draws one page of the pager: a film with a header, a play button, details and sheets laid over
 * it. The page itself keeps whether its controls are hidden and which sheet is open, while
 * playing, sound, quality and speed come in as props and go back through callbacks, so that pages
 * can share them. Moments of the film bypass the state here and go through a ref straight to the
 * progress line, which spares the page a render for them. When the film ends, or a row of the list
 * is pressed, the parent is asked for another index.
 */
import { LinearGradient } from 'expo-linear-gradient';
import { useRef, useState } from 'react';
import { Pressable, StyleSheet, useWindowDimensions, View } from 'react-native';
import { shorten } from '../../base/shorten';
import { Icon } from '../../component/UI/icon/Icon';
import { ImageComponent } from '../../component/UI/image/ImageComponent';
import { BackArrow } from '../../component/UI/page/BackArrow';
import { Touchable } from '../../component/UI/Touchable';
import { useIsDesktop } from '../../core/form';
import { Text } from '../../core/text/Text';
import { NavigationUtility } from '../../core/utilities/NavigationUtility';
import { useAppNavigation } from '../../routes/navigation';
import type { ContentRecord } from '../../services/records';
import { renewSeries } from '../queries';
import { Film } from '../upright/Film';
import { UprightPage } from '../upright/UprightPage';
import { EpisodeButtons } from './EpisodeButtons';
import { streamOf } from './episodes';
import { EpisodesSheet } from './EpisodesSheet';
import { Progress, type ProgressHandle } from './Progress';
import { SeriesSheet } from './SeriesSheet';

/** What the viewer has chosen for all episodes. */
export interface Choices {
  /** Place in the list of qualities. */
  quality: number;
  /**
   * The rate itself, where `quality` is a place in a list.
   */
  speed: number;
}

interface Props {
  /**
   * Without it the heading shows just the episode's number, and the bookmark takes the episode
   * instead.
   */
  series?: ContentRecord;
  episodes: readonly ContentRecord[];
  /**
   * Counts from 0; the texts on the page add 1, so index 4 reads as Ep.5.
   */
  index: number;
  /**
   * Keeps `Tap for sound` to the page in front when its neighbours are drawn as well.
   */
  isCurrent: boolean;
  isPlaying: boolean;
  isMuted: boolean;
  choices: Choices;
  onPlay: (isPlaying: boolean) => void;
  onMute: (isMuted: boolean) => void;
  onChoose: (choices: Choices) => void;
  /**
   * Animated when an episode runs out into the next, without animation for a jump from the list.
   */
  onGoTo: (index: number, animated: boolean) => void;
}

const WHITE = '#ffffff';
const MOST = 50;
/** On a phone that lies down, what is said about the episode would lie on the button in the middle. */
const LOW = 480;
/** Episodes are short, and many are left after a few seconds. */
const BUFFER = { ahead: 5, first: 0.3 };

/** One episode. A press on the film hides and shows what lies over it. */
export function Episode({ series, episodes, index, isCurrent, isPlaying, isMuted, choices, onPlay, onMute, onChoose, onGoTo }: Props) {
  const isDesktop = useIsDesktop();
  const { width, height } = useWindowDimensions();
  // A phone of 844 by 390 that lies down has 390 < 480, so the thumbnail, title and description
  // are left out.
  const isLow = height < LOW;
  const navigation = useAppNavigation();
  // `Tap for sound` and the two sheets below stand outside this condition and stay when the
  // controls go.
  const [isBare, setIsBare] = useState(false);
  const [sheet, setSheet] = useState<'series' | 'episodes'>();
  // Empty while the controls are hidden, as the progress line is unmounted then; hence the `?.` in
  // `onMoment`. Shown again, the line starts from zero and catches up with the next moment.
  const progress = useRef<ProgressHandle>(null);
  // The `!` rests on the caller: an index outside the list would fail at the first field read
  // below.
  const episode = episodes[index]!;

  const openSheet = (name: 'series' | 'episodes') => {
    setSheet(name);
    onPlay(false);
  };
  // Sets playing to true without looking at what it was before the sheet opened.
  const closeSheet = () => {
    setSheet(undefined);
    onPlay(true);
  };
  // With 12 episodes, the end of index 10 leads to 11, and the end of 11 stops, since 12 < 12
  // fails.
  const end = () => (index + 1 < episodes.length ? onGoTo(index + 1, true) : onPlay(false));

  // Placed beside the film on a desktop, at the foot otherwise. At the foot it is unmounted with
  // the other controls, and loses its open sheet with them; beside the film it stays.
  const buttons = <EpisodeButtons series={series} episode={episode} choices={choices} onChoose={onChoose} />;
  // Order matters, as later children lie on top: the film, then a press area over all of it, then
  // the controls. The wrappers of the controls are `box-none` and the gradients `none`, so that
  // presses between the buttons fall through to that area; otherwise they would stop there and the
  // controls could not be hidden.
  return (
    <UprightPage item={episode} beside={isDesktop && buttons}>
      <Film
        source={streamOf(episode, choices.quality)}
        stream={choices.quality}
        renew={renewSeries}
        still={episode.verticalThumbnail}
        blurhash={episode.blurHash?.vertical}
        title={episode.title}
        // In a window that lies, little of an upright film would be left.
        fit={!isDesktop && width > height ? 'contain' : 'cover'}
        buffer={BUFFER}
        speed={choices.speed}
        isCurrent={isCurrent}
        isPlaying={isPlaying}
        isMuted={isMuted}
        onMoment={(moment) => progress.current?.show(moment)}
        onSilenced={() => onMute(true)}
        onEnd={end}
      />
      <Pressable
        accessibilityRole="button"
        accessibilityLabel={isBare ? 'Show controls' : 'Hide controls'}
        onPress={() => {
          // What a browser has let begin in silence sounds with the first press, wherever that is.
          if (isMuted) onMute(false);
          setIsBare(!isBare);
        }}
        style={StyleSheet.absoluteFill}
      />
      {!isBare && (
        <>
          <LinearGradient pointerEvents="none" colors={['rgba(0,0,0,0.6)', 'transparent']} style={[styles.shade, styles.top]} />
          <LinearGradient pointerEvents="none" colors={['transparent', 'rgba(0,0,0,0.9)']} style={[styles.shade, styles.bottom]} />
          <View pointerEvents="box-none" style={styles.header}>
            <BackArrow onPress={() => NavigationUtility.goBack(navigation)} />
            <Text bold numberOfLines={1} accessibilityRole="header" style={styles.heading}>
              {series?.title ?? ''} Ep.{index + 1}
            </Text>
          </View>
          <View pointerEvents="box-none" style={styles.middle}>
            <Touchable accessibilityLabel={isPlaying ? 'Pause' : 'Play'} onPress={() => onPlay(!isPlaying)} style={styles.play}>
              <Icon iconType="Ionicons" iconName={isPlaying ? 'pause' : 'play'} size={36} color={WHITE} />
            </Touchable>
          </View>
          <View pointerEvents="box-none" style={styles.foot}>
            {!isDesktop && <View style={styles.buttons}>{buttons}</View>}
            {!isLow && (
              <Touchable onPress={() => openSheet('series')} style={styles.details}>
                <ImageComponent
                  upright
                  source={{ uri: episode.verticalThumbnail }}
                  blurhash={episode.blurHash?.vertical}
                  borderRadius={8}
                  style={styles.picture}
                />
                <View style={styles.words}>
                  <Text bold numberOfLines={1} style={styles.title}>
                    {episode.title}
                  </Text>
                  <Text numberOfLines={2} style={styles.text}>
                    {shorten(episode.description || 'No description', MOST)}
                  </Text>
                </View>
              </Touchable>
            )}
            <Progress ref={progress} />
            <Touchable
              accessibilityLabel={`Episodes, Ep ${index + 1}/${episodes.length}`}
              onPress={() => openSheet('episodes')}
              style={styles.bar}
            >
              <Icon iconType="Ionicons" iconName="radio" size={15} color={WHITE} />
              <Text style={styles.count}>
                Ep {index + 1}/{episodes.length}
              </Text>
              <Icon iconType="Ionicons" iconName="chevron-up" size={15} color={WHITE} />
            </Touchable>
          </View>
        </>
      )}
      {isMuted && isCurrent && (
        <Touchable onPress={() => onMute(false)} style={styles.sound}>
          <Icon iconType="Octicons" iconName="mute" size={16} color={WHITE} />
          <Text bold style={styles.text}>
            Tap for sound
          </Text>
        </Touchable>
      )}
      {sheet === 'series' && <SeriesSheet series={series} onClose={closeSheet} />}
      {sheet === 'episodes' && (
        <EpisodesSheet
          episodes={episodes}
          current={index}
          onClose={closeSheet}
          onChoose={(next) => {
            // Closing sets playing by itself, so a press on the episode that is already in front
            // resumes it even if the pager reports no new index.
            closeSheet();
            onGoTo(next, false);
          }}
        />
      )}
    </UprightPage>
  );
}

/**
 * `sound` starts at 68, just under the header with its height of 64, so that the two don't
 * overlap.
 */
const styles = StyleSheet.create({
  shade: { position: 'absolute', left: 0, right: 0 },
  top: { top: 0, height: 120 },
  bottom: { bottom: 0, height: '45%' },
  // The title stands beside the way back, which has its place in the corner.
  header: {
    position: 'absolute',
    top: 0,
    left: 0,
    right: 0,
    height: 64,
    paddingLeft: 64,
    paddingRight: 16,
    justifyContent: 'center',
  },
  heading: { color: WHITE, fontSize: 20 },
  middle: { ...StyleSheet.absoluteFill, alignItems: 'center', justifyContent: 'center' },
  play: { width: 64, height: 64, borderRadius: 32, alignItems: 'center', justifyContent: 'center', backgroundColor: 'rgba(0,0,0,0.5)' },
  foot: { position: 'absolute', left: 16, right: 16, bottom: 16, gap: 12 },
  buttons: { alignSelf: 'flex-end' },
  details: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  picture: { width: 60, height: 60 },
  words: { flex: 1, gap: 4 },
  title: { color: WHITE, fontSize: 16 },
  text: { color: WHITE, fontSize: 14, lineHeight: 19 },
  bar: {
    minHeight: 44,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 8,
    paddingHorizontal: 12,
    borderRadius: 8,
    backgroundColor: 'rgba(255,255,255,0.16)',
  },
  count: { flex: 1, color: WHITE, fontSize: 14 },
  sound: {
    position: 'absolute',
    top: 68,
    alignSelf: 'center',
    minHeight: 44,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 8,
    paddingHorizontal: 16,
    borderRadius: 22,
    backgroundColor: 'rgba(0,0,0,0.7)',
  },
});
