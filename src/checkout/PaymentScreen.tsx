/*
 * Turns the state of useCheckout into what is on screen. The hook owns the course of a purchase
 * and names its stage in checkout.at; this component only draws that stage and hands presses back
 * through start, onPurchase, pay, confirm, decline and close. The offer is drawn apart from the
 * stages and stays mounted beneath them, hidden while something else is shown, so a buyer who
 * declines finds it as it was left. The film's picture lies behind both.
 */
import { LinearGradient } from 'expo-linear-gradient';
import { useState, type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { BgColorTool } from '../base/colours';
import { Button } from '../component/UI/button/Button';
import { ImageComponent } from '../component/UI/image/ImageComponent';
import { loadedScreen } from '../component/UI/loadedScreen';
import { BackArrow } from '../component/UI/page/BackArrow';
import { Notice } from '../component/UI/page/Notice';
import { shownContent } from '../core/data/contentDetails';
import { useIsDesktop } from '../core/form';
import { useColorPalette, useThemeConfig } from '../core/hooks/ThemeHooks';
import { usePaymentContext } from '../core/providers/PaymentContext';
import { decodeContentId } from '../core/utilities/contentKey';
import { knownContent } from '../core/utilities/knownContent';
import { isSameMoney, moneyText } from '../payments/money';
import { CONFIRMING, PaymentGateway, Waiting } from '../payments/PaymentGateway';
import { hiddenScreen } from '../platform/hiddenScreen';
import { CardPager } from './designs/CardPager';
import { OptionList } from './designs/OptionList';
import { pickDesign } from './designs/pickDesign';
import { StopPurchaseModal } from './StopPurchaseModal';
import { useCheckout, type Checkout } from './useCheckout';

const RegionPlans = loadedScreen(() => import('./plans/PaymentScreen3'), <Waiting />);

/** Sells what the payment modal was opened for: options, choice, order, payment, confirmation. */
export default function PaymentScreen() {
  const isDesktop = useIsDesktop();
  const { backgroundColor } = useColorPalette();
  const { subscriptionCard } = useThemeConfig();
  const { picked } = usePaymentContext().params;
  const { checkout, offer, close, start, confirm, decline, onPurchase, pay } = useCheckout();
  const design = pickDesign(subscriptionCard, isDesktop);
  const isChoosing = checkout.at === 'options';

  // The region plans are asked about first, so they also handle an empty list themselves. For the
  // rest, an empty list gets a notice, and only then does the design choose between pager and
  // list.
  function drawOffer({ options, content, isGeoRestricted }: NonNullable<typeof offer>) {
    const props = { optionsList: options, content, picked, onPurchase, onCancel: close };
    if (isGeoRestricted) return <RegionPlans {...props} />;
    if (!options.length) return <Notice text="There is nothing to buy here at the moment." />;
    return design === 'pager' ? <CardPager {...props} /> : <OptionList {...props} look={design} />;
  }

  // The type asks for one entry for each stage and gives it the data of that stage, so a stage
  // added to Checkout does not compile until it is drawn here. options draws nothing because the
  // offer is already there.
  const draw: { [Stage in Checkout['at']]: (at: Extract<Checkout, { at: Stage }>) => ReactNode } = {
    options: () => null,
    loading: () => <Waiting />,
    failed: () => <Notice text="This could not be loaded." retry={start} />,
    notice: () => <StopPurchaseModal onClose={close} />,

    // The rest of the stage is what pay needs to go on with the order that was made. With 499
    // shown and 599 ordered, the button says 599 and no second order is asked for.
    priceChange: ({ price, ...due }) => (
      <Notice text={`The price is ${moneyText(price)} now.`} detail="It is not the one that you were shown. Nothing has been paid yet.">
        <View style={styles.buttons}>
          <Button title={`Pay ${moneyText(price)}`} onPress={() => void pay(due)} />
          <Button wired title="Cancel" onPress={decline} />
        </View>
      </Notice>
    ),

    // price is the sum of the payment begun earlier, shown the one on offer now. The first button
    // goes on with the earlier payment, anew starts another.
    begun({ price, shown, anew, ...due }) {
      // With equal sums the difference lies in the billing address, so the texts speak of that.
      // With 499 begun and 599 shown they name the two sums instead.
      const isSameSum = isSameMoney(price, shown);
      return (
        <Notice
          text={`You have begun to pay ${moneyText(price)} for this${isSameSum ? ', with another billing address' : ''}.`}
          detail="That payment may still come through. Go on with it, and you are charged once."
        >
          <View style={styles.buttons}>
            <Button title={isSameSum ? 'Keep the earlier address' : `Go on with ${moneyText(price)}`} onPress={() => void pay(due)} />
            <Button wired title={`I have not paid: ${isSameSum ? 'new address' : moneyText(shown)}`} onPress={anew} />
            <Button wired title="Cancel" onPress={decline} />
          </View>
        </Notice>
      );
    },

    gateway: ({ order, item }) => <PaymentGateway order={order} selectedItem={item} onEnd={close} />,

    // isLate only changes what is shown. Looking again confirms the same payment and does not lead
    // back to the gateway.
    confirming: ({ payment, isLate }) =>
      isLate ? (
        <Notice
          text={`Your payment for ${payment.name} is still being confirmed.`}
          detail={`Order ${payment.hrId}. You do not have to pay again: what you have bought opens as soon as the payment is confirmed.`}
          action={{ title: 'Look again', onPress: () => void confirm(payment) }}
        />
      ) : (
        <Waiting says={CONFIRMING} />
      ),
  };

  // These have a way out of their own.
  const closesItself =
    checkout.at === 'notice' || (isChoosing && offer && (offer.isGeoRestricted || (offer.options.length > 0 && design !== 'pager')));
  // The order of drawing is the order of the layers: picture, offer, current stage, and the arrow
  // on top of all unless what is shown can close itself.
  return (
    <View style={[styles.page, { backgroundColor }]}>
      <Backdrop />
      {offer && (
        <View {...(!isChoosing && hiddenScreen.props)} style={[StyleSheet.absoluteFill, !isChoosing && hiddenScreen.style]}>
          {drawOffer(offer)}
        </View>
      )}
      {(draw[checkout.at] as (at: Checkout) => ReactNode)(checkout)}
      {!closesItself && <BackArrow onPress={close} />}
    </View>
  );
}

/** The film that somebody is about to buy, behind it all: so faint that quiet words can still be read on it. */
function Backdrop() {
  const { contentId = '' } = usePaymentContext().params;
  const { backgroundColor } = useColorPalette();
  // Content that has been loaded in full comes first; failing that, whatever is already known
  // under the decoded id is used. Nothing is fetched for a mere backdrop.
  const content = shownContent(contentId) ?? knownContent.find(decodeContentId(contentId).contentId);
  // What stands in for a picture is no film.
  const [failed, setFailed] = useState<string>();
  const picture = content?.horizontalThumbnail;
  if (!picture || picture === failed) return null;
  return (
    <View style={[StyleSheet.absoluteFill, styles.backdrop, { opacity: BgColorTool(backgroundColor) === '#000000' ? 0.07 : 0.16 }]}>
      <ImageComponent
        source={{ uri: picture }}
        blurhash={content.blurHash?.horizontal}
        onError={() => setFailed(picture)}
        style={StyleSheet.absoluteFill}
      />
      <LinearGradient colors={[`${backgroundColor}00`, backgroundColor]} style={StyleSheet.absoluteFill} />
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1 },
  backdrop: { pointerEvents: 'none' },
  buttons: { width: 280, gap: 12 },
});
