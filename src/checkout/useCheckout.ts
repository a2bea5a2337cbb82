import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { Toast } from '../base/Toast';
import { pause } from '../base/pause';
import { useNewest } from '../base/useNewest';
import { DataContext, useDataContext } from '../core/context/DataContext';
import { person } from '../core/context/person';
import { loadDetails } from '../core/data/contentDetails';
import { usePaymentContext, type PaymentRequest } from '../core/providers/PaymentContext';
import { announcePurchase } from '../payments/announcePurchase';
import { confirmPayment } from '../payments/confirmPayment';
import type { AppliedCoupon } from '../payments/coupons';
import { readEarlierPayments } from '../payments/earlierPayments';
import type { DuePayment } from '../payments/gateways/GatewayAdapter';
import type { KeptPayment } from '../payments/keptPayments';
import { donationCurrency, isSameMoney, paymentCurrency, type Money } from '../payments/money';
import { getAllPackages, getGeoRestrictedPackages, getOptionsList } from '../payments/options';
import { orderDonation, proceedToPay, shownPrice, type ProceedToPayResult, type Purchase } from '../payments/proceedToPay';
import type { PurchaseOption } from '../payments/PurchaseOption';
import { signInFirst } from '../payments/signInFirst';
import { toThing } from '../payments/toThing';
import type { ContentRecord, GeoRestrictedData, OrderRecord } from '../services/records';
import { SDKFactory } from '../services/SDKFactory';
import { currentUserId } from '../services/store/session';
import { canPurchase, isHeld } from './eligibility';

interface Offer {
  options: PurchaseOption[];
  content?: ContentRecord;
  isGeoRestricted: boolean;
}

type Due = Pick<DuePayment, 'item'> & { order: OrderRecord; regionId?: string };

/** Where a purchase stands. It ends by closing the modal. */
export type Checkout =
  | { at: 'loading' }
  | { at: 'failed' }
  | { at: 'options' }
  /** The buyer holds a bigger package. */
  | { at: 'notice' }
  /** The back end asks for another sum than was shown. */
  | ({ at: 'priceChange'; price: Money } & Due)
  /** An earlier order on other terms was left at its gateway. `anew` is for whoever knows that it was not paid. */
  | ({ at: 'begun'; price: Money; shown: Money; anew: () => void } & Due)
  | ({ at: 'gateway' } & Due)
  /** Paid for before, and not confirmed yet. */
  | { at: 'confirming'; payment: KeptPayment; isLate: boolean };

const loadContent = async (key: string): Promise<ContentRecord> => {
  const content = (await loadDetails(key))?.content;
  if (!content) throw new Error('There is no such title.');
  return content;
};

async function loadOptions({ contentId, selectedItem }: PaymentRequest): Promise<Pick<Offer, 'options' | 'content'>> {
  if (contentId) {
    const content = await loadContent(contentId);
    return { content, options: await getOptionsList(content) };
  }
  if (!selectedItem) return { options: [] };
  const packages = await getAllPackages();
  const chosen = packages.filter(({ _id }) => _id === selectedItem);
  return { options: chosen.length ? chosen : packages };
}

async function loadOffer(request: PaymentRequest): Promise<Offer> {
  const { options, content } = await loadOptions(request);
  const geoRestricted = getGeoRestrictedPackages(options);
  const isGeoRestricted = geoRestricted.length > 0;
  return { options: isGeoRestricted ? geoRestricted : options, content, isGeoRestricted };
}

/** So long after a first refusal the app may find out that the session has ended. */
const FINDING_OUT = 2000;

