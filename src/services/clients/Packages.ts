/*
 * Reads the packages on offer, and the state that a pincode lies in.
 */
import { listOf } from '../base/reply';
import { SDK } from '../base/SDK';
import { packageRecord } from '../records/orders';
import { list, record, text } from '../records/readers';

/** What is on sale as a subscription. */
export class Packages extends SDK {
  constructor() {
    super('packages');
  }

  /**
   * The filter becomes a query string in place of a path: "source=ios" turns into "?source=ios",
   * and without a filter the path stays undefined.
   */
  getPkgs = async (query?: 'all' | 'source=android' | 'source=ios') =>
    listOf(await this.read({ path: query && `?${query}` }, list(packageRecord)));

  getUniversalPackages = async () => listOf(await this.read({ path: '/universal-package' }, list(packageRecord)));

  getPincodeInfo = (pincode: string) => this.read({ path: ['pincodes', pincode] }, record({ state: text }));
}
