/*
 * Joins the player page of a live stream to the route of its full screen. The caller owns the
 * address and the ref, and is told through onRefused.
 */
import type { Ref } from 'react';
import type { PlayerControl } from '../../playback/hosted/HostedPlayer';
import { useAppNavigation } from '../../routes/navigation';
import { RouteNames } from '../../routes/RouteNames';
import { PlayerPage } from '../player/PlayerPage';

interface Props {
  ref?: Ref<PlayerControl>;
  contentKey: string;
  address: string;
  title: string;
  onRefused: () => void;
}

/** The stream above its screen. Its page can ask for the whole screen. */
export function LivePortraitPlayer({ ref, contentKey, address, title, onRefused }: Props) {
  const navigation = useAppNavigation();
  const fillScreen = () => {
    // The page may ask while another screen lies on top. Without this check the full screen would
    // open over that one.
    if (navigation.isFocused()) navigation.navigate(RouteNames.LIVESTREAM_FULLSCREEN, { id: contentKey, title });
  };
  return <PlayerPage ref={ref} kind="live" address={address} title={title} onFullScreen={fillScreen} onRefused={onRefused} />;
}
