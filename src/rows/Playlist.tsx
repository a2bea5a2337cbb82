/*
 * Turns a playlist record into the one row component that suits it. The record is first completed
 * from configuration and theme, then `chooseRow` names a kind, and `ROWS` gives the component for
 * that name. The row receives the screen's props, with the completed playlist and a handler for
 * opening the whole list laid over them.
 */
import type { ComponentType } from 'react';
import { usePlatform } from '../core/form';
import { useConfiguration, useThemeConfig } from '../core/hooks/ThemeHooks';
import { ContentUtility } from '../core/utilities/ContentUtility';
import { RouteNames } from '../routes/RouteNames';
import type { ConfigurationRecord, PlaylistRecord, ThemeConfig } from '../services/records';
import { AdvtPlaylist } from './banners/AdvtPlaylist';
import { MultiBannerAdsComponent } from './banners/MultiBannerAdsComponent';
import { usePressGuard } from './card/usePressGuard';
import { chooseRow, type RowName } from './chooseRow';
import { Grid } from './Grid';
import { HeroPlaylist } from './hero/HeroPlaylist';
import type { DrawnRowProps, RowProps } from './RowProps';
import { HorizontalThumbnailCarousel, VerticalThumbnailCarousel } from './ThumbnailCarousels';

/**
 * Typed by `RowName`, so a new name without a component here doesn't compile.
 */
const ROWS: Record<RowName, ComponentType<DrawnRowProps>> = {
  HeroPlaylist,
  Grid,
  MultiBannerAdsComponent,
  AdvtPlaylist,
  HorizontalThumbnailCarousel,
  VerticalThumbnailCarousel,
};

/** The playlist with what the configuration and the theme say about lists of its kind. */
function complete(
  playlist: PlaylistRecord,
  recommendations: boolean | undefined,
  configuration: ConfigurationRecord | undefined,
  { alias }: Pick<ThemeConfig, 'alias'>,
): PlaylistRecord {
  const moreLikeThis = recommendations ? configuration?.defaultPlaylists?.moreLikeThis : undefined;
  // The settings win field by field: 'New films' under { name: 'More like this' } becomes 'More
  // like this', while fields they lack stay. With nothing to lay over, the same record goes on,
  // not a copy.
  const laidOver = moreLikeThis && moreLikeThis.status !== 0 ? { ...playlist, ...moreLikeThis } : playlist;
  // The type is read after the settings are laid over, so one that comes from them counts, and the
  // theme's name beats theirs.
  return laidOver.type === 'genres' && alias?.genrePlaylist ? { ...laidOver, name: alias.genrePlaylist } : laidOver;
}

/** One playlist as a row: a hero, a grid, banners or cards. Every list of the app is drawn through this. */
export function Playlist(props: RowProps) {
  const { recommendations, navigation, beforeShowMoreNavigation, visibleName = true } = props;
  const theme = useThemeConfig();
  const configuration = useConfiguration();
  const platform = usePlatform();
  const guard = usePressGuard();

  const playlist = complete(props.playlist, recommendations, configuration, theme);
  const name = chooseRow(playlist, props, theme, platform);
  // Must stay below the hooks, which have to run in the same order on every drawing.
  if (!name) return null;

  const showMoreHandler = () => {
    if (playlist._id === 'trending-creators') return;
    try {
      guard(() => {
        // A throw here leaves the callback before `push`, so the screen stays; the catch below
        // only logs it.
        beforeShowMoreNavigation?.();
        const push = navigation?.push as ((route: string, params: object) => void) | undefined;
        push?.(RouteNames.MORE_PLAYLIST, { title: ContentUtility.getUrlTitle(playlist.name), id: playlist._id });
      });
    } catch (error) {
      console.error('error  while navigating to more movies', error);
    }
  };
  const Row = ROWS[name];
  // The spread comes first, so that the completed playlist and the default for `visibleName`
  // replace what the screen passed.
  return <Row {...props} playlist={playlist} visibleName={visibleName} showMoreHandler={showMoreHandler} />;
}
