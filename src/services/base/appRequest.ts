/** What the back end reads of the app that asks: which one it is, and where it runs. */
export const appHeaders = (appId: string, platform: string) => ({
  'x-consumer': 'phone',
  'app-id': appId,
  'x-platform': platform,
});

/** A request as the back end takes it from an app, and from the server of its pages. Its address names the app too. */
export const appRequest = (address: string, appId: string, headers: Record<string, string>, country = 'none') => ({
  url: `${address}${address.includes('?') ? '&' : '?'}appId=${appId}`.replace('/&', '&'),
  headers: {
    ...headers,
    'x-origin-country': country,
    'X-Client-Timestamp': new Date().toISOString(),
  },
});
