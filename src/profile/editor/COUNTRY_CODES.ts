/** Country, dialling code, the letters that its flag is spelled with, and how many digits a number has after the code. */
const ROWS = `
Afghanistan|+93|AF|9
Albania|+355|AL|9
Algeria|+213|DZ|9
American Samoa|+1-684|AS|7
Andorra|+376|AD|6-9
Angola|+244|AO|9
Anguilla|+1-264|AI|7
Antarctica|+672|AQ|6
Antigua and Barbuda|+1-268|AG|7
Argentina|+54|AR|10-11
Armenia|+374|AM|8
Aruba|+297|AW|7
Australia|+61|AU|9
Austria|+43|AT|9-13
Azerbaijan|+994|AZ|9
Bahamas|+1-242|BS|7
Bahrain|+973|BH|8
Bangladesh|+880|BD|10
Barbados|+1-246|BB|7
Belarus|+375|BY|9
Belgium|+32|BE|8-9
Belize|+501|BZ|7
Benin|+229|BJ|8-10
Bermuda|+1-441|BM|7
Bhutan|+975|BT|7-8
Bolivia, Plurinational State of|+591|BO|8
Bosnia and Herzegovina|+387|BA|8-9
Botswana|+267|BW|7-8
Brazil|+55|BR|10-11
Brunei Darussalam|+673|BN|7
Bulgaria|+359|BG|8-9
Burkina Faso|+226|BF|8
Burundi|+257|BI|8
Cabo Verde|+238|CV|7
Cambodia|+855|KH|8-9
Cameroon|+237|CM|9
Canada|+1|CA|10
Central African Republic|+236|CF|8
Chad|+235|TD|8
Chile|+56|CL|9
China|+86|CN|11
Colombia|+57|CO|10
Comoros|+269|KM|7
Congo|+242|CG|9
Congo, The Democratic Republic of the|+243|CD|9
Costa Rica|+506|CR|8
Croatia|+385|HR|8-9
Cuba|+53|CU|8
Cyprus|+357|CY|8
Czechia|+420|CZ|9
Denmark|+45|DK|8
Djibouti|+253|DJ|8
Dominica|+1-767|DM|7
Dominican Republic|+1-809|DO|7
Ecuador|+593|EC|9
Egypt|+20|EG|10
El Salvador|+503|SV|8
Equatorial Guinea|+240|GQ|9
Eritrea|+291|ER|7
Estonia|+372|EE|7-8
Eswatini|+268|SZ|8
Ethiopia|+251|ET|9
Fiji|+679|FJ|7
Finland|+358|FI|6-11
France|+33|FR|9
Gabon|+241|GA|7-8
Gambia|+220|GM|7
Georgia|+995|GE|9
Germany|+49|DE|9-12
Ghana|+233|GH|9
Greece|+30|GR|10
Grenada|+1-473|GD|7
Guam|+1-671|GU|7
Guatemala|+502|GT|8
Guinea|+224|GN|9
Guinea-Bissau|+245|GW|7-9
Guyana|+592|GY|7
Haiti|+509|HT|8
Honduras|+504|HN|8
Hong Kong|+852|HK|8
Hungary|+36|HU|8-9
Iceland|+354|IS|7-9
India|+91|IN|10
Indonesia|+62|ID|9-12
Iran, Islamic Republic of|+98|IR|10
Iraq|+964|IQ|10
Ireland|+353|IE|9
Israel|+972|IL|9
Italy|+39|IT|9-11
Jamaica|+1-876|JM|7
Japan|+81|JP|10
Jordan|+962|JO|9
Kazakhstan|+7|KZ|10
Kenya|+254|KE|9
Kiribati|+686|KI|5-8
Korea, Democratic People's Republic of|+850|KP|8-10
Korea, Republic of|+82|KR|9-10
Kuwait|+965|KW|8
Kyrgyzstan|+996|KG|9
Lao People's Democratic Republic|+856|LA|8-10
Latvia|+371|LV|8
Lebanon|+961|LB|7-8
Lesotho|+266|LS|8
Liberia|+231|LR|7-9
Libya|+218|LY|9
Liechtenstein|+423|LI|7-9
Lithuania|+370|LT|8
Luxembourg|+352|LU|6-11
Macao|+853|MO|8
Madagascar|+261|MG|9
Malawi|+265|MW|7-9
Malaysia|+60|MY|9-10
Maldives|+960|MV|7
Mali|+223|ML|8
Malta|+356|MT|8
Marshall Islands|+692|MH|7
Mauritania|+222|MR|8
Mauritius|+230|MU|7-8
Mexico|+52|MX|10-11
Micronesia, Federated States of|+691|FM|7
Moldova, Republic of|+373|MD|8
Monaco|+377|MC|8-9
Mongolia|+976|MN|8
Montenegro|+382|ME|8-9
Morocco|+212|MA|9
Mozambique|+258|MZ|9
Myanmar|+95|MM|7-10
Namibia|+264|NA|8-9
Nauru|+674|NR|7
Nepal|+977|NP|10
Netherlands|+31|NL|9
New Zealand|+64|NZ|8-10
Nicaragua|+505|NI|8
Niger|+227|NE|8
Nigeria|+234|NG|8-10
North Macedonia|+389|MK|8
Norway|+47|NO|8
Oman|+968|OM|8
Pakistan|+92|PK|10
Palau|+680|PW|7
Panama|+507|PA|7-8
Papua New Guinea|+675|PG|7-8
Paraguay|+595|PY|9
Peru|+51|PE|9
Philippines|+63|PH|10
Poland|+48|PL|9
Portugal|+351|PT|9
Puerto Rico|+1-787|PR|7
Qatar|+974|QA|8
Romania|+40|RO|9
Russian Federation|+7|RU|10
Rwanda|+250|RW|9
Saint Kitts and Nevis|+1-869|KN|7
Saint Lucia|+1-758|LC|7
Saint Vincent and the Grenadines|+1-784|VC|7
Samoa|+685|WS|5-7
San Marino|+378|SM|6-10
Sao Tome and Principe|+239|ST|7
Saudi Arabia|+966|SA|9
Senegal|+221|SN|9
Serbia|+381|RS|8-9
Seychelles|+248|SC|7
Sierra Leone|+232|SL|8
Singapore|+65|SG|8
Slovakia|+421|SK|9
Slovenia|+386|SI|8
Solomon Islands|+677|SB|5-7
Somalia|+252|SO|7-9
South Africa|+27|ZA|9
South Sudan|+211|SS|9
Spain|+34|ES|9
Sri Lanka|+94|LK|9
Sudan|+249|SD|9
Suriname|+597|SR|6-7
Sweden|+46|SE|7-9
Switzerland|+41|CH|9
Syrian Arab Republic|+963|SY|9
Taiwan, Province of China|+886|TW|9
Tajikistan|+992|TJ|9
Tanzania, United Republic of|+255|TZ|9
Thailand|+66|TH|9
Timor-Leste|+670|TL|7-8
Togo|+228|TG|8
Tonga|+676|TO|5-7
Trinidad and Tobago|+1-868|TT|7
Tunisia|+216|TN|8
Turkey|+90|TR|10
Turkmenistan|+993|TM|8
Uganda|+256|UG|9
Ukraine|+380|UA|9
United Arab Emirates|+971|AE|9
United Kingdom|+44|GB|10
United States|+1|US|10
Uruguay|+598|UY|8
Uzbekistan|+998|UZ|9
Vanuatu|+678|VU|5-7
Venezuela, Bolivarian Republic of|+58|VE|10
Viet Nam|+84|VN|9-10
Yemen|+967|YE|9
Zambia|+260|ZM|9
Zimbabwe|+263|ZW|9
`;

