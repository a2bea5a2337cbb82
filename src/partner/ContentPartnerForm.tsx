/*
 * Runs the four-step application of a content partner in a modal window. The draft holds the
 * fields and the current step, and both address proofs live beside it, so moving between steps
 * loses nothing. Every input reports through change, which merges it into the draft and drops its
 * error. The Next button checks the current step with errorsOf and moves on only when nothing is
 * found; on the last step it sends the form. A success clears everything and closes the window,
 * while a refusal leaves the draft in place with the reason shown.
 */
import { useRef, useState } from 'react';
import { ScrollView, View } from 'react-native';
import { PlatformUtility } from '../base/PlatformUtility';
import { Toast } from '../base/Toast';
import { Icon } from '../component/UI/icon/Icon';
import { Window } from '../component/UI/modal/Window';
import { FormScroll } from '../component/UI/page/FormScroll';
import { formStyles, useIsDesktop } from '../core/form';
import { useDraft } from '../core/hooks/useDraft';
import { Text } from '../core/text/Text';
import { isFailedReply, messageOf } from '../services/base/reply';
import { SDKFactory } from '../services/SDKFactory';
import { AgreementStep } from './AgreementStep';
import { LogoField } from './LogoField';
import { EMPTY_FORM, errorsOf, STEPS, type Address, type PartnerErrors, type PartnerField, type PartnerForm } from './partnerForm';
import { Box, DEEP_GREEN, GreenButton, INK, Problem } from './pieces';
import { useProof } from './useProof';
import { VerifiedField } from './VerifiedField';

/**
 * One label for each step. Steps 0 to 2 take their fields from STEPS, and step 3, the last, is
 * AgreementStep.
 */
const MARKERS = ['First Step', 'Second Step', 'Third Step', 'Fourth Step'];
const LAST = MARKERS.length - 1;
const UNKNOWN = 'Something went wrong, please try another time';

/** Why the back end refused. Some of its services say it deeper in the answer than others. */
function reasonOf(reply: unknown): string {
  // Object() turns null or undefined into an empty object, so a missing reply can be taken apart
  // too.
  const { data } = Object(reply) as { data?: { message?: unknown; data?: { message?: unknown } } };
  // The first text that is not empty wins. For { data: { message: 'Not this channel' } } with no
  // message at the top, the second place supplies it.
  const given = [messageOf(reply), data?.message, data?.data?.message].find((text) => typeof text === 'string' && text);
  return (given as string | undefined) ?? UNKNOWN;
}

const BEGINNING = { form: EMPTY_FORM, step: 0 };

