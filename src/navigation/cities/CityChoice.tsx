/*
 * Draws a scrolling list of cities with a save button under it, in a layout that the caller
 * decides. The list comes in as a prop, but the pick is held here through `CityUtils`, so two
 * mounted copies would not share it. The result is a fragment: the parent lays out the list and
 * the button as its own children.
 */
import { ScrollView, StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';
import { Button } from '../../component/UI/button/Button';
import { useAlias } from '../../core/hooks/ThemeHooks';
import type { ChoiceRecord } from '../../services/records';
import { CityOption } from './CityOption';
import { CityUtils } from './CityUtils';

interface Props {
  /**
   * Each `_id` has to be unique, as it is both the React key and what gets stored.
   */
  cities: ChoiceRecord[];
  fontSize?: number;
  /** The list's room, and how the cities lie in it. */
  style?: StyleProp<ViewStyle>;
  listStyle: StyleProp<ViewStyle>;
  cityStyle: StyleProp<ViewStyle>;
  saveStyle: StyleProp<ViewStyle>;
}

/** The cities to pick from, and the button that keeps the pick. */
export function CityChoice({ cities, fontSize, style, listStyle, cityStyle, saveStyle }: Props) {
  // An empty pick can be saved too: with only "a" stored, a press on "a" leaves nothing selected
  // but counts as a change, so the button is enabled.
  const { selectedCities, selectCities, handleSubmit, canSave } = CityUtils();
  const alias = useAlias();
  return (
    <>
      <ScrollView style={style} contentContainerStyle={listStyle}>
        {cities.map(({ _id, name }) => (
          <CityOption
            key={_id}
            name={name}
            fontSize={fontSize}
            selected={selectedCities.includes(_id)}
            onPress={() => selectCities(_id)}
            style={cityStyle}
          />
        ))}
      </ScrollView>
      <View style={[styles.save, saveStyle]}>
        <Button
          height={40}
          title={alias('citySave', 'Save')}
          type={canSave ? undefined : 'disabled'}
          disabled={!canSave}
          onPress={() => void handleSubmit()}
        />
      </View>
    </>
  );
}

const styles = StyleSheet.create({ save: { alignSelf: 'center' } });