/** Regional-indicator letters: two of them are drawn as a flag. */
const flagOf = (letters: string) => String.fromCodePoint(...[...letters].map((letter) => letter.charCodeAt(0) + 0x1f1a5));

/**
 * It has to be written just as in the table, plus sign included, because PhoneField looks a
 * country up by comparing whole codes. This one finds the row of India, where a number has ten
 * digits after the code.
 */
export const DEFAULT_COUNTRY_CODE = '+91';

/** The dialling codes of the world, by country. Some countries share one. */
export const COUNTRY_CODES = ROWS.trim()
  .split('\n')
  .map((row) => {
    // A row is cut at the bars alone, so a name may hold commas, hyphens and apostrophes. The code
    // keeps its plus sign and its hyphen: American Samoa gives "+1-684". The order of the four
    // parts is fixed, and a row with fewer would get empty text for the missing ones instead of
    // failing. The trim before this matters: without it, the line breaks at both ends of the table
    // would each add a country with no name.
    const [name = '', code = '', letters = '', digits = ''] = row.split('|');
    // One figure means a fixed length and two mean a range: "9" gives 9 for both shortest and
    // longest, while "6-9" gives 6 and 9. The default of longest can read shortest because that is
    // assigned first. An empty part gives 0 for both, since Number('') is 0.
    const [shortest = 0, longest = shortest] = digits.split('-').map(Number);
    // Names are unique here and serve as list keys in CountryChoice. Codes are not: +1 belongs to
    // Canada and the United States, +7 to Kazakhstan and the Russian Federation, so a search by
    // code gives whichever stands first in the table. The objects are made once, when the module
    // loads, which lets CountryChoice compare them by identity. For the flag, the letters "IN"
    // become the code points 0x1f1ee and 0x1f1f3.
    return { name, code, flag: flagOf(letters), shortest, longest };
  });
