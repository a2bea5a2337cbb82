import { randomBytes } from 'node:crypto';
import { RequestError } from '../http/reply';
import { Newest } from '../newest';

/** Money that a gateway has taken. A store purchase belongs to no order before the app has claimed it. */
export interface Charge {
  hrId?: string;
  gateway: string;
  /** Whole units: 499 rupees. */
  amount: number;
  currency: string;
  /** It is taken again each time until somebody cancels it. */
  renews?: boolean;
}

/** What a gateway asks to be paid. Whoever holds its key may pay it, once. */
export interface Bill extends Charge {
  /** What it is for. */
  name?: string;
  /** The package of a subscription, whose order is told when it is paid. */
  packageId?: string;
}

interface StorePurchase {
  productId: string;
  charge: Charge;
  time: number;
}

function checkSum({ amount, currency }: Charge): void {
  if (!(amount >= 0) || !/^[a-z]{3}$/i.test(currency)) throw new RequestError(400, 'This is no sum of money');
}

const newKey = () => randomBytes(16).toString('hex');

/** Every payment gateway and the phones' stores. They take money at once; the shop hears of it after `confirmAfter`. */
export class Gateways {
  private delay = 0;
  /** What the shop has not heard of yet. */
  private waiting = new Map<NodeJS.Timeout, () => void>();
  readonly ledger: Charge[] = [];
  private bills = new Newest<Bill>();
  private purchases = new Newest<StorePurchase>();
  private subscriptions = new Newest<Charge>();

  constructor(
    private readonly report: (charge: Charge, bill?: Bill & { key: string }) => void,
    /** Why an order can't be paid, or not so. */
    private readonly fault: (charge: Charge, bill?: Bill) => string | undefined,
  ) {}

  get confirmAfter(): number {
    return this.delay;
  }

  /** Milliseconds. With none the shop also hears at once of everything that is on its way. */
  set confirmAfter(delay: number) {
    this.delay = delay;
    if (delay) return;
    for (const [timer, report] of this.waiting) {
      clearTimeout(timer);
      report();
    }
    this.waiting.clear();
  }

  reset(): void {
    for (const timer of this.waiting.keys()) clearTimeout(timer);
    for (const kept of [this.bills, this.purchases, this.waiting, this.subscriptions]) kept.clear();
    this.ledger.length = 0;
    this.confirmAfter = 0;
  }

  open(bill: Bill, key = newKey()): string {
    checkSum(bill);
    this.bills.set(key, bill);
    return key;
  }

  bill(key: string): Bill {
    const bill = this.bills.get(key);
    if (!bill) throw new RequestError(403, 'This payment page has expired');
    return bill;
  }

  hasTaken(hrId: string | undefined): boolean {
    return Boolean(hrId) && this.ledger.some((charge) => charge.hrId === hrId);
  }

  /** `told` is what a checkout in the page was opened with: it charges that. A subscription is charged by its plan. */
  pay(key: string, told: Partial<Charge> = {}): string {
    const asked = this.bill(key);
    // It names the order of a subscription alone: anybody else's would count as paid for, and open nothing.
    const bill = { ...asked, ...(asked.packageId ? {} : told), hrId: asked.hrId ?? told.hrId, key };
    const { hrId, gateway, amount, currency } = bill;
    // That of an order stays, and tells whoever opens it again that it was paid.
    if (!hrId) this.bills.delete(key);
    const charge = { hrId, gateway, amount, currency, ...(bill.packageId && { renews: true }) };
    const id = this.take(charge, bill);
    if (charge.renews) this.subscriptions.set(key, charge);
    return id;
  }

  /** False for one that has been cancelled before. */
  cancel(subscriptionId: string): boolean {
    const charge = this.subscriptions.get(subscriptionId);
    if (!charge?.renews) return false;
    charge.renews = false;
    return true;
  }

  /** Takes the money for an order once, however many of its pages are open. */
  take(charge: Charge, bill?: Bill & { key: string }): string {
    checkSum(charge);
    const fault = this.hasTaken(charge.hrId) ? 'This order has been paid for already' : this.fault(charge, bill);
    if (fault) throw new RequestError(409, fault);
    this.ledger.push(charge);
    const report = () => this.report(charge, bill);
    if (this.confirmAfter) {
      const timer = setTimeout(() => {
        this.waiting.delete(timer);
        report();
      }, this.confirmAfter);
      this.waiting.set(timer, report);
    } else report();
    return `pay_${newKey()}`;
  }

  sell(productId: string, price: Omit<Charge, 'gateway'>): string {
    const id = `pay_${newKey()}`;
    const charge: Charge = { ...price, gateway: 'InAppPurchase' };
    this.ledger.push(charge);
    this.purchases.set(id, { productId, charge, time: Date.now() });
    return id;
  }

  /** Gives a store purchase to the order of its product; each serves one order. */
  claim(id: unknown, productIds: (string | undefined)[], hrId: string): boolean {
    const purchase = this.purchases.get(String(id));
    if (!purchase || !productIds.includes(purchase.productId)) return false;
    // The store has not answered yet, which is no refusal.
    if (Date.now() - purchase.time < this.confirmAfter) throw new RequestError(503, 'The store does not answer');
    this.purchases.delete(String(id));
    purchase.charge.hrId = hrId;
    return true;
  }
}
