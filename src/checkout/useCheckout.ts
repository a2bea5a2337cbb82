import { useEffect, useRef, useState } from 'react';
import { Toast } from '../base/Toast';
import { DataContext } from '../core/context/DataContext';
import { loadDetails } from '../core/data/contentDetails';
import { requireUser } from '../core/hooks/requireUser';
import { usePaymentContext, type PaymentRequest } from '../core/providers/PaymentContext';
import { afterCheckout } from '../payments/afterCheckout';
import { announcePurchase } from '../payments/announcePurchase';
import { confirmPayment } from '../payments/confirmPayment';
import type { AppliedCoupon } from '../payments/coupons';
import { readEarlierPayments } from '../payments/earlierPayments';
import type { DuePayment } from '../payments/gateways/Gateway';
import { donationCurrency, isSameMoney, paymentCurrency, type Money } from '../payments/money';
import type { OpenPayment } from '../payments/openPayments';
import { getAllPackages, getGeoRestrictedPackages, getOptionsList } from '../payments/options';
import { orderDonation, proceedToPay, shownPrice, type ProceedToPayResult, type Purchase } from '../payments/proceedToPay';
import { isRental, type PurchaseOption } from '../payments/PurchaseOption';
import { toThing } from '../payments/toThing';
import type { ContentRecord, GeoRestrictedData, OrderRecord } from '../services/records';
import { SDKFactory } from '../services/SDKFactory';
import { isPurchased } from './packages/offers';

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
  /** An earlier order at another price was left at its gateway. `anew` is for whoever knows that it was not paid. */
  | ({ at: 'begun'; price: Money; shown: Money; anew: () => void } & Due)
  | ({ at: 'gateway' } & Due)
  /** Paid for before, and not confirmed yet. */
  | { at: 'confirming'; payment: OpenPayment; isLate: boolean };

const loadContent = async (key: string): Promise<ContentRecord> => {
  const content = (await loadDetails(key))?.content;
  if (!content) throw new Error('There is no such title.');
  return content;
};

async function loadOffer({ contentId, selectedItem }: PaymentRequest): Promise<Offer> {
  if (contentId) {
    const content = await loadContent(contentId);
    return { content, options: await getOptionsList(content) };
  }
  if (!selectedItem) return { options: [] };
  const packages = await getAllPackages();
  const chosen = packages.filter(({ _id }) => _id === selectedItem);
  return { options: chosen.length ? chosen : packages };
}

/** Nothing for whom the back end does not know, as somebody who has proved an account too long ago. */
async function canPurchase(option: PurchaseOption): Promise<boolean | undefined> {
  if (isRental(option)) return true;
  return (await new SDKFactory().create('user').PackageCanPurchase(option._id))?.canPurchase;
}

/** Whether the buyer has it: a title by whatever opens it, a package by itself. */
async function isHeld(content: ContentRecord | undefined, option: PurchaseOption | undefined): Promise<boolean> {
  if (content?.playable) return true;
  return Boolean(option && !isRental(option) && isPurchased(option, await new SDKFactory().create('user').getHeldPackages()));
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

  /**
   * Nobody buys what they have, or what is being confirmed: here, in another tab or before the page was loaded anew. True
   * when there is something left to sell; otherwise the checkout has gone on by itself.
   */
  async function isForSale({ options, content }: Offer, option = options.length === 1 ? options[0] : undefined): Promise<boolean> {
    const isOffered = ({ kind, buys }: OpenPayment) => kind === 'purchase' && options.some((each) => toThing(each).buys === buys);
    const { isBought, waiting } = await readEarlierPayments(isOffered);
    if (waiting) void confirm(waiting);
    else if (isBought) close();
    else if (await isHeld(content, option)) {
      const name = content?.title ?? (option && toThing(option).name);
      await announcePurchase(`${name}: ${DataContext.get().themeConfig?.alias.tvodPurchasedToaster || 'Purchased'}`);
      close();
    } else return true;
    return false;
  }

  /** Nobody pays another sum than the one that was shown, unless they agree to it. */
  function goOn(result: ProceedToPayResult, item: Due['item'], shown: Money, anew: () => void) {
    if (result.state === 'paid') return close();
    if (result.state === 'refused') return showOptions();
    if (result.state === 'waiting') return void confirm(result.payment);
    const due = { order: result.order, item };
    const price = { amount: due.order.amount, currency: paymentCurrency(due.order) };
    if (result.state === 'begun') return show({ at: 'begun', price, shown, anew, ...due });
    show(isSameMoney(price, shown) ? { at: 'gateway', ...due } : { at: 'priceChange', price, ...due });
  }

  async function donate(isAnew = false) {
    const { contentId = '', amount = 0 } = params;
    const content = await new SDKFactory().create('drives').getVideoById(contentId);
    if (!content) throw new Error('There is no such title.');
    // Somebody else may have opened the next checkout meanwhile.
    if (!isOpen.current) return;
    const shown = { amount: Number(amount), currency: donationCurrency(content) };
    goOn(await orderDonation(content, amount, isAnew), content, shown, () => void donate(true));
  }

  async function start() {
    show({ at: 'loading' });
    try {
      if (params.isDonation) return await donate();
      offer.current = await loadOffer(params);
      if (await isForSale(offer.current)) showOptions();
    } catch (error) {
      console.error('err', error);
      show({ at: 'failed' });
    }
  }

  async function order(purchase: Purchase) {
    show({ at: 'loading' });
    goOn(await proceedToPay(purchase), purchase.option, shownPrice(purchase), () => void order({ ...purchase, isAnew: true }));
  }

  async function onPurchase(option: PurchaseOption, coupon?: AppliedCoupon, geoData?: GeoRestrictedData) {
    // Two quick presses are one.
    if (isBuying.current) return;
    isBuying.current = true;
    show({ at: 'loading' });
    try {
      const { contentId } = params;
      const [isAllowed, content] = await Promise.all([canPurchase(option), contentId ? loadContent(contentId) : undefined]);
      if (!isOpen.current) return;
      if (isAllowed === undefined) {
        if (DataContext.get().isUserAuthorized) throw new Error('Nobody says whether this may be bought.');
        close();
        return void afterCheckout().then(() => requireUser());
      }
      // Any of a title's options opens it.
      const options = content ? offer.current.options : [option];
      if (!(await isForSale({ options, content }, option)) || !isOpen.current) return;
      if (!isAllowed) return show({ at: 'notice' });
      await order({ option, coupon, geoData });
    } catch (error) {
      console.error('err', error);
      Toast.showWarning('Please try again later');
      showOptions();
    }
  }

  const begin = useRef(start);
  useEffect(() => {
    isOpen.current = true;
    void begin.current();
    return () => {
      isOpen.current = false;
    };
  }, []);

  /** Back to the choice, where there was one, at the prices of now. */
  const decline = () => {
    isBuying.current = false;
    if (offer.current.options.length) void start();
    else close();
  };

  return { checkout, close, start, confirm, decline, onPurchase, pay: (due: Due) => show({ at: 'gateway', ...due }) };
}
