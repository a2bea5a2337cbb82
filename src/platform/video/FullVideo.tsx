import { useEventListener } from 'expo';
import { useVideoPlayer, VideoView, type VideoSource } from 'expo-video';
import { useEffect } from 'react';
import { inBrowser } from '../target';
import { overParent } from './overParent';

interface Props {
  source: VideoSource;
  onEnd(): void;
  onError(error: unknown): void;
}

/** Plays a video once, with sound, over the whole of its parent. */
export function FullVideo({ source, onEnd, onError }: Props) {
  const player = useVideoPlayer(source, (created) => {
    created.loop = false;
    // A browser plays no sound before somebody has touched the page, and then not the picture either.
    created.muted = inBrowser && !navigator.userActivation?.hasBeenActive;
  });
  // A browser's player can only play what is in the page already.
  useEffect(() => player.play(), [player]);
  useEventListener(player, 'playToEnd', onEnd);
  useEventListener(player, 'statusChange', ({ status, error }) => {
    if (status === 'error') onError(error);
  });
  return (
    // The library's own types disagree with each other in a browser.
    <VideoView player={player as never} style={overParent} contentFit="cover" nativeControls={false} />
  );
}
