import { useIsFocused } from '@react-navigation/native';
import { LinearGradient } from 'expo-linear-gradient';
import { use, useCallback, useEffect, useMemo, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { addAlpha, readableOn } from '../../base/colours';
import { measures } from '../../core/form';
import { useColorPalette } from '../../core/hooks/ThemeHooks';
import { useDimensionsContext } from '../../core/providers/DimensionsProvider';
import type { Navigator } from '../../core/utilities/NavigationUtility';
import { useSound } from '../../playback/useSound';
import type { PlaylistRecord } from '../../services/records';
import { Playlist } from '../Playlist';
import { ScrollNews } from '../ScrollNews';
import { TrailerBackground } from './TrailerBackground';
import { TrailerCarouselContent } from './TrailerCarouselContent';

/** Of the usual top bar; the stage measures where it really begins. */
const USUAL_TOP = 64;
const LEAST_HEIGHT = 520;
const WORDS = '#ffffff';

/** The stage fills the window below the top bar. `isInView` until most of it has been scrolled away. */
function useStage() {
  const { height = 0 } = useDimensionsContext() ?? {};
  const news = use(ScrollNews);
  const stage = useRef<View>(null);
  const [top, setTop] = useState(USUAL_TOP);
  const [isInView, setIsInView] = useState(true);
  const look = useCallback(() => stage.current?.measureInWindow((_x, y, _width, own) => setIsInView(y + own / 2 > 0)), []);
  useEffect(() => news?.listen(look), [news, look]);
  useEffect(() => {
    // Whoever comes back further down finds it above the window.
    stage.current?.measureInWindow((_x, y) => y > 0 && setTop(y));
  }, [height]);
  return { stage, isInView, height: Math.max(LEAST_HEIGHT, height - top) };
}

interface Props {
  /** The films whose trailers play, and the cards by which one is chosen. */
  playlist: PlaylistRecord;
  navigation: Navigator;
}

/** The first row of a desktop as a stage: one trailer at a time, over it what it is about, and below the cards of all of them. */
export function TrailerCarousel({ playlist, navigation }: Props) {
  const { backgroundColor } = useColorPalette();
  // The words over a trailer are white: it sinks into the page only where that is dark.
  const ground = readableOn(backgroundColor, WORDS) === WORDS ? backgroundColor : '#000000';
  const { stage, isInView, height } = useStage();
  const isFocused = useIsFocused();
  const [chosenId, setChosenId] = useState<string>();
  const [muted, setMuted] = useState(true);
  const tellSound = useSound(() => setMuted(true));
  const content = playlist.content.find(({ _id }) => _id === chosenId) ?? playlist.content[0];
  const cards = useMemo(
    () => ({
      ...playlist,
      type: undefined,
      showHorizontal: true,
      autoMove: false,
      showName: false,
      showDescription: false,
      showGenre: false,
      showTime: false,
    }),
    [playlist],
  );

  if (!content) return null;
  const onMute = () => {
    setMuted(!muted);
    tellSound(muted);
  };
  return (
    <View ref={stage} style={[styles.stage, { minHeight: height }]}>
      <TrailerBackground key={content._id} content={content} muted={muted} plays={isFocused && isInView} />
      <LinearGradient colors={['#000000b0', '#00000000']} start={{ x: 0, y: 0 }} end={{ x: 0.6, y: 0 }} style={styles.veil} />
      <LinearGradient colors={[addAlpha(ground, 0.01), ground]} style={[styles.veil, styles.foot]} />
      <View style={styles.content}>
        <TrailerCarouselContent content={content} playlist={playlist} navigation={navigation} muted={muted} onMute={onMute} />
      </View>
      <Playlist
        playlist={cards}
        navigation={navigation}
        visibleName
        showMore
        isOverlayPlaylist
        isTrailerCarousel
        selectedContentId={content._id}
        onPress={({ _id }) => setChosenId(_id)}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  stage: { overflow: 'hidden', justifyContent: 'flex-end', marginBottom: 16 },
  veil: { ...StyleSheet.absoluteFill, pointerEvents: 'none' },
  foot: { top: '45%' },
  content: {
    flexGrow: 1,
    flexDirection: 'row',
    justifyContent: 'space-between',
    alignItems: 'flex-end',
    gap: 16,
    paddingLeft: measures(true).edge,
    paddingTop: 24,
    paddingBottom: 32,
  },
});
