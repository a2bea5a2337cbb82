import type { ViewStyle } from 'react-native';
import { Loading } from '../../component/UI/shape/Loading';
import { Shape } from '../../component/UI/shape/Shape';
import { useColumn } from '../../component/UI/useColumn';
import { formStyles, measures } from '../../core/form';

const SHAPES = [0, 1, 2, 3];

/** The quiet shapes of the packages on offer. */
export function PackageShapes() {
  const styles = useStyles();
  const column = useColumn();
  return (
    <Loading style={[column.content, styles.list]}>
      {SHAPES.map((place) => (
        <Shape key={place} style={styles.shape} />
      ))}
    </Loading>
  );
}

/** Two stand side by side on a desktop; one that is left over has the line to itself. */
export const cardWidth = (isDesktop: boolean) => (isDesktop ? { flexBasis: 300, flexGrow: 1 } : { width: '100%' }) satisfies ViewStyle;

export const listOfPackages = (isDesktop: boolean): ViewStyle => ({
  ...(isDesktop && { flexDirection: 'row', flexWrap: 'wrap' }),
  gap: measures(isDesktop).across,
  paddingTop: 4,
  paddingBottom: 12,
  paddingLeft: measures(isDesktop).edge,
  paddingRight: measures(isDesktop).right,
});

const useStyles = formStyles((isDesktop) => ({ list: listOfPackages(isDesktop), shape: { height: 280, ...cardWidth(isDesktop) } }));
