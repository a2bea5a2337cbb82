import { afterEach, expect, it, vi } from 'vitest';
import { share } from '.';

const LINK = 'https://a.example/b';
const shared = { message: LINK, url: LINK, title: 'Film' };
const writeText = vi.fn(async () => undefined);
const withSheet = (sheet?: () => Promise<void>) => vi.stubGlobal('navigator', { clipboard: { writeText }, share: sheet });

afterEach(() => void vi.unstubAllGlobals());

it('a link goes out once by the browser’s sheet, and else into the clipboard', async () => {
  const sheet = vi.fn(async () => undefined);
  withSheet(sheet);
  expect(await share.open(shared)).toBe('shared');
  expect(sheet.mock.calls).toEqual([[{ title: 'Film', url: LINK }]]);
  withSheet();
  expect(await share.open(shared)).toBe('copied');
  expect(writeText.mock.calls).toEqual([[LINK]]);
});

it.each([
  ['AbortError', 'cancelled'],
  ['NotAllowedError', 'failed'],
])('a sheet that ends with %s has %s', async (name, result) => {
  withSheet(() => Promise.reject(Object.assign(new Error('No'), { name })));
  expect(await share.open(shared).catch(() => 'failed')).toBe(result);
});
