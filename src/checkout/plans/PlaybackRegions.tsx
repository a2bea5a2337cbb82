import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useIsDesktop } from '../../core/form';
import { Text } from '../../core/text/Text';
import type { PriceRow } from '../../services/records';
import { Fold } from './Fold';

const NOTES = {
  anywhere: 'No restrictions. Video and Audio will play anywhere globally.',
  someCountries: 'Video and Audio will play when accessed from following countries:',
  noCountry: 'Content is available worldwide without geographical restrictions.',
};

/** Where each region of a plan lets its titles play. */
export function PlaybackRegions({ regions }: { regions: PriceRow[] }) {
  const isDesktop = useIsDesktop();
  // A desktop has room for all of them.
  const [open, setOpen] = useState<ReadonlySet<PriceRow>>(() => new Set(isDesktop ? regions : []));
  const toggle = (region: PriceRow) => {
    const next = new Set(open);
    if (!next.delete(region)) next.add(region);
    setOpen(next);
  };
  return (
    <View style={styles.list}>
      {regions.map((region, place) => {
        const { regionName = '', regionType, countries = [] } = region;
        return (
          <Fold key={region.regionId ?? place} title={regionName} isOpen={open.has(region)} onPress={() => toggle(region)}>
            <View style={styles.note}>
              <Text style={styles.text}>{regionType === 'global' ? NOTES.anywhere : NOTES.someCountries}</Text>
              {(countries.length > 0 || !isDesktop) && (
                <Text bold style={styles.text}>
                  {countries.length ? `${countries.join(', ')}.` : NOTES.noCountry}
                </Text>
              )}
            </View>
          </Fold>
        );
      })}
    </View>
  );
}

const styles = StyleSheet.create({
  list: { gap: 12 },
  note: { gap: 8, paddingHorizontal: 16, paddingBottom: 16 },
  text: { fontSize: 15, lineHeight: 22 },
});
