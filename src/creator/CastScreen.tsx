/*
 * Draws one person's page: picture and text on top, then a row of their videos and, where there
 * are any, a row of similar ones. The two ids of the route make a single query, whose answer fills
 * the head, the screen's title and the rows.
 */
import { useMemo } from 'react';
import { StyleSheet, View } from 'react-native';
import { LinearGradientWidget } from '../component/UI/gradient/LinearGradientWidget';
import { NotFound } from '../component/UI/page/NotFound';
import { Notice } from '../component/UI/page/Notice';
import { useRecord } from '../core/data/useRecord';
import { useIsDesktop } from '../core/form';
import { Description } from '../reactions/Description';
import { useRouteParams, useScreenTitle } from '../routes/navigation';
import type { ContentRecord } from '../services/records';
import { LazyPage } from '../rows/LazyPage';
import { CreatorHeader, PersonHead, PersonShapes } from './page/PersonHead';
import { useVideoRows } from './page/useVideoRows';
import { castPage } from './queries';

/** Somebody who is in a title: what else they are in, and what goes with that title. */
export default function CastScreen() {
  const isDesktop = useIsDesktop();
  const { castId = '', contentId = '' } = useRouteParams('cast');
  // Without a castId there is nothing to ask for, so no query is made and the page ends at
  // NotFound below.
  const { data, state, again } = useRecord(castId ? castPage(castId, contentId) : undefined);
  const { member, videos, alike } = data ?? {};
  useScreenTitle(member?.name);
  // Memoised, so that the lists change when the answer does and not at each draw. In the first row
  // the list's id depends on the video, such as "ferry_cp" for "ferry"; in the second, all share
  // the id of the answer.
  const lists = useMemo(
    () => [
      { title: 'Videos', videos: videos?.content ?? [], listOf: ({ _id }: ContentRecord) => `${_id}_cp` },
      // Nothing is like no title.
      ...(alike?.content.length ? [{ title: 'More like this', videos: alike.content, listOf: () => alike._id }] : []),
    ],
    [videos, alike],
  );
  const rows = useVideoRows('cast', lists);

  const head = (
    <>
      <CreatorHeader />
      <PersonHead picture={member?.image} name={member?.name}>
        <View style={styles.about}>
          <Description description={member?.about} maxLength={isDesktop ? 1000 : 175} fontSize={isDesktop ? 17 : undefined} />
        </View>
      </PersonHead>
    </>
  );
  // What has arrived is asked for first, so a page with content stays up whatever the state says.
  // The missing id comes before the state, because without a query there is nothing to wait for or
  // to retry.
  return (
    <LinearGradientWidget>
      {member || videos?.content.length ? (
        <LazyPage label="Cast page" head={head} rows={rows} />
      ) : !castId ? (
        <NotFound />
      ) : state === 'loading' ? (
        <PersonShapes page="cast" />
      ) : (
        <>
          <CreatorHeader />
          <Notice text="This page could not be loaded" retry={again} />
        </>
      )}
    </LinearGradientWidget>
  );
}

const styles = StyleSheet.create({ about: { maxWidth: 760 } });
