/*
 * Lists the countries with their dialling codes under a search box. Each change of the typed text
 * filters the table again and remounts the list, so the results start at the top. A press on a
 * row, or the return key, hands only the code to onChoose; closing the list is left to the caller.
 */
import { useState } from 'react';
import { FlatList, StyleSheet } from 'react-native';
import { addAlpha } from '../../base/colours';
import { Icon } from '../../component/UI/icon/Icon';
import { Input } from '../../component/UI/input/Input';
import { Touchable } from '../../component/UI/Touchable';
import { useIsDesktop } from '../../core/form';
import { useColorPalette } from '../../core/hooks/ThemeHooks';
import { Text } from '../../core/text/Text';
import { Form, onReturn } from '../../platform/form';
import { COUNTRY_CODES } from './COUNTRY_CODES';

type Country = (typeof COUNTRY_CODES)[number];

/** Those whose name or code begins so, then those with a later word that does. */
function findCountries(typed: string): readonly Country[] {
  const sought = typed.trim().toLowerCase();
  if (!sought) return COUNTRY_CODES;
  // The code is tried with and without its plus sign, so "+44" and "44" both find the United
  // Kingdom.
  const begins = ({ name, code }: Country) => [name.toLowerCase(), code, code.slice(1)].some((text) => text.startsWith(sought));
  // The space before the text ties the match to the start of a later word. "guinea" gives Guinea
  // and Guinea-Bissau first, then Equatorial Guinea and Papua New Guinea.
  const others = COUNTRY_CODES.filter((country) => !begins(country) && country.name.toLowerCase().includes(` ${sought}`));
  return [...COUNTRY_CODES.filter(begins), ...others];
}

/**
 * The height of a row in the styles and in getItemLayout. The two must agree, or the list opens at
 * the wrong place: a chosen country at index 2 is sought at 96.
 */
const ROW = 48;

interface Props {
  chosen: Country | undefined;
  onChoose: (code: string) => void;
}

/** The countries with their dialling codes. Typing finds one, and the return key takes the first. */
export function CountryChoice({ chosen, onChoose }: Props) {
  const { textColor } = useColorPalette();
  const isDesktop = useIsDesktop();
  const [typed, setTyped] = useState('');
  const found = findCountries(typed);
  // With an empty box the return key does nothing; otherwise it would pick the first country of
  // the whole table.
  const takeFirst = () => typed && found[0] && onChoose(found[0].code);
  return (
    <>
      <Form onSubmit={takeFirst}>
        <Input
          placeholder="Search"
          value={typed}
          onChangeText={setTyped}
          onSubmitEditing={onReturn(takeFirst)}
          // On a phone the keyboard would hide the list.
          autoFocusOnlayout={isDesktop}
          style={styles.search}
        />
      </Form>
      <FlatList
        // What was found begins at the top.
        key={typed}
        data={found}
        keyboardShouldPersistTaps="handled"
        keyExtractor={({ name }) => name}
        getItemLayout={(_, index) => ({ length: ROW, offset: ROW * index, index })}
        initialScrollIndex={typed || !chosen ? undefined : found.indexOf(chosen)}
        style={styles.list}
        renderItem={({ item }) => {
          // Compared by identity, so one row is marked even where two countries share a code. It
          // needs the chosen country to be an object out of COUNTRY_CODES.
          const isChosen = item === chosen;
          return (
            <Touchable
              row
              accessibilityState={{ selected: isChosen }}
              onPress={() => onChoose(item.code)}
              style={[styles.country, isChosen && { backgroundColor: addAlpha(textColor, 0.12) }]}
            >
              <Text numberOfLines={1} style={styles.name}>{`${item.flag} (${item.code}) ${item.name}`}</Text>
              {isChosen && <Icon iconType="MaterialCommunityIcons" iconName="check" size={20} color={textColor} />}
            </Touchable>
          );
        }}
      />
    </>
  );
}

const styles = StyleSheet.create({
  search: { marginTop: 16 },
  list: { flexGrow: 0, height: 300, marginTop: 8, marginHorizontal: -16 },
  country: { flexDirection: 'row', alignItems: 'center', gap: 8, height: ROW, paddingHorizontal: 16, borderRadius: 8 },
  name: { flex: 1, fontSize: 16 },
});
