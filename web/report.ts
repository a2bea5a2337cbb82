const PAUSE = 60000;
const told = new Map<string, number>();

/** Tells whoever runs the server what goes wrong: each thing once a minute, however many visitors meet it. */
export function report(what: string, error: unknown) {
  const now = Date.now();
  if (now - (told.get(what) ?? -Infinity) < PAUSE) return;
  told.set(what, now);
  console.error(what, error instanceof Error ? error.message : error);
}
