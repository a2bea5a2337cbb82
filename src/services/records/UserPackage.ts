/** A package that a user has bought. */
export interface UserPackage {
  pkgId: string;
  expiresAt?: string;
  regionId?: string;
  /** Days. */
  validity?: number;
  rzp_subscription_id?: string;
}
