/*
 * Checks sharing in a browser with a stubbed `navigator`: by its sheet where there is one, by the
 * clipboard where not, and by a new window for a chosen app.
 */
import { afterEach, expect, it, vi } from 'vitest';
import { share } from '.';

const LINK = 'https://a.example/b';
const shared = { message: LINK, url: LINK, title: 'Film' };
const writeText = vi.fn(async () => undefined);
/**
 * Without an argument `share` is undefined, as in a browser that has no sheet.
 */
const withSheet = (sheet?: () => Promise<void>) => vi.stubGlobal('navigator', { clipboard: { writeText }, share: sheet });

afterEach(() => void vi.unstubAllGlobals());

it('a link goes out once by the browser’s sheet, and else into the clipboard', async () => {
  const sheet = vi.fn(async () => undefined);
  withSheet(sheet);
  expect(await share.open(shared)).toBe('shared');
  // Message and url are the same link here, so only the url is passed on; both would send it
  // twice.
  expect(sheet.mock.calls).toEqual([[{ title: 'Film', url: LINK }]]);
  withSheet();
  expect(await share.open(shared)).toBe('copied');
  // One call after two shares: the one that the sheet took left the clipboard alone.
  expect(writeText.mock.calls).toEqual([[LINK]]);
});

it.each([
  ['whatsapp', 'https://wa.me/?text=Look%3A%20https%3A%2F%2Fa.example%2Fb'],
  ['telegram', 'https://t.me/share/url?url=Look%3A%20https%3A%2F%2Fa.example%2Fb'],
] as const)('what is sent by %s opens beside the app', async (target, address) => {
  const open = vi.spyOn(Object.assign(window, { open: () => null }), 'open');
  await share.sendTo(target, { message: `Look: ${LINK}`, url: LINK });
  expect(open).toHaveBeenCalledWith(address, '_blank', expect.stringContaining('noopener'));
});

// Browsers report a closed sheet as an AbortError, so that is an answer; NotAllowedError reaches
// the caller as a failure.
it.each([
  ['AbortError', 'cancelled'],
  ['NotAllowedError', 'failed'],
])('a sheet that ends with %s has %s', async (name, result) => {
  withSheet(() => Promise.reject(Object.assign(new Error('No'), { name })));
  expect(await share.open(shared).catch(() => 'failed')).toBe(result);
});
