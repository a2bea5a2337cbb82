import { useEffect, useRef, useState } from 'react';
import { Toast } from '../base/Toast';
import { DataContext } from '../core/context/DataContext';
import { loadDetails } from '../core/data/contentDetails';
import { usePaymentContext, type PaymentRequest } from '../core/providers/PaymentContext';
import { announcePurchase, confirmPayment } from '../payments/confirmPayment';
import type { AppliedCoupon } from '../payments/coupons';
import { readEarlierPayments } from '../payments/earlierPayments';
import type { DuePayment } from '../payments/gateways/Gateway';
import { donationCurrency, isSameMoney, paymentCurrency, type Money } from '../payments/money';
import { openPayments, type OpenPayment } from '../payments/openPayments';
import { getAllPackages, getGeoRestrictedPackages, getOptionsList } from '../payments/options';
import { createDonation, proceedToPay, shownPrice } from '../payments/proceedToPay';
import { isRental, type PurchaseOption } from '../payments/PurchaseOption';
import { boughtBy } from '../payments/runPayment';
import type { ContentRecord, GeoRestrictedData, OrderRecord } from '../services/records';
import { SDKFactory } from '../services/SDKFactory';

interface Offer {
  options: PurchaseOption[];
  content?: ContentRecord;
}

type Due = Pick<DuePayment, 'item'> & { order: OrderRecord };

/** Where a purchase stands. It ends by closing the modal. */
export type Checkout =
  | { at: 'loading' }
  | { at: 'failed' }
  | ({ at: 'options'; isGeoRestricted: boolean } & Offer)
  /** The buyer holds a bigger package. */
  | { at: 'notice' }
  /** The back end asks for another sum than was shown. */
  | ({ at: 'priceChange'; price: Money } & Due)
  | ({ at: 'gateway' } & Due)
  /** Paid for before, and not confirmed yet. */
  | { at: 'confirming'; payment: OpenPayment; isLate: boolean };

async function loadOffer({ contentId, selectedItem }: PaymentRequest): Promise<Offer> {
  if (contentId) {
    const content = (await loadDetails(contentId))?.content;
    if (!content) throw new Error('There is no such title.');
    return { content, options: await getOptionsList(content) };
  }
  if (!selectedItem) return { options: [] };
  const packages = await getAllPackages();
  const chosen = packages.filter(({ _id }) => _id === selectedItem);
  return { options: chosen.length ? chosen : packages };
}

async function orderDonation({ contentId = '', amount = 0 }: PaymentRequest): Promise<Due & { shown: Money }> {
  const content = await new SDKFactory().create('drives').getVideoById(contentId);
  const order = content && (await createDonation(content, amount));
  if (!order) throw new Error('The donation has no order.');
  return { order, item: content, shown: { amount: Number(amount), currency: donationCurrency(content) } };
}

/** Nothing for an answer that did not come. */
async function canPurchase(option: PurchaseOption): Promise<boolean | undefined> {
  if (isRental(option)) return true;
  const answer = await new SDKFactory().create('user').PackageCanPurchase(option._id).catch(() => undefined);
  return typeof answer?.canPurchase === 'boolean' ? answer.canPurchase : undefined;
}

/** One opening of the payment modal, from what can be bought to the end of the payment. */
export function useCheckout() {
  const { params, closePaymentModal } = usePaymentContext();
  const [checkout, setCheckout] = useState<Checkout>({ at: 'loading' });
  const offer = useRef<Offer>({ options: [] });
  const isBuying = useRef(false);
  /** Another opening may follow: what this one still has under way must not touch it. */
  const isOpen = useRef(true);

  const show = (next: Checkout) => {
    if (isOpen.current) setCheckout(next);
  };
  const close = () => {
    if (!isOpen.current) return;
    if (params.visible) closePaymentModal();
    // Drawn as a screen of its own.
    else DataContext.get().navigationRef.current?.goBack();
  };

  /** Nobody pays another sum than the one that was shown, unless they agree to it. */
  const showPayment = (due: Due, shown: Money) => {
    const price = { amount: due.order.amount, currency: paymentCurrency(due.order) };
    show(isSameMoney(price, shown) ? { at: 'gateway', ...due } : { at: 'priceChange', price, ...due });
  };

  const showOptions = () => {
    isBuying.current = false;
    const { options, content } = offer.current;
    const geoRestricted = getGeoRestrictedPackages(options);
    const isGeoRestricted = geoRestricted.length > 0;
    show({ at: 'options', options: isGeoRestricted ? geoRestricted : options, content, isGeoRestricted });
  };

  async function confirm(payment: OpenPayment) {
    show({ at: 'confirming', payment, isLate: false });
    if (await confirmPayment(payment)) close();
    else show({ at: 'confirming', payment, isLate: true });
  }

  async function start() {
    show({ at: 'loading' });
    try {
      // Nobody pays again for what is being confirmed.
      const taken = (await openPayments.list()).find(({ isTaken, isGranted }) => isTaken && !isGranted);
      if (taken) show({ at: 'confirming', payment: taken, isLate: false });
      const { isConfirmed, waiting } = await readEarlierPayments();
      if (isConfirmed) return close();
      if (params.isDonation) {
        const given = waiting.find(({ kind, buys }) => kind === 'donation' && buys === params.contentId);
        if (given) return void confirm(given);
        if (!isOpen.current) return;
        const { shown, ...due } = await orderDonation(params);
        return showPayment(due, shown);
      }
      offer.current = await loadOffer(params);
      const { options, content } = offer.current;
      const paid = waiting.find(({ buys }) => options.some((option) => boughtBy(option) === buys));
      if (paid) return void confirm(paid);
      // Bought elsewhere since the page was loaded.
      if (content?.playable) {
        Toast.showInfo(DataContext.get().themeConfig?.alias.tvodPurchasedToaster || 'Purchased');
        await announcePurchase();
        return close();
      }
      showOptions();
    } catch (error) {
      console.error('err', error);
      show({ at: 'failed' });
    }
  }

  async function onPurchase(option: PurchaseOption, coupon?: AppliedCoupon, geoData?: GeoRestrictedData) {
    // Two quick presses are one.
    if (isBuying.current) return;
    isBuying.current = true;
    show({ at: 'loading' });
    const isAllowed = await canPurchase(option);
    if (!isOpen.current) return;
    if (isAllowed === undefined) {
      Toast.showWarning('Please try again later');
      return showOptions();
    }
    if (!isAllowed) return show({ at: 'notice' });

    const purchase = { option, coupon, geoData };
    const result = await proceedToPay(purchase);
    if (result.state === 'settled') return close();
    if (result.state === 'refused') return showOptions();
    showPayment({ order: result.order, item: option }, shownPrice(purchase));
  }

  const begin = useRef(start);
  useEffect(() => {
    isOpen.current = true;
    void begin.current();
    return () => {
      isOpen.current = false;
    };
  }, []);

  /** Back to the choice, where there was one. */
  const decline = () => (offer.current.options.length ? showOptions() : close());

  return { checkout, close, start, confirm, decline, onPurchase, pay: (due: Due) => show({ at: 'gateway', ...due }) };
}
