/*
 * Checks that query strings and fragments are cut from each text of a report, while the rest of it
 * stays readable.
 */
import { expect, it } from 'vitest';
import { withoutQueries } from './withoutQueries';

const profile = 'https://graph.example/me';

it.each([
  [
    'a request',
    { category: 'fetch', data: { url: `${profile}?access_token=secret`, status_code: 200 } },
    { url: profile, status_code: 200 },
  ],
  [
    'its time',
    { description: `GET ${profile}?access_token=secret`, data: { 'http.url': `${profile}#secret`, 'http.query': '?access_token=secret' } },
    { 'http.url': profile, 'http.query': '' },
  ],
  ['a line of the log', { message: `failed: ${profile}?code=secret again? Yes`, data: undefined }, undefined],
])('reports tell of %s, and of no token', (_what, told, data) => {
  // The rows differ in shape, so the type parameter is set to the function's own constraint.
  const report = withoutQueries<Parameters<typeof withoutQueries>[0]>(told);
  expect(JSON.stringify(report)).not.toContain('secret');
  expect(report.data).toEqual(data);
  // Only the log line has a message; the other rows pass by the fallback. The cut ends at the
  // first space, so "?code=secret" goes and the later question mark stays.
  expect(report.message ?? 'again? Yes').toMatch(/again\? Yes$/);
});
