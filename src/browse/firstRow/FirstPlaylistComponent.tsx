/*
 * Lets firstPlaylistType weigh the playlist's type, the theme and the platform, and hands its
 * answer to FirstRowDisplay along with the props as they came.
 */
import { PlatformUtility } from '../../base/PlatformUtility';
import { useThemeConfig } from '../../core/hooks/ThemeHooks';
import type { FirstPlaylistProps } from './FirstPlaylistProps';
import { firstPlaylistType } from './firstPlaylistType';
import { FirstRowDisplay } from './FirstRowDisplay';

/** The first playlist of the home screen. */
export function FirstPlaylistComponent(props: FirstPlaylistProps) {
  const theme = useThemeConfig();
  return <FirstRowDisplay {...props} type={firstPlaylistType(props.firstPlaylist.type, theme, PlatformUtility)} />;
}
