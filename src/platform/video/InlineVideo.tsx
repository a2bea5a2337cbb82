import { useEventListener } from 'expo';
import { useVideoPlayer, VideoView, type VideoPlayer } from 'expo-video';
import { useEffect } from 'react';
import { overParent } from './overParent';

interface Props {
  uri: string;
  muted: boolean;
  /** The first picture has moved. */
  onStart: () => void;
}

const STARTED = 0.01;

const setSound = (player: VideoPlayer, muted: boolean) => {
  player.muted = muted;
};

/** Plays a video again and again inside its parent, without controls. */
export default function InlineVideo({ uri, muted, onStart }: Props) {
  const player = useVideoPlayer(uri, (created) => {
    created.loop = true;
    created.muted = true;
    created.timeUpdateEventInterval = 0.1;
  });
  // A browser's player can only play what is in the page already.
  useEffect(() => player.play(), [player]);
  useEffect(() => setSound(player, muted), [player, muted]);
  useEventListener(player, 'timeUpdate', ({ currentTime }) => {
    if (currentTime > STARTED) onStart();
  });
  return (
    // The library's own types disagree with each other in a browser.
    <VideoView player={player as never} style={overParent} contentFit="contain" nativeControls={false} />
  );
}
