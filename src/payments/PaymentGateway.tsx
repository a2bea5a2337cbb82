/*
 * Carries out one payment when the component mounts and reports its end through onEnd. The mount
 * effect calls pay, which chooses a gateway and passes the payment to runPayment; whatever the
 * gateway wants drawn comes back through setView, and the words for the confirming phase through
 * setSays. While there is no view, Waiting fills the place. Unmounting aborts the signal, and
 * after that no end is reported.
 */
import { useEffect, useRef, useState, type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { Toast } from '../base/Toast';
import { Spinner } from '../component/UI/spinner/Spinner';
import { DataContext } from '../core/context/DataContext';
import { Text } from '../core/text/Text';
import { pageHistory } from '../platform/pageHistory';
import { platformName } from '../platform/target';
import type { ContributionReceiver } from '../services/records';
import { storedUser } from '../services/store/session';
import { NO_GATEWAY } from './barrierTo';
import { chooseGateway } from './chooseGateway';
import type { DuePayment, Stage } from './gateways/GatewayAdapter';
import { paymentCurrency } from './money';
import { runPayment, type PaymentEnd } from './runPayment';

interface PaymentGatewayProps {
  /** As the back end has created it: its amount is what is paid. */
  order: DuePayment['order'];
  /** What is bought, or who is given money. */
  selectedItem: DuePayment['item'];
  isContribution?: boolean;
  /** Comes once. The buyer has been told already. */
  onEnd: (end: PaymentEnd) => void;
}

/**
 * Without a suitable gateway it warns the buyer and ends as 'failed' before runPayment is reached.
 * Errors are not caught here but in the effect that calls it.
 */
async function pay(
  { order, selectedItem: item, isContribution = false }: PaymentGatewayProps,
  stage: Omit<Stage, 'ask'>,
  onConfirming: (says?: string) => void,
) {
  // Used both to choose the gateway and to charge, so the two can not disagree.
  const currency = paymentCurrency(order);
  const gateway = chooseGateway({
    platform: platformName,
    currency,
    item: item as object,
    configuration: DataContext.get().configuration,
    receiver: isContribution ? (item as ContributionReceiver) : undefined,
  });
  if (!gateway) {
    Toast.showWarning(NO_GATEWAY);
    return 'failed';
  }
  const payment: DuePayment = { order, item, isContribution, amount: order.amount, currency, user: await storedUser() };
  return runPayment(gateway, payment, stage, onConfirming);
}

/** Collects the money for one order, once, as soon as it is drawn. Leaving it gives the payment up. */
export function PaymentGateway(props: PaymentGatewayProps) {
  // Keeps the props of the first draw. A later order or onEnd is ignored, so another payment needs
  // a newly mounted component.
  const first = useRef(props);
  const [view, setView] = useState<ReactNode>(null);
  const [says, setSays] = useState<string>();

  useEffect(() => {
    const left = new AbortController();
    // The view is cleared because it would otherwise hide Waiting and its words. Called without a
    // text, it shows CONFIRMING.
    const onConfirming = (text = CONFIRMING) => {
      setView(null);
      setSays(text);
    };
    // The catch turns any error of pay into 'failed', so the owner still hears of an end.
    const ended = pay(first.current, { show: setView, signal: left.signal }, onConfirming).catch((error): PaymentEnd => {
      console.error('error in the payment: ', error);
      return 'failed';
    });
    // A payment that was given up may settle later; its end is then dropped.
    void ended.then((end) => !left.signal.aborted && first.current.onEnd(end));
    return () => left.abort();
  }, []);
  // As an effect this runs after the gateway's view has been taken off the screen; inside
  // onConfirming that view would still be there.
  useEffect(() => {
    if (says) pageHistory.framesGone();
  }, [says]);

  return view ?? <Waiting says={says} />;
}

export const CONFIRMING = 'Please wait while we confirm the payment...';

/** A spinner that stands for longer needs words. */
const SILENCE = 2000;

/** With words at once when money is on its way, so that nobody sends it twice. */
export function Waiting({ says }: { says?: string }) {
  const [isLong, setLong] = useState(false);
  // Without words from outside, a text appears after two seconds. The timer is cleared on unmount,
  // and a Waiting that is mounted again starts counting anew.
  useEffect(() => {
    const timer = setTimeout(() => setLong(true), SILENCE);
    return () => clearTimeout(timer);
  }, []);
  // Gives false while there is nothing to say yet, and then only the spinner is drawn.
  const text = says ?? (isLong && 'One moment please...');
  return (
    <View style={styles.place}>
      <View style={styles.spinner}>
        <Spinner visible />
      </View>
      {text && (
        <View accessibilityLiveRegion="polite" style={styles.words}>
          <Text bold style={styles.text}>
            {text}
          </Text>
          <Text quiet style={styles.detail}>
            {says ? 'This may take a few seconds.' : 'You can go back at any time.'}
          </Text>
        </View>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  place: { flex: 1, alignSelf: 'stretch', alignItems: 'center', justifyContent: 'center', gap: 24, padding: 24 },
  spinner: { width: 80, height: 80 },
  words: { gap: 8 },
  text: { fontSize: 20, textAlign: 'center' },
  detail: { fontSize: 16, textAlign: 'center' },
});
