/*
 * Lists the cities in an action sheet where a press toggles one and a button saves the pick. The
 * list and the pick come from two separate hooks and meet by `_id`. Three paths clear the shared
 * `openCity` flag: the close handler here, a successful save, and a list that could not be loaded.
 * `Overlays` then unmounts the sheet, and a pick that was not saved is lost.
 */
import { ScrollView, StyleSheet, View } from 'react-native';
import { Button } from '../../component/UI/button/Button';
import { ActionSheet } from '../../component/UI/sheet/ActionSheet';
import { DataContext } from '../../core/context/DataContext';
import { useAlias, useColorPalette } from '../../core/hooks/ThemeHooks';
import { CityOption } from './CityOption';
import { CityUtils } from './CityUtils';
import { useFilledCities } from './useFilledCities';

/** The phone's panel of cities. */
export function CitiesSheet() {
  // Can be empty while the request runs; the sheet then shows just its handle and the button.
  const cities = useFilledCities();
  // The stored choice arrives a moment after the first drawing, so the marks appear late. With "a"
  // stored, a press on "b" enables saving, and a second press on "b" disables it again.
  const { selectedCities, selectCities, handleSubmit, canSave } = CityUtils();
  const { backgroundColor } = useColorPalette();
  const alias = useAlias();
  return (
    <ActionSheet
      visible
      closeHandler={() => DataContext.get().setOpenCity(false)}
      actionSheetBgColor="#00000080"
      actionSheetStyle={[styles.sheet, { backgroundColor }]}
      renderItem={() => (
        <>
          <View style={styles.handle} />
          <ScrollView style={styles.scroll} contentContainerStyle={styles.cities}>
            {cities.map(({ _id, name }) => (
              <CityOption
                key={_id}
                name={name}
                selected={selectedCities.includes(_id)}
                onPress={() => selectCities(_id)}
                style={styles.city}
              />
            ))}
          </ScrollView>
          <View style={styles.save}>
            <Button
              height={40}
              title={alias('citySave', 'Save')}
              type={canSave ? undefined : 'disabled'}
              disabled={!canSave}
              onPress={() => void handleSubmit()}
            />
          </View>
        </>
      )}
    />
  );
}

/**
 * The heights depend on each other: 260 for the list, 12 for the handle, 48 for the button with
 * its margin, 22 of padding and 1 of border make 343. That stays under 350, so a full list scrolls
 * and the button keeps its room.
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
  save: { alignSelf: 'center', width: 120, marginTop: 8 },
});
