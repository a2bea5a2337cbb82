/** Under this address the page server has the texts of the customer's own pages, which a browser's page comes without. */
export const PAGE_TEXTS = '/page-texts/';

const PATIENCE = 20000;

/** Nothing when there is no such text; it fails when it could not be asked for. */
export async function fetchPageText(key: string): Promise<string | null> {
  const reply = await fetch(PAGE_TEXTS + encodeURIComponent(key), { signal: AbortSignal.timeout(PATIENCE) });
  if (reply.status === 404) return null;
  if (!reply.ok) throw new Error(`The text of "${key}" was answered with HTTP ${reply.status}.`);
  return reply.text();
}
