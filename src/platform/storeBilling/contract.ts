/** As the phone's store tells it; the back end checks it there. */
export interface StorePurchase {
  productId: string;
  transactionId?: string;
  transactionReceipt?: string;
  /** What it was bought with: a store keeps the purchases of everybody who has used the phone. */
  token?: string;
  [field: string]: unknown;
}

/** Somebody else has to agree first: a parent, or a bank. */
export interface AwaitedPurchase {
  /** Resolves when they have, for as long as the app runs. Later the purchase is among the unfinished ones. */
  approval: Promise<void>;
}

/** "occupied": the store sells the product again only when an earlier purchase of it, with another token, is finished. */
export type StoreSale = StorePurchase | AwaitedPurchase | 'closed' | 'refused' | 'occupied';

export interface StoreBilling {
  /** Sells a product. Fails when the store can't be reached or knows no such product. The token is a UUID in small letters. */
  buy(productId: string, token: string): Promise<StoreSale>;
  /** Purchases that were paid and not finished, also in earlier runs. The store keeps offering them. */
  unfinished(): Promise<StorePurchase[]>;
  /** Lets the product be bought again. */
  finish(purchase: StorePurchase): Promise<void>;
}
