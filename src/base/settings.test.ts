/*
 * A leading slash gets the origin in front, here port 4000 of localhost; a full address passes
 * unchanged.
 */
import { expect, it } from 'vitest';
import { absoluteAddress } from './settings';

it('what lies on the own host is asked there, and all else where it is', () => {
  expect(absoluteAddress('/pictures/a.png')).toMatch(/^http:\/\/localhost:4000\/pictures\/a\.png$/);
  expect(absoluteAddress('https://cdn.example/a/b.png')).toBe('https://cdn.example/a/b.png');
});
