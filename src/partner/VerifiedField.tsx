import { StyleSheet, View } from 'react-native';
import { PlatformUtility } from '../base/PlatformUtility';
import { Icon } from '../component/UI/icon/Icon';
import { useIsDesktop } from '../core/form';
import { Text } from '../core/text/Text';
import { accountNameOf } from '../session/accountName';
import { SENDABLE, type Address } from './partnerForm';
import { Box, DEEP_GREEN, GreenButton, INK, Problem } from './pieces';
import type { ProofControl } from './useProof';

interface Props {
  kind: Address;
  placeholder: string;
  value: string;
  onChange: (value: string) => void;
  control: ProofControl;
}

/** An address that counts once its owner has typed the code that went there. */
export function VerifiedField({ kind, placeholder, value, onChange, control }: Props) {
  const isDesktop = useIsDesktop();
  const { proof, isBusy, send, check, type, edit } = control;
  // Browsers fill a number in with its country's code.
  const change = (text: string) => onChange(kind === 'phone' ? accountNameOf(text) : text);
  if (proof.state === 'none') {
    return (
      <View style={styles.row}>
        <Box
          placeholder={placeholder}
          value={value}
          onChangeText={change}
          inputMode={kind === 'email' ? 'email' : 'tel'}
          autoCapitalize="none"
          style={styles.box}
        />
        <GreenButton title="Verify" disabled={isBusy || !SENDABLE[kind].test(value)} onPress={() => void send()} />
      </View>
    );
  }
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
            <Box placeholder={`${kind.toUpperCase()} OTP`} value={proof.otp} onChangeText={type} inputMode="numeric" style={styles.box} />
            <GreenButton title="Submit OTP" disabled={isBusy || !proof.otp} onPress={() => void check()} />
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

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  box: { flex: 1 },
  stacked: { flexDirection: 'column', alignItems: 'stretch' },
  address: { flex: 1, flexDirection: 'row', alignItems: 'center', gap: 12, minHeight: 50 },
  value: { flexShrink: 1, color: INK, fontSize: 16 },
  code: { flex: 1.4, gap: 8 },
  resend: { alignSelf: 'flex-start', paddingVertical: 8, color: DEEP_GREEN, textDecorationLine: 'underline' },
});
