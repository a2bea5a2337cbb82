import { lazy, Suspense, type ComponentType } from 'react';
import { View } from 'react-native';
import { Contained } from '../../component/UI/Contained';
import { useIsDesktop } from '../../core/form';
import { useScreenEnabled } from '../../core/hooks/ThemeHooks';
import { useDimensionsContext } from '../../core/providers/DimensionsProvider';
import { Playlist } from '../../rows/Playlist';
import type { FirstPlaylistProps } from './FirstPlaylistProps';
import type { FirstPlaylistType } from './firstPlaylistType';

/** The playlist as any other row would show it, with a hero's slides for a hero. */
function OrdinaryRow({ firstPlaylist, navigation }: FirstPlaylistProps) {
  const isHero = firstPlaylist.type === 'hero';
  const hasTitle = !isHero && firstPlaylist.type !== 'multiBannerAds';
  return (
    <Playlist
      playlist={firstPlaylist}
      isHero={isHero}
      isFirstPlaylist
      visibleName={hasTitle}
      showMore={hasTitle}
      navigation={navigation}
    />
  );
}

// Players are fetched only by apps that show them.
const VideoCards = lazy(async () => ({ default: (await import('../../rows/playingCards/VideoCards')).VideoCards }));
const TrailerCards = lazy(async () => ({ default: (await import('../../rows/playingCards/TrailerCards')).TrailerCards }));
const TrailerCarousel = lazy(async () => ({ default: (await import('../../rows/trailers/TrailerCarousel')).TrailerCarousel }));

const BannerAds = lazy(async () => ({ default: (await import('../../rows/banners/BannerAds')).BannerAds }));

const DISPLAYS: Record<FirstPlaylistType, ComponentType<FirstPlaylistProps>> = {
  VIDEO_CARDS: ({ firstPlaylist }) => <VideoCards playlist={firstPlaylist} />,
  TRAILER_CARDS: ({ firstPlaylist, loaded }) => <TrailerCards playlist={firstPlaylist} loaded={loaded} />,
  TRAILER_CAROUSEL: ({ firstPlaylist, overlayPlaylist, navigation }) => (
    <TrailerCarousel playlist={firstPlaylist} overlayPlaylist={overlayPlaylist} navigation={navigation} />
  ),
  // Right under the top bar, whose black it takes up.
  POSTERS: ({ firstPlaylist, navigation }) => (
    <View style={{ marginTop: -8 }}>
      <Playlist playlist={firstPlaylist} isHero isFirstPlaylist visibleName={false} navigation={navigation} />
    </View>
  ),
  DEFAULT: OrdinaryRow,
};

/** The room that a display takes, about, while its code is on the way. */
function placeOf(type: FirstPlaylistType, { width, height }: { width: number; height: number }, isDesktop: boolean): number {
  if (type === 'TRAILER_CAROUSEL') return height;
  return isDesktop ? 0 : (width * 9) / 16;
}

/** The first playlist in the display that was chosen for it, and an advert below it. */
export function FirstRowDisplay({ type, ...props }: FirstPlaylistProps & { type: FirstPlaylistType }) {
  const window = useDimensionsContext();
  const isDesktop = useIsDesktop();
  const hasAdvert = useScreenEnabled('admobAds');
  const Display = DISPLAYS[type];
  return (
    <Contained of={props.firstPlaylist}>
      <Suspense fallback={<View style={{ height: window && placeOf(type, window, isDesktop) }} />}>
        <Display {...props} />
      </Suspense>
      {hasAdvert && (
        <Suspense fallback={null}>
          <BannerAds />
        </Suspense>
      )}
    </Contained>
  );
}
