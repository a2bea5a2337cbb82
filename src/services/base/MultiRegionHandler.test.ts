/*
 * Picks API hosts for the time zone of the machine that runs the tests: first from a map handed
 * straight to the handler, then through a stubbed fetch and the stored copy, and last in a whole
 * SDK client loaded for a phone. The maps are keyed by the zone and continent that the handler
 * itself reads.
 */
import { expect, it, vi } from 'vitest';
import { settings } from '../../base/settings';
import { MultiRegionHandler, type RegionalHostMap } from './MultiRegionHandler';

const zone = Intl.DateTimeFormat().resolvedOptions().timeZone;
const [continent] = zone.split('/');

it.each([
  ['the host of its zone', { [zone]: 'eu.back.end:8080', Other: 'us.back.end' }, 'eu.back.end:8080'],
  ['any of its continent', { Other: 'us.back.end' }, 'us.back.end'],
  ['its own for no host', { [zone]: '' }, 'back.end'],
  ['its own for a record', { [zone]: { host: 'eu.back.end' } }, 'back.end'],
  ['its own for a page', { [zone]: '<html>' }, 'back.end'],
  ['its own for a text', 'eu.back.end', 'back.end'],
])('asks %s', async (_what, zones, host) => {
  Object.assign(settings, { cdnUrl: 'https://cdn.example/' });
  const handler = new MultiRegionHandler('https://back.end/api/');
  vi.spyOn(handler, 'getMultiRegional').mockResolvedValue({ [continent!]: zones } as RegionalHostMap);
  // Left to chance, it would be the last.
  vi.spyOn(Math, 'random').mockReturnValue(0.99);
  expect(await handler.timeZoneInstancesSwitcher()).toBe(host);
});

it('asks for the regions once an hour, however many clients are made', async () => {
  const ask = vi.fn(async () => Response.json({ [continent!]: { [zone]: 'eu.DOMAIN' } }));
  vi.stubGlobal('fetch', ask);
  // A new handler for each call, so only the storage can carry the map from one to the next.
  const host = () => new MultiRegionHandler('https://back.end/api/').timeZoneInstancesSwitcher();
  expect([await host(), await host()]).toEqual(['eu.back.end', 'eu.back.end']);
  expect(ask).toHaveBeenCalledTimes(1);
  // 3,700,000 ms is past the 3,600,000 that a stored map serves.
  vi.setSystemTime(Date.now() + 3700000);
  await host();
  expect(ask).toHaveBeenCalledTimes(2);
  vi.useRealTimers();
  vi.unstubAllGlobals();
});

// After a 503 the fallback map decides, and it knows Europe and America alone: "eu-back.end:8080"
// in the one, the plain host in Asia.
it.each([
  ['the nearest host', () => Response.json({ [continent!]: { [zone]: 'eu.DOMAIN' } }), /^https:\/\/eu\.back\.end:8080\/api\/orders$/],
  [
    'its own or one beside it while nobody tells the nearest',
    () => new Response('Down', { status: 503 }),
    /^https:\/\/([\w-]+-)?back\.end:8080\/api\/orders$/,
  ],
])('a phone asks %s, at the same port and path', async (_what, answer, address) => {
  vi.stubGlobal('fetch', async () => answer());
  vi.spyOn(console, 'warn').mockImplementation(() => undefined);
  vi.resetModules();
  vi.doMock('../../platform/target', async (load) => ({ ...(await load<object>()), platformName: 'android' }));
  const [{ AppConstants }, { settings: own }, { SDK }] = await Promise.all([
    import('../../base/AppConstants'),
    import('../../base/settings'),
    import('./SDK'),
  ]);
  own.cdnUrl = 'https://cdn.example/';
  Object.assign(AppConstants, { apiBaseUrl: 'https://back.end:8080/api/' });
  const client = new SDK('orders');
  // The constructor has started this once already. Both calls take their address before either has
  // an answer, so "eu." is not put in front twice.
  await client.setRegionalDomain();
  expect(client.baseUrl).toMatch(address);
  vi.unstubAllGlobals();
});
