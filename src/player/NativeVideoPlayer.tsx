/*
 * Ties the platform's Video to useSound: its playing state is passed on, and a call to stop pauses
 * it through the ref, or does nothing while no film is mounted.
 */
import { useRef } from 'react';
import { Video } from '../platform/video';
import type { VideoHandle } from '../platform/video/contract';
import { useSound } from '../playback/useSound';

/** Plays a file in the device's own player. */
export default function NativeVideoPlayer({ uri }: { uri: string }) {
  const film = useRef<VideoHandle>(null);
  const tellSound = useSound(() => film.current?.pause());
  return <Video ref={film} source={uri} controls onPlaying={tellSound} />;
}
