import { expect, it } from 'vitest';
import { hostEnvironment } from './hostEnvironment';

// A customer's own app would else show its viewers what is only being tried out.
it.each([
  ['localhost', 'development'],
  ['films.dev.example.com', 'development'],
  ['films.qa.example.com', 'qa'],
  ['films.stag.example.com', 'staging'],
  ['films.feature.example.com', 'feature'],
  ['devotion.example', 'production'],
])('%s belongs to %s', (host, expected) => {
  expect(hostEnvironment(host)).toBe(expected);
});
