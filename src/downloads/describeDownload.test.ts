import { expect, test } from 'vitest';
import { lengthText, statusText } from './describeDownload';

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
