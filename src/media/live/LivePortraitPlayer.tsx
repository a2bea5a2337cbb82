import type { Ref } from 'react';
import { playerAddress } from '../../playback/hosted/playerAddress';
import type { PlayerControl } from '../../playback/hosted/HostedPlayer';
import { useAppNavigation } from '../../routes/navigation';
import { RouteNames } from '../../routes/RouteNames';
import { PlayerPage } from '../player/PlayerPage';

interface Props {
  ref?: Ref<PlayerControl>;
  contentKey: string;
  contentUrl?: string;
  title: string;
}

/** The stream above its screen. Its page can ask for the whole screen. */
export function LivePortraitPlayer({ ref, contentKey, contentUrl, title }: Props) {
  const navigation = useAppNavigation();
  const address = playerAddress(contentUrl);
  if (!address) return null;
  const fillScreen = () => {
    if (navigation.isFocused()) navigation.navigate(RouteNames.LIVESTREAM_FULLSCREEN, { id: contentKey, title });
  };
  return <PlayerPage ref={ref} kind="live" address={address} title={title} onFullScreen={fillScreen} />;
}
