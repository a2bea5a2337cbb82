import { lazy, Suspense, type ComponentType } from 'react';
import { View } from 'react-native';
import { PlatformUtility } from '../../base/PlatformUtility';
import { useDimensionsContext } from '../../core/providers/DimensionsProvider';
import { Playlist } from '../../rows/Playlist';
import type { FirstPlaylistProps } from './FirstPlaylistProps';
import type { FirstPlaylistType } from './firstPlaylistType';

/** The playlist as any other row would show it, with a hero's slides for a hero. */
export function OrdinaryRow({ firstPlaylist, navigation }: FirstPlaylistProps) {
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

/** The trailers of a desktop are for now a hero of pictures. */
const HeroRow = ({ firstPlaylist, navigation }: FirstPlaylistProps) => (
  <Playlist playlist={firstPlaylist} isHero isFirstPlaylist visibleName={false} navigation={navigation} />
);

// Players are fetched only by apps that show them.
const VideoCards = lazy(async () => ({ default: (await import('../../rows/playingCards/VideoCards')).VideoCards }));
const TrailerCards = lazy(async () => ({ default: (await import('../../rows/playingCards/TrailerCards')).TrailerCards }));

const DISPLAYS: Record<FirstPlaylistType, ComponentType<FirstPlaylistProps>> = {
  VIDEO_CARDS: ({ firstPlaylist }) => <VideoCards playlist={firstPlaylist} />,
  TRAILER_CARDS: ({ firstPlaylist, loaded }) => <TrailerCards playlist={firstPlaylist} loaded={loaded} />,
  TRAILER_CAROUSEL: HeroRow,
  DEFAULT: OrdinaryRow,
};

/** The first playlist in the display that was chosen for it. */
export function FirstRowDisplay({ type, ...props }: FirstPlaylistProps & { type: FirstPlaylistType }) {
  const { width = 0 } = useDimensionsContext() ?? {};
  const Display = DISPLAYS[type];
  const keepsPlace = PlatformUtility.isMobile() && (type === 'VIDEO_CARDS' || type === 'TRAILER_CARDS');
  return (
    <Suspense fallback={<View style={{ height: keepsPlace ? (width * 9) / 16 : 0 }} />}>
      <Display {...props} />
    </Suspense>
  );
}
