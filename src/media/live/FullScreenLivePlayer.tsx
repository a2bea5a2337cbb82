/*
 * Plays a live stream over the whole screen; another id starts a fresh player.
 */
import { useRouteParams } from '../../routes/navigation';
import { FullScreenPlayer } from '../player/FullScreenPlayer';

export default function FullScreenLivePlayer() {
  const { id = '' } = useRouteParams('LiveFullScreen');
  return <FullScreenPlayer key={id} contentKey={id} kind="live" />;
}
