import { useState } from 'react';
import { ScrollView, StyleSheet } from 'react-native';
import { LinearGradientWidget } from '../../component/UI/gradient/LinearGradientWidget';
import { ScreenHeader } from '../../component/UI/header/ScreenHeader';
import { Notice } from '../../component/UI/page/Notice';
import { Spinner } from '../../component/UI/spinner/Spinner';
import { useRecord } from '../../core/data/useRecord';
import { useIsDesktop } from '../../core/form';
import { useAlias } from '../../core/hooks/ThemeHooks';
import { useAppNavigation } from '../../routes/navigation';
import { RouteNames } from '../../routes/RouteNames';
import { receivers } from './queries';
import { ReceiverPoster, ReceiverRow } from './ReceiverCard';

const [LEAST, GAP, EDGE] = [300, 16, 16];

/** Few posters keep their size; more of them share the width. */
function posterSide(width: number, count: number) {
  const room = width - 2 * EDGE;
  const columns = Math.max(1, Math.floor((room + GAP) / (LEAST + GAP)));
  return count > 4 && width ? Math.floor((room - GAP * (columns - 1)) / columns) : LEAST;
}

/** Those who take contributions: a list on phones, a wall of posters on a desktop. */
export default function ContributionScreen() {
  const isDesktop = useIsDesktop();
  const navigation = useAppNavigation();
  const alias = useAlias();
  const { data = [], state, again } = useRecord(receivers);
  const [width, setWidth] = useState(0);
  const side = posterSide(width, data.length);

  return (
    <LinearGradientWidget>
      {state === 'loading' ? (
        <Spinner visible />
      ) : (
        <>
          <ScreenHeader title={alias('contributionDetailsPageTitle') || 'Make Your Contribution'} />
          {data.length ? (
            <ScrollView
              onLayout={({ nativeEvent }) => setWidth(nativeEvent.layout.width)}
              contentContainerStyle={isDesktop ? styles.wall : styles.list}
            >
              {data.map((receiver) => {
                const open = () => navigation.push(RouteNames.CONTRIBUTION_PAYMENT, { id: receiver._id });
                const card = { receiver, onOpen: open };
                return isDesktop ? <ReceiverPoster key={receiver._id} {...card} side={side} /> : <ReceiverRow key={receiver._id} {...card} />;
              })}
            </ScrollView>
          ) : (
            <Notice text="No contribution found" retry={state === 'failed' ? again : undefined} />
          )}
        </>
      )}
    </LinearGradientWidget>
  );
}

const styles = StyleSheet.create({
  list: { gap: 12, padding: 16 },
  wall: { flexDirection: 'row', flexWrap: 'wrap', gap: GAP, padding: EDGE },
});
