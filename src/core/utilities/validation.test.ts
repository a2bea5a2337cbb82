/*
 * Tables of inputs and expected answers hold three utilities to their rules: which text passes as
 * an e-mail address or mobile number, how seconds are written out, and how a file's name becomes a
 * title or a storage path. The upload itself is mocked and answers with an address built from the
 * folder and name it was given, so the logo tests read both from the result.
 */
import { afterEach, describe, expect, it, vi } from 'vitest';
import { FileUploadUtility } from './FileUploadUtility';
import { TimeUtility } from './TimeUtility';
import { ValidatorUtility } from './ValidatorUtility';

/**
 * Vitest lifts mock factories above the imports, so the function they use has to be hoisted with
 * them; a plain constant would not exist yet.
 */
const uploadFileToGCP = vi.hoisted(() => vi.fn(async (name: string, folder: string) => `https://files/${folder}/${name}`));
vi.mock('../../services/SDKFactory', () => ({
  SDKFactory: class {
    create = () => ({ uploadFileToGCP });
  },
}));

describe('what a viewer types', () => {
  it.each([
    ['asha@example.com', true],
    ['a.b-c@mail.example.co', true],
    ['nina+films@example.com', true],
    ["o'brien@example.com", true],
    ['josé@münchen.example', true],
    ['a b@example.com', false],
    ['a@b@example.com', false],
    ['a@example', false],
    ['a@.example', false],
    ['a@example.', false],
    [undefined, false],
  ])('%s is an e-mail address: %s', (text, expected) => {
    expect(ValidatorUtility.isValidEmail(text)).toBe(expected);
  });

  it('is answered at once, however long it is', () => {
    const start = performance.now();
    // The space at the end rules out a match. A pattern that retries the long run of letters or
    // the 20000 dotted parts from many starting points would overrun the limit.
    ValidatorUtility.isValidEmail(`${'a'.repeat(50000)}@${'b.'.repeat(20000)} `);
    expect(performance.now() - start).toBeLessThan(200);
  });

  it.each([
    ['9090909090', true],
    ['09090909090', true],
    ['5090909090', false],
    ['909090909', false],
    ['+919090909090', false],
  ])('%s is a mobile number: %s', (text, expected) => {
    expect(ValidatorUtility.validateMobile(text)).toBe(expected);
  });
});

// Zero is an empty length but still a position, and fractions are cut off: 90.7 gives 01:30. 45296
// is 12 × 3600 + 34 × 60 + 56.
it.each([
  [0, '', '00:00'],
  [59, '00:59', '00:59'],
  [90.7, '01:30', '01:30'],
  [3600, '01:00:00', '01:00:00'],
  [45296, '12:34:56', '12:34:56'],
])('%d seconds are %j as a length and %j as a position', (seconds, length, position) => {
  expect([TimeUtility.getHumanReadableTime(seconds), TimeUtility.getHHMMSSString(seconds)]).toEqual([length, position]);
});

it.each([
  ['a.b.mp4', 'a.b'],
  ['my.mp4 take.mp4', 'my.mp4 take'],
  ['clip', 'clip'],
  [undefined, ''],
])('the name of the file %s begins as %j', (file, title) => {
  expect(FileUploadUtility.getFileNameWithoutExtension(file)).toBe(title);
});

describe('a logo', () => {
  afterEach(() => void vi.useRealTimers());

  it('is stored under its cleaned name in the folder of the day', async () => {
    // The folder is the day in UTC; an hour further east it is already the 8th. The same instant
    // in milliseconds is 1741390200000, the name expected below when cleaning leaves no letters.
    vi.useFakeTimers({ now: new Date('2025-03-07T23:30:00Z') });
    const store = (name: string) => FileUploadUtility.uploadFile(new File([''], name, { type: 'image/png' }), 'A');
    expect(await store('My Logo (1).png')).toBe('https://files/A/content-partners/channel-logos/2025/03/07/MyLogo1.png');
    expect(await store('logo.png.png')).toMatch(/\/logopng\.png$/);
    // Else every name in another script would be ".png", and each logo take the place of the one before.
    expect(await store('तस्वीर.png')).toMatch(/\/1741390200000\.png$/);
  });

  it('that could not be stored has no address', async () => {
    // The rejection holds for one call, after which the mock answers as before.
    uploadFileToGCP.mockRejectedValueOnce(new Error('no room'));
    expect(await FileUploadUtility.uploadFile(new File([''], 'a.png'), 'A')).toBeUndefined();
  });
});
