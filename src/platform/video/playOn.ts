import type { VideoPlayer } from 'expo-video';
import type { RefObject } from 'react';
import { AppState } from 'react-native';

type Player = Pick<VideoPlayer, 'play' | 'playing' | 'status' | 'addListener'>;

/**
 * An iPhone pauses a film that runs out of what is loaded, or whose app is left, and leaves it at that. It plays on when it
 * can, if it is still to. Android's player does so by itself. Returns what ends that.
 */
export function playOn(player: Player, isWanted: RefObject<boolean>): () => void {
  /** Paused by the device's own controls, or for headphones that were pulled out. */
  let isHeld = false;
  const isSeen = () => AppState.currentState === 'active';
  const play = () => {
    if (isWanted.current && !isHeld && !player.playing && isSeen()) player.play();
  };
  const listeners = [
    player.addListener('playingChange', ({ isPlaying }) => {
      isHeld = !isPlaying && player.status === 'readyToPlay' && isSeen();
    }),
    player.addListener('statusChange', ({ status }) => {
      if (status === 'loading') isHeld = false;
      if (status === 'readyToPlay') play();
    }),
    AppState.addEventListener('change', play),
  ];
  return () => listeners.forEach((listener) => listener.remove());
}
