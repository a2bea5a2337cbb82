/*
 * Draws one receiver in two forms: a low row with a round picture, and a square poster with its
 * words on the foot of the picture. Neither fetches or navigates: the screen passes the receiver
 * and what a press does, and for the poster also its side. In a row the whole card is pressed, on
 * a poster only its button.
 */
import { StyleSheet, View } from 'react-native';
import { addAlpha, readableOn } from '../../base/colours';
import { shorten } from '../../base/shorten';
import { Button } from '../../component/UI/button/Button';
import { Icon } from '../../component/UI/icon/Icon';
import { ImageComponent } from '../../component/UI/image/ImageComponent';
import { Touchable } from '../../component/UI/Touchable';
import { useAlias, useColorPalette } from '../../core/hooks/ThemeHooks';
import { Text } from '../../core/text/Text';
import type { ContributionReceiver } from '../../services/records';
import { PictureFoot } from './PictureFoot';

interface ReceiverCardProps {
  receiver: ContributionReceiver;
  onOpen: () => void;
}

/**
 * The face of 80 and twice the padding of 12. Three lines of a name take 66, less than the face,
 * so at the usual text size rows keep this height. The shapes shown while loading use it as well,
 * so the list does not jump.
 */
export const ROW_HEIGHT = 104;
/**
 * The picture is asked for wider than the face, at 80 * 16 / 9 or about 142, so that a square cut
 * from a wide picture is still sharp.
 */
const FACE = 80;
/** The square may be cut out of a picture so much wider. */
const CUT = 16 / 9;

/** A receiver in a phone's list. */
export function ReceiverRow({ receiver: { name, logoUrl }, onOpen }: ReceiverCardProps) {
  // The same faint tint lies under the row and again under the face, so a receiver without a
  // picture still shows a circle.
  const { textColor } = useColorPalette();
  return (
    <Touchable onPress={onOpen} style={[styles.row, { backgroundColor: addAlpha(textColor, 0.08) }]}>
      <View style={[styles.face, { backgroundColor: addAlpha(textColor, 0.08) }]}>
        {logoUrl && <ImageComponent source={{ uri: logoUrl }} shownWidth={FACE * CUT} style={styles.full} />}
      </View>
      <Text numberOfLines={3} style={styles.rowName}>
        {name}
      </Text>
      <Icon iconType="Entypo" iconName="chevron-right" size={20} />
    </Touchable>
  );
}

/**
 * Counts for the city and the address; the timings are shown as they come, within two lines.
 */
const LONGEST = 50;

/** The same on a desktop, as tall as it is wide. */
export function ReceiverPoster({ receiver, onOpen, side }: ReceiverCardProps & { side: number }) {
  const alias = useAlias();
  const palette = useColorPalette();
  // The words lie on the dark foot and not on the theme's background, so their colour is matched
  // against black.
  const color = readableOn('#000000', palette.textColor);
  // The default steps in for undefined only: a null or empty `showTimings` leaves that fact out.
  const { name, logoUrl, city, showTimings = 'Not Available', address } = receiver;
  // Facts without a text are skipped below. Icon names serve as keys there, so they must differ.
  // `as const` keeps the names literal for `Icon`.
  const facts = [
    { glyph: { iconType: 'FontAwesome5', iconName: 'city' }, text: city && shorten(city, LONGEST) },
    { glyph: { iconType: 'Entypo', iconName: 'stopwatch' }, text: showTimings },
    { glyph: { iconType: 'Entypo', iconName: 'location' }, text: address && shorten(address, LONGEST) },
  ] as const;
  // The order matters: the picture is laid out absolutely and comes first, so that the foot is
  // drawn over it. For a side of 320 it is asked for at about 569 wide.
  return (
    <View style={[styles.poster, { width: side, height: side, backgroundColor: addAlpha(palette.textColor, 0.08) }]}>
      {logoUrl && <ImageComponent source={{ uri: logoUrl }} shownWidth={side * CUT} style={styles.full} />}
      <PictureFoot style={styles.foot}>
        <Text bold accessibilityRole="header" numberOfLines={3} style={[styles.posterName, { color }]}>
          {name}
        </Text>
        {facts.map(
          ({ glyph, text }) =>
            text && (
              <View key={glyph.iconName} style={styles.fact}>
                <Icon {...glyph} size={20} color={readableOn('#000000', palette.iconColor)} style={styles.glyph} />
                <Text numberOfLines={2} style={[styles.factText, { color }]}>
                  {text}
                </Text>
              </View>
            ),
        )}
        <View style={styles.button}>
          <Button title={alias('contributionDetailsButtonText') || 'Show More'} accessibilityHint={name} onPress={onOpen} />
        </View>
      </PictureFoot>
    </View>
  );
}

/**
 * `full` takes no room in the layout, which leaves the foot free to sink to the bottom by its
 * automatic margin.
 */
const styles = StyleSheet.create({
  full: { position: 'absolute', width: '100%', height: '100%' },
  row: { flexDirection: 'row', alignItems: 'center', gap: 16, minHeight: ROW_HEIGHT, padding: 12, borderRadius: 12 },
  face: { width: FACE, height: FACE, borderRadius: FACE / 2, overflow: 'hidden' },
  rowName: { flex: 1, minWidth: 0, fontSize: 16, lineHeight: 22 },

  poster: { borderRadius: 12, overflow: 'hidden' },
  foot: { gap: 12 },
  posterName: { fontSize: 20, lineHeight: 26, marginBottom: 4 },
  fact: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  // Signs are of different widths; their texts begin below each other.
  glyph: { width: 26, textAlign: 'center' },
  factText: { flex: 1, minWidth: 0, fontSize: 15, lineHeight: 20 },
  button: { width: 190, marginTop: 4, alignSelf: 'flex-end' },
});
