/*
 * Draws the slides hero with the horizontal layout, worked out on each render.
 */
import type { RowProps } from '../RowProps';
import { horizontalHero } from './heroLayout';
import { SlidesHero } from './SlidesHero';

export const HorizontalHeroPlaylistComponent = (props: RowProps) => <SlidesHero {...props} hero={horizontalHero(props.playlist)} />;
