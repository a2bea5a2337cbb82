export interface Wishes {
  /** Where to begin, in seconds. */
  startTime?: number;
  /** Only these of the page's controls. */
  show?: string;
}

/** The hosted player page of an item, as it is to open: it plays by itself. */
export function playerAddress(playerUrl: string | undefined, { startTime, show }: Wishes = {}): string | undefined {
  if (!playerUrl) return undefined;
  const keys = ['autoplay=1', startTime ? `startTime=${startTime}` : '', show ? `show=${show}&version=400` : ''];
  return playerUrl + (playerUrl.includes('?') ? '&' : '?') + keys.filter(Boolean).join('&');
}
