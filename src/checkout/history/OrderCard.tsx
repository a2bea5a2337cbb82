/*
 * Draws one order as a row with two separate press areas: picture and words report the entry to
 * the caller, the arrow asks for its details. The first is disabled and loses its button role when
 * the entry opens nothing, while the arrow works for any entry. An entry marked as removed gets a
 * warning icon for its picture, more room for its title and no status line.
 */
import { StyleSheet, View } from 'react-native';
import { addAlpha } from '../../base/colours';
import { Icon } from '../../component/UI/icon/Icon';
import { ImageComponent } from '../../component/UI/image/ImageComponent';
import { Touchable } from '../../component/UI/Touchable';
import { useColorPalette } from '../../core/hooks/ThemeHooks';
import { Text } from '../../core/text/Text';
import { STATUS_LOOKS, type HistoryEntry } from './HistoryEntry';

interface Props {
  entry: HistoryEntry;
  /**
   * Called only for an entry whose opens is set, as the press area is disabled otherwise.
   */
  onOpen(entry: HistoryEntry): void;
  onDetails(): void;
}

/**
 * A minimum and not a fixed height. Four lines of a removed title take 4 × 18 and the padding 24,
 * 96 in all, so they still fit; larger content makes the card grow.
 */
export const CARD_HEIGHT = 100;

/** One order of a history: most of it leads to what was bought, the arrow to the details. */
export function OrderCard({ entry, onOpen, onDetails }: Props) {
  const { textColor } = useColorPalette();
  const { title, isRemoved, picture, validUpto, label, status, opens } = entry;
  // The colour goes to the icon alone; the label beside it keeps the colour of other text, so the
  // status never depends on colour to be understood.
  const { icon, color } = STATUS_LOOKS[status];
  return (
    <View style={[styles.card, { backgroundColor: addAlpha(textColor, 0.08) }]}>
      <Touchable row disabled={!opens} accessibilityRole={opens ? 'button' : 'none'} onPress={() => onOpen(entry)} style={styles.press}>
        <View style={[styles.picture, { backgroundColor: addAlpha(textColor, 0.06) }]}>
          {isRemoved ? (
            <Icon iconType="AntDesign" iconName="exclamationcircleo" size={40} color="#aaaaaa" />
          ) : (
            <ImageComponent
              source={{ uri: picture }}
              resizeMode={entry.isLogo ? 'contain' : 'cover'}
              style={entry.isLogo ? styles.logo : styles.full}
            />
          )}
        </View>
        <View style={styles.words}>
          <Text bold numberOfLines={isRemoved ? 4 : 2} style={isRemoved ? styles.removed : styles.title}>
            {title}
          </Text>
          {validUpto && <Text style={styles.line}>Valid upto : {validUpto}</Text>}
          {!isRemoved && (
            <View style={styles.status}>
              <Icon {...icon} size={15} color={color} />
              <Text style={styles.line}>{label}</Text>
            </View>
          )}
        </View>
      </Touchable>
      <Touchable row accessibilityLabel={`Details of ${entry.hrId}`} onPress={onDetails} style={styles.arrow}>
        <Icon iconType="Entypo" iconName="chevron-right" size={24} color={textColor} />
      </Touchable>
    </View>
  );
}

/**
 * The arrow keeps 48 and the press area takes the rest, of which the picture gets 34%: a card 390
 * wide leaves 342, so about 116 for the picture. The full picture is positioned absolutely and
 * therefore fills its box without deciding the card's height.
 */
const styles = StyleSheet.create({
  card: { flexDirection: 'row', minHeight: CARD_HEIGHT, borderRadius: 12, overflow: 'hidden' },
  press: { flex: 1, flexDirection: 'row' },
  picture: { width: '34%', maxWidth: 200, alignItems: 'center', justifyContent: 'center' },
  full: { position: 'absolute', width: '100%', height: '100%' },
  logo: { width: 88, height: 56 },
  words: { flex: 1, justifyContent: 'center', gap: 6, paddingVertical: 12, paddingLeft: 12 },
  title: { fontSize: 16, lineHeight: 21, textTransform: 'capitalize' },
  removed: { fontSize: 13, lineHeight: 18, textTransform: 'capitalize' },
  line: { fontSize: 12 },
  status: { flexDirection: 'row', alignItems: 'center', gap: 6 },
  arrow: { width: 48, alignItems: 'center', justifyContent: 'center' },
});
