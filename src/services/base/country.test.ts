/*
 * Starts the country lookup afresh for each test, with fake timers and a fetch that answers as
 * told or fails once its signal is aborted. Fresh modules matter because the running lookup and
 * the time of the last failure live in module variables.
 */
import { afterEach, beforeEach, expect, it, vi } from 'vitest';

/** Each test is a new start of the app. */
async function start(answer: () => Response | Promise<Response>) {
  vi.resetModules();
  const { settings } = await import('../../base/settings');
  settings.countryUrl = 'https://where.example/';
  const ask = vi.fn((_address: string, { signal }: RequestInit) => {
    const ended = new Promise<never>((_resolve, reject) => signal!.addEventListener('abort', () => reject(new Error('Ended'))));
    return Promise.race([answer(), ended]);
  });
  vi.stubGlobal('fetch', ask);
  return { ask, ...(await import('./country')) };
}

beforeEach(() => {
  vi.useFakeTimers();
  vi.spyOn(console, 'error').mockImplementation(() => undefined);
});
afterEach(() => {
  vi.useRealTimers();
  vi.unstubAllGlobals();
});

it('the country is asked for once an hour', async () => {
  const { ask, getCountryFromIp } = await start(() => new Response('India\r\nIN'));
  // Two calls at once share one lookup, so fetch is asked once.
  expect(await Promise.all([getCountryFromIp(), getCountryFromIp()])).toEqual(['India', 'India']);
  vi.setSystemTime(Date.now() + 3500000);
  expect(await getCountryFromIp()).toBe('India');
  expect(ask.mock.calls.map(([address]) => address)).toEqual(['https://where.example/']);
  // Together 3,700,000 ms, past the hour that a stored country serves.
  vi.setSystemTime(Date.now() + 200000);
  await getCountryFromIp();
  expect(ask).toHaveBeenCalledTimes(2);
});

it.each([
  ['a page', () => new Response('<html>Sign in to the hotel</html>')],
  ['an error', () => new Response('Down', { status: 500 })],
  ['nothing for long', () => new Promise<Response>(() => undefined)],
])('no request waits for it, nor carries %s in its place', async (_what, answer) => {
  const { ask, getCountryFromIp } = await start(answer);
  const country = getCountryFromIp();
  await vi.advanceTimersByTimeAsync(1000);
  // "waits" wins if the country is still pending after 1000 ms; callers are let go after 800.
  expect(await Promise.race([country, Promise.resolve('waits')])).toBe('none');
  // Past the lookup's limit of 5000 ms, yet within the 300,000 ms of rest after a failure, so the
  // next call asks nobody.
  await vi.advanceTimersByTimeAsync(60000);
  await getCountryFromIp();
  expect(ask).toHaveBeenCalledTimes(1);
});
