import { beforeEach, expect, it, vi } from 'vitest';
import { createDrawing } from '../../tests/unit/draw';
import { RouteNames } from '../routes/RouteNames';
import type { PlaylistRecord } from '../services/records';
import { Playlist } from './Playlist';
import type { DrawnRowProps } from './RowProps';

/**
 * Mock factories are lifted above the imports, so whatever they refer to has to be hoisted with
 * them.
 */
const app = vi.hoisted(() => ({
  row: undefined as DrawnRowProps | undefined,
  moreLikeThis: undefined as object | undefined,
  theme: {} as object,
  opened: [] as unknown[],
}));
const row = vi.hoisted(() => (props: DrawnRowProps) => {
  app.row = props;
  return null;
});
vi.mock('../core/form', () => ({ usePlatform: () => ({ isMobile: () => false }) }));
vi.mock('../core/hooks/ThemeHooks', () => ({
  useConfiguration: () => ({ defaultPlaylists: { moreLikeThis: app.moreLikeThis } }),
  useThemeConfig: () => app.theme,
}));
vi.mock('./banners/AdvtPlaylist', () => ({ AdvtPlaylist: row }));
vi.mock('./banners/MultiBannerAdsComponent', () => ({ MultiBannerAdsComponent: row }));
vi.mock('./Grid', () => ({ Grid: row }));
vi.mock('./hero/HeroPlaylist', () => ({ HeroPlaylist: row }));
vi.mock('./ThumbnailCarousels', () => ({ HorizontalThumbnailCarousel: row, VerticalThumbnailCarousel: row }));

/**
 * Each push is stored as the list of its arguments, which is why the last test expects an array
 * within an array.
 */
const navigation = { push: (...to: unknown[]) => app.opened.push(to) } as unknown as DrawnRowProps['navigation'];
function draw(playlist: object, settings: object = {}) {
  const { draw: drawRow, leave } = createDrawing(Playlist);
  drawRow({ playlist: { _id: 'new', name: 'New films', ...playlist } as PlaylistRecord, navigation, ...settings });
  leave();
  return app.row!;
}

beforeEach(() => void Object.assign(app, { row: undefined, moreLikeThis: undefined, theme: {}, opened: [] }));

it.each([
  [{ name: 'More like this' }, true, 'More like this'],
  [{ name: 'More like this', status: 1 }, true, 'More like this'],
  [{ name: 'More like this', status: 0 }, true, 'New films'],
  [{ name: 'More like this' }, false, 'New films'],
])('with %o for recommendations, a row (one of them: %s) is called %s', (moreLikeThis, recommendations, name) => {
  // A missing status counts as switched on; only 0 switches the settings off. Without
  // `recommendations` they aren't looked at.
  app.moreLikeThis = moreLikeThis;
  expect(draw({}, { recommendations }).playlist.name).toBe(name);
});

it('genres are called as the theme wants', () => {
  app.theme = { alias: { genrePlaylist: 'Moods' } };
  expect([draw({ type: 'genres' }), draw({})].map(({ playlist }) => playlist.name)).toEqual(['Moods', 'New films']);
});

it('the whole list opens, unless there is none or the screen keeps its viewer', () => {
  // The handler catches the thrown error and logs it, which would clutter the test's output.
  vi.spyOn(console, 'error').mockReturnValue();
  const beforeShowMoreNavigation = () => {
    throw new Error('Stay');
  };
  draw({ _id: 'trending-creators' }).showMoreHandler();
  draw({}, { beforeShowMoreNavigation }).showMoreHandler();
  // The first handler returns at once because of its id, the second stops at the throw before it
  // reaches `push`.
  expect(app.opened).toEqual([]);
  draw({}).showMoreHandler();
  expect(app.opened).toEqual([[RouteNames.MORE_PLAYLIST, { title: 'new-films', id: 'new' }]]);
});
