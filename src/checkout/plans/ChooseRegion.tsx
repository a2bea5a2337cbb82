/*
 * Lets the buyer pick one of the price rows of a plan from a list in a fold. The choice belongs to
 * the parent: a press reports the row through onChoose, and the row comes back as selectedRegion,
 * whose name then becomes the title. Only whether the list is open is kept here.
 */
import { useState } from 'react';
import { ScrollView, StyleSheet } from 'react-native';
import { addAlpha } from '../../base/colours';
import { Touchable } from '../../component/UI/Touchable';
import { useColorPalette } from '../../core/hooks/ThemeHooks';
import { Text } from '../../core/text/Text';
import type { PriceRow } from '../../services/records';
import { Fold } from './Fold';

interface Props {
  allRegions: PriceRow[];
  /**
   * Must be the very object from allRegions, since the mark is set by identity; an equal copy
   * would give the title but leave its row unmarked.
   */
  selectedRegion?: PriceRow;
  onChoose(region: PriceRow): void;
  /** The buyer has turned to it. */
  onTouch(): void;
}

/** Where the plan shall play: each region has a price of its own. */
export function ChooseRegion({ allRegions, selectedRegion, onChoose, onTouch }: Props) {
  const { textColor, iconColor } = useColorPalette();
  const [isOpen, setOpen] = useState(false);
  return (
    <Fold
      title={selectedRegion?.regionName || 'Select Region'}
      icon="location-outline"
      isOpen={isOpen}
      onPress={() => {
        // Closing the list counts as a touch as well as opening it.
        onTouch();
        setOpen(!isOpen);
      }}
    >
      <ScrollView nestedScrollEnabled accessibilityRole="radiogroup" style={styles.list}>
        {allRegions.map((region, place) => (
          <Touchable
            row
            key={region.regionId ?? place}
            accessibilityRole="radio"
            aria-checked={region === selectedRegion}
            onPress={() => {
              // The choice is reported before the list closes, so the title can show the new name
              // at once.
              onChoose(region);
              setOpen(false);
            }}
            style={[
              styles.region,
              { borderTopColor: addAlpha(textColor, 0.15) },
              region === selectedRegion && { backgroundColor: addAlpha(iconColor, 0.13) },
            ]}
          >
            <Text style={styles.name}>{region.regionName}</Text>
          </Touchable>
        ))}
      </ScrollView>
    </Fold>
  );
}

const styles = StyleSheet.create({
  list: { maxHeight: 204 },
  region: { minHeight: 48, justifyContent: 'center', paddingHorizontal: 16, borderTopWidth: 1 },
  name: { fontSize: 16 },
});
