import type { ComponentType } from 'react';
import { PlatformUtility } from '../../base/PlatformUtility';
import { useThemeConfig } from '../../core/hooks/ThemeHooks';
import type { RowProps } from '../RowProps';
import { chooseHero, type HeroName } from './chooseHero';
import { horizontalHero, verticalHero } from './heroLayout';
import { ImageCarousel } from './ImageCarousel';
import { SlidesHero } from './SlidesHero';

const VerticalHeroPlaylistComponent = (props: RowProps) => <SlidesHero {...props} hero={verticalHero(props.playlist)} />;

const HorizontalHeroPlaylistComponent = (props: RowProps) => <SlidesHero {...props} hero={horizontalHero(props.playlist)} />;

/** One that isn't built yet is drawn as the nearest that is. */
const HEROES: Record<HeroName, ComponentType<RowProps>> = {
  ImageCarousel,
  HorizontalHeroPlaylistComponent,
  VerticalHeroPlaylistComponent,
  VerticalHero2PlaylistComponent: VerticalHeroPlaylistComponent,
  CreatorHeroPlaylistComponent: VerticalHeroPlaylistComponent,
};

/** A playlist as a carousel of large slides. */
export function HeroPlaylist(props: RowProps) {
  const theme = useThemeConfig();
  const Hero = HEROES[chooseHero(props.playlist, props.isFirstPlaylist, theme, PlatformUtility)];
  return <Hero {...props} />;
}
