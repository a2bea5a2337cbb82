/*
 * Sells a package by a code sent to a mobile number. Opening shows a form and waits for its end:
 * the form first asks for the number and opts in, then sends the code back to confirm, and reports
 * how that went through the end callback. The verdict does not rest on that report but on whether
 * the buyer has the package. When the answer is late, the buyer is warned and then told what the
 * order's webhooks say.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { addAlpha } from '../../base/colours';
import { PlatformUtility } from '../../base/PlatformUtility';
import { absoluteAddress, settings } from '../../base/settings';
import { Toast } from '../../base/Toast';
import { Button } from '../../component/UI/button/Button';
import { EditableInputComponent } from '../../component/UI/input/EditableInputComponent';
import { Touchable } from '../../component/UI/Touchable';
import { useColorPalette, useIconColour } from '../../core/hooks/ThemeHooks';
import { Text } from '../../core/text/Text';
import type { MobileSubscription } from '../../services/clients/Payment';
import { SDKFactory } from '../../services/SDKFactory';
import type { PurchaseOption } from '../PurchaseOption';
import { payments, type DuePayment, type GatewayAdapter, type GatewayEnd } from './GatewayAdapter';

export const getSourcePlatform = (): 'APP' | 'WEB' => (PlatformUtility.isNative() ? 'APP' : 'WEB');

/** The address that this device has on the internet; empty when nobody tells. */
async function fetchIpAddress(): Promise<string> {
  // Without a configured address no call is made and the result is empty. A call that fails is not
  // caught here: it rejects the request being built, and the form shows a fault.
  if (!settings.payment.ownAddressUrl) return '';
  const reply = await payments().makeGenericCall(absoluteAddress(settings.payment.ownAddressUrl));
  return (reply?.body as { ip?: string } | undefined)?.ip ?? '';
}

/** What the gateway has reported about the charge or the activation, whichever came first. */
async function getWebhookResponse(hrId: string): Promise<string> {
  try {
    const details = await new SDKFactory().create('orders').getMoreInfo(hrId);
    // The order of the list decides, not the type: with ACTIVATE listed before CHARGE, the action
    // of the activation is returned and the charge is not looked at.
    const first = details?.transaction?.webhooks?.find(({ webhookType }) => webhookType === 'CHARGE' || webhookType === 'ACTIVATE');
    return (first?.webhookType === 'CHARGE' ? first.webhookData.status : first?.webhookData.action) ?? '';
  } catch (error) {
    // The error's text stands in for the status, so this never rejects. Its caller runs in a
    // timer, where nobody would catch a rejection.
    return (error as Error).message;
  }
}

interface FormProps {
  payment: DuePayment;
  /**
   * Settles the promise that opening returned. Only the first call counts; later ones change
   * nothing.
   */
  end: (end: GatewayEnd) => void;
}

