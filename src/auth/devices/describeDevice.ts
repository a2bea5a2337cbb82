/**
 * Turns a device's type, name and sign-in time into what can be shown, with a fallback for what is
 * missing or unknown.
 */
const GLYPHS: Record<string, string> = {
  browser: 'chrome',
  'android tv': 'monitor',
  androidtv: 'monitor',
  tv: 'monitor',
};

export const deviceGlyph = (type?: string) => GLYPHS[type?.toLowerCase() ?? ''] ?? 'smartphone';

/**
 * 20 characters stay whole; of 21, the first 18 remain, plus three dots.
 */
export const shortName = (name?: string | null) => (name && name.length > 20 ? `${name.slice(0, 18)}...` : (name ?? ''));

/** In the words of the viewer's own place. */
export const signInTime = (createdAt: string) => {
  const time = new Date(createdAt);
  // Otherwise an unreadable date would be shown as "Invalid Date".
  if (Number.isNaN(time.getTime())) return '';
  return time.toLocaleString(undefined, {
    year: 'numeric',
    month: 'short',
    day: 'numeric',
    hour: 'numeric',
    minute: 'numeric',
    second: 'numeric',
  });
};
