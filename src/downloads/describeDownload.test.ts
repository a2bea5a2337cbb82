/*
 * Checks the wording of lengths, states and facts, above all what is left out when a value is zero
 * or missing.
 */
import { expect, test } from 'vitest';
import type { ContentRecord } from '../services/records';
import { factsOf, lengthText, statusText } from './describeDownload';

// 3725 is 3600 + 120 + 5. Units that are zero are dropped, and fractions of a second are cut off,
// not rounded.
test.each([
  [3725, '1hr 2min 5sec'],
  [3600, '1hr'],
  [59.9, '59sec'],
  [0, ''],
  [undefined, ''],
])('%s seconds are "%s"', (seconds, text) => {
  expect(lengthText(seconds)).toBe(text);
});

test.each([
  ['queued', undefined, 'Download Queued 0%'],
  ['downloading', 30, 'Downloading... 30%'],
  // Interrupted, it waits like the others.
  ['downloading', undefined, 'Download Queued 0%'],
  ['downloaded', undefined, 'Download complete'],
] as const)('%s at %s per cent is "%s"', (downloadingStatus, progress, text) => {
  expect(statusText({ downloadingStatus }, progress)).toBe(text);
});

// A megabyte is a million bytes here: 4,250,000 gives 4.3, while 310.4 loses its decimal. A
// missing fact takes its separator along.
test.each([
  [2700, 310_400_000, '45min | 310 MB'],
  [undefined, 4_250_000, '4.3 MB'],
  [2700, undefined, '45min'],
])('a film of %s seconds and %s bytes is told as "%s"', (duration, fileSize, text) => {
  const video = { _id: 'a', videoMetadata: { duration } } as ContentRecord;
  expect(factsOf({ contentId: 'a', video, downloadingStatus: 'downloaded', fileSize })).toBe(text);
});
