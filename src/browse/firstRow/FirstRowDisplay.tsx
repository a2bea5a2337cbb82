import type { ComponentType } from 'react';
import { View } from 'react-native';
import { Contained } from '../../component/UI/Contained';
import { loadedPart } from '../../component/UI/loadedScreen';
import { Loading } from '../../component/UI/shape/Loading';
import { Shape } from '../../component/UI/shape/Shape';
import { useScreenEnabled } from '../../core/hooks/ThemeHooks';
import { useDimensionsContext } from '../../core/providers/DimensionsProvider';
import type { Navigator } from '../../core/utilities/NavigationUtility';
import { Playlist } from '../../rows/Playlist';
import { useVideoCardsConfig } from '../../rows/playingCards/useVideoCardsConfig';
import type { PlaylistRecord } from '../../services/records';
import type { FirstPlaylistType } from './firstPlaylistType';

interface Props {
  playlist: PlaylistRecord;
  navigation: Navigator;
}

/** The playlist as any other row would show it, with a hero's slides for a hero. */
function OrdinaryRow({ playlist, navigation }: Props) {
  const isHero = playlist.type === 'hero';
  const hasTitle = !isHero && playlist.type !== 'multiBannerAds';
  return (
    <Playlist playlist={playlist} isHero={isHero} isFirstPlaylist visibleName={hasTitle} showMore={hasTitle} navigation={navigation} />
  );
}

/** Keeps the room that a display takes while its code is on the way. */
function Place({ isWhole = false }) {
  const window = useDimensionsContext();
  const { place, cardWidth } = useVideoCardsConfig();
  return (
    <Loading style={!isWhole && place}>
      <Shape style={isWhole ? { height: window?.height } : { flex: 1, width: cardWidth, alignSelf: 'center' }} />
    </Loading>
  );
}

// Players are fetched only by apps that show them.
const PlayingCards = loadedPart(
  async () => ({ default: (await import('../../rows/playingCards/PlayingCards')).PlayingCards }),
  () => <Place />,
);
const TrailerCarousel = loadedPart(
  async () => ({ default: (await import('../../rows/trailers/TrailerCarousel')).TrailerCarousel }),
  () => <Place isWhole />,
);

const BannerAds = loadedPart(async () => ({ default: (await import('../../rows/banners/BannerAds')).BannerAds }));

const DISPLAYS: Record<FirstPlaylistType, ComponentType<Props>> = {
  VIDEO_CARDS: ({ playlist }) => <PlayingCards playlist={playlist} />,
  TRAILER_CARDS: ({ playlist }) => <PlayingCards trailers playlist={playlist} />,
  TRAILER_CAROUSEL: ({ playlist, navigation }) => <TrailerCarousel playlist={playlist} navigation={navigation} />,
  // Right under the top bar, whose black it takes up.
  POSTERS: ({ playlist, navigation }) => (
    <View style={{ marginTop: -8 }}>
      <Playlist playlist={playlist} isHero isFirstPlaylist visibleName={false} navigation={navigation} />
    </View>
  ),
  DEFAULT: OrdinaryRow,
};

/** The first playlist in the display that was chosen for it, and an advert below it. */
export function FirstRowDisplay({ type, ...props }: Props & { type: FirstPlaylistType }) {
  const hasAdvert = useScreenEnabled('admobAds');
  const Display = DISPLAYS[type];
  return (
    <Contained of={props.playlist}>
      <Display {...props} />
      {hasAdvert && <BannerAds />}
    </Contained>
  );
}
