/*
 * Drives `openInvoice` through its outcomes with the platform's `documents.open` and the toast
 * replaced. Each row says how the address is found, what the successive attempts to open it
 * answer, and what must come of it: the result, the number of attempts and the words shown to the
 * viewer.
 */
import { beforeEach, expect, it, vi } from 'vitest';
import { documents } from '../../platform/documents';
import { openInvoice } from './openInvoice';

/**
 * `vi.mock` is lifted above the imports, so the array its factory uses has to be lifted too.
 */
const told = vi.hoisted(() => [] as string[]);
vi.mock('../../base/Toast', () => ({ Toast: { showWarning: (text: string) => told.push(text) } }));

beforeEach(() => {
  // Emptied in place, because the mocked toast goes on pushing to this very array.
  told.length = 0;
  vi.spyOn(console, 'error').mockImplementation(() => undefined);
});

/**
 * The capitals show that the ending is compared without regard to case.
 */
const INVOICE = 'https://back.end/papers/INV-7.PDF';
const FAILED = 'Failed to preview/download the file';

it.each<[string, () => Promise<string | undefined>, (boolean | Error)[], { isShown: boolean; opened: number; says: string[] }]>([
  ['opens', async () => INVOICE, [true], { isShown: true, opened: 1, says: [] }],
  ['opens at the third try', async () => INVOICE, [false, false, true], { isShown: true, opened: 3, says: [] }],
  ['can not be had', async () => INVOICE, [false, false, false], { isShown: false, opened: 3, says: [FAILED] }],
  [
    'finds nothing that shows it',
    async () => INVOICE,
    [new Error('No app')],
    { isShown: false, opened: 1, says: ['You may not have a proper app for viewing this content'] },
  ],
  ['is no paper', async () => 'https://back.end/INV-7.exe', [], { isShown: false, opened: 0, says: ['Unsupported File Format'] }],
  ['does not exist', async () => undefined, [], { isShown: false, opened: 0, says: ['Failed to download the file'] }],
  ['is not told of', () => Promise.reject(new Error('500')), [], { isShown: false, opened: 0, says: ['Failed to download the file'] }],
])('an invoice that %s', async (_what, getAddress, answers, expected) => {
  // Drops the calls and the queued answers of the row before, which would spoil the count.
  const open = vi.spyOn(documents, 'open').mockReset();
  for (const answer of answers) open.mockImplementationOnce(async () => (answer instanceof Error ? Promise.reject(answer) : answer));
  const isShown = await openInvoice(getAddress);
  // An answer of false is tried again, up to three times; an error ends it at the first.
  expect({ isShown, opened: open.mock.calls.length, says: told }).toEqual(expected);
});
