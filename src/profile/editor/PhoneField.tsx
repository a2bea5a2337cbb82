import { useState } from 'react';
import { FlatList, StyleSheet, View } from 'react-native';
import { addAlpha } from '../../base/colours';
import { Icon } from '../../component/UI/icon/Icon';
import { EditableInputComponent, type EditableInputProps } from '../../component/UI/input/EditableInputComponent';
import { Modal } from '../../component/UI/modal/Modal';
import { Touchable } from '../../component/UI/Touchable';
import { useColorPalette, useIconText } from '../../core/hooks/ThemeHooks';
import { Text } from '../../core/text/Text';
import { COUNTRY_CODES } from './COUNTRY_CODES';

interface Props {
  code: string;
  onCode: (code: string) => void;
  /** Of the field that takes the number. */
  number: EditableInputProps;
}

/** A phone number: its country's dialling code, and the rest. */
export function PhoneField({ code, onCode, number }: Props) {
  const [isOpen, setIsOpen] = useState(false);
  const placeholder = useIconText('countryCode') || 'Code';
  const country = COUNTRY_CODES.find((each) => each.code === code);
  const close = () => setIsOpen(false);
  return (
    <View>
      <Text bold aria-hidden selectable={false} style={styles.caption}>
        Phone
      </Text>
      <View style={styles.row}>
        <View style={styles.code}>
          <EditableInputComponent
            accessibilityLabel="Country code"
            placeholder={placeholder}
            value={country?.code}
            onPress={() => setIsOpen(true)}
          />
        </View>
        <View style={styles.number}>
          <EditableInputComponent accessibilityLabel="Phone number" {...number} />
        </View>
      </View>
      <Modal
        visible={isOpen}
        showCrossButton
        title="Country code"
        closeHandler={close}
        onRequestClose={close}
        content={
          isOpen && (
            <CodeList
              chosen={country}
              onChoose={(chosen) => {
                onCode(chosen);
                close();
              }}
            />
          )
        }
      />
    </View>
  );
}

const ROW = 48;

function CodeList({ chosen, onChoose }: { chosen: (typeof COUNTRY_CODES)[number] | undefined; onChoose: (code: string) => void }) {
  const { textColor } = useColorPalette();
  return (
    <FlatList
      data={COUNTRY_CODES}
      keyExtractor={({ name }) => name}
      getItemLayout={(_, index) => ({ length: ROW, offset: ROW * index, index })}
      initialScrollIndex={chosen && COUNTRY_CODES.indexOf(chosen)}
      style={styles.list}
      renderItem={({ item }) => {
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
  );
}

const styles = StyleSheet.create({
  caption: { marginBottom: 4 },
  row: { flexDirection: 'row', gap: 12 },
  code: { width: 112 },
  number: { flex: 1 },
  list: { height: 300, marginTop: 16, marginHorizontal: -16 },
  country: { flexDirection: 'row', alignItems: 'center', gap: 8, height: ROW, paddingHorizontal: 16, borderRadius: 8 },
  name: { flex: 1, fontSize: 16 },
});
