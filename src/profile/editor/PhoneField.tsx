/*
 * Puts a country code and a number side by side under one caption. The code field can only be
 * pressed: it opens a modal with CountryChoice, whose answer goes to onCode. The number field
 * takes all its behaviour from the props in number, so its value, limits and locking are up to the
 * parent.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { EditableInputComponent, type EditableInputProps } from '../../component/UI/input/EditableInputComponent';
import { Modal } from '../../component/UI/modal/Modal';
import { useIconText } from '../../core/hooks/ThemeHooks';
import { Text } from '../../core/text/Text';
import { CountryChoice } from './CountryChoice';
import { COUNTRY_CODES } from './COUNTRY_CODES';

interface Props {
  code: string;
  onCode: (code: string) => void;
  /** Of the field that takes the number. */
  number: EditableInputProps;
}

/** A phone number: its country's dialling code, and the rest. */
export function PhoneField({ code, onCode, number }: Props) {
  // The list is mounted only while this is true, so what was typed in its search is gone the next
  // time it opens.
  const [isOpen, setIsOpen] = useState(false);
  const placeholder = useIconText('countryCode') || 'Code';
  // A code that isn't in the table gives undefined: the field then shows its placeholder, and the
  // list opens at the top with nothing marked.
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
        hasList
        showCrossButton
        title="Country code"
        closeHandler={close}
        onRequestClose={close}
        content={
          isOpen && (
            <CountryChoice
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

const styles = StyleSheet.create({
  caption: { marginBottom: 4 },
  row: { flexDirection: 'row', gap: 12 },
  code: { width: 112 },
  number: { flex: 1 },
});
