const toSeconds = (value: unknown) => (typeof value === 'number' && Number.isFinite(value) ? value : undefined);

/** What the hosted player page, or the bridge in it, has told. */
export interface PlayerNews {
  /** The bridge runs: it does by itself what the app would else do from outside. */
  isBridge?: boolean;
  isPlaying?: boolean;
  /** Seconds, with fractions. */
  currentTime?: number;
  duration?: number;
  /** The viewer wants the film to fill the screen, or no longer. */
  fullScreen?: boolean;
  /** The page wants to hear the ids of its film again, by the names that it takes. */
  asksIds?: { videoId: unknown; videoAppId: unknown };
}

/** The page is from elsewhere, and its window hears much that isn't meant for the app: only what is known counts. */
export function readPlayerNews(said: unknown): PlayerNews {
  if (typeof said !== 'object' || said === null) return {};
  const { key, play, pause, fullscreen, currentTime, duration, loaded } = said as Record<string, unknown>;
  const ids = typeof loaded === 'object' ? (loaded as Record<string, unknown> | null) : null;
  return {
    isBridge: key === 'value' || undefined,
    isPlaying: play ? true : pause ? false : undefined,
    currentTime: toSeconds(currentTime),
    duration: toSeconds(duration),
    fullScreen: fullscreen === undefined ? undefined : Boolean(fullscreen),
    asksIds: ids ? { videoId: ids.videoId, videoAppId: ids.appId } : undefined,
  };
}
