/** Country, dialling code, and the letters that its flag is spelled with. */
const ROWS = `
Afghanistan|+93|AF
Albania|+355|AL
Algeria|+213|DZ
American Samoa|+1-684|AS
Andorra|+376|AD
Angola|+244|AO
Anguilla|+1-264|AI
Antarctica|+672|AQ
Antigua and Barbuda|+1-268|AG
Argentina|+54|AR
Armenia|+374|AM
Aruba|+297|AW
Australia|+61|AU
Austria|+43|AT
Azerbaijan|+994|AZ
Bahamas|+1-242|BS
Bahrain|+973|BH
Bangladesh|+880|BD
Barbados|+1-246|BB
Belarus|+375|BY
Belgium|+32|BE
Belize|+501|BZ
Benin|+229|BJ
Bermuda|+1-441|BM
Bhutan|+975|BT
Bolivia, Plurinational State of|+591|BO
Bosnia and Herzegovina|+387|BA
Botswana|+267|BW
Brazil|+55|BR
Brunei Darussalam|+673|BN
Bulgaria|+359|BG
Burkina Faso|+226|BF
Burundi|+257|BI
Cabo Verde|+238|CV
Cambodia|+855|KH
Cameroon|+237|CM
Canada|+1|CA
Central African Republic|+236|CF
Chad|+235|TD
Chile|+56|CL
China|+86|CN
Colombia|+57|CO
Comoros|+269|KM
Congo|+242|CG
Congo, The Democratic Republic of the|+243|CD
Costa Rica|+506|CR
Croatia|+385|HR
Cuba|+53|CU
Cyprus|+357|CY
Czechia|+420|CZ
Denmark|+45|DK
Djibouti|+253|DJ
Dominica|+1-767|DM
Dominican Republic|+1-809|DO
Ecuador|+593|EC
Egypt|+20|EG
El Salvador|+503|SV
Equatorial Guinea|+240|GQ
Eritrea|+291|ER
Estonia|+372|EE
Eswatini|+268|SZ
Ethiopia|+251|ET
Fiji|+679|FJ
Finland|+358|FI
France|+33|FR
Gabon|+241|GA
Gambia|+220|GM
Georgia|+995|GE
Germany|+49|DE
Ghana|+233|GH
Greece|+30|GR
Grenada|+1-473|GD
Guam|+1-671|GU
Guatemala|+502|GT
Guinea|+224|GN
Guinea-Bissau|+245|GW
Guyana|+592|GY
Haiti|+509|HT
Honduras|+504|HN
Hong Kong|+852|HK
Hungary|+36|HU
Iceland|+354|IS
India|+91|IN
Indonesia|+62|ID
Iran, Islamic Republic of|+98|IR
Iraq|+964|IQ
Ireland|+353|IE
Israel|+972|IL
Italy|+39|IT
Jamaica|+1-876|JM
Japan|+81|JP
Jordan|+962|JO
Kazakhstan|+7|KZ
Kenya|+254|KE
Kiribati|+686|KI
Korea, Democratic People's Republic of|+850|KP
Korea, Republic of|+82|KR
Kuwait|+965|KW
Kyrgyzstan|+996|KG
Lao People's Democratic Republic|+856|LA
Latvia|+371|LV
Lebanon|+961|LB
Lesotho|+266|LS
Liberia|+231|LR
Libya|+218|LY
Liechtenstein|+423|LI
Lithuania|+370|LT
Luxembourg|+352|LU
Macao|+853|MO
Madagascar|+261|MG
Malawi|+265|MW
Malaysia|+60|MY
Maldives|+960|MV
Mali|+223|ML
Malta|+356|MT
Marshall Islands|+692|MH
Mauritania|+222|MR
Mauritius|+230|MU
Mexico|+52|MX
Micronesia, Federated States of|+691|FM
Moldova, Republic of|+373|MD
Monaco|+377|MC
Mongolia|+976|MN
Montenegro|+382|ME
Morocco|+212|MA
Mozambique|+258|MZ
Myanmar|+95|MM
Namibia|+264|NA
Nauru|+674|NR
Nepal|+977|NP
Netherlands|+31|NL
New Zealand|+64|NZ
Nicaragua|+505|NI
Niger|+227|NE
Nigeria|+234|NG
North Macedonia|+389|MK
Norway|+47|NO
Oman|+968|OM
Pakistan|+92|PK
Palau|+680|PW
Panama|+507|PA
Papua New Guinea|+675|PG
Paraguay|+595|PY
Peru|+51|PE
Philippines|+63|PH
Poland|+48|PL
Portugal|+351|PT
Puerto Rico|+1-787|PR
Qatar|+974|QA
Romania|+40|RO
Russian Federation|+7|RU
Rwanda|+250|RW
Saint Kitts and Nevis|+1-869|KN
Saint Lucia|+1-758|LC
Saint Vincent and the Grenadines|+1-784|VC
Samoa|+685|WS
San Marino|+378|SM
Sao Tome and Principe|+239|ST
Saudi Arabia|+966|SA
Senegal|+221|SN
Serbia|+381|RS
Seychelles|+248|SC
Sierra Leone|+232|SL
Singapore|+65|SG
Slovakia|+421|SK
Slovenia|+386|SI
Solomon Islands|+677|SB
Somalia|+252|SO
South Africa|+27|ZA
South Sudan|+211|SS
Spain|+34|ES
Sri Lanka|+94|LK
Sudan|+249|SD
Suriname|+597|SR
Sweden|+46|SE
Switzerland|+41|CH
Syrian Arab Republic|+963|SY
Taiwan, Province of China|+886|TW
Tajikistan|+992|TJ
Tanzania, United Republic of|+255|TZ
Thailand|+66|TH
Timor-Leste|+670|TL
Togo|+228|TG
Tonga|+676|TO
Trinidad and Tobago|+1-868|TT
Tunisia|+216|TN
Turkey|+90|TR
Turkmenistan|+993|TM
Uganda|+256|UG
Ukraine|+380|UA
United Arab Emirates|+971|AE
United Kingdom|+44|GB
United States|+1|US
Uruguay|+598|UY
Uzbekistan|+998|UZ
Vanuatu|+678|VU
Venezuela, Bolivarian Republic of|+58|VE
Viet Nam|+84|VN
Yemen|+967|YE
Zambia|+260|ZM
Zimbabwe|+263|ZW
`;

/** Regional-indicator letters: two of them are drawn as a flag. */
const flagOf = (letters: string) => String.fromCodePoint(...[...letters].map((letter) => letter.charCodeAt(0) + 0x1f1a5));

export const DEFAULT_COUNTRY_CODE = '+91';

/** The dialling codes of the world, by country. Some countries share one. */
export const COUNTRY_CODES = ROWS.trim()
  .split('\n')
  .map((row) => {
    const [name = '', code = '', letters = ''] = row.split('|');
    return { name, code, flag: flagOf(letters) };
  });
