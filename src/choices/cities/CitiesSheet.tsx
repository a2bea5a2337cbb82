/*
 * Shows the cities in an action sheet and passes the caller's choice on to CityChoice. Closing
 * turns openCity off in the shared context straight away, and whatever was picked but not saved is
 * not written anywhere here.
 */
import { StyleSheet, View } from 'react-native';
import { ActionSheet } from '../../component/UI/sheet/ActionSheet';
import { DataContext } from '../../core/context/DataContext';
import { useColorPalette } from '../../core/hooks/ThemeHooks';
import type { useChoice } from '../useChoice';
import { CityChoice } from './CityChoice';

/** The phone's panel of cities. */
export function CitiesSheet({ choice }: { choice: ReturnType<typeof useChoice> }) {
  const { backgroundColor } = useColorPalette();
  return (
    <ActionSheet
      visible
      label="Cities"
      closeHandler={() => DataContext.get().setOpenCity(false)}
      actionSheetBgColor="#00000080"
      actionSheetStyle={[styles.sheet, { backgroundColor }]}
      renderItem={() => (
        <>
          <View style={styles.handle} />
          <CityChoice choice={choice} style={styles.scroll} listStyle={styles.cities} cityStyle={styles.city} saveStyle={styles.save} />
        </>
      )}
    />
  );
}

/**
 * The heights depend on each other: 260 for the list, 12 for the handle, 48 for the button with
 * its margin, 22 of padding and 1 of border make 343, which fits into 350. A taller list would
 * push the button out.
 */
const styles = StyleSheet.create({
  sheet: {
    width: '100%',
    maxHeight: 350,
    paddingTop: 10,
    paddingBottom: 12,
    borderTopLeftRadius: 25,
    borderTopRightRadius: 25,
    borderTopWidth: 1,
    borderTopColor: 'white',
  },
  handle: { alignSelf: 'center', width: 40, height: 4, marginBottom: 8, borderRadius: 2, backgroundColor: 'white' },
  scroll: { maxHeight: 260 },
  cities: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'center', gap: 12, padding: 12 },
  city: { width: '45%', maxWidth: 180, borderRadius: 22 },
  save: { width: 120, marginTop: 8 },
});
