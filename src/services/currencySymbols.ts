/** Active currencies of ISO 4217 by their symbol. */
const CODES: Record<string, string> = {
  $: 'ARS AUD BBD BMD BND BSD BZD CAD CLP COP CUP DOP FJD GYD HKD JMD KYD LRD MXN NAD NZD SBD SGD SRD TTD TWD USD UYU XCD',
  '£': 'FKP GBP GIP SHP SSP SYP',
  '€': 'EUR',
  '₹': 'INR',
  '¥': 'CNY JPY',
  '₩': 'KPW KRW',
  '؋': 'AFN',
  '֏': 'AMD',
  Kz: 'AOA',
  '₼': 'AZN',
  KM: 'BAM',
  '৳': 'BDT',
  Bs: 'BOB',
  R$: 'BRL',
  P: 'BWP',
  '₡': 'CRC',
  Kč: 'CZK',
  kr: 'DKK ISK NOK SEK',
  'E£': 'EGP',
  '₾': 'GEL',
  'GH₵': 'GHS',
  FG: 'GNF',
  Q: 'GTQ',
  L: 'HNL',
  Ft: 'HUF',
  Rp: 'IDR',
  '₪': 'ILS',
  '៛': 'KHR',
  CF: 'KMF',
  '₸': 'KZT',
  '₭': 'LAK',
  'L£': 'LBP',
  Rs: 'LKR MUR NPR PKR',
  Ar: 'MGA',
  K: 'MMK',
  '₮': 'MNT',
  RM: 'MYR',
  '₦': 'NGN',
  C$: 'NIO',
  '₱': 'PHP',
  zł: 'PLN',
  '₲': 'PYG',
  lei: 'RON',
  '₽': 'RUB',
  RF: 'RWF',
  Db: 'STN',
  '฿': 'THB',
  T$: 'TOP',
  '₺': 'TRY',
  '₴': 'UAH',
  '₫': 'VND',
  FCFA: 'XAF',
  'F CFA': 'XOF',
  CFPF: 'XPF',
  R: 'ZAR',
  ZK: 'ZMW',
};

/** These are written with their code. */
const BY_CODE =
  'AED ALL AWG BGN BHD BIF BTN BYN CDF CHF CVE DJF DZD ERN ETB GMD HTG IQD IRR JOD KES KGS KWD LSL LYD MAD MDL MKD ' +
  'MOP MRU MVR MWK MZN OMR PAB PEN PGK QAR RSD SAR SCR SDG SLE SOS SVC SZL TJS TMT TND TZS UGX UZS VES VUV WST YER';

/**
 * These codes go in first, each as its own symbol, so CHF is marked "CHF".
 */
const symbols = new Map<string, string>(BY_CODE.split(' ').map((code) => [code, code]));
// Turns the table round: "DKK ISK NOK SEK" under kr becomes four entries, so SEK gives kr. A code
// that stood in both lists would end with the symbol set here, because the later entry wins. Codes
// must be in capitals, since the lookup raises its argument first ("eur" finds €), and parted by
// exactly one space, since a second space would add an empty string as a code.
for (const [symbol, codes] of Object.entries(CODES)) for (const code of codes.split(' ')) symbols.set(code, symbol);

/** How prices in a currency are marked; nothing for a code that is none. */
export const currencySymbol = (code: string) => symbols.get(code.toUpperCase());