/** The buyer proves a mobile number by a code, and the subscription is charged through it. */
function Form({ payment: { order, item }, end }: FormProps) {
  const { textColor } = useColorPalette();
  const iconColor = useIconColour();
  const [number, setNumber] = useState('');
  const [otp, setOtp] = useState('');
  /** Who has sent the code; nothing before it was sent. */
  const [sent, setSent] = useState<{ providerName?: string }>();
  const [isBusy, setIsBusy] = useState(false);
  const [fault, setFault] = useState('');

  // A function and not a value: both opting in and confirming build it anew, with the number of
  // the current render and a freshly fetched address. An option without a plan name goes as
  // MONTHLY.
  const request = async (): Promise<MobileSubscription> => ({
    hrId: order.hrId,
    orderId: order._id,
    planName: (item as PurchaseOption).priceDetails.planName ?? 'MONTHLY',
    source: getSourcePlatform(),
    ip: await fetchIpAddress(),
    number,
  });

  // Runs one step at a time for both buttons. A step that throws leaves the form open with its
  // fields as they are, so the buyer can try again; a step that calls end finishes the payment
  // instead.
  const ask = async (what: 'send' | 'verify', step: () => Promise<void>) => {
    // The disabled buttons do not cover the keyboard's submit key, which calls the same handlers;
    // this does.
    if (isBusy) return;
    setIsBusy(true);
    setFault('');
    try {
      await step();
    } catch (error) {
      console.error(`error in ${what} OTP: `, error);
      setFault(`Failed to ${what} OTP. Please try again.`);
    } finally {
      setIsBusy(false);
    }
  };

  const handleOTP = () => {
    if (!number) return setFault('Please enter your mobile number');
    void ask('send', async () => {
      const reply = await payments().optIn(await request());
      // A reply with another code ends the payment as refused, whereas a call that throws only
      // shows a fault and may be repeated.
      if (reply.code !== 'SUCCESS') return end({ result: 'refused', reason: `Failed to send OTP: ${reply.message ?? ''}` });
      Toast.showInfo('OTP sent successfully');
      // The reply is kept for its providerName, which the confirmation must send back. Setting it
      // also swaps the number field for the code field.
      setSent(reply);
    });
  };

  const handleProceed = () => {
    if (!otp) return setFault('Please enter the OTP');
    void ask('verify', async () => {
      // Building the request may fail while fetching the address. That happens before anything is
      // confirmed, so it may reach the fault message and be tried again.
      const confirmation = { ...(await request()), providerName: sent?.providerName, otp };
      // Only a failure of the confirmation itself becomes undefined, for only then is it unknown
      // whether the charge went through.
      const reply = await payments()
        .confirmOptIn(confirmation)
        .catch(() => undefined);
      // The number may have been charged all the same: asking for the code again would charge it twice.
      if (!reply) return end({ result: 'unanswered' });
      end(reply.code === 'SUCCESS' ? { result: 'paid' } : { result: 'refused', reason: `Failed to verify OTP: ${reply.message ?? ''}` });
    });
  };

  return (
    <View style={styles.page}>
      <Text bold accessibilityRole="header" style={styles.title}>
        Tangerine
      </Text>
      <View style={[styles.box, { borderColor: addAlpha(textColor, 0.25), backgroundColor: addAlpha(textColor, 0.05) }]}>
        <Text style={styles.text}>
          {sent
            ? `Enter the OTP sent to your mobile number ${number}`
            : 'Enter your mobile number to receive an OTP for making a purchase.'}
        </Text>
        {sent ? (
          <EditableInputComponent
            key="otp"
            label="Otp"
            placeholder="Enter otp"
            inputMode="numeric"
            value={otp}
            onChangeText={setOtp}
            onSubmitEditing={handleProceed}
          />
        ) : (
          <EditableInputComponent
            key="number"
            label="Mobile number"
            placeholder="Enter your number"
            inputMode="tel"
            value={number}
            onChangeText={setNumber}
            onSubmitEditing={handleOTP}
          />
        )}
        {Boolean(fault) && (
          <Text accessibilityRole="alert" style={styles.text}>
            {fault}
          </Text>
        )}
        {sent ? (
          <>
            <View style={styles.again}>
              <Text quiet>Didn't get otp? </Text>
              <Touchable small disabled={isBusy} onPress={handleOTP}>
                <Text style={{ color: iconColor }}>Resend</Text>
              </Touchable>
            </View>
            <View style={styles.buttons}>
              <View style={styles.half}>
                <Button wired title="Cancel" disabled={isBusy} onPress={() => end({ result: 'closed' })} />
              </View>
              <View style={styles.half}>
                <Button title="Proceed" type={isBusy ? 'disabled' : undefined} disabled={isBusy} onPress={handleProceed} />
              </View>
            </View>
          </>
        ) : (
          <Button title="Get OTP" type={isBusy ? 'disabled' : undefined} disabled={isBusy} onPress={handleOTP} />
        )}
      </View>
    </View>
  );
}

/** Sells a package as a subscription that is charged through a mobile number. */
export const tangerine: GatewayAdapter<null> = {
  // There is nothing to fetch beforehand: the form takes all it needs from the payment and the
  // buyer, so the session is null.
  prepare: async () => null,
  open: (_session, payment, { show, signal }) =>
    new Promise((end) => {
      // Aborting counts as the buyer closing the form. After the form has reported its own end
      // this has no effect, since a promise settles once.
      signal.addEventListener('abort', () => end({ result: 'closed' }));
      show(<Form payment={payment} end={end} />);
    }),
  // Asks for the package and not for this order, as the adapter gives no proof. A missing package
  // yields undefined, not a refusal, because the activation may still be on its way.
  verdictOn: async ({ buys }) => ((await payments().hasPackage(buys)) ? 'paid' : undefined),
  every: 6000,
  thanks: 'Subscription purchased successfully',
  late({ hrId }) {
    Toast.showWarning('We could not confirm your payment status. Please check your account or try again later.');
    // Waits three seconds after the warning before asking for the webhooks. Nothing awaits the
    // timer, so late returns at once.
    setTimeout(async () => Toast.showInfo(`Webhook status: ${await getWebhookResponse(hrId)}`), 3000);
  },
  says: { unprepared: '', refused: '', closed: '' },
};

/**
 * Stands below the form that uses it: the styles are read only when the form renders, after the
 * whole module has run.
 */
const styles = StyleSheet.create({
  page: { flex: 1, alignSelf: 'stretch', alignItems: 'center', justifyContent: 'center', gap: 32, padding: 12 },
  title: { fontSize: 28, textAlign: 'center' },
  box: { width: '100%', maxWidth: 560, gap: 12, padding: 20, borderWidth: 1, borderRadius: 16 },
  text: { fontSize: 16, lineHeight: 22 },
  again: { flexDirection: 'row', justifyContent: 'flex-end', minHeight: 32, alignItems: 'center' },
  buttons: { flexDirection: 'row', gap: 12 },
  half: { flex: 1 },
});
