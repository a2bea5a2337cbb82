import { useEffect, useEffectEvent, useState } from 'react';
import { PlatformUtility } from '../../base/PlatformUtility';
import { Notice } from '../../component/UI/page/Notice';
import { usePages, type ReadPages } from '../../core/data/usePages';
import { ContentUtility } from '../../core/utilities/ContentUtility';
import { useAppNavigation, useScreenTitle } from '../../routes/navigation';
import type { ContentRecord } from '../../services/records';
import { recordView, reelsFeed, refreshFeed } from '../queries';
import { Pager } from '../upright/Pager';
import { UprightShapes } from '../upright/UprightShapes';
import { usePlaying } from '../upright/usePlaying';
import { Reel } from './Reel';

/** So many reels before the end the next ones are asked for. */
const AHEAD = 3;

/** The feed that begins with one reel, or with what the back end puts first. */
export function Feed({ firstId }: { firstId?: string }) {
  const navigation = useAppNavigation();
  const feed = usePages(reelsFeed(firstId));
  const { items, state, again } = feed;

  // The address says the first reel's title.
  const title = firstId && items[0]?._id === firstId ? ContentUtility.getContentUrlTitle(items[0]) : undefined;
  useEffect(() => {
    if (title) navigation.setParams({ reelId: firstId, title });
  }, [navigation, firstId, title]);

  if (state === 'loading') return <UprightShapes />;
  if (state === 'failed') return <Notice persistent text="The reels could not be loaded." retry={again} />;
  if (!items.length) return <Notice text="No Reels Available" retry={again} leadsHome />;
  // After a sign-in or sign-out these are other reels, and the viewer is at the first again.
  return <Reels feed={feed} onRefresh={() => refreshFeed(firstId)} />;
}

/** The reels in their pager: the one in view plays, its neighbours stand ready. */
function Reels({ feed, onRefresh }: { feed: ReadPages<ContentRecord>; onRefresh: () => Promise<void> }) {
  const { items, pages, hasMore, moreFailed, more } = feed;
  const [index, setIndex] = useState(0);
  // A browser lets nothing sound before the visitor has touched the page.
  const [isMuted, setIsMuted] = useState(PlatformUtility.isWeb());
  const reel = items[index];
  const isThere = Boolean(reel);
  useScreenTitle(reel?.title);
  const { isPlaying, setIsPlaying, isInFront } = usePlaying(isThere && !isMuted);

  // A view for each arrival: a reel that only changed, by a comment or a refresh, is not seen anew.
  const tellView = useEffectEvent(() => reel && recordView(reel));
  useEffect(() => void tellView(), [index, isThere]);

  // Also behind a short first page. One that failed is asked for again at the next reel.
  const askForMore = useEffectEvent(() => index >= items.length - AHEAD && void more());
  useEffect(() => void askForMore(), [index, pages]);

  const show = (next: number) => {
    setIndex(next);
    setIsPlaying(true);
  };
  const renderPage = (at: number) => {
    const item = items[at];
    if (!item) return !moreFailed ? <UprightShapes /> : <Notice onDark text="The next reels could not be loaded." retry={more} />;
    return (
      <Reel
        key={item._id}
        reel={item}
        isCurrent={at === index && isInFront}
        isPlaying={at !== index || isPlaying}
        isMuted={isMuted}
        onPlay={setIsPlaying}
        onMute={setIsMuted}
      />
    );
  };
  return (
    <Pager
      // The next reels have their place before they come.
      count={items.length + (hasMore ? 1 : 0)}
      index={index}
      onIndexChange={show}
      renderPage={renderPage}
      onRefresh={onRefresh}
    />
  );
}
