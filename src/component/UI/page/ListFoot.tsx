import { StyleSheet, View, type ViewStyle } from 'react-native';
import type { ListRest } from '../../../core/data/useListEnd';
import { Spinner } from '../spinner/Spinner';
import { Notice } from './Notice';

/** Stands below a list that goes on, and says how its next page fares. */
export function ListFoot({ hasMore, isReading, moreFailed, more }: ListRest) {
  if (!hasMore) return null;
  return (
    <View style={styles.foot}>
      {moreFailed && !isReading ? <Notice text="The rest could not be loaded" retry={more} /> : <Spinner visible={isReading} size={32} />}
    </View>
  );
}

const styles = StyleSheet.create({
  // Browsers keep what is looked at in its place, and a list whose foot they took for that would run to its end by itself.
  foot: { minHeight: 72, overflowAnchor: 'none' } as ViewStyle,
});
