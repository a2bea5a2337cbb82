import { pickVariant } from '../../base/pickVariant';

/** A card of an option that was picked from the list. */
export interface CardLook {
  /** An arrow leads back to the list; on a phone not from the only option, which has opened by itself. */
  backArrow: boolean;
  /** "Subscribe to Watch" over a picture. */
  picture: boolean;
  /** The price stands under the title; it is on the button otherwise. */
  price: boolean;
  /** Each of its facts begins with a dot. */
  dots: boolean;
  /** A long description begins with its first words. */
  folds: boolean;
  button: 'Next' | 'Buy ticket for ';
  coupon: 'above' | 'below' | 'beside';
}

export interface ListLook {
  /** A round arrow floats in the corner. */
  floatingBack: boolean;
  /** The only option there is opens by itself. */
  opensSingle: boolean;
  card: CardLook;
}

/** Options side by side, each on a card of its own, or a list that leads to one. */
export type Design = 'pager' | ListLook;

const plain: CardLook = { backArrow: true, picture: false, price: true, dots: false, folds: false, button: 'Next', coupon: 'above' };
const ticket: CardLook = { ...plain, picture: true, price: false, button: 'Buy ticket for ', coupon: 'below' };
const wide: CardLook = { ...ticket, backArrow: false, picture: false, dots: true, coupon: 'beside' };

const list = (card: CardLook, more?: Partial<ListLook>): ListLook => ({ floatingBack: true, opensSingle: true, card, ...more });

const phoneTicket = list({ ...ticket, folds: true }, { floatingBack: false });
const PHONE: (Design | undefined)[] = [
  'pager',
  list({ ...plain, folds: true }, { opensSingle: false }),
  phoneTicket,
  undefined,
  phoneTicket,
];
const DESKTOP: (Design | undefined)[] = ['pager', list(plain, { opensSingle: false }), list(ticket), undefined, list(wide)];

/** The design for the theme's `subscriptionCard`. */
export const pickDesign = (subscriptionCard: number | undefined, isDesktop: boolean): Design =>
  pickVariant(isDesktop ? DESKTOP : PHONE, subscriptionCard, 'pager') ?? 'pager';
