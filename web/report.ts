const PAUSE = 60000;
const told = new Map<string, number>();

/**
 * Tells whoever runs the server what goes wrong, `where`, and what helps: each thing once a minute, however many visitors
 * meet it.
 */
export function report(what: string, error: unknown, where = '', remedy = '') {
  const now = Date.now();
  if (now - (told.get(what) ?? -Infinity) < PAUSE) return;
  told.set(what, now);
  const reason = error instanceof Error ? [error.message, (error.cause as Error | undefined)?.message].filter(Boolean).join(': ') : error;
  console.error(what, ...(where ? [`${where}:`] : []), reason, ...(remedy ? [`\n  ${remedy}`] : []));
}
