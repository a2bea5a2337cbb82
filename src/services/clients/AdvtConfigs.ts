import { dataOf, listOf, type Reply } from '../base/reply';
import { SDK } from '../base/SDK';

export class AdvtConfigs extends SDK {
  static advtConfigs: unknown[] = [];
  /** An answer came, whatever it held: it is not asked for again in this run. */
  static isConfigFetched = false;

  constructor() {
    super('boss');
  }

  async getAdvtConfigs(): Promise<unknown[]> {
    if (!AdvtConfigs.isConfigFetched) {
      const reply = await this.request<Reply<unknown[]>>({ path: 'advt-configs/' });
      AdvtConfigs.isConfigFetched = Boolean(reply);
      AdvtConfigs.advtConfigs = listOf(dataOf(reply));
    }
    return AdvtConfigs.advtConfigs;
  }
}
