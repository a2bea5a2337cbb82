/*
 * Takes a contribution from the typed amount to a settled payment. A press checks the input and
 * asks for an order; a payable order mounts PaymentGateway, and its end releases the form again.
 * If an earlier payment to the same receiver is still open, a notice about it is shown instead of
 * a second charge. The hold, the busy state and the order belong together: pay() sets them and
 * free() clears them, so each way out of a payment has to pass through free().
 */
import { useEffect, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Toast } from '../../base/Toast';
import { Button } from '../../component/UI/button/Button';
import { Icon } from '../../component/UI/icon/Icon';
import { Input1 } from '../../component/UI/input/Input1';
import { Touchable } from '../../component/UI/Touchable';
import { useRecord } from '../../core/data/useRecord';
import { requireUser } from '../../core/hooks/requireUser';
import { useAlias, useIconColour } from '../../core/hooks/ThemeHooks';
import { Text } from '../../core/text/Text';
import { barrierTo } from '../../payments/barrierTo';
import { confirmPayment } from '../../payments/confirmPayment';
import { readEarlierPayments } from '../../payments/earlierPayments';
import { moneyText, paymentCurrency } from '../../payments/money';
import type { KeptPayment } from '../../payments/keptPayments';
import { PaymentGateway } from '../../payments/PaymentGateway';
import { Form } from '../../platform/form';
import type { ContributionReceiver } from '../../services/records';
import { useSignals } from '../useSignals';
import { checkContribution, NO_DETAILS, readsAsAmount, type CertificateDetails } from './checkContribution';
import { createContribution, type PayableContribution } from './createContribution';
import { localCurrency } from './queries';

/**
 * The names are the keys under which the texts are kept in CertificateDetails; as const keeps them
 * literal, so indexing with them type-checks. The rest of each entry goes to the input as its
 * props.
 */
const FIELDS = [
  { name: 'name', placeholder: 'Contributor Name', autoComplete: 'name' },
  { name: 'email', placeholder: 'Contributor Email', autoComplete: 'email', keyboardType: 'email-address', autoCapitalize: 'none' },
  { name: 'PAN', placeholder: 'Contributor PAN', autoComplete: 'off', autoCapitalize: 'characters', maxLength: 10 },
] as const;

/** What was given to somebody and is not confirmed yet. */
const paymentTo = async (receiverId: string) =>
  (await readEarlierPayments(({ kind, buys }) => kind === 'contribution' && buys === receiverId)).waiting;

/** Shows a payment until it is confirmed. */
async function follow(payment: KeptPayment | undefined, show: (payment?: KeptPayment) => void) {
  // Shown before the wait begins, so the notice is there while confirmPayment runs. An undefined
  // payment just clears the notice, and one that does not get confirmed leaves it standing.
  show(payment);
  if (payment && (await confirmPayment(payment))) show(undefined);
}

