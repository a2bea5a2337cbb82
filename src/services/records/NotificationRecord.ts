export interface NotificationRecord {
  _id: string;
  createdAt: string;
  heading: string;
  title: string;
  image?: string;
  redirectionURL?: string;
  /** A coupon code to copy. */
  coupon?: string;
}
