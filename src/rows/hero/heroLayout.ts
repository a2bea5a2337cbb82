import type { PlaylistRecord } from '../../services/records';
import { POSTER, WIDE } from '../card/cardPicture';

export interface HeroLayout {
  /** 16:9 slides; posters otherwise. */
  horizontal: boolean;
  layout: string;
  /** Share of the window's width. */
  share: number;
  ratio: number;
  details: boolean;
  dots: boolean;
  /** Below the carousel. */
  space: number;
}

type Playlist = Pick<PlaylistRecord, 'heroPlaylistType' | 'showName' | 'showDescription' | 'content'>;

export function verticalHero({ heroPlaylistType, showName, showDescription, content }: Playlist): HeroLayout {
  const isDefault = heroPlaylistType === 'default';
  const isPile = heroPlaylistType === 'tinder';
  return {
    horizontal: false,
    layout: heroPlaylistType || 'default',
    share: isDefault ? 0.6 : 0.9,
    ratio: POSTER,
    details: isDefault && Boolean(showName || showDescription),
    dots: isPile,
    space: isPile && (content?.length ?? 0) > 1 ? 0 : 8,
  };
}

export function horizontalHero({ showName, showDescription, content }: Playlist): HeroLayout {
  return {
    horizontal: true,
    layout: 'default',
    share: 0.94,
    ratio: WIDE,
    details: Boolean(showName || showDescription),
    dots: true,
    space: (content?.length ?? 0) > 1 ? 0 : 6,
  };
}
