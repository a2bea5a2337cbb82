import { useEffect, useEffectEvent, useImperativeHandle, useLayoutEffect, useRef, useState, type ReactNode, type Ref } from 'react';
import {
  RefreshControl,
  ScrollView,
  StyleSheet,
  View,
  type NativeScrollEvent,
  type NativeSyntheticEvent,
  type ViewStyle,
} from 'react-native';
import { hiddenScreen } from '../../platform/hiddenScreen';
import { pageTurns } from '../../platform/pageTurns';
import { inBrowser } from '../../platform/target';

export interface PagerHandle {
  goTo(index: number, animated?: boolean): void;
}

interface Props {
  ref?: Ref<PagerHandle>;
  count: number;
  /** The page in view. */
  index: number;
  /** Another one has come into view. */
  onIndexChange(index: number): void;
  /** Only the page in view and its neighbours are drawn. */
  renderPage(index: number): ReactNode;
  /** A phone's viewer has pulled at the first page. */
  onRefresh?(): Promise<unknown>;
}

/** A page counts as in view once so much of it shows. */
const IN_VIEW = 0.8;
/** So many milliseconds after its last move it rests. */
const REST = 120;

/**
 * Pages as high as the pager itself, one above the other. One gesture moves by one page: a finger through the
 * platform's own snapping; the wheel, a trackpad and the arrow keys through steps.
 */
export function Pager({ ref, count, index, onIndexChange, renderPage, onRefresh }: Props) {
  const [height, setHeight] = useState(0);
  const [start] = useState(index);
  const [isRefreshing, setIsRefreshing] = useState(false);
  const box = useRef<View>(null);
  const scroller = useRef<ScrollView>(null);
  /** Where it goes to; several quick steps add up. */
  const goal = useRef(index);

  const goTo = (next: number, animated = true) => {
    const target = Math.min(Math.max(next, 0), count - 1);
    goal.current = target;
    // A jump finds its page drawn.
    if (!animated && target !== index) onIndexChange(target);
    scroller.current?.scrollTo({ y: target * height, animated });
  };
  useImperativeHandle(ref, () => ({ goTo }));

  const turnTo = useEffectEvent(goTo);
  useEffect(() => pageTurns.listen(box.current!, (by) => turnTo(goal.current + by)), []);

  const shown = useRef(index);
  useLayoutEffect(() => {
    shown.current = index;
  }, [index]);
  // Pages that became higher or lower would leave it between two of them.
  useLayoutEffect(() => {
    if (height) scroller.current?.scrollTo({ y: shown.current * height, animated: false });
  }, [height]);

  // The last page can go while the viewer is on it.
  useLayoutEffect(() => {
    if (height && count && shown.current >= count) turnTo(count - 1, false);
  }, [height, count]);

  const rest = useRef<ReturnType<typeof setTimeout>>(undefined);
  useEffect(() => () => clearTimeout(rest.current), []);
  const follow = ({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>) => {
    const place = nativeEvent.contentOffset.y / height;
    const nearest = Math.min(Math.max(Math.round(place), 0), count - 1);
    const distance = Math.abs(place - nearest);
    // A finger goes where it wants. While it still moves, another step counts from where the last one leads.
    clearTimeout(rest.current);
    rest.current = setTimeout(() => (goal.current = nearest), REST);
    if (nearest !== shown.current && distance <= 1 - IN_VIEW) {
      shown.current = nearest;
      onIndexChange(nearest);
    }
  };

  const refresh = async () => {
    setIsRefreshing(true);
    await onRefresh?.().catch((error) => console.error('error while refreshing: ', error));
    setIsRefreshing(false);
  };

  return (
    <View ref={box} style={styles.fill} onLayout={({ nativeEvent }) => setHeight(Math.round(nativeEvent.layout.height))}>
      {height > 0 && (
        <ScrollView
          ref={scroller}
          pagingEnabled={!inBrowser}
          showsVerticalScrollIndicator={false}
          overScrollMode="never"
          keyboardShouldPersistTaps="handled"
          scrollEventThrottle={16}
          contentOffset={{ x: 0, y: start * height }}
          onScroll={follow}
          refreshControl={onRefresh && <RefreshControl refreshing={isRefreshing} onRefresh={() => void refresh()} />}
          style={[styles.fill, inBrowser && styles.snapping]}
        >
          {Array.from({ length: count }, (_none, at) => (
            // Its place stays when another film takes it: a browser follows an element that moves down.
            <View key={at} {...(at !== index && hiddenScreen.props)} style={[{ height }, inBrowser && styles.stop]}>
              {Math.abs(at - index) <= 1 && renderPage(at)}
            </View>
          ))}
        </ScrollView>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  fill: { flex: 1 },
  snapping: { scrollSnapType: 'y mandatory', overscrollBehaviorY: 'contain' } as ViewStyle,
  // However hard the swipe, it ends at the next page.
  stop: { scrollSnapAlign: 'start', scrollSnapStop: 'always', overflow: 'hidden' } as ViewStyle,
});
