/*
 * Lists what becomes of an address: kept as it is, completed with https, or refused as undefined.
 */
import { expect, it } from 'vitest';
import { outsideAddress } from './outsideAddress';

// In "example.com:8080" a digit follows the colon, so that is a port and https goes in front;
// "tel:" is exempt from this. The line break in "java\nscript:" is dropped before schemes are
// compared.
it.each([
  ['https://shop.example/a?b=1', 'https://shop.example/a?b=1'],
  ['www.example.com/offer', 'https://www.example.com/offer'],
  ['//example.com/offer', 'https://example.com/offer'],
  ['example.com:8080/offer', 'https://example.com:8080/offer'],
  ['mailto:help@example.com', 'mailto:help@example.com'],
  ['tel:0301234', 'tel:0301234'],
  ['market://details?id=app', 'market://details?id=app'],
  ['javascript:alert(1)', undefined],
  [' java\nscript:alert(1)', undefined],
  ['\u0001JavaScript:alert(1)', undefined],
  ['data:text/html,<script>alert(1)</script>', undefined],
  ['', undefined],
  [undefined, undefined],
])('%j opens as %j', (given, expected) => {
  expect(outsideAddress(given)).toBe(expected);
});
