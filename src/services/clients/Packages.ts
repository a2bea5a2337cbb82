import { listOf } from '../base/reply';
import { SDK } from '../base/SDK';
import type { PackageRecord } from '../records';

/** What is on sale as a subscription. */
export class Packages extends SDK {
  constructor() {
    super('packages');
  }

  getPkgs = async (query?: 'all' | 'source=android' | 'source=ios') =>
    listOf(await this.read<PackageRecord[]>({ path: query && `?${query}` }));

  getUniversalPackages = async () => listOf(await this.read<PackageRecord[]>({ path: '/universal-package' }));

  getPincodeInfo = (pincode: string) => this.read<{ state?: string }>({ path: ['pincodes', pincode] });
}
