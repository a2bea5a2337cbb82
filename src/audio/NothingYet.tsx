import { StyleSheet, View } from 'react-native';
import { ScreenHeader } from '../component/UI/header/ScreenHeader';
import { Notice } from '../component/UI/page/Notice';
import { ListShapes } from '../component/UI/shape/ListShapes';
import { Loading } from '../component/UI/shape/Loading';
import { Shape } from '../component/UI/shape/Shape';
import type { ReadRecord } from '../core/data/useRecord';
import { useIsDesktop, useMeasures } from '../core/form';
import { useHasSide } from '../core/hooks/useHasSide';
import { useCoverSize } from './DesktopView';

/** Fills an audio page that has no tracks to show: they are on their way, could not be read, or there are none. */
export function NothingYet({ state, again }: Pick<ReadRecord<unknown>, 'state' | 'again'>) {
  const isDesktop = useIsDesktop();
  return (
    <>
      {!isDesktop && <ScreenHeader />}
      {state === 'loading' ? <Shapes /> : <Notice text="No Content Available" retry={state === 'failed' ? again : undefined} leadsHome />}
    </>
  );
}

/** A cover with its title and button, and the tracks beside or below it. */
function Shapes() {
  const isDesktop = useIsDesktop();
  const hasSide = useHasSide();
  const size = useCoverSize();
  const { edge } = useMeasures();
  return (
    <View style={[styles.page, hasSide && styles.row]}>
      <Loading style={[styles.cover, !hasSide && styles.row, { paddingLeft: edge }]}>
        <Shape style={hasSide ? { width: size, height: size } : { width: isDesktop ? '36%' : '46%', aspectRatio: 1 }} />
        <View style={styles.words}>
          <Shape style={styles.title} />
          <Shape style={styles.button} />
        </View>
      </Loading>
      <ListShapes height={64} />
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1 },
  row: { flexDirection: 'row' },
  cover: { gap: 24, paddingTop: 24 },
  words: { gap: 16 },
  title: { width: 160, height: 24, borderRadius: 6 },
  button: { width: 120, height: 44, borderRadius: 22 },
});
