/*
 * Draws the last step of the partner application: a checkbox for each entry of AGREEMENTS, a box
 * for free text, and the notes. It holds no state of its own. Ticks and text come in through the
 * form, and a press or a keystroke goes up through onChange and returns as new props.
 */
import { StyleSheet, View } from 'react-native';
import { openExternal } from '../base/openExternal';
import { absoluteAddress } from '../base/settings';
import { Icon } from '../component/UI/icon/Icon';
import { Touchable } from '../component/UI/Touchable';
import { Text } from '../core/text/Text';
import type { PartnerAgreement } from '../services/clients/ContentPartner';
import { AGREEMENTS, type PartnerErrors, type PartnerForm } from './partnerForm';
import { Box, DEEP_GREEN, INK, Problem } from './pieces';

/**
 * The test finds the box by this exact text.
 */
const OTHER = 'Is there any other information you would like to share with us';

interface Props {
  form: PartnerForm;
  /**
   * Only the message under "error" is shown here; the parent shows globalError above the section.
   */
  errors: PartnerErrors;
  /**
   * Takes just the changed keys, which the parent merges into its form.
   */
  onChange: (change: Partial<PartnerForm>) => void;
}

export function AgreementStep({ form, errors, onChange }: Props) {
  // Each key of AGREEMENTS is also a yes-or-no field of the form, so pressing an unticked
  // termsAgreed sends { termsAgreed: true }. The rows follow the order of the keys in AGREEMENTS.
  // Object.keys returns plain strings, hence the cast.
  return (
    <>
      {(Object.keys(AGREEMENTS) as PartnerAgreement[]).map((key) => (
        <Touchable
          key={key}
          accessibilityRole="checkbox"
          accessibilityState={{ checked: form[key] }}
          aria-checked={form[key]}
          onPress={() => onChange({ [key]: !form[key] })}
          style={styles.agreement}
        >
          <Icon iconType="MaterialIcons" iconName={form[key] ? 'check-box' : 'check-box-outline-blank'} size={24} color={DEEP_GREEN} />
          <Text style={styles.text}>{AGREEMENTS[key]}</Text>
        </Touchable>
      ))}
      <Problem text={errors.error} />
      <Box
        multiline
        numberOfLines={5}
        placeholder={OTHER}
        value={form.otherInformation}
        onChangeText={(otherInformation) => onChange({ otherInformation })}
        style={styles.other}
      />
      <View style={styles.notes}>
        <Text bold style={styles.note}>
          Terms and Conditions
        </Text>
        <Text style={styles.note}>
          • Read the OTT platform's{' '}
          <Text accessibilityRole="link" onPress={() => void openExternal(absoluteAddress('/terms-and-conditions'))} style={styles.link}>
            Terms and Conditions
          </Text>
        </Text>
        <Text bold style={styles.note}>
          Note:
        </Text>
        <Text style={styles.note}>• All information must be filled out accurately and completely.</Text>
        <Text style={styles.note}>• Incomplete or inaccurate information may lead to application rejection.</Text>
        <Text style={styles.note}>• After submission, we will review your application and respond within 30 business days.</Text>
        <Text bold style={styles.note}>
          For any questions, please contact our support team.
        </Text>
        <Text bold style={styles.note}>
          Thank you for your interest in our OTT platform!
        </Text>
      </View>
    </>
  );
}

/**
 * The agreement's text takes the width left beside the icon, so a long one wraps instead of
 * running out of the row.
 */
const styles = StyleSheet.create({
  agreement: { flexDirection: 'row', alignItems: 'center', gap: 12, minHeight: 44 },
  text: { flex: 1, color: INK, fontSize: 16, lineHeight: 22 },
  other: { height: 120, paddingVertical: 12 },
  notes: { gap: 6 },
  note: { color: INK, lineHeight: 20 },
  link: { color: DEEP_GREEN, textDecorationLine: 'underline' },
});
