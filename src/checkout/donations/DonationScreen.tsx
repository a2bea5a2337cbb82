/*
 * Lets a viewer choose an amount for a title and hands it to the payment modal. The title comes
 * from the request prop or else from the payment context; its record decides the currency and the
 * preset amounts, and until that is there a notice or a spinner stands in. Three states work
 * together: picked says where the amount comes from, typed holds the text and its error, and
 * isTyping whether the field is open. The amount itself is not stored but derived from the first
 * two in each render.
 */
import { useEffect, useRef, useState } from 'react';
import { Keyboard, StyleSheet, TextInput, View } from 'react-native';
import { addAlpha, readableOn, SMALL_TEXT_CONTRAST } from '../../base/colours';
import { PlatformUtility } from '../../base/PlatformUtility';
import { Button } from '../../component/UI/button/Button';
import { Icon } from '../../component/UI/icon/Icon';
import { FormScroll } from '../../component/UI/page/FormScroll';
import { NotFound } from '../../component/UI/page/NotFound';
import { Notice } from '../../component/UI/page/Notice';
import { Spinner } from '../../component/UI/spinner/Spinner';
import { Touchable } from '../../component/UI/Touchable';
import { contentDetails } from '../../core/data/contentDetails';
import { useRecord, type RecordQuery } from '../../core/data/useRecord';
import { useIsDesktop } from '../../core/form';
import { requireUser } from '../../core/hooks/requireUser';
import { useAlias, useColorPalette, useTextStyles } from '../../core/hooks/ThemeHooks';
import { usePaymentContext } from '../../core/providers/PaymentContext';
import { Text } from '../../core/text/Text';
import { barrierTo } from '../../payments/barrierTo';
import { donationCurrency } from '../../payments/money';
import { Form, onReturn } from '../../platform/form';
import { currencySymbol } from '../../services/currencySymbols';
import type { ContentDetailsReply } from '../../services/records';
import { SDKFactory } from '../../services/SDKFactory';
import { useSignals } from '../useSignals';
import { checkAmount } from './checkAmount';

interface Request {
  /** The id of a reel, the content key of anything else. */
  contentId?: string;
  isReel?: boolean;
  isLiveScreen?: boolean;
}

interface Props {
  /** By default what the payment modal was opened for. */
  request?: Request;
  /** Runs once, when the sheet or the payment after it is closed. */
  afterwards?: () => void;
}

/**
 * Puts a reel under content, where the screen also looks for the title from contentDetails, so
 * that both are read alike.
 */
const reelDetails = (id: string): RecordQuery<Partial<ContentDetailsReply>> => ({
  key: ['reel', id],
  read: async () => ({ content: await new SDKFactory().create('drives').getVideoById(id) }),
});

