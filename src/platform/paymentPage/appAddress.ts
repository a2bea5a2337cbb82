const PAGE = /^(https?|about|data|blob|javascript):/i;
/** Android's browsers write the app's own scheme behind the address. */
const INTENT = /^intent:(.*?)#Intent;(?:.*;)?scheme=([^;]+)/i;

/** The address under which a payment app opens, for a link that leads to one; nothing for a page. */
export function appAddress(link: string): string | undefined {
  if (PAGE.test(link)) return undefined;
  const [, path, scheme] = INTENT.exec(link) ?? [];
  return scheme ? `${scheme}:${path}` : link;
}
