/*
 * Tries plain words, the gateway's JSON, JSON without a description, broken JSON and no text; only
 * the first two give a reason.
 */
import { expect, it } from 'vitest';
import { reasonOf } from './reasonOf';

it.each([
  ['Your bank said no', 'Your bank said no'],
  ['{"error":{"code":"BAD_REQUEST_ERROR","description":"Your bank said no"}}', 'Your bank said no'],
  ['{"error":{"code":"BAD_REQUEST_ERROR","description":null}}', undefined],
  ['{"error":', undefined],
  [undefined, undefined],
])('%s is told as %s', (description, reason) => {
  expect(reasonOf(description)).toBe(reason);
});
