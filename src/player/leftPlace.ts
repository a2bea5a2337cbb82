import type { PlayerNews } from '../playback/hosted/playerNews';

export interface Place {
  currentTime: number;
  duration: number;
  /** The page stood at the very end. */
  isEnded: boolean;
}

/** So close to either end, a title counts as not begun or as finished. */
const MARGIN = 30;

/** The place after another report; one without a position, or from before the first picture, changes nothing. */
export function followPlace(place: Place | undefined, { currentTime, duration = 0 }: PlayerNews): Place | undefined {
  if (!currentTime) return place;
  return { currentTime, duration, isEnded: Boolean(place?.isEnded) || currentTime === duration };
}

/** What becomes of a title in the viewer's list when the player closes at this place. */
export function onLeaving(place: Place | undefined): 'keep' | 'remove' | 'leave' {
  if (!place) return 'leave';
  const { currentTime, duration, isEnded } = place;
  const isOver = duration > 0 && duration - currentTime <= MARGIN;
  if (isOver || (currentTime <= MARGIN && isEnded)) return 'remove';
  return currentTime > MARGIN ? 'keep' : 'leave';
}
