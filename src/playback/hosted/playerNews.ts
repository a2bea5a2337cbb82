/** What a hosted player page, or the script that the app runs in it, has told. One message may carry several of these. */
export interface PlayerNews {
  /** The app's script runs in the page: it does by itself what the app would else do from outside. */
  isBridge?: boolean;
  isPlaying?: boolean;
  isMuted?: boolean;
  /** Seconds, with fractions. */
  currentTime?: number;
  duration?: number;
  ended?: boolean;
  /** The film's address is good no longer, and the viewer wants to go on. */
  isRefused?: boolean;
  /** The viewer leaves: by the page's back button, by its full-screen button. */
  back?: boolean;
  exitPlayer?: boolean;
  /** The viewer wants the film to fill the screen, or no longer. */
  fullScreen?: boolean;
  enterPIP?: boolean;
  /** Levels, 0 to 1, that a finger on the picture has set. */
  brightness?: number;
  volume?: number;
  /** The page counts a view, and wants to hear the ids of its film by the names that it takes. */
  asksIds?: { videoId: unknown; videoAppId: unknown };
}

const toNumber = (value: unknown) => {
  const number = typeof value === 'string' && value ? Number(value) : value;
  return typeof number === 'number' && Number.isFinite(number) ? number : undefined;
};

/**
 * The page is from elsewhere, and its window hears much that isn't meant for the app, what the app itself has said among
 * it: only what is known counts, and a field that isn't what it should be is left out.
 */
export function readPlayerNews(said: unknown): PlayerNews {
  if (typeof said !== 'object' || said === null || Array.isArray(said)) return {};
  const told = said as Record<string, unknown>;
  const ids = typeof told.loaded === 'object' ? (told.loaded as Record<string, unknown> | null) : null;
  return {
    isBridge: told.key === 'value' || undefined,
    isPlaying: told.play ? true : told.pause ? false : undefined,
    isMuted: 'mute' in told || 'unmute' in told ? Boolean(told.mute) : undefined,
    currentTime: toNumber(told.currentTime),
    duration: toNumber(told.duration),
    ended: Boolean(told.ended) || undefined,
    isRefused: Boolean(told.refused) || undefined,
    back: Boolean(told.back || told.backButtonClick) || undefined,
    exitPlayer: Boolean(told.exitPlayer) || undefined,
    fullScreen: told.fullscreen === undefined ? undefined : Boolean(told.fullscreen),
    enterPIP: Boolean(told.enterPIP || told.cpip) || undefined,
    // The name is spelt so by the page.
    brightness: toNumber(told.currentBrightnes),
    volume: toNumber(told.currentVolume),
    asksIds: ids ? { videoId: ids.videoId ?? 'SKIP', videoAppId: ids.appId } : undefined,
  };
}
