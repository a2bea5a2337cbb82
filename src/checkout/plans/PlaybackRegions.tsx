/*
 * Tells for each region of a plan in which countries its titles play. A desktop gets a table with
 * everything in view, a phone a list of folds that open on a press. Both take their wording from
 * the same two helpers, so a rule about regions is changed in one place; only the folds hold
 * state, namely which of them are open.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { addAlpha } from '../../base/colours';
import { useIsDesktop } from '../../core/form';
import { useColorPalette } from '../../core/hooks/ThemeHooks';
import { Text } from '../../core/text/Text';
import type { PriceRow } from '../../services/records';
import { Fold } from './Fold';

const NOTES = {
  anywhere: 'No restrictions. Video and Audio will play anywhere globally.',
  someCountries: 'Video and Audio will play when accessed from following countries:',
  noCountry: 'Content is available worldwide without geographical restrictions.',
};

/**
 * Any regionType other than 'global', a missing one included, gets the wording for listed
 * countries.
 */
const noteOf = ({ regionType }: PriceRow) => (regionType === 'global' ? NOTES.anywhere : NOTES.someCountries);
/**
 * Two countries give 'India, Nepal.' with a closing full stop. An empty or undefined list gives
 * '', which the folds replace with a sentence of their own and the table leaves blank.
 */
const countriesOf = ({ countries = [] }: PriceRow) => (countries.length ? `${countries.join(', ')}.` : '');

interface Props {
  regions: PriceRow[];
}

/** Where each region of a plan lets its titles play. */
export const PlaybackRegions = ({ regions }: Props) => (useIsDesktop() ? <Table regions={regions} /> : <Folds regions={regions} />);

function Folds({ regions }: Props) {
  // Holds positions in the list, not region ids, so a region without an id can be opened too.
  // Several may be open at once.
  const [open, setOpen] = useState<ReadonlySet<number>>(new Set());
  const toggle = (place: number) => {
    // React compares state by reference, so changing the old set in place would not draw anything
    // anew.
    const next = new Set(open);
    // delete returns true if the place was there, which makes one call both the test and the
    // removal: with {0, 2}, pressing 2 leaves {0}, and pressing 1 gives {0, 2, 1}.
    if (!next.delete(place)) next.add(place);
    setOpen(next);
  };
  return (
    <View style={styles.list}>
      {regions.map((region, place) => (
        <Fold key={region.regionId ?? place} title={region.regionName ?? ''} isOpen={open.has(place)} onPress={() => toggle(place)}>
          <View style={styles.note}>
            <Text style={styles.text}>{noteOf(region)}</Text>
            <Text bold style={styles.text}>
              {countriesOf(region) || NOTES.noCountry}
            </Text>
          </View>
        </Fold>
      ))}
    </View>
  );
}

function Table({ regions }: Props) {
  const { textColor } = useColorPalette();
  // One faint line colour, derived from the text colour so that it follows the theme, serves the
  // frame and the lines between rows.
  const line = { borderColor: addAlpha(textColor, 0.2) };
  return (
    <View role="table" style={[styles.table, line]}>
      <View role="row" style={[styles.row, { backgroundColor: addAlpha(textColor, 0.08) }]}>
        <Text bold role="columnheader" style={styles.region}>
          Playback Regions
        </Text>
        <Text bold role="columnheader" style={styles.restrictions}>
          Playback Restrictions
        </Text>
      </View>
      {regions.map((region, place) => (
        <View role="row" key={region.regionId ?? place} style={[styles.row, styles.next, line]}>
          <Text role="cell" style={styles.region}>
            {region.regionName}
          </Text>
          <Text role="cell" style={styles.restrictions}>
            {noteOf(region)} {countriesOf(region)}
          </Text>
        </View>
      ))}
    </View>
  );
}

/**
 * The columns share a row 1 to 2: 624 inside the padding, less the gap of 24, gives 200 and 400.
 * Header and body cells use the same two styles, which keeps them aligned. A minWidth of 0 lets a
 * long word shrink its cell instead of upsetting that ratio.
 */
const styles = StyleSheet.create({
  list: { gap: 12 },
  note: { gap: 8, paddingHorizontal: 16, paddingBottom: 16 },
  text: { fontSize: 15, lineHeight: 22 },
  table: { borderWidth: 1, borderRadius: 12, overflow: 'hidden' },
  row: { flexDirection: 'row', gap: 24, padding: 16 },
  next: { borderTopWidth: 1 },
  region: { flex: 1, minWidth: 0, fontSize: 16, lineHeight: 24 },
  restrictions: { flex: 2, minWidth: 0, fontSize: 16, lineHeight: 24 },
});
