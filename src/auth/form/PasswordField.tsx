/*
 * Draws a labelled password input with an eye button that shows or hides what is typed. The text
 * itself belongs to the parent, through value and onChangeText; only the hidden state is kept
 * here.
 */
import { useState } from 'react';
import { View } from 'react-native';
import { Input } from '../../component/UI/input/Input';
import { Text } from '../../core/text/Text';
import { onReturn } from '../../platform/form';

interface Props {
  label: string;
  placeholder: string;
  value: string;
  onChangeText: (text: string) => void;
  /**
   * Runs on the return key. The field keeps its focus then, so a refused password can be corrected
   * at once.
   */
  onSubmit: () => void;
  /** A password that is being chosen: password managers offer a strong one and keep it. */
  isNew?: boolean;
  autoFocus?: boolean;
}

export function PasswordField({ label, placeholder, value, onChangeText, onSubmit, isNew, autoFocus }: Props) {
  // Kept per mounted field, so a password is covered again each time the form opens.
  const [hidden, setHidden] = useState(true);
  return (
    <View style={{ gap: 8 }}>
      <Text style={{ fontSize: 16 }}>{label}</Text>
      <Input
        accessibilityLabel={label}
        placeholder={placeholder}
        value={value}
        onChangeText={onChangeText}
        onSubmitEditing={onReturn(onSubmit)}
        blurOnSubmit={false}
        secureTextEntry={hidden}
        autoCapitalize="none"
        autoCorrect={false}
        autoComplete={isNew ? 'new-password' : 'current-password'}
        textContentType={isNew ? 'newPassword' : 'password'}
        returnKeyType="go"
        autoFocusOnlayout={autoFocus}
        rightIconConfig={{
          enabled: true,
          iconType: 'MaterialCommunityIcons',
          iconName: hidden ? 'eye-off' : 'eye',
          accessibilityLabel: hidden ? 'Show password' : 'Hide password',
          // The icon shows the present state, its label what a press will do: while hidden,
          // "eye-off" and "Show password".
          onPress: () => setHidden(!hidden),
        }}
      />
    </View>
  );
}
