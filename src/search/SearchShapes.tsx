/*
 * Stacks two blocks of shapes: a head of fixed sizes, and ResultShapes, which takes the height
 * that is left. The field repeats the real bar's height of 48, radius of 24 and limit of 900, so
 * these must change together.
 */
import { View } from 'react-native';
import { Loading } from '../component/UI/shape/Loading';
import { Shape } from '../component/UI/shape/Shape';
import { formStyles, measures } from '../core/form';
import { ResultShapes } from './ResultShapes';

/**
 * The row does not wrap. On a phone eight discs need 8 × 60 + 7 × 24 = 648, so in a window 390
 * wide the last ones run past the edge.
 */
const DISCS = [0, 1, 2, 3, 4, 5, 6, 7];

/** The quiet shapes of the whole search: the field, the genres below it, and what others look for. */
export function SearchShapes() {
  const styles = useStyles();
  return (
    <>
      <Loading style={styles.top}>
        <Shape style={styles.field} />
        <Shape style={styles.title} />
        <View style={styles.row}>
          {DISCS.map((place) => (
            <Shape key={place} style={styles.disc} />
          ))}
        </View>
      </Loading>
      <ResultShapes />
    </>
  );
}

const useStyles = formStyles((isDesktop) => {
  const disc = isDesktop ? 70 : 60;
  return {
    top: { gap: 16, paddingTop: 16, paddingBottom: 48, paddingHorizontal: measures(isDesktop).edge },
    field: { width: '100%', maxWidth: 900, height: 48, borderRadius: 24, alignSelf: 'center' },
    title: { width: 160, height: 20, borderRadius: 6 },
    row: { flexDirection: 'row', gap: 24 },
    disc: { width: disc, height: disc, borderRadius: disc / 2 },
  };
});
