import { useState } from 'react';
import type { PlaylistRecord } from '../../services/records';
import { autoplayOf } from './autoplayOf';

/** What moves a hero by itself, until the viewer stops it. `pause` is for the button: nothing where nothing moves. */
export function useSlideshow(playlist: PlaylistRecord) {
  const [isPaused, setIsPaused] = useState(false);
  const delay = (playlist.content?.length ?? 0) > 1 ? autoplayOf(playlist) : 0;
  return {
    autoplay: isPaused ? 0 : delay,
    pause: delay ? { isPaused, onPress: () => setIsPaused(!isPaused) } : undefined,
  };
}
