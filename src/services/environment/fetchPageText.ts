/** Under this address the page server has the texts of the customer's own pages, which a browser's page comes without. */
export const PAGE_TEXTS = '/page-texts/';

const PATIENCE = 20000;

/** Nothing when there is no such text; it fails when it could not be asked for. */
export async function fetchPageText(key: string): Promise<string | null> {
  const reply = await fetch(PAGE_TEXTS + encodeURIComponent(key), { signal: AbortSignal.timeout(PATIENCE) });
  if (reply.status === 404) return null;
  if (!reply.ok) throw new Error(`The text of "${key}" was answered with HTTP ${reply.status}.`);
  // In a café or a train the network may answer in the server's place, with a page to sign in on.
  if (!reply.headers.get('Content-Type')?.startsWith('text/plain')) throw new Error(`Not the server has answered for "${key}".`);
  return reply.text();
}
