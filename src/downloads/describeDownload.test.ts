import { expect, test } from 'vitest';
import { lengthText } from './describeDownload';

test.each([
  [3725, '1hr 2min 5sec'],
  [3600, '1hr'],
  [59.9, '59sec'],
  [0, ''],
  [undefined, ''],
])('%s seconds are "%s"', (seconds, text) => {
  expect(lengthText(seconds)).toBe(text);
});
