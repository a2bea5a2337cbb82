/**
 * Shapes of a user's account and the billing address nested in it; as plain interfaces they check
 * nothing at run time.
 */
export interface BillingAddress {
  name?: string;
  mobile?: string;
  streetAdd1?: string;
  streetAdd2?: string;
  city?: string;
  state?: string;
  zipCode?: string;
  country?: string;
}

/**
 * Only `_id` is required, so code using any other field must handle its absence.
 */
export interface UserRecord {
  _id: string;
  /** Only in replies to a sign-in. */
  token?: string;
  deviceId?: string;
  username?: string;
  name?: string;
  email?: string;
  mobile?: string;
  phoneCountryCode?: string;
  dob?: string;
  img?: string;
  languages?: string[];
  switchers?: string[];
  cities?: string[];
  platforms?: string[];
  country?: string;
  /** 1 = active. */
  status?: number;
  verified?: boolean;
  appId?: string;
  billingAddress?: BillingAddress;
  isSocialAuthVerified?: boolean;
}
