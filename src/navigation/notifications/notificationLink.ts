type Params = Record<string, string>;

const decode = (text: string) => {
  try {
    return decodeURIComponent(text);
  } catch {
    return text;
  }
};

function readQuery(query: string): Params {
  const pairs = query
    .split('&')
    .filter(Boolean)
    .map((piece) => piece.split('='));
  return Object.fromEntries(pairs.map(([key = '', value = '']) => [key, decode(value)]));
}

/** A link's host, its path without the leading "/", and its query. The path stays as it is written. */
export function parseUrl(url: string): { hostname: string; route: string; params: Params } {
  const [hostname = '', ...segments] = url.replace(/^(https?:)?\/\//, '').split('/');
  const [route = '', query = ''] = segments.join('/').split(/\?(.*)/s);
  return { hostname, route, params: readQuery(query) };
}

/** "https://www.Example.com/a" and "example.com" are one host. */
export const getBaseDomain = (address: string) =>
  address.replace(/^https?:\/\//i, '').replace(/^www\./i, '').split('/')[0]!.toLowerCase();

export const compareUrls = (one: string, other: string) => getBaseDomain(one) === getBaseDomain(other);

/** A notification's link, and whether it leads into the app itself. */
export function destructureUrl(url: string, appUrl = '') {
  const { hostname, route, params } = parseUrl(url);
  return { url, route, params, isAppUrl: compareUrls(hostname, appUrl) };
}
