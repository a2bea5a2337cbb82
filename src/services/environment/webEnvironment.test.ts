/*
 * Checks which back end, socket and player a page uses, judged by its host name alone. Each case
 * fills the settings with one address for each environment, adopts the page's configuration and
 * then reads the three addresses back.
 */
import { afterEach, expect, it, vi } from 'vitest';
import { settings } from '../../base/settings';
import { SocketUtility } from '../socket/SocketUtility';
import { adoptPageConfiguration } from './pageConfiguration';
import { getPlayerUrl, webEnvironment } from './webEnvironment';

const HOSTS = ['development', 'qa', 'staging', 'feature', 'production'] as const;
/**
 * A deep copy taken before any test. Each case replaces whole entries of settings, so assigning
 * the copy's entries back is enough.
 */
const before = structuredClone(settings);
afterEach(() => void Object.assign(settings, before));

it.each([
  ['tv.dev.lumen.example', 'development', 'development', 'development'],
  ['tv.qa.lumen.example', 'qa', 'qa', 'qa'],
  ['tv.stag.lumen.example', 'staging', 'staging', 'production'],
  // They have no socket of their own.
  ['tv.feature.lumen.example', 'feature', 'production', 'production'],
  ['lumen.example', 'production', 'production', 'production'],
  // A developer's own computer stands in for the customer's domain.
  ['localhost', 'production', 'development', 'development'],
])('the page of %s asks the back end of "%s"', (hostname, api, socket, player) => {
  const addresses = (word: string) => Object.fromEntries(HOSTS.map((host) => [host, `https://${word}-${host}.example/`]));
  Object.assign(settings, { api: addresses('api'), playerHost: addresses('player'), defaultDomain: 'lumen.example' });
  vi.stubGlobal('window', { location: { hostname }, __CONFIG__: { _id: 'a1', videoAppId: 'v1' } });
  adoptPageConfiguration();
  // For localhost the API address is production's, because domainOf first turns the host into
  // lumen.example. The domain itself stays localhost, and from it getPlayerUrl chooses
  // development.
  expect(webEnvironment).toEqual({ appId: 'a1', videoAppId: 'v1', domain: hostname, apiBaseUrl: `https://api-${api}.example/` });
  expect(SocketUtility.getBaseSocketURL()).toBe(`https://api-${socket}.example/`);
  expect(getPlayerUrl()).toBe(`https://player-${player}.example/embed6`);
  vi.unstubAllGlobals();
});
