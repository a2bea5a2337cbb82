import type { VideoFailure } from '../video/contract';

/** What is heard, with what the lock screen and the notification say about it. */
export interface AudioTrack {
  /** A file, or an HLS stream of the type "hls". */
  url?: string;
  type?: 'hls';
  title: string;
  artist: string;
  album: string;
  genre?: string;
  artwork?: string;
  /** Seconds. */
  duration: number;
}

export type AudioFailure = VideoFailure;

/** What the player tells. Headsets, the lock screen, phone calls and other apps also start and pause it. */
export interface AudioNews {
  onPlaying(isPlaying: boolean): void;
  /** It stands still because the rest has not come yet. */
  onWaiting(isWaiting: boolean): void;
  /** Seconds, several times each of them. The length is 0 while it is unknown, and for what is live. */
  onMoment(position: number, duration: number): void;
  onEnd(): void;
  onFailure(failure: AudioFailure): void;
}

/**
 * The device's one player for sound without a picture. It holds one track, goes on with the screen locked and the app
 * in the background, and offers the system play and pause.
 */
export interface AudioPlayer {
  listen(news: AudioNews): void;
  /** Takes the track in place of the one before, and plays it from there on. */
  playTrack(track: AudioTrack, position: number, rate: number): void;
  play(): void;
  pause(): void;
  seekTo(position: number): void;
  setRate(rate: number): void;
  /** Told within a person's press: a browser then lets the next track sound, although it may come later. */
  expectTrack(): void;
  /** Holds nothing any more. */
  reset(): void;
}
