import type { VideoPlayer } from 'expo-video';

/** On iOS a rate makes a paused player play, so it waits until the player does: this is called again then. */
export function applyRate(player: VideoPlayer, rate: number) {
  if (player.playing && player.playbackRate !== rate) player.playbackRate = rate;
}
