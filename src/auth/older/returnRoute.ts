import type { Target } from '../../routes/navigation';
import type { OlderLoginParams } from './formState';

/** The page that asked for the sign-in, where it is not simply the one below. */
export function returnRoute({ prevRoute, nextRoute, id = '', title = '', isLiveScreen = false }: OlderLoginParams): Target | undefined {
  if (prevRoute === 'news' || prevRoute === 'live-stream') return { name: prevRoute, params: { id, title } };
  return !prevRoute && nextRoute === 'donations' ? { name: nextRoute, params: { contentId: id, isLiveScreen } } : undefined;
}
