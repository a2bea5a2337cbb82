import { useVideoPlayer, VideoView } from 'expo-video';
import { overParent } from '../platform/video/overParent';

/** Plays a file in the phone's own player. */
export default function NativeVideoPlayer({ uri }: { uri: string }) {
  const player = useVideoPlayer(uri, (created) => created.play());
  return (
    // The library's own types disagree with each other in a browser.
    <VideoView player={player as never} style={overParent} contentFit="contain" nativeControls />
  );
}
