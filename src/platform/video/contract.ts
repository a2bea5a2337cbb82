import type { ReactNode, Ref } from 'react';

/** Why a film does not play: it can't be reached, is there no longer, may not be seen, or is nothing that this device can show. */
export type VideoFailure = 'unreachable' | 'gone' | 'refused' | 'unplayable';

/** Seconds. The length is 0 while it is unknown, and for what is live. */
export interface VideoMoment {
  position: number;
  duration: number;
  /** So far it is here already. */
  buffered: number;
}

export interface VideoHandle {
  play(): void;
  pause(): void;
  /** Goes to a place in the film. */
  seek(position: number): void;
}

/** What a phone loads ahead of a film's place. A browser decides that by itself. */
export interface VideoBuffer {
  /** Seconds that are kept in store. */
  ahead: number;
  /** Seconds that have to be here before it plays. */
  first: number;
  /** An iPhone plays as soon as that is here, at the risk that it stops again. */
  isEager?: boolean;
}

export interface VideoProps {
  ref?: Ref<VideoHandle>;
  /** A file or an HLS stream; a number is a film that comes with the app. */
  source: string | number;
  /** It plays as soon as it can, unless it is told to wait. */
  waits?: boolean;
  muted?: boolean;
  loops?: boolean;
  /** 1 is the speed that it was made for. */
  speed?: number;
  fit?: 'contain' | 'cover';
  buffer?: VideoBuffer;
  /** The device's own controls lie over it. */
  controls?: boolean;
  /** It stands in something that scrolls. */
  moves?: boolean;
  title?: string;
  /** There is a first picture to see, also of one that waits. */
  onPicture?(): void;
  onPlaying?(isPlaying: boolean): void;
  /** Nothing may sound here before somebody has touched the page: it plays without its sound. */
  onSilenced?(): void;
  /** It stands still because the rest has not come yet. */
  onWaiting?(isWaiting: boolean): void;
  /** Several times a second: what hears it must not redraw a screen. */
  onMoment?(moment: VideoMoment): void;
  onEnd?(): void;
  onFailure?(failure: VideoFailure): void;
}

/** A film. It fills its parent. */
export type VideoView = (props: VideoProps) => ReactNode;
