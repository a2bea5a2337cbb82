/*
 * Passes a row's props to `SlidesHero` with the layout that `verticalHero` derives from its
 * playlist.
 */
import type { RowProps } from '../RowProps';
import { verticalHero } from './heroLayout';
import { SlidesHero } from './SlidesHero';

export const VerticalHeroPlaylistComponent = (props: RowProps) => <SlidesHero {...props} hero={verticalHero(props.playlist)} />;
