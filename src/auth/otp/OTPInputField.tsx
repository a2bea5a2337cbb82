import { useEffect, useRef } from 'react';
import { StyleSheet, TextInput, View } from 'react-native';
import { useColorPalette, useTextStyles } from '../../core/hooks/ThemeHooks';
import { onReturn } from '../../platform/form';
import { useAccent } from '../form/useAccent';
import { enterDigit } from './enterDigit';

interface Props {
  /** One digit or nothing for each box. */
  otp: string[];
  onChange: (otp: string[]) => void;
  /** Any key, also one that changes nothing. */
  onTyping: () => void;
  onSubmit: () => void;
}

/** One box a digit. */
export function OTPInputField({ otp, onChange, onTyping, onSubmit }: Props) {
  const boxes = useRef<(TextInput | null)[]>([]);
  const { buttonColor, textColor } = useColorPalette();
  const accent = useAccent();
  const { fontFamily } = useTextStyles();
  const focus = (index: number) => boxes.current[index]?.focus();

  /** A digit has been typed that the boxes don't show yet. */
  const isTyping = useRef(false);

  // A new code begins at the first box, unless somebody has been faster.
  useEffect(() => {
    if (!isTyping.current && otp.every((digit) => !digit)) focus(0);
    isTyping.current = false;
  }, [otp]);

  const change = (index: number, text: string) => {
    onTyping();
    const entered = enterDigit(otp, index, text);
    if (!entered) return;
    isTyping.current = true;
    onChange(entered.boxes);
    if (entered.focus !== index) focus(entered.focus);
  };

  return (
    <View style={styles.row}>
      {otp.map((digit, index) => (
        <TextInput
          key={index}
          ref={(box) => {
            boxes.current[index] = box;
          }}
          accessibilityLabel={`Digit ${index + 1}`}
          value={digit}
          onChangeText={(text) => change(index, text)}
          onKeyPress={(event) => {
            const { key } = event.nativeEvent;
            if (key === 'Backspace' && !digit && index) focus(index - 1);
            // The same digit again changes no text, of which nobody would hear.
            if (key !== digit || index === otp.length - 1) return;
            event.preventDefault();
            onTyping();
            focus(index + 1);
          }}
          onSubmitEditing={onReturn(onSubmit)}
          blurOnSubmit={false}
          selectTextOnFocus
          keyboardType="number-pad"
          // The system offers the code from the message here; it arrives as a whole.
          autoComplete={index ? 'off' : 'one-time-code'}
          textContentType={index ? 'none' : 'oneTimeCode'}
          selectionColor={buttonColor}
          allowFontScaling={false}
          style={[styles.box, { borderColor: accent, color: textColor, fontFamily }]}
        />
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', gap: 16 },
  box: { width: 60, height: 60, borderWidth: 1, borderRadius: 12, fontSize: 20, textAlign: 'center' },
});
