import { useEffect, useImperativeHandle, useRef, useState, type Ref } from 'react';
import { StyleSheet, TextInput, View, type StyleProp, type TextInputProps, type TextStyle } from 'react-native';
import { addAlpha, quietOn, readableOn, SMALL_TEXT_CONTRAST } from '../../../base/colours';
import { PlatformUtility } from '../../../base/PlatformUtility';
import { useColorPalette, useTextStyles, useThemeConfig } from '../../../core/hooks/ThemeHooks';
import { inBrowser } from '../../../platform/target';
import { Icon, type IconProps } from '../icon/Icon';
import type { InputLook } from './inputLooks';

interface IconConfig extends IconProps {
  /** The icon is drawn only when this is true. */
  enabled?: boolean;
}

export interface InputProps extends Omit<TextInputProps, 'onSubmitEditing' | 'placeholderTextColor' | 'style'> {
  ref?: Ref<TextInput>;
  placeholderTextColor?: string;
  style?: StyleProp<TextStyle>;
  onSubmitEditing?: () => void;
  /** Takes the focus as soon as the field has its place: a phone's keyboard misses an earlier one. */
  autoFocusOnlayout?: boolean;
  leftIconConfig?: IconConfig;
  rightIconConfig?: IconConfig;
  label?: string;
}

const FOCUS_DELAY = 300;
/** How much of a hint is seen. */
const HINT = 0.65;

/** Whoever is quick has gone on to another field by then. A phone may still have the keyboard at a screen that is covered. */
const isWriting = () => inBrowser && Boolean(TextInput.State.currentlyFocusedField());

/** The one-line text field of the app in one of its looks. */
export function BaseInput({
  look,
  ref,
  label,
  style,
  leftIconConfig,
  rightIconConfig,
  onSubmitEditing,
  autoFocusOnlayout,
  placeholderTextColor,
  onLayout,
  ...rest
}: InputProps & { look: InputLook }) {
  const field = useRef<TextInput>(null);
  const focusTimer = useRef<ReturnType<typeof setTimeout>>(undefined);
  const [focused, setFocused] = useState(Boolean(rest.autoFocus));
  const palette = useColorPalette();
  const { fontFamily } = useTextStyles();
  const { userEmail, userPhone } = useThemeConfig().iconText;

  useImperativeHandle(ref, () => field.current!);
  useEffect(() => () => clearTimeout(focusTimer.current), []);

  const drawn = {
    palette,
    focused,
    fixedAccount: !rest.editable && Boolean(label) && (label === userEmail || label === userPhone),
  };

  const looks = look.style(drawn);
  const own = StyleSheet.flatten(style);
  const wanted = typeof own?.color === 'string' ? own.color : palette.textColor;
  const ground = own?.backgroundColor ?? looks.backgroundColor;
  const ink = readableOn(ground, wanted, SMALL_TEXT_CONTRAST);
  // What lets the page through is quiet enough to have half-transparent words on it.
  const hint = /^#.{6}$/.test(String(ground)) ? quietOn(ground, ink) : addAlpha(ink, HINT);

  return (
    <View style={styles.box}>
      <EndIcon config={leftIconConfig} size={28} color={ink} style={styles.left} />
      <TextInput
        selectionColor={ink}
        allowFontScaling={false}
        accessibilityLabel={label || rest.placeholder}
        {...rest}
        {...(look.showsFocus && { onFocus: () => setFocused(true), onBlur: () => setFocused(false) })}
        {...(look.leavesOnSubmit && { blurOnSubmit: true })}
        {...submitHandlers(onSubmitEditing)}
        ref={field}
        onLayout={(event) => {
          onLayout?.(event);
          if (autoFocusOnlayout) focusTimer.current ??= setTimeout(() => isWriting() || field.current?.focus(), FOCUS_DELAY);
        }}
        placeholderTextColor={placeholderTextColor ? addAlpha(placeholderTextColor, HINT) : hint}
        style={[
          styles.field,
          { paddingLeft: leftIconConfig?.enabled ? 48 : 16, paddingRight: rightIconConfig?.enabled ? 52 : 16 },
          { fontFamily },
          looks,
          style,
          { color: ink },
          look.ground?.(drawn),
        ]}
      />
      <EndIcon config={rightIconConfig} size={24} color={ink} style={styles.right} />
    </View>
  );
}

/** The return key submits on phones and phone-sized pages; on a desktop page the form's button does. */
function submitHandlers(onSubmitEditing: (() => void) | undefined): TextInputProps {
  if (!PlatformUtility.isWeb()) return { onSubmitEditing: () => onSubmitEditing?.() };
  return {
    onSubmitEditing: undefined,
    onKeyPress: ({ nativeEvent }) => {
      if (nativeEvent.key === 'Enter' && PlatformUtility.isMobileWeb()) onSubmitEditing?.();
    },
  };
}

interface EndIconProps {
  config?: IconConfig;
  size: number;
  color: string;
  style: object;
}

function EndIcon({ config, size, color, style }: EndIconProps) {
  if (!config?.enabled) return null;
  const { enabled, ...icon } = config;
  return (
    <View style={[styles.end, style]}>
      <Icon name="home" size={size} color={color} {...icon} />
    </View>
  );
}

const styles = StyleSheet.create({
  box: { width: '100%' },
  field: {
    width: '100%',
    height: 48,
    paddingVertical: 8,
    // Phone browsers zoom into a page when a field with smaller text takes the focus.
    fontSize: 16,
    ...(PlatformUtility.isWeb() && { outlineStyle: 'none' as 'solid' }),
  },
  // Over the field also where it comes before it: some looks have a solid ground.
  end: { position: 'absolute', top: 0, bottom: 0, zIndex: 1, justifyContent: 'center', alignItems: 'center', paddingHorizontal: 8 },
  left: { left: 0 },
  right: { right: 0 },
});
