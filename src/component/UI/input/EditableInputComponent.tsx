import { useEffect } from 'react';
import { Keyboard, StyleSheet, View } from 'react-native';
import { PlatformUtility } from '../../../base/PlatformUtility';
import { useColorPalette, useIconColour, useTextStyles, useThemeConfig } from '../../../core/hooks/ThemeHooks';
import { Text } from '../../../core/text/Text';
import { Touchable } from '../Touchable';
import type { InputProps } from './BaseInput';
import { Input } from './Input';

export interface EditableInputProps extends InputProps {
  /** Nothing can be typed: the whole field is a button, such as one that opens a calendar. */
  onPress?: () => void;
}

/** The theme's looks whose text has the colour of its icons. */
const IN_ICON_COLOUR = new Set([3, 5]);
const LONGEST_PHONE = 15;

/** A text field with its caption above it, as account forms have them. */
export function EditableInputComponent({ onPress, style, ...rest }: EditableInputProps) {
  const { label, value } = rest;
  const { inputBoxStyle, iconText } = useThemeConfig();
  const { textColor } = useColorPalette();
  const iconColor = useIconColour();
  const { fontFamily } = useTextStyles();
  const isInIconColour = IN_ICON_COLOUR.has(inputBoxStyle ?? -1);
  const own = { fontFamily, color: isInIconColour ? iconColor : textColor };

  useEffect(() => {
    // Android's back key hides the keyboard, and leaves the field waiting for it.
    const subscription = Keyboard.addListener('keyboardDidHide', () => Keyboard.dismiss());
    return () => subscription.remove();
  }, []);

  const fixed = {
    keyboardType: rest.keyboardType ?? (label === 'Phone' ? 'number-pad' : 'default'),
    placeholderTextColor: isInIconColour ? iconColor : undefined,
  } as const;

  return (
    <View style={styles.field}>
      {label && (
        <Text bold selectable={false} aria-hidden style={styles.caption}>
          {label}
        </Text>
      )}
      {onPress ? (
        <View style={styles.pressed}>
          <View aria-hidden pointerEvents="none" style={styles.pressed}>
            <Input {...rest} {...fixed} editable={false} tabIndex={-1} style={own} />
          </View>
          {/* Over the field and not around it: a control within another can't be reached by everybody. */}
          <Touchable
            accessibilityLabel={label ?? rest.accessibilityLabel}
            accessibilityValue={{ text: value }}
            onPress={onPress}
            style={StyleSheet.absoluteFill}
          />
        </View>
      ) : (
        <Input
          autoFocus={(label === 'Name' && !value) || undefined}
          selectionColor={textColor}
          {...rest}
          {...fixed}
          maxLength={rest.maxLength ?? (label && label === iconText.userPhone ? LONGEST_PHONE : undefined)}
          style={style ?? [own, styles.apart]}
        />
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  field: { width: '100%' },
  caption: { marginBottom: 4 },
  pressed: { height: 50 },
  apart: { marginBottom: 16, ...(PlatformUtility.isWeb() && { outlineStyle: 'none' as 'solid' }) },
});
