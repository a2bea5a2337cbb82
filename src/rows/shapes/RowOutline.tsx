import { StyleSheet, View, type ViewStyle } from 'react-native';
import { inBrowser } from '../../platform/target';

export interface RowOutlineProps {
  /** Where the title and the first card begin. */
  left: number;
  width: number;
  gap: number;
  /** Width to height of a card. */
  ratio: number;
  /** More than fit. */
  count: number;
  textColor: string;
  untitled?: boolean;
}

const ROUND = 14;
const SHARE = 0.08;

/** In a browser one picture, again and again: a long home has hundreds of cards that are not built yet. */
function pattern({ width, gap, ratio, textColor }: RowOutlineProps): ViewStyle {
  const [wide, high] = [Math.round(width), Math.round(width / ratio)];
  const card = `<svg xmlns="http://www.w3.org/2000/svg" width="${wide + gap}" height="${high}"><rect width="${wide}" height="${high}" rx="${ROUND}" fill="${textColor}" fill-opacity="${SHARE}"/></svg>`;
  return { height: high, backgroundImage: `url("data:image/svg+xml,${encodeURIComponent(card)}")` } as ViewStyle;
}

/** The quiet outline of a row: a title over cards. It reads nothing, so that many of them cost little. */
export function RowOutline(row: RowOutlineProps) {
  const ground = { backgroundColor: `${row.textColor}14` };
  return (
    <View style={{ marginLeft: row.left }}>
      {!row.untitled && <View style={[styles.title, ground]} />}
      {inBrowser ? (
        <View style={pattern(row)} />
      ) : (
        <View style={[styles.cards, { gap: row.gap }]}>
          {Array.from({ length: row.count }, (_none, index) => (
            <View key={index} style={[styles.card, ground, { width: row.width, aspectRatio: row.ratio }]} />
          ))}
        </View>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  title: { width: 160, height: 20, marginTop: 4, marginBottom: 16, borderRadius: 6 },
  cards: { flexDirection: 'row' },
  card: { borderRadius: ROUND },
});
