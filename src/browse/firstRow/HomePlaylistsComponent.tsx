/*
 * Chooses the display by firstChannelPlaylistType, whose rules for a channel's own screen differ
 * from those of home, and leaves the drawing to FirstRowDisplay.
 */
import { PlatformUtility } from '../../base/PlatformUtility';
import { useThemeConfig } from '../../core/hooks/ThemeHooks';
import type { FirstPlaylistProps } from './FirstPlaylistProps';
import { firstChannelPlaylistType } from './firstPlaylistType';
import { FirstRowDisplay } from './FirstRowDisplay';

/** The first playlist of a channel's own screen. */
export function HomePlaylistsComponent(props: FirstPlaylistProps) {
  const theme = useThemeConfig();
  return <FirstRowDisplay {...props} type={firstChannelPlaylistType(props.firstPlaylist.type, theme, PlatformUtility)} />;
}
