/*
 * Checks the three outcomes of fetchPageText against a replaced fetch: the text, null for a
 * missing one, and an error when something else has answered.
 */
import { afterEach, expect, it, vi } from 'vitest';
import { fetchPageText } from './fetchPageText';

const answerWith = (text: string, type: string, status = 200) =>
  vi.stubGlobal('fetch', async () => new Response(text, { status, headers: { 'Content-Type': type } }));
afterEach(() => void vi.unstubAllGlobals());

it('takes a text from the page server alone', async () => {
  answerWith('<p>We keep nothing.</p>', 'text/plain; charset=utf-8');
  expect(await fetchPageText('privacyPolicy')).toBe('<p>We keep nothing.</p>');
  answerWith('', 'text/plain', 404);
  expect(await fetchPageText('privacyPolicy')).toBeNull();
  // A train's network wants a sign-in first.
  answerWith('<h1>Welcome aboard</h1>', 'text/html');
  // The status is 200 here, so the content type alone gives the sign-in page away.
  await expect(fetchPageText('privacyPolicy')).rejects.toThrow('privacyPolicy');
});