/** How much to give for a title: its own amounts, and any other. */
export default function DonationScreen({ request, afterwards }: Props) {
  const isDesktop = useIsDesktop();
  const payment = usePaymentContext();
  const { contentId = '', isReel, isLiveScreen = false } = request ?? payment.params;
  const { data, isWhole, state, again } = useRecord(contentId ? (isReel ? reelDetails : contentDetails)(contentId) : undefined);
  const content = isWhole ? data?.content : undefined;

  const alias = useAlias();
  const { textColor } = useColorPalette();
  const { bad } = useSignals();
  const boldText = useTextStyles('bold');
  const field = useRef<TextInput>(null);

  const [isTyping, setTyping] = useState(isLiveScreen);
  /** A preset's place in the list. */
  const [picked, setPicked] = useState<number | 'custom'>(0);
  const [typed, setTyped] = useState<{ text: string; error?: string }>({ text: '' });

  // On Android the keyboard can be hidden while the field keeps the focus, and then focus() would
  // not bring it back. Blurring it here lets a press on Custom open the keyboard again. It stands
  // above the early returns, as hooks must run in the same order each time.
  useEffect(() => {
    const hidden = Keyboard.addListener('keyboardDidHide', () => field.current?.blur());
    return () => hidden.remove();
  }, []);

  // Only a link can name a title that there never was.
  if (request && isWhole && !content) return <NotFound />;
  // For the payment modal, a whole record without content is a failure that can be retried, not a
  // missing page. This has to come before the spinner, which would otherwise turn for good.
  if (state === 'failed' || (isWhole && !content)) {
    return <Notice text="Donations could not be opened." retry={again} />;
  }
  if (!content) return <Spinner visible />;

  const currency = donationCurrency(content);
  const barrier = barrierTo({ currency });
  if (barrier) return <Notice text={barrier} />;
  const symbol = currencySymbol(currency) ?? currency;
  // Sorted as a copy, since sort works in place and the array belongs to the loaded record. picked
  // counts in this order: amounts of 500, 100 and 200 become 100, 200, 500, and the starting place
  // 0 means 100.
  const presets = [...(content.donation ?? [])].sort((one, other) => one.amount - other.amount);
  const amount = picked === 'custom' ? typed.text : presets[picked]?.amount;
  // Number takes a preset's number and typed text alike. An empty field gives 0, a missing preset
  // NaN, and both keep the button off, as does 0.5; 1 is the least that passes.
  const canDonate = Number(amount) >= 1;

  // Going back to a preset also drops the typed text with its error, so that the field is empty
  // when it next opens.
  function choose(place: number) {
    setTyping(false);
    setTyped({ text: '' });
    setPicked(place);
  }

  // The button, the return key and the form's submit all end here. The last two don't pass through
  // the disabled button, so the amount is tested again. When requireUser says no, it stops before
  // the modal.
  function donate() {
    if (!canDonate || !requireUser()) return;
    // Whoever opened the sheet still wants to hear when it is all over.
    const onClose = afterwards ?? payment.callback;
    payment.openPaymentModal({ contentId: content!._id, amount, isDonation: true }, onClose);
  }

  return (
    <>
      <FormScroll contentContainerStyle={styles.page}>
        <View style={[styles.card, isDesktop && { ...styles.bordered, borderColor: addAlpha(textColor, 0.2) }]}>
          <Text bold accessibilityRole="header" style={styles.title}>
            {alias('donationSheetTitle')}
          </Text>
          <Text quiet style={styles.description}>
            {alias('donationSheetDescription')}
          </Text>
          <View style={[styles.amount, { backgroundColor: addAlpha(textColor, 0.08) }]}>
            <Text bold style={styles.figure}>
              {symbol} {!isTyping && amount}
            </Text>
            {isTyping && (
              <Form onSubmit={donate}>
                <TextInput
                  ref={field}
                  autoFocus
                  allowFontScaling={false}
                  accessibilityLabel="Donation amount"
                  keyboardType="numeric"
                  onSubmitEditing={onReturn(donate)}
                  value={typed.text}
                  onChangeText={(text) => {
                    setTyped(checkAmount(text, typed.text, symbol));
                    setPicked('custom');
                  }}
                  selectionColor={textColor}
                  style={[boldText, styles.figure, styles.field, { width: 17 * Math.max(typed.text.length, 1) + 4 }]}
                />
              </Form>
            )}
          </View>
          <Text accessibilityRole="alert" style={[styles.error, { color: bad }]}>
            {typed.error}
          </Text>
          <View style={styles.presets}>
            {presets.map((preset, place) => (
              <Choice
                key={preset._id ?? place}
                label={`${symbol} ${preset.amount}`}
                isChosen={picked === place}
                onPress={() => choose(place)}
              />
            ))}
            {!isLiveScreen && (
              <Choice
                label="Custom"
                isChosen={picked === 'custom'}
                onPress={() => {
                  setTyping(true);
                  setPicked('custom');
                  // With the field already open this gives it the focus back. When it is just
                  // being opened the ref is still empty, and autoFocus does the work.
                  field.current?.focus();
                }}
              />
            )}
          </View>
          <Button title="Donate" titleSize={20} type={canDonate ? undefined : 'disabled'} disabled={!canDonate} onPress={donate} />
        </View>
      </FormScroll>
      {isDesktop && (
        <Touchable accessibilityLabel="Cancel" onPress={request ? afterwards : payment.closePaymentModal} style={styles.cancel}>
          <Icon iconType="MaterialIcons" iconName="cancel" size={40} color={addAlpha(textColor, 0.6)} />
        </Touchable>
      )}
    </>
  );
}

interface ChoiceProps {
  label: string;
  isChosen: boolean;
  onPress: () => void;
}

function Choice({ label, isChosen, onPress }: ChoiceProps) {
  const { textColor, buttonColor } = useColorPalette();
  // On a chosen button the ground is buttonColor, so the label is fitted to that; otherwise it has
  // the theme's own text colour.
  const color = isChosen ? readableOn(buttonColor, textColor, SMALL_TEXT_CONTRAST) : textColor;
  return (
    <Touchable
      aria-pressed={isChosen}
      onPress={onPress}
      style={[styles.choice, { borderColor: buttonColor }, isChosen && { backgroundColor: buttonColor }]}
    >
      <Text style={{ fontSize: 16, color }}>{label}</Text>
    </Touchable>
  );
}

/**
 * outlineStyle takes away the browser's own focus ring and is left out on a phone. React Native's
 * types don't list 'none', hence the cast.
 */
const styles = StyleSheet.create({
  page: { flexGrow: 1, alignItems: 'center', justifyContent: 'center', paddingVertical: 64, paddingHorizontal: 24 },
  card: { width: '100%', maxWidth: 440, alignItems: 'center', gap: 12 },
  bordered: { borderWidth: 1, borderRadius: 16, padding: 32 },
  title: { fontSize: 24, textAlign: 'center' },
  description: { fontSize: 16, textAlign: 'center' },
  amount: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    minWidth: 170,
    height: 72,
    marginTop: 20,
    paddingHorizontal: 20,
    borderRadius: 12,
  },
  figure: { fontSize: 28 },
  field: { padding: 0, ...(PlatformUtility.isWeb() && { outlineStyle: 'none' as 'solid' }) },
  // Keeps its place, so that nothing moves under the finger that types.
  error: { minHeight: 24, fontSize: 14, textAlign: 'center' },
  presets: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'center', gap: 12, marginBottom: 24 },
  choice: { minHeight: 44, justifyContent: 'center', paddingHorizontal: 20, borderRadius: 22, borderWidth: 1 },
  // Across from the way back.
  cancel: { position: 'absolute', top: 10, right: 10, width: 44, height: 44, alignItems: 'center', justifyContent: 'center' },
});
