import { pause } from './pause';
import { PlatformUtility } from './PlatformUtility';

/** A window that was taken away together with its owner doesn't tell when it has gone. By then it has. */
const LONGEST = 700;

/** Whoever has closed a window this moment hasn't drawn it yet. */
const DRAWN = 100;

const leaving = new Set<Promise<void>>();

/** Tells that a window has begun to close. Returns what to call once it has gone. */
export function windowLeaves(): () => void {
  let end = () => {};
  const gone = new Promise<void>((resolve) => (end = resolve)).then(() => void leaving.delete(gone));
  leaving.add(gone);
  setTimeout(end, LONGEST);
  return end;
}

/** For one window after another: resolves when none is on its way out. */
export async function windowsGone(): Promise<void> {
  while (leaving.size) await Promise.all(leaving);
}

/**
 * Before the system opens something of its own over the app. An iPhone takes nothing new while a window is still closing: it
 * would never show, or lie over the app for good.
 */
export async function roomForSystem(): Promise<void> {
  if (!PlatformUtility.isIOS()) return;
  await pause(DRAWN);
  await windowsGone();
}
