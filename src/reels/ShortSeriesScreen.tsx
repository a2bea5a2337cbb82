/*
 * Reads one series for the address it was opened with and hands the record to the episode pager.
 * The parameters it loads by are kept apart from those of the route, so scrolling from film to
 * film changes the address without a new query or a new pager. With no episodes to show it draws
 * shapes, a failure notice or an empty notice on black instead, each with the back arrow.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { BackArrow } from '../component/UI/page/BackArrow';
import { Notice } from '../component/UI/page/Notice';
import { useRecord } from '../core/data/useRecord';
import { useHideBottomBar } from '../core/hooks/ThemeHooks';
import { useWayBack } from '../core/hooks/useWayBack';
import { NavigationUtility } from '../core/utilities/NavigationUtility';
import { useAppNavigation, useRouteParams, useScreenTitle } from '../routes/navigation';
import { shortSeries } from './queries';
import { Episodes } from './series/Episodes';
import { UprightShapes } from './upright/UprightShapes';

/** A series in films of a minute, one below the other. */
export default function ShortSeriesScreen() {
  useHideBottomBar();
  useWayBack();
  const navigation = useAppNavigation();
  const params = useRouteParams('shorts-reels');
  const [opened, setOpened] = useState(params);
  const query = shortSeries(opened);
  const { data, state, again } = useRecord(query);
  // The address moves on with the episodes, and the pager stays.
  const isHere = params.shortSeries === opened.shortSeries && data?.episodes.some(({ _id }) => _id === params.id);
  // Setting state during render makes React render again at once with the new query. Comparing the
  // keys ends that: after the change both keys match, so an id that the loaded series lacks cannot
  // start an endless loop.
  if (!isHere && shortSeries(params).key.join() !== query.key.join()) setOpened(params);
  useScreenTitle(data?.series?.title);
  if (data?.episodes.length) return <Episodes key={query.key.join()} {...data} />;
  return (
    <View style={styles.screen}>
      {state === 'loading' && <UprightShapes />}
      {state === 'failed' && <Notice onDark persistent text="The series could not be loaded." retry={again} />}
      {state === 'ready' && <Notice onDark text="No Content" leadsHome />}
      <BackArrow onPress={() => NavigationUtility.goBack(navigation)} />
    </View>
  );
}

const styles = StyleSheet.create({ screen: { flex: 1, backgroundColor: '#000000' } });
