/*
 * Draws a hero playlist with one of several carousels. The theme, the playlist and the platform
 * decide which, but only in windows narrower than a tablet; from that width on it is the image
 * carousel. The slide heroes share one carousel and differ in their layout and in the slide they
 * hand to it.
 */
import { useMemo, type ComponentType } from 'react';
import { loadedPart } from '../../component/UI/loadedScreen';
import { Shape } from '../../component/UI/shape/Shape';
import { TABLET_WIDTH, usePlatform } from '../../core/form';
import { useThemeConfig } from '../../core/hooks/ThemeHooks';
import { useWindowWidth } from '../../core/providers/DimensionsProvider';
import type { RowProps } from '../RowProps';
import { chooseHero, type HeroName } from './chooseHero';
import { creatorHero, fullWidthHero, horizontalHero, verticalHero, type HeroLayout } from './heroLayout';
import { ImageCarousel } from './ImageCarousel';
import { PictureSlide } from './PictureSlide';
import { SlidesHero, type SlideProps } from './SlidesHero';

/**
 * Makes a component from a layout and a slide. Call it at module level only: made during a render,
 * it would be a new component each time, and React would throw away the carousel with its state.
 */
const slides = (layoutOf: (playlist: RowProps['playlist']) => HeroLayout, Slide: ComponentType<SlideProps>) => (props: RowProps) => {
  const { playlist } = props;
  // Keeps the same layout object between renders until the playlist changes.
  const hero = useMemo(() => layoutOf(playlist), [playlist]);
  return <SlidesHero {...props} hero={hero} Slide={Slide} />;
};

/** Fetched only by apps that show it. The slide keeps its place meanwhile. */
const later = (load: () => Promise<ComponentType<SlideProps>>): ComponentType<SlideProps> =>
  loadedPart(
    async () => ({ default: await load() }),
    ({ hero }) => <Shape style={{ aspectRatio: hero.ratio }} />,
  );

/**
 * The record type demands an entry for each hero name, so a new name can't be left without a
 * component.
 */
const HEROES: Record<HeroName, ComponentType<RowProps>> = {
  ImageCarousel,
  HorizontalHeroPlaylistComponent: slides(horizontalHero, PictureSlide),
  VerticalHeroPlaylistComponent: slides(verticalHero, PictureSlide),
  VerticalHero2PlaylistComponent: slides(
    fullWidthHero,
    later(async () => (await import('./PosterSlide')).PosterSlide),
  ),
  CreatorHeroPlaylistComponent: slides(
    creatorHero,
    later(async () => (await import('./CreatorSlide')).CreatorSlide),
  ),
};

/** A playlist as a carousel of large slides. */
export function HeroPlaylist(props: RowProps) {
  const theme = useThemeConfig();
  const chosen = chooseHero(props.playlist, props.isFirstPlaylist, theme, usePlatform());
  // The choice is made on each render, even when the width overrules it, because hooks must run in
  // the same order. Resizing across the limit can swap the component, and the new carousel then
  // starts afresh.
  const Hero = HEROES[useWindowWidth() < TABLET_WIDTH ? chosen : 'ImageCarousel'];
  return <Hero {...props} />;
}