/** An amount for a receiver, and with some of them the papers for the donor's tax. */
export function ContributionForm({ receiver }: { receiver: ContributionReceiver }) {
  const alias = useAlias();
  const iconColor = useIconColour();
  const { bad } = useSignals();
  // Kept as text, because a number could not hold a half-typed sum such as '150.' and the order is
  // sent what was typed.
  const [amountText, setAmountText] = useState('');
  const { data: local } = useRecord(localCurrency);
  /** What the back end takes it in, once an order has said so. */
  const [ordered, setOrdered] = useState<string>();
  // The order's currency wins over the local guess. Undefined until one of them is known; the
  // local one is put in capitals so that it can be compared with the order's.
  const currency = ordered ?? local?.toUpperCase();
  const [certificateRequested, setCertificateRequested] = useState(false);
  const [certificateDetails, setCertificateDetails] = useState<CertificateDetails>(NO_DETAILS);
  const [errorMessage, setErrorMessage] = useState('');
  const [order, setOrder] = useState<PayableContribution>();
  const [isPaying, setPaying] = useState(false);
  // A second press comes before the first one has drawn anything.
  const isHeld = useRef(false);

  /** Paid before, maybe ahead of a reload, and not confirmed yet. */
  const [waiting, setWaiting] = useState<KeptPayment>();

  useEffect(() => {
    void paymentTo(receiver._id).then((payment) => follow(payment, setWaiting));
  }, [receiver._id]);

  // Leaves the amount and the certificate fields alone, so whoever breaks off or fails finds them
  // as they were.
  const free = () => {
    isHeld.current = false;
    setPaying(false);
    setOrder(undefined);
  };

  async function pay() {
    if (isHeld.current || !requireUser()) return;
    // Fields filled in under a box that was unticked again are neither checked nor sent.
    const details = receiver.isEightyGCertificateChecked && certificateRequested ? certificateDetails : undefined;
    const message = checkContribution(amountText, details);
    // Also wipes the message of the press before, once the input is in order.
    setErrorMessage(message ?? '');
    if (message) return;
    // Taken after the checks, so refused input has nothing to release. From here the form stays
    // held until free() runs.
    isHeld.current = true;
    setPaying(true);
    try {
      const contribution = await createContribution(amountText, receiver, details);
      // The result holds either an order to pay or the state of a payment made earlier.
      if ('order' in contribution) {
        const due = { amount: contribution.order.amount, currency: paymentCurrency(contribution.order) };
        setOrdered(due.currency);
        // currency is still the one on screen when the button was pressed, as setOrdered takes
        // effect with the next drawing. Shown INR and ordered GBP: the press stops here with a
        // message. By the next press currency is GBP, both match and the order goes to the
        // gateway. With no currency shown yet, there is nothing to contradict. This return keeps
        // the hold, which the gateway's end releases.
        if (!currency || due.currency === currency) return setOrder(contribution.order);
        // Nobody gives pounds who has read rupees. The next press goes on with the same order.
        setErrorMessage(`You will be charged ${moneyText(due)}. Press again to go on.`);
        return free();
      }
      free();
      // A waiting payment keeps the typed amount and brings up the notice; any other state empties
      // the field.
      if (contribution.state === 'waiting') void follow(contribution.payment, setWaiting);
      else setAmountText('');
    } catch (error) {
      console.error('The contribution could not be ordered:', (error as Error).message);
      Toast.showWarning('The payment could not be started. Please try again.');
      // Without this the button would stay disabled after a failed order, and trying again would
      // take a reload.
      free();
    }
  }

  // The currency is settled with the order, and changes nothing here.
  const barrier = barrierTo({ currency: 'INR', receiver });
  // Stands below all the hooks on purpose: returning above one of them would change their number
  // between drawings, which React does not allow.
  if (barrier) return <Text style={styles.waiting}>{barrier}</Text>;

  return (
    <View style={styles.form}>
      <Form onSubmit={() => amountText && void pay()}>
        {receiver.isEightyGCertificateChecked && (
          <View style={styles.certificate}>
            <Touchable
              accessibilityRole="checkbox"
              aria-checked={certificateRequested}
              onPress={() => setCertificateRequested(!certificateRequested)}
              style={styles.tick}
            >
              <Icon
                iconType="MaterialIcons"
                iconName={certificateRequested ? 'check-box' : 'check-box-outline-blank'}
                size={24}
                color={iconColor}
              />
              <Text bold style={styles.heading}>
                80G Certificate
              </Text>
            </Touchable>
            <Text quiet style={styles.hint}>
              To Claim 80G Benefits donate over 200 Rs.
            </Text>
            {certificateRequested &&
              FIELDS.map(({ name, ...field }) => (
                <Input1
                  key={name}
                  {...field}
                  value={certificateDetails[name]}
                  onChangeText={(text) => setCertificateDetails((before) => ({ ...before, [name]: text }))}
                />
              ))}
          </View>
        )}
        <View style={styles.amount}>
          <Text bold style={styles.currency}>
            {currency}
          </Text>
          <View style={styles.figure}>
            <Input1
              placeholder="AMOUNT"
              inputMode="decimal"
              value={amountText}
              onChangeText={(text) => {
                // The field shows the state, so text that is not stored never stays in it. After
                // '150.5', typing '150.5x' leaves '150.5'.
                if (readsAsAmount(text.trim())) setAmountText(text.trim());
              }}
            />
          </View>
        </View>
      </Form>
      {Boolean(errorMessage) && (
        <Text accessibilityRole="alert" style={{ color: bad }}>
          {errorMessage}
        </Text>
      )}
      {waiting && (
        <Text accessibilityLiveRegion="polite" style={styles.waiting}>
          Your payment of {moneyText(waiting)} is being confirmed. You do not have to pay it again.
        </Text>
      )}
      <Button
        title={alias('contributionPayButtonText') || 'Donate Now'}
        type={!amountText || isPaying ? 'disabled' : undefined}
        disabled={!amountText || isPaying}
        onPress={() => void pay()}
      />
      {order && (
        <PaymentGateway
          isContribution
          order={order}
          selectedItem={receiver}
          onEnd={(end) => {
            // Runs for every end, or the form would stay held. After that 'failed' alone keeps
            // what was typed, for another try. 'unconfirmed' first reads the kept payment back for
            // the notice. The certificate fields are emptied for the next donor, while the tick
            // stays as it was.
            free();
            if (end === 'failed') return;
            if (end === 'unconfirmed') void paymentTo(receiver._id).then(setWaiting);
            setAmountText('');
            setCertificateDetails(NO_DETAILS);
          }}
        />
      )}
    </View>
  );
}

/**
 * The tick row is at least 44 high for a finger, and alignSelf keeps it from stretching across the
 * form, so a press beside the label does not toggle it.
 */
const styles = StyleSheet.create({
  form: { gap: 16 },
  certificate: { gap: 12 },
  tick: { flexDirection: 'row', alignItems: 'center', gap: 10, minHeight: 44, alignSelf: 'flex-start' },
  heading: { fontSize: 17 },
  hint: { fontSize: 14 },
  amount: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  // Keeps its place until it is known.
  currency: { minWidth: 36, fontSize: 17 },
  figure: { flex: 1 },
  waiting: { fontSize: 15, lineHeight: 22 },
});
