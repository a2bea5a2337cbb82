/*
 * Tries versions just below and at the bounds; 24.10.0 passes only when parts compare as numbers,
 * not as text.
 */
import { expect, it } from 'vitest';
import { suitsNode } from './suitsNode.mjs';

it.each([
  ['18.20.0', false],
  ['20.19.3', false],
  ['20.19.4', true],
  ['21.9.9', false],
  ['22.12.9', false],
  ['22.13.0', true],
  ['24.2.9', false],
  ['24.10.0', true],
  ['26.0.0', true],
])('Node %s: %s', (version, suits) => {
  expect(suitsNode('^20.19.4 || ^22.13.0 || >=24.3.0', version)).toBe(suits);
});
