import { SDK } from '../base/SDK';
import { currencySymbol } from '../currencySymbols';
import { record, text, type Read } from '../records/readers';

const place = record({ currency: text, countryCode: text, country: text });

const INDIA = new Set(['Asia/Calcutta', 'Asia/Kolkata']);
const timezone = () => Intl.DateTimeFormat().resolvedOptions().timeZone;

/** One answer has the currency and the country, and holds for as long as the app runs. */
let asked: Promise<Read<typeof place> | undefined> | undefined;

/** The viewer's currency and country, told by the device's time zone. */
export class LocationCurrency extends SDK {
  constructor() {
    super('payment');
  }

  getCurrency = async () => (await this.getPlace()).currency || (INDIA.has(timezone()) ? 'INR' : 'USD');
  getCurrencyCode = async () => (await this.getPlace()).countryCode;
  getCountryName = async () => (await this.getPlace()).country;
  getCurrencySymbol = (code = 'INR') => currencySymbol(code);

  private async getPlace(): Promise<Read<typeof place>> {
    asked ??= this.read({ path: 'currency/get-local-currency', query: { timezone: timezone() } }, place);
    const found = await asked.catch((error) => console.error('error while getting the local currency: ', error));
    if (!found) asked = undefined;
    return found ?? {};
  }
}
