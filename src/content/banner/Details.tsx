/*
 * Turns a list of details into pieces, in the order of the list. An entry that is itself a list
 * becomes one wrapping row, drawn by the same component.
 */
import { StyleSheet, View } from 'react-native';
import type { PieceProps } from './BannerProps';
import type { Detail } from './layouts';
import { PIECES } from './pieces';

/** What a banner says about its item, line by line. */
export function Details({ details, ...props }: PieceProps & { details: readonly Detail[] }) {
  return details.map((detail) => {
    // The joined names are the row's key, so two rows of one list must differ in them.
    if (typeof detail !== 'string') {
      return (
        <View key={detail.join()} style={styles.line}>
          <Details {...props} details={detail} />
        </View>
      );
    }
    const Piece = PIECES[detail];
    return <Piece key={detail} {...props} />;
  });
}

const styles = StyleSheet.create({
  line: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', columnGap: 16, rowGap: 8 },
});
