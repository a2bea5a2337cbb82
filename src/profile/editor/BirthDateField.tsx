/*
 * Shows a birth date and lets it be changed in one of two ways, depending on whether the platform
 * supplies a DateField. Where it does, that input lies over a read-only field which draws the look
 * and the written day. Where it doesn't, pressing the field opens a DayPicker. Both report through
 * onChange, and the day itself stays with the parent.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { readableOn, SMALL_TEXT_CONTRAST } from '../../base/colours';
import { EditableInputComponent } from '../../component/UI/input/EditableInputComponent';
import { fieldGround } from '../../component/UI/input/inputLooks';
import { useColorPalette, useIconText, useThemeConfig } from '../../core/hooks/ThemeHooks';
import { DateField } from '../../platform/dateInput';
import { possibleDays, writtenDay } from './birthDate';
import { DayPicker } from './DayPicker';

/** Browsers draw their own. */
const CALENDAR = { enabled: true, iconType: 'MaterialCommunityIcons', iconName: 'calendar-outline', size: 20 } as const;

interface Props {
  /** A calendar day, or nothing. */
  day: string;
  onChange: (day: string) => void;
}

export function BirthDateField({ day, onChange }: Props) {
  const [isOpen, setIsOpen] = useState(false);
  // True while the DateField has the focus. The field beneath then drops its value and
  // placeholder, so that its text doesn't show behind what is being typed.
  const [isTyped, setIsTyped] = useState(false);
  const [label, placeholder] = [useIconText('userDOB'), useIconText('dateOfBirth')];
  const palette = useColorPalette();
  const { textColor } = palette;
  const ground = fieldGround(palette, useThemeConfig().inputBoxStyle);
  // Both ways are given these limits. The picker also starts at the last of them when no day is
  // set, but nothing is reported until a day is chosen there.
  const days = possibleDays();
  const field = { label, placeholder, value: writtenDay(day) };
  if (DateField) {
    return (
      <View>
        <View aria-hidden>
          <EditableInputComponent
            {...field}
            {...(isTyped && { value: '', placeholder: '' })}
            editable={false}
            tabIndex={-1}
            style={[{ color: textColor }, styles.plain]}
          />
        </View>
        <View style={styles.over}>
          <DateField
            {...days}
            label={label}
            value={day}
            onChange={onChange}
            onFocus={() => setIsTyped(true)}
            onBlur={() => setIsTyped(false)}
            colour={readableOn(ground, textColor, SMALL_TEXT_CONTRAST)}
            onDark={readableOn(ground, '#ffffff') === '#ffffff'}
          />
        </View>
      </View>
    );
  }
  return (
    <>
      <EditableInputComponent {...field} rightIconConfig={CALENDAR} onPress={() => setIsOpen(true)} />
      {isOpen && (
        <DayPicker
          {...days}
          title={label}
          value={day || days.last}
          onClose={() => setIsOpen(false)}
          onChoose={(chosen) => {
            onChange(chosen);
            setIsOpen(false);
          }}
        />
      )}
    </>
  );
}

const styles = StyleSheet.create({
  plain: { marginBottom: 0 },
  // Over the field, not over its caption.
  over: { position: 'absolute', left: 0, right: 0, bottom: 0, height: 48 },
});
