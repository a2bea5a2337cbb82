/** How an address is wanted: as the beginning of longer ones, as a host, or as it is. */
const ENDS = [
  [/^VANTOR_(API_URL|READER_HOST)(_[A-Z]+)?$|^VANTOR_(APP_STORE_LOOKUP|PICTURE_SERVICE)_URL$/, (address) => address.replace(/\/*$/, '/')],
  [/^VANTOR_PLAYER_HOST(_[A-Z]+)?$|^VANTOR_\w+_ORIGIN$/, (address) => address.replace(/\/+$/, '')],
  [/^VANTOR_(\w+_URL|QUIZ_HOST(_[A-Z]+)?)$/, (address) => address],
];

const DEMO = '/api/';

/** An address that somebody has typed, with its scheme; nothing when it can't be one. "/…" lies on the app's own host. */
function readAddress(text) {
  if (text.startsWith('/')) return text;
  const isWhole = /^https?:\/\//i.test(text);
  // Of hosts without a certificate there are this computer, and names that only its own network knows.
  const isNear = /^(localhost|\d+(\.\d+){3}|[\w-]+(?=:\d))(?=[:/]|$)/i.test(text);
  const address = isWhole ? text : `${isNear ? 'http' : 'https'}://${text}`;
  if (!URL.canParse(address) || !(isWhole || isNear || new URL(address).hostname.includes('.'))) return undefined;
  return new URL(address).href;
}

/** Brings what was typed into its form, in place. Returns a sentence for each setting that can't be meant so. */
export function tidySettings(env) {
  const faults = [];
  for (const [name, value] of Object.entries(env)) {
    const text = value?.trim();
    const finish = text && ENDS.find(([pattern]) => pattern.test(name))?.[1];
    if (!finish) continue;
    const address = readAddress(text);
    if (address) env[name] = finish(address);
    else faults.push(`${name} is no address: "${text}".`);
  }
  const { VANTOR_API_URL: api = DEMO, VANTOR_APP_ID: app, VANTOR_DEFAULT_DOMAIN: domain } = env;
  if (api.startsWith('/') && api !== DEMO) faults.push(`VANTOR_API_URL needs the host of the back end too: "https://<host>${api}".`);
  const other = Object.keys(env).find(
    (name) => name.startsWith('VANTOR_API_URL_') && env[name] && env[name].startsWith('/') !== api.startsWith('/'),
  );
  if (other) faults.push(`${other} and VANTOR_API_URL go together: the demo for all hosts, or a back end for each.`);
  if (app && !/^[\da-f]{24}$/i.test(app)) faults.push(`VANTOR_APP_ID is not the id of an app, which has 24 hexadecimal digits: "${app}".`);
  // In small letters, as browsers write the host that they ask.
  if (domain) env.VANTOR_DEFAULT_DOMAIN = domain.toLowerCase().replace(/^\s*(\w+:\/\/)?|[\s/].*$/g, '');
  return faults;
}

/** Takes a customer's settings out, in place: tests and figures are of the demo, whomever a terminal or a container is set up for. */
export function forgetSettings(env) {
  for (const name of Object.keys(env)) if (/^VANTOR_(?!DIST$)/.test(name)) delete env[name];
}
