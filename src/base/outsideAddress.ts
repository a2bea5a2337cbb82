/** Schemes that would run what they carry, inside the app's own page. */
const REFUSED = /^(javascript|data|vbscript|blob|file|about|view-source):/i;

/**
 * The address as it may be opened outside the app; nothing for one that may not. Customers also write
 * "www.example.com/offer".
 */
export function outsideAddress(given: string | null | undefined): string | undefined {
  // Browsers skip blanks and control characters in a scheme, so "java\nscript:" would work.
  const address = [...(given ?? '')].filter((character) => character > ' ').join('');
  if (!address || REFUSED.test(address)) return undefined;
  // Digits after a colon are a port, but for what is dialled.
  if (/^((tel|sms):|[a-z][a-z0-9+.-]*:(?!\d))/i.test(address)) return address;
  return `https://${address.replace(/^\/+/, '')}`;
}
