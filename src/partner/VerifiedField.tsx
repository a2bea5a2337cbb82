/*
 * Shows one email address or phone number in the form that its proof calls for. Without a proof it
 * is a box with a Verify button; once a code is sent, the address is fixed text beside a box for
 * the code; when proved, it carries a check mark. The proof and its requests belong to the control
 * handed in by the parent, and this component only draws the state and calls the control's
 * functions.
 */
import { StyleSheet, View } from 'react-native';
import { PlatformUtility } from '../base/PlatformUtility';
import { Icon } from '../component/UI/icon/Icon';
import { useIsDesktop } from '../core/form';
import { Text } from '../core/text/Text';
import { Form, onReturn } from '../platform/form';
import { accountNameOf } from '../session/accountName';
import { SENDABLE, type Address } from './partnerForm';
import { Box, DEEP_GREEN, GreenButton, INK, Problem } from './pieces';
import type { ProofControl } from './useProof';

interface Props {
  kind: Address;
  placeholder: string;
  value: string;
  /**
   * For a phone this receives the cleaned number: "+91 98123 45678" arrives as 9812345678.
   */
  onChange: (value: string) => void;
  control: ProofControl;
}

/** An address that counts once its owner has typed the code that went there. */
export function VerifiedField({ kind, placeholder, value, onChange, control }: Props) {
  const isDesktop = useIsDesktop();
  const { proof, isBusy, send, check, type, edit } = control;
  // Browsers fill a number in with its country's code.
  const change = (text: string) => onChange(kind === 'phone' ? accountNameOf(text) : text);
  // Only in this state can the address be typed. Afterwards the edit icon is the way back, so a
  // code can't end up beside an address it was not sent to.
  if (proof.state === 'none') {
    const canSend = !isBusy && SENDABLE[kind].test(value);
    // Submitting the form or pressing return does not go through the button, so its disabled state
    // alone would not stop a second request.
    const submit = () => canSend && void send();
    return (
      <View style={styles.row}>
        <Form onSubmit={submit}>
          <Box
            placeholder={placeholder}
            value={value}
            onChangeText={change}
            inputMode={kind === 'email' ? 'email' : 'tel'}
            autoCapitalize="none"
            onSubmitEditing={onReturn(submit)}
            style={styles.box}
          />
        </Form>
        <GreenButton title="Verify" disabled={!canSend} onPress={submit} />
      </View>
    );
  }
  // An empty code is not sent, and neither is a second one while a request runs.
  const canCheck = !isBusy && Boolean(proof.otp);
  const submitCode = () => canCheck && void check();
  // Address and code stand side by side, except in a browser on a narrow screen, where they are
  // stacked while a code is awaited. Resend has no disabled look and checks isBusy when pressed.
  return (
    <View style={[styles.row, proof.state === 'sent' && !isDesktop && PlatformUtility.isWeb() && styles.stacked]}>
      <View style={styles.address}>
        <Text style={styles.value}>{value}</Text>
        <Icon iconType="AntDesign" iconName="edit" size={26} color={DEEP_GREEN} accessibilityLabel={`Change ${kind}`} onPress={edit} />
        {proof.state === 'proved' && (
          <Icon iconType="AntDesign" iconName="checkcircle" size={26} color={DEEP_GREEN} accessibilityLabel={`${kind} is verified`} />
        )}
      </View>
      {proof.state === 'sent' && (
        <View style={styles.code}>
          <View style={styles.row}>
            <Form onSubmit={submitCode}>
              <Box
                placeholder={`${kind.toUpperCase()} OTP`}
                value={proof.otp}
                onChangeText={type}
                inputMode="numeric"
                onSubmitEditing={onReturn(submitCode)}
                style={styles.box}
              />
            </Form>
            <GreenButton title="Submit OTP" disabled={!canCheck} onPress={submitCode} />
          </View>
          <Problem text={proof.error} />
          <Text accessibilityRole="button" onPress={() => void (isBusy || send())} style={styles.resend}>
            Resend OTP
          </Text>
        </View>
      )}
    </View>
  );
}

/**
 * Beside each other, the code's part gets 1.4 shares of the width to the address's 1.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  box: { flex: 1 },
  stacked: { flexDirection: 'column', alignItems: 'stretch' },
  address: { flex: 1, flexDirection: 'row', alignItems: 'center', gap: 12, minHeight: 50 },
  value: { flexShrink: 1, color: INK, fontSize: 16 },
  code: { flex: 1.4, gap: 8 },
  resend: { alignSelf: 'flex-start', paddingVertical: 8, color: DEEP_GREEN, textDecorationLine: 'underline' },
});
