import type { ComponentType } from 'react';
import { PlatformUtility } from '../../base/PlatformUtility';
import { useThemeConfig } from '../../core/hooks/ThemeHooks';
import type { RowProps } from '../RowProps';
import { chooseHero, type HeroName } from './chooseHero';
import { HorizontalHeroPlaylistComponent } from './HorizontalHeroPlaylistComponent';
import { ImageCarousel } from './ImageCarousel';
import { VerticalHeroPlaylistComponent } from './VerticalHeroPlaylistComponent';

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
