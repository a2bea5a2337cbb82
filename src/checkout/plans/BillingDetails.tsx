/*
 * Shows the known billing address inside a fold, together with the form that enters or changes it.
 * The typed text lives here as a draft, while the saved address comes in from the parent, which
 * also does the saving and tells through isSaving that it is under way. Each change of a field
 * goes into the draft, and save hands the whole draft to the parent. When that succeeds the form
 * closes and a short notice stands beside the title.
 */
import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Button } from '../../component/UI/button/Button';
import { Input } from '../../component/UI/input/Input';
import { Touchable } from '../../component/UI/Touchable';
import { DataContext } from '../../core/context/DataContext';
import { useIsDesktop } from '../../core/form';
import { useIconColour } from '../../core/hooks/ThemeHooks';
import { Text } from '../../core/text/Text';
import { Form } from '../../platform/form';
import type { BillingAddress } from '../../services/records';
import { addressFields, toAddressText, type AddressField, type AddressText } from './address';
import { Fold } from './Fold';

/**
 * Without a userAddress the form is shown at once, and the draft starts from the address stored
 * with the user, which may be partial. The draft is set up once, at the first render, so a later
 * userAddress does not overwrite what was typed.
 */
interface Props {
  /** Missing until there is a whole one. */
  userAddress?: BillingAddress;
  /**
   * Resolves to true when the address has been saved; false leaves the form open with the draft as
   * it was.
   */
  saveAddress(address: AddressText): Promise<boolean>;
  isSaving: boolean;
  /**
   * Called when the fold is pressed and when a save begins, so that the parent can react, for
   * example by taking back a message about a missing address.
   */
  onTouch(): void;
}

/**
 * The limit for a field that sets no longest of its own.
 */
const LONGEST = 25;
/** So long the change is told beside the title. */
const NEWS = 2000;

/** Whom the invoice is for: the address that is known, and the form that changes it. */
export function BillingDetails({ userAddress, saveAddress, isSaving, onTouch }: Props) {
  const isDesktop = useIsDesktop();
  const iconColor = useIconColour();
  // Two switches, one inside the other: isOpen is for the fold, isChanging for the form in it.
  // Without a known address the form does not depend on isChanging, so Cancel has to close the
  // fold itself in that case.
  const [isOpen, setOpen] = useState(false);
  const [isChanging, setChanging] = useState(false);
  const [isUpdated, setUpdated] = useState(false);
  // What was typed stays when the form is closed.
  const [typed, setTyped] = useState(() => toAddressText(userAddress ?? DataContext.get().user?.billingAddress));

  // Serves both the button and the return key, which arrives through the submit of the form.
  const save = async () => {
    // The disabled button does not hold back the return key, so a second save is stopped here.
    if (isSaving) return;
    onTouch();
    if (!(await saveAddress(typed))) return;
    setChanging(false);
    setUpdated(true);
  };

  // Takes the notice away after 2000 ms. The cleanup stops the timer when the component goes
  // first.
  useEffect(() => {
    if (!isUpdated) return;
    const timer = setTimeout(() => setUpdated(false), NEWS);
    return () => clearTimeout(timer);
  }, [isUpdated]);

  const verb = userAddress ? 'Update' : 'Save';
  return (
    <Fold
      title="Billing Address"
      icon="card-outline"
      news={isUpdated ? 'Billing Address Updated' : undefined}
      isOpen={isOpen}
      onPress={() => {
        onTouch();
        setOpen(!isOpen);
        // Whoever opens the fold again sees the known address first and not a form left open.
        setChanging(false);
      }}
    >
      <View style={styles.body}>
        {userAddress && (
          <View style={styles.known}>
            <Text bold accessibilityRole="header" style={styles.title}>
              Billing Details
            </Text>
            <Text bold>
              {userAddress.name}, {userAddress.mobile}
            </Text>
            <Text quiet style={styles.line}>
              {[userAddress.streetAdd1, userAddress.streetAdd2].filter(Boolean).join(', ')}
            </Text>
            <Text quiet style={styles.line}>
              {userAddress.city} - {userAddress.zipCode}, {userAddress.state}
            </Text>
            <Text quiet style={styles.line}>
              {userAddress.country}
            </Text>
            <Touchable onPress={() => setChanging(!isChanging)} style={styles.change}>
              <Text bold style={{ color: iconColor }}>
                Change Address
              </Text>
            </Touchable>
          </View>
        )}
        {(isChanging || !userAddress) && (
          <Form onSubmit={() => void save()}>
            <View style={styles.form}>
              {addressFields(isDesktop).map((field) => (
                <TextInputField
                  key={field.name}
                  {...field}
                  value={typed[field.name]}
                  onChange={(text) => setTyped((before) => ({ ...before, [field.name]: text }))}
                />
              ))}
            </View>
            <View style={styles.buttons}>
              <View style={styles.half}>
                <Button quiet title="Cancel" onPress={() => (userAddress ? setChanging(false) : setOpen(false))} />
              </View>
              <View style={styles.half}>
                <Button
                  title={isDesktop ? verb : `${verb} Address`}
                  type={isSaving ? 'disabled' : undefined}
                  disabled={isSaving}
                  onPress={() => void save()}
                />
              </View>
            </View>
          </Form>
        )}
      </View>
    </Fold>
  );
}

interface FieldProps extends AddressField {
  value: string;
  onChange(text: string): void;
}

/**
 * With a clean function the input gets no maxLength, because the limit would then count characters
 * that are about to be dropped. The text is cleaned first and cut afterwards: if clean keeps
 * digits and longest is 6, a pasted "411 001 99" becomes "41100199" and then "411001", whereas
 * cutting first would leave "41100". Without clean, the input itself keeps to the limit.
 */
function TextInputField({ name, label, placeholder, autoComplete, longest = LONGEST, clean, value, onChange }: FieldProps) {
  return (
    <View style={name === 'name' || name === 'mobile' ? styles.halfField : styles.field}>
      {Boolean(label) && (
        <Text bold quiet aria-hidden style={styles.label}>
          {label}
        </Text>
      )}
      <Input
        label={label || placeholder}
        placeholder={placeholder}
        autoComplete={autoComplete}
        maxLength={clean ? undefined : longest}
        value={value}
        onChangeText={(text) => onChange(clean ? clean(text).slice(0, longest) : text)}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  body: { gap: 16, padding: 16, paddingTop: 12 },
  known: { gap: 4 },
  title: { marginBottom: 4, fontSize: 18 },
  line: { fontSize: 14, lineHeight: 20 },
  change: { minHeight: 44, justifyContent: 'center', alignSelf: 'flex-start' },
  form: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'space-between', rowGap: 12 },
  field: { width: '100%' },
  halfField: { width: '48.5%' },
  label: { marginBottom: 6, fontSize: 12, textTransform: 'uppercase' },
  buttons: { flexDirection: 'row', gap: 12 },
  half: { flex: 1 },
});
