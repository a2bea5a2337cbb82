import { measures } from '../../core/form';
import type { PlaylistRecord } from '../../services/records';
import { POSTER, WIDE } from '../card/cardPicture';

export interface HeroLayout {
  /** 16:9 slides; posters otherwise. */
  horizontal: boolean;
  layout: string;
  /** Share of the window's width. */
  share: number;
  /** Width to height of the picture. */
  ratio: number;
  /** Free room before the first slide, and between two that don't lie on one pile. */
  edge: number;
  gap: number;
  /** A slide is gone when it is half out of the window. */
  fades?: boolean;
  details: boolean;
  dots: boolean;
  /** Below the carousel. */
  space: number;
}

/** These heroes are a phone's. */
const { edge, across } = measures(false);

type Playlist = Pick<PlaylistRecord, 'heroPlaylistType' | 'showName' | 'showDescription' | 'content'>;

const isPile = ({ heroPlaylistType }: Playlist) => heroPlaylistType === 'tinder';
/** A pile's dots stand close below it. */
const pileSpace = (playlist: Playlist) => (isPile(playlist) && (playlist.content?.length ?? 0) > 1 ? 0 : 8);

export function verticalHero(playlist: Playlist): HeroLayout {
  const { heroPlaylistType, showName, showDescription } = playlist;
  const isDefault = heroPlaylistType === 'default';
  return {
    horizontal: false,
    layout: heroPlaylistType || 'default',
    share: isDefault ? 0.6 : 0.9,
    ratio: POSTER,
    edge,
    gap: across,
    details: isDefault && Boolean(showName || showDescription),
    dots: isPile(playlist),
    // Without dots the next row's title would stand close to the poster, or to the words under it.
    space: isPile(playlist) ? pileSpace(playlist) : 20,
  };
}

export const horizontalHero = ({ showName, showDescription, content }: Playlist): HeroLayout => ({
  horizontal: true,
  layout: 'default',
  share: 1,
  ratio: WIDE,
  edge,
  gap: 2 * edge,
  fades: true,
  details: Boolean(showName || showDescription),
  dots: true,
  space: (content?.length ?? 0) > 1 ? 0 : 6,
});

/** One poster fills the window's width. */
export const fullWidthHero = (playlist: Playlist): HeroLayout => ({
  horizontal: false,
  layout: playlist.heroPlaylistType || 'default',
  share: 1,
  ratio: POSTER,
  edge: 0,
  gap: 0,
  details: false,
  dots: true,
  space: pileSpace(playlist),
});

export const creatorHero = (): HeroLayout => ({
  horizontal: false,
  layout: 'default',
  share: 286 / 360,
  ratio: 278 / 416,
  edge,
  gap: across,
  details: false,
  dots: false,
  space: 20,
});
