/*
 * Lists the options of a choice above a save button, with the layout left to the caller's styles.
 * It holds no state: a press goes to choice.toggle, and the new picked and isChanged come back
 * through the prop, so the component that runs useChoice has to draw this one again.
 */
import { ScrollView, StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';
import { Button } from '../../component/UI/button/Button';
import { DataContext } from '../../core/context/DataContext';
import { useAlias } from '../../core/hooks/ThemeHooks';
import type { useChoice } from '../useChoice';
import { CityOption } from './CityOption';

interface Props {
  choice: ReturnType<typeof useChoice>;
  fontSize?: number;
  /** The list's room, and how the cities lie in it. */
  style?: StyleProp<ViewStyle>;
  listStyle: StyleProp<ViewStyle>;
  cityStyle: StyleProp<ViewStyle>;
  saveStyle: StyleProp<ViewStyle>;
}

/** The cities to pick from, and the button that keeps the pick. */
export function CityChoice({ choice, fontSize, style, listStyle, cityStyle, saveStyle }: Props) {
  const alias = useAlias();
  // Without a change there is nothing to keep, and while a save is under way a second press would
  // send it again.
  const canSave = choice.isChanged && !choice.saving;
  const handleSubmit = async () => {
    // save gives false when the back end refuses; the panel then stays open with the pick still in
    // it.
    if (await choice.save()) DataContext.get().setOpenCity(false);
  };
  return (
    <>
      <ScrollView style={style} contentContainerStyle={listStyle}>
        {choice.options.map(({ _id, name }) => (
          <CityOption
            key={_id}
            name={name}
            fontSize={fontSize}
            selected={choice.picked.includes(_id)}
            onPress={() => choice.toggle(_id)}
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
