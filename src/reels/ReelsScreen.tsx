import { useEffect } from 'react';
import { useWayBack } from '../core/hooks/useWayBack';
import { useRouteParams } from '../routes/navigation';
import { Feed } from './feed/Feed';
import { forgetFeeds } from './queries';

/** Short upright films without end. A link or a card may name the one that comes first. */
export default function ReelsScreen() {
  const { reelId } = useRouteParams('reels');
  useWayBack();
  useEffect(() => forgetFeeds, []);
  // With another first reel it is another feed.
  return <Feed key={reelId} firstId={reelId} />;
}
