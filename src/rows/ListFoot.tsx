import { StyleSheet, View } from 'react-native';
import { Notice } from '../component/UI/page/Notice';
import { Spinner } from '../component/UI/spinner/Spinner';
import type { ListRest } from '../core/data/useListEnd';

/** Stands below a list that goes on, and says how its next page fares. */
export function ListFoot({ hasMore, isReading, moreFailed, more }: ListRest) {
  if (!hasMore) return null;
  return (
    <View style={styles.foot}>
      {moreFailed && !isReading ? <Notice text="The rest could not be loaded" retry={more} /> : <Spinner visible={isReading} size={32} />}
    </View>
  );
}

const styles = StyleSheet.create({ foot: { minHeight: 72 } });
