/*
 * Loads the receivers through `useRecord` and shows one of three things: grey shapes while they
 * load, a notice when there are none, or the cards. Posters and their shapes need the width of the
 * page, which `onLayout` measures and `posterSide` turns into a side. Pressing a card pushes the
 * payment page with that receiver's id.
 */
import { useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { LinearGradientWidget } from '../../component/UI/gradient/LinearGradientWidget';
import { ScreenHeader } from '../../component/UI/header/ScreenHeader';
import { Notice } from '../../component/UI/page/Notice';
import { Loading } from '../../component/UI/shape/Loading';
import { Shape } from '../../component/UI/shape/Shape';
import { useRecord } from '../../core/data/useRecord';
import { useIsDesktop, useMeasures } from '../../core/form';
import { useAlias } from '../../core/hooks/ThemeHooks';
import { useAppNavigation } from '../../routes/navigation';
import { RouteNames } from '../../routes/RouteNames';
import { receivers } from './queries';
import { ReceiverPoster, ReceiverRow, ROW_HEIGHT } from './ReceiverCard';

/**
 * `LEAST` decides only how many columns fit: a room of 200 still gets one column, with a poster of
 * 200. `MOST` is a hard limit.
 */
const [LEAST, MOST] = [280, 600];

/** Posters share the width. Few of them do not grow without end. */
function posterSide(room: number, gap: number, count: number) {
  // Each column but the last brings a gap, so one gap is added to the room before dividing. With a
  // room of 660, a gap of 20 and two receivers, 680 / 300 gives 2 columns. The outer `Math.max`
  // keeps a narrow room or a count of 0 from leading to a division by zero.
  const columns = Math.max(1, Math.min(count, Math.floor((room + gap) / (LEAST + gap))));
  // Rounded down, so that a full row never exceeds the room and wraps too early: (660 - 20) / 2 is
  // 320.
  return Math.min(MOST, Math.floor((room - gap * (columns - 1)) / columns));
}

/** As many as a customer usually has. */
const SHAPES = [0, 1, 2];

/** Those who take contributions: a list on phones, a wall of posters on a desktop. */
export default function ContributionScreen() {
  const isDesktop = useIsDesktop();
  const navigation = useAppNavigation();
  const alias = useAlias();
  const { edge, right, across } = useMeasures();
  const { data = [], state, again } = useRecord(receivers);
  // Stays 0 until the first layout. Shapes and cards wait for it, or the first posters would get a
  // negative side.
  const [width, setWidth] = useState(0);
  // The measured view lies outside the padding of the list, so both paddings come off before the
  // posters share the rest.
  const sideOf = (count: number) => posterSide(width - edge - right, across, count);
  // Shared by the shapes and the cards, so that both lie on the same paddings and gaps.
  const list = [{ gap: across, paddingLeft: edge, paddingRight: right, paddingBottom: 24 }, isDesktop && styles.wall];
  // A failure and an empty answer have the same words, but the first offers another try and the
  // second the way home.
  const isFailed = state === 'failed';

  // The notice does not wait for a width. Receivers that are at hand are shown whatever the state
  // says, since the notice needs an empty list.
  return (
    <LinearGradientWidget>
      <ScreenHeader title={alias('contributionDetailsPageTitle') || 'Make Your Contribution'} />
      <View onLayout={({ nativeEvent }) => setWidth(nativeEvent.layout.width)} style={styles.fill}>
        {state === 'loading' && width > 0 && (
          <Loading style={list}>
            {SHAPES.map((place) => (
              <Shape
                key={place}
                style={[styles.shape, isDesktop ? { width: sideOf(SHAPES.length), aspectRatio: 1 } : { height: ROW_HEIGHT }]}
              />
            ))}
          </Loading>
        )}
        {state !== 'loading' && !data.length && (
          <Notice text="No contribution found" retry={isFailed ? again : undefined} leadsHome={!isFailed} />
        )}
        {data.length > 0 && width > 0 && (
          <ScrollView contentContainerStyle={list}>
            {data.map((receiver) => {
              const card = { receiver, onOpen: () => navigation.push(RouteNames.CONTRIBUTION_PAYMENT, { id: receiver._id }) };
              return isDesktop ? (
                <ReceiverPoster key={receiver._id} {...card} side={sideOf(data.length)} />
              ) : (
                <ReceiverRow key={receiver._id} {...card} />
              );
            })}
          </ScrollView>
        )}
      </View>
    </LinearGradientWidget>
  );
}

const styles = StyleSheet.create({
  fill: { flex: 1 },
  shape: { borderRadius: 12 },
  wall: { flexDirection: 'row', flexWrap: 'wrap' },
});
