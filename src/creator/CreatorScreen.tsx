/*
 * Shows a creator's head and their videos, which come in pages as the viewer scrolls. The record
 * and the videos are read separately, and either is enough for a page: a missing name is taken
 * from the first video, and missing videos leave the head with a notice or placeholder below. The
 * outer component deals with a route that lacks an id; the inner one does the reading and drawing.
 */
import { useEffect, useMemo } from 'react';
import { View } from 'react-native';
import { LinearGradientWidget } from '../component/UI/gradient/LinearGradientWidget';
import { Notice } from '../component/UI/page/Notice';
import { useIsSeen } from '../core/data/useIsSeen';
import { usePages } from '../core/data/usePages';
import { formStyles, measures, useIsDesktop } from '../core/form';
import { useConfiguration } from '../core/hooks/ThemeHooks';
import { Text } from '../core/text/Text';
import { NavigationUtility } from '../core/utilities/NavigationUtility';
import { Description } from '../reactions/Description';
import { SubscribePill } from '../reactions/SubscribePill';
import { useChannelNews, useSubscription } from '../reactions/useSubscription';
import { useAppNavigation, useRouteParams, useScreenTitle } from '../routes/navigation';
import { RouteNames } from '../routes/RouteNames';
import type { CreatorProfile } from '../services/records';
import { LazyPage } from '../rows/LazyPage';
import { CreatorHeader, PersonHead, PersonShapes } from './page/PersonHead';
import { useVideoRows, VideosShapes } from './page/useVideoRows';
import { creatorVideos } from './queries';

/** Further rows are read when fewer windows of them than this lie below. */
const AHEAD = 5;

/** Somebody who publishes here, and everything that they have published. */
export default function CreatorScreen() {
  const navigation = useAppNavigation();
  const { creatorId } = useRouteParams('creator');
  const isSeen = useIsSeen();
  // A route without an id has nothing to show, so it leads back, but not before the screen is
  // seen. It is an effect because navigating is not allowed while drawing.
  useEffect(() => {
    if (isSeen && !creatorId) NavigationUtility.goBack(navigation);
  }, [isSeen, creatorId, navigation]);
  // The key makes another creator a new page, so no state of the one before is carried over.
  return <LinearGradientWidget>{creatorId && <CreatorPage key={creatorId} creatorId={creatorId} />}</LinearGradientWidget>;
}

function CreatorPage({ creatorId }: { creatorId: string }) {
  const styles = useStyles();
  const isDesktop = useIsDesktop();
  const logo = useConfiguration()?.logoUrl;
  // Carries this page as the place to return to.
  const subscription = useSubscription(creatorId, { returnTo: { name: RouteNames.CREATOR, params: { creatorId } } });
  const { creator } = subscription;
  const list = usePages(creatorVideos(creatorId));
  const { items, state, again } = list;
  useChannelNews();
  useScreenTitle(creator?.name);

  // Taken apart so that the memo below compares plain values: a fresh record with the same id,
  // name and picture does not rebuild the rows.
  const { _id, name, img } = creator ?? {};
  const lists = useMemo(() => {
    // Under the name of their series, its episodes could not be told apart.
    const videos = items.map((video) => ({ ...video, seriesName: undefined, ...(_id && { userInfo: { _id, name, img } }) }));
    // No videos means no list, rather than a heading with nothing under it. The videos share one
    // list id, such as "mira_cr" for the creator "mira".
    return videos.length ? [{ title: 'Videos', videos, listOf: () => `${creatorId}_cr` }] : [];
  }, [creatorId, items, _id, name, img]);
  const rows = useVideoRows('creator', lists);

  // Once the record is there, loading videos no longer hold up the page; they show as shapes at
  // its foot. Without a record the page waits for the videos too, or the notice below would flash
  // up before they had a chance to arrive.
  if (subscription.state === 'loading' || (state === 'loading' && !creator)) return <PersonShapes page="creator" />;
  if (!creator && !items.length) {
    // Both reads start at the same time, and the page appears when either brings something.
    const retry = () => void Promise.all([subscription.again(), again()]);
    return (
      <>
        <CreatorHeader />
        <Notice text="This creator could not be loaded" retry={retry} leadsHome />
      </>
    );
  }

  // Counts what the creator has published, not what is loaded. It is compared below only when
  // there is a record.
  const total = creator?.creator?.videos?.totalCount ?? 0;
  // Without their record, the videos still tell who made them.
  const counts = creator && (
    <Text quiet style={styles.counts}>
      {countsOf(creator)}
    </Text>
  );
  const head = (
    <>
      <CreatorHeader />
      <PersonHead
        picture={creator?.img || logo}
        name={creator ? creator.name : items[0]?.userInfo?.name}
        action={<SubscribePill {...subscription} />}
      >
        {creator?.userName && <Text numberOfLines={1} style={styles.userName}>{`@${creator.userName}`}</Text>}
        {isDesktop && counts}
      </PersonHead>
      <View style={styles.about}>
        {!isDesktop && counts}
        <Description description={creator?.description} maxLength={isDesktop ? 1000 : 120} fontSize={isDesktop ? 17 : undefined} />
      </View>
    </>
  );
  // Reading on needs both a further page and, if the record is known, fewer loaded videos than its
  // total: with 40 published it goes on at 20 and stops at 40. The retry at the foot reads just
  // the videos, since the head has what it needs.
  return (
    <LazyPage
      label="Creator page"
      head={head}
      rows={rows}
      ahead={AHEAD}
      list={{ ...list, hasMore: list.hasMore && (!creator || items.length < total) }}
      foot={
        state === 'failed' ? (
          <Notice text="The videos could not be loaded" retry={again} />
        ) : state === 'loading' ? (
          <VideosShapes page="creator" />
        ) : undefined
      }
    />
  );
}

/**
 * Counts that are missing read as 0, so a record with 12 subscribers and no video count gives "12
 * Subscribers  •  0 videos".
 */
const countsOf = ({ creator }: CreatorProfile) => {
  const { subscribers, videos } = creator ?? {};
  return `${subscribers?.count ?? 0} Subscribers  •  ${videos?.totalCount ?? 0} videos`;
};

const useStyles = formStyles((isDesktop) => ({
  userName: { fontSize: isDesktop ? 18 : 13 },
  counts: { fontSize: isDesktop ? 15 : 13 },
  about: { maxWidth: 760, paddingHorizontal: measures(isDesktop).edge, paddingTop: 4, gap: 8 },
}));