/** One opening of the payment modal, from what can be bought to the end of the payment. */
export function useCheckout() {
  const { params, callback, openPaymentModal, closePaymentModal } = usePaymentContext();
  const [checkout, setCheckout] = useState<Checkout>({ at: 'loading' });
  /** Stays while its options are not shown: after an order that failed the buyer finds everything as it was chosen. */
  const [offer, setOffer] = useState<Offer>();
  const offered = useNewest(offer);
  const isBuying = useRef(false);
  /** Another opening may follow: what this one still has under way must not touch it. */
  const isOpen = useRef(true);
  /** What the buyer has pressed for. They find it again when they had to sign in meanwhile. */
  const wanted = useRef<Partial<PaymentRequest> | undefined>(params.isDonation ? {} : undefined);

  const show = (next: Checkout) => {
    if (isOpen.current) setCheckout(next);
  };
  const close = () => {
    if (!isOpen.current) return;
    if (params.visible) closePaymentModal();
    // Drawn as a screen of its own.
    else DataContext.get().navigationRef.current?.goBack();
  };
  const signIn = () => {
    if (!isOpen.current) return;
    const request = { ...params, ...wanted.current };
    close();
    isOpen.current = false;
    void signInFirst(undefined, params.visible ? () => openPaymentModal(request, callback) : undefined);
  };
  const showOptions = () => {
    isBuying.current = false;
    show({ at: 'options' });
  };
  const giveUp = (error: unknown) => {
    if (!isOpen.current) return;
    console.error('err', error);
    Toast.showWarning('Please try again later');
    showOptions();
  };

  async function confirm(payment: KeptPayment) {
    show({ at: 'confirming', payment, isLate: false });
    const verdict = await confirmPayment(payment);
    if (verdict === 'paid') return close();
    if (!verdict) return show({ at: 'confirming', payment, isLate: true });
    if (isOpen.current) void start();
  }

  /**
   * Nobody buys what they have, or what is being confirmed: here, in another tab, on another device or before the page was
   * loaded anew. True when there is something left to sell; otherwise the checkout has gone on by itself.
   */
  async function isForSale({ options, content }: Pick<Offer, 'options' | 'content'>, option?: PurchaseOption, regionId?: string) {
    const isOffered = ({ kind, buys, terms }: KeptPayment) =>
      kind === 'purchase' && (!regionId || terms === regionId) && options.some((each) => toThing(each).buys === buys);
    const { isBought, waiting } = await readEarlierPayments(isOffered);
    if (waiting) void confirm(waiting);
    else if (isBought) close();
    else if (await isHeld(option, content, regionId)) {
      const name = content?.title ?? (option && toThing(option).name);
      const purchased = DataContext.get().themeConfig?.alias.tvodPurchasedToaster || 'Purchased';
      await announcePurchase(regionId ? 'You have already bought this region !!' : `${name}: ${purchased}`);
      close();
    } else return true;
    return false;
  }

  /** The same for what the buyer has picked, as it is at this moment. */
  async function isStillForSale(option: PurchaseOption, regionId?: string): Promise<boolean> {
    const { contentId } = params;
    const content = contentId ? await loadContent(contentId) : undefined;
    // Any of a title's options opens it.
    const options = (content && offered.current?.options) ?? [option];
    return (await isForSale({ options, content }, option, regionId)) && isOpen.current;
  }

  /** Since the last look the buyer may have thought for minutes, or paid on another device. */
  async function pay(due: Due) {
    show({ at: 'loading' });
    try {
      if (params.isDonation || (await isStillForSale(due.item as PurchaseOption, due.regionId))) show({ ...due, at: 'gateway' });
    } catch (error) {
      giveUp(error);
    }
  }

  /** Nobody pays another sum than the one that was shown, unless they agree to it. */
  function goOn(result: ProceedToPayResult, what: Omit<Due, 'order'>, shown: Money, anew: () => void) {
    if (result.state === 'paid') return close();
    if (result.state === 'refused') return showOptions();
    if (result.state === 'waiting') return void confirm(result.payment);
    const due = { order: result.order, ...what };
    const price = { amount: due.order.amount, currency: paymentCurrency(due.order) };
    if (result.state === 'begun') return show({ ...due, at: 'begun', price, shown, anew });
    if (isSameMoney(price, shown)) void pay(due);
    else show({ ...due, at: 'priceChange', price });
  }

  async function donate(isAnew: boolean) {
    const { contentId = '', amount = 0 } = params;
    const content = await new SDKFactory().create('drives').getVideoById(contentId);
    if (!content) throw new Error('There is no such title.');
    // Somebody else may have opened the next checkout meanwhile.
    if (!isOpen.current) return;
    const shown = { amount: Number(amount), currency: donationCurrency(content) };
    goOn(await orderDonation(content, amount, isAnew), { item: content }, shown, () => void start(true));
  }

  async function start(isAnew = false) {
    show({ at: 'loading' });
    try {
      if (params.isDonation) return await donate(isAnew);
      const next = await loadOffer(params);
      if (!isOpen.current || !(await isForSale(next, next.options.length === 1 ? next.options[0] : undefined))) return;
      if (isOpen.current) setOffer(next);
      showOptions();
    } catch (error) {
      console.error('err', error);
      show({ at: 'failed' });
    }
  }

  async function order(purchase: Purchase) {
    const { option, geoData } = purchase;
    show({ at: 'loading' });
    goOn(
      await proceedToPay(purchase),
      { item: option, regionId: geoData?.regionId },
      shownPrice(purchase),
      () => void order({ ...purchase, isAnew: true }),
    );
  }

  async function onPurchase(option: PurchaseOption, coupon?: AppliedCoupon, geoData?: GeoRestrictedData) {
    // Two quick presses are one.
    if (isBuying.current) return;
    isBuying.current = true;
    wanted.current = { picked: { _id: option._id, regionId: geoData?.regionId } };
    show({ at: 'loading' });
    try {
      if (!(await currentUserId())) return signIn();
      const [isAllowed, isOnSale] = await Promise.all([canPurchase(option), isStillForSale(option, geoData?.regionId)]);
      if (!isOnSale) return;
      if (isAllowed === undefined) {
        if (!DataContext.get().isUserAuthorized) return signIn();
        // Whose session has ended is on the way to sign in by then. To anybody else it was a no.
        await pause(FINDING_OUT);
      }
      if (!isAllowed) return show({ at: 'notice' });
      await order({ option, coupon, geoData });
    } catch (error) {
      giveUp(error);
    }
  }

  const begin = useEffectEvent(() => void start());
  useEffect(() => {
    isOpen.current = true;
    begin();
    return () => {
      isOpen.current = false;
    };
  }, []);

  // A gateway shows who buys, and takes the money of whoever presses: it does not stay for the next person.
  const leave = useEffectEvent(() => {
    close();
    isOpen.current = false;
  });
  useEffect(() => {
    const buyer = person.get();
    return person.subscribe(() => {
      if (person.get() !== buyer) leave();
    });
  }, []);

  // The same buyer is expected back. At a gateway they go on paying: the order is known.
  const isUserAuthorized = useDataContext((data) => data.isUserAuthorized);
  const [wasAuthorized] = useState(isUserAuthorized);
  const hasSessionEnded = wasAuthorized && !isUserAuthorized;
  const comeBack = useEffectEvent(() => {
    if (checkout.at === 'confirming' || (wanted.current && checkout.at !== 'gateway')) signIn();
  });
  useEffect(() => {
    if (hasSessionEnded) comeBack();
  }, [hasSessionEnded]);

  /** Back to the choice, where there was one, at the prices of now. */
  const decline = () => {
    isBuying.current = false;
    if (offer) void start();
    else close();
  };

  return { checkout, offer, close, start: () => start(), confirm, decline, onPurchase, pay };
}
