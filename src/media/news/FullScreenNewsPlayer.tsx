/*
 * Plays an article's film over the whole screen, starting at the route's currentTime; another id
 * starts a fresh player.
 */
import { useRouteParams } from '../../routes/navigation';
import { FullScreenPlayer } from '../player/FullScreenPlayer';

export default function FullScreenNewsPlayer() {
  const { id = '', currentTime } = useRouteParams('NewsFullScreen');
  return <FullScreenPlayer key={id} contentKey={id} kind="fullScreenNews" startTime={currentTime} />;
}