/** The application of somebody who wants to publish in the app. Closed, it forgets everything. */
export default function ContentPartnerRegistrationForm({ closeModal }: { closeModal: () => void }) {
  const styles = useStyles();
  const isDesktop = useIsDesktop();
  const [{ form, step }, write, forget] = useDraft('application', BEGINNING);
  const [errors, setErrors] = useState<PartnerErrors>({});
  const [isBusy, setIsBusy] = useState(false);
  const page = useRef<ScrollView>(null);
  // Kept here and not in VerifiedField, which leaves the screen with the first step; a proof
  // therefore survives going on and coming back.
  const proofs = { email: useProof('email', form.email, setErrors), phone: useProof('phone', form.phone, setErrors) };

  const change = (changed: Partial<PartnerForm>) => {
    // Works from the latest draft, not from the one this render saw. A logo whose upload ends late
    // therefore does not undo what was typed meanwhile.
    write((before) => ({ ...before, form: { ...before.form, ...changed } }));
    // Only errors of the changed keys go: typing a name clears the name's error and leaves the
    // logo's.
    setErrors((before) => Object.fromEntries(Object.entries(before).filter(([key]) => !(key in changed))));
  };

  // Closing while a request runs keeps the draft and the proofs, so that a refused application can
  // be opened and corrected.
  const close = () => {
    // What has been sent may still come back refused.
    if (!isBusy) {
      forget();
      proofs.email.forget();
      proofs.phone.forget();
    }
    closeModal();
  };

  const submit = async () => {
    setIsBusy(true);
    // Not every back end has a place for it.
    const otherInformation = form.otherInformation || undefined;
    // A refusal is looked for in the reply itself, so the result has to be tested before success
    // is announced.
    const reply = await new SDKFactory().create('content-partner').sendContentPartnerRequest({ ...form, otherInformation });
    setIsBusy(false);
    if (isFailedReply(reply)) {
      const message = reasonOf(reply);
      setErrors({ globalError: message });
      Toast.showWarning(message);
      return;
    }
    Toast.showInfo('content partner form submitted Successfully !!');
    // This is the close of the render in which Submit was pressed. The button works only while
    // nothing is being sent, so isBusy is false in it and the draft is forgotten, although a
    // request has just run.
    close();
  };

  const goOn = () => {
    // An address passes only in the state "proved"; a code that was merely sent does not count. An
    // empty result means that the step is complete.
    const found = errorsOf(step, form, { email: proofs.email.proof.state === 'proved', phone: proofs.phone.proof.state === 'proved' });
    setErrors(found);
    if (Object.keys(found).length) return;
    if (step === LAST) void submit();
    else goTo(step + 1);
  };

  const goTo = (next: number) => {
    write((before) => ({ ...before, step: next }));
    // The steps share one scroll view, which would otherwise stay at the depth where the button
    // was pressed.
    page.current?.scrollTo({ y: 0, animated: false });
  };

  const field = ({ key, placeholder, short, kind }: PartnerField) => {
    // The logo reports its own failures, which land under the same key that errorsOf and the
    // step's Problem use.
    if (kind === 'logo') {
      return (
        <LogoField
          value={form.logo}
          onChange={(logo) => change({ logo })}
          onError={(logo) => setErrors((before) => ({ ...before, logo }))}
        />
      );
    }
    // The short text is used only in a browser on a narrow screen and only if the field has one;
    // in all other cases the chain is falsy and the full placeholder stands.
    const given = { placeholder: (!isDesktop && PlatformUtility.isWeb() && short) || placeholder, value: form[key] };
    // Only email and phone have a control in proofs, so a field of this kind must have one of
    // those two keys.
    if (kind === 'verified') {
      return (
        <VerifiedField {...given} kind={key as Address} control={proofs[key as Address]} onChange={(text) => change({ [key]: text })} />
      );
    }
    return <Box {...given} onChangeText={(text) => change({ [key]: text })} />;
  };

  return (
    <Window
      transparent
      visible
      label="Content Partner Registration Form"
      animationType="fade"
      onRequestClose={() => {
        Toast.showInfo('Modal has been closed.');
        close();
      }}
    >
      <FormScroll ref={page} style={styles.backdrop} contentContainerStyle={styles.page}>
        <View style={styles.card}>
          <View style={styles.head}>
            <Text bold accessibilityRole="header" style={styles.title}>
              Content Partner Registration Form
            </Text>
            <Icon iconType="AntDesign" iconName="close" size={20} color={INK} accessibilityLabel="Close" onPress={close} />
          </View>
          <Steps current={step} />
          <Problem text={step === LAST ? errors.globalError : errors.validationFailed} />
          <Text bold accessibilityRole="header" style={styles.section}>{`Section ${step + 1}`}</Text>
          {step === LAST ? (
            <AgreementStep form={form} errors={errors} onChange={change} />
          ) : (
            STEPS[step]?.map((each) => (
              <View key={each.key} style={styles.field}>
                {field(each)}
                <Problem text={errors[each.key]} />
              </View>
            ))
          )}
          <View style={styles.buttons}>
            {step > 0 ? <GreenButton title="Previous" disabled={isBusy} onPress={() => goTo(step - 1)} /> : <View />}
            <GreenButton title={step < LAST ? 'Next' : isBusy ? 'Please wait...' : 'Submit'} disabled={isBusy} onPress={goOn} />
          </View>
        </View>
      </FormScroll>
    </Window>
  );
}

/**
 * Draws the row of markers. With current at 3 the first three show ticks and the last shows 4;
 * passed and current markers are filled, later ones stay grey.
 */
function Steps({ current }: { current: number }) {
  const styles = useStyles();
  return (
    <View style={styles.steps}>
      {MARKERS.map((label, index) => (
        <View key={label} aria-current={index === current ? 'step' : undefined} style={styles.step}>
          <View style={[styles.marker, index <= current && styles.reached]}>
            <Text bold style={{ color: index <= current ? '#ffffff' : INK }}>
              {index < current ? '✓' : index + 1}
            </Text>
          </View>
          <Text style={styles.label}>{label}</Text>
        </View>
      ))}
    </View>
  );
}

/**
 * On a narrow screen the card fills the page without rounded corners. The buttons' automatic top
 * margin pushes them to the bottom of the card when a step is shorter than its minimum height.
 */
const useStyles = formStyles((isDesktop) => ({
  backdrop: { flex: 1, backgroundColor: 'rgba(0,0,0,0.5)' },
  page: { flexGrow: 1, alignItems: 'center', paddingVertical: !isDesktop ? 0 : 32 },
  card: {
    width: !isDesktop ? '100%' : '60%',
    minWidth: !isDesktop ? 0 : 420,
    maxWidth: 880,
    minHeight: !isDesktop ? '100%' : 900,
    gap: 16,
    padding: !isDesktop ? 16 : 32,
    borderRadius: !isDesktop ? 0 : 16,
    backgroundColor: '#ffffff',
  },
  head: { flexDirection: 'row', alignItems: 'center', gap: 16 },
  title: { flex: 1, color: INK, fontSize: !isDesktop ? 20 : 24, textAlign: 'center' },
  steps: { flexDirection: 'row', marginVertical: 8 },
  step: { flex: 1, alignItems: 'center', gap: 6 },
  marker: { width: 36, height: 36, borderRadius: 18, alignItems: 'center', justifyContent: 'center', backgroundColor: '#e4e4e8' },
  reached: { backgroundColor: DEEP_GREEN },
  label: { color: INK, fontSize: 13, textAlign: 'center' },
  section: { color: INK, fontSize: 18 },
  field: { gap: 6 },
  buttons: { flexDirection: 'row', justifyContent: 'space-between', marginTop: 'auto', paddingTop: 16 },
}));
