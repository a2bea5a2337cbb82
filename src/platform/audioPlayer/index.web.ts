/*
 * Plays every track through one audio element, made when first needed and then kept, so its
 * listeners are added once. While a track is loaded, unload holds the operation that ends it;
 * while it is undefined, moments, pauses and errors are not told. playTrack ends the load before,
 * begins its own, sets speed and place, offers the system its controls and then plays.
 */
import { elementFailure, loadMedia } from '../video/loadMedia';
import type { AudioNews, AudioPlayer } from './contract';

let news: AudioNews | undefined;
let element: HTMLAudioElement | undefined;
let unload: (() => void) | undefined;

function create(): HTMLAudioElement {
  const created = new Audio();
  const hear = (name: keyof HTMLMediaElementEventMap, tell: () => void) => created.addEventListener(name, tell);
  // NaN, while the length is unknown, and Infinity, for a live stream, both become 0.
  const tellMoment = () => unload && news?.onMoment(created.currentTime, Number.isFinite(created.duration) ? created.duration : 0);

  hear('play', () => news?.onPlaying(true));
  // At its end a track is also paused.
  hear('pause', () => !created.ended && unload && news?.onPlaying(false));
  hear('waiting', () => news?.onWaiting(true));
  hear('playing', () => news?.onWaiting(false));
  hear('timeupdate', tellMoment);
  hear('durationchange', tellMoment);
  hear('ended', () => news?.onEnd());
  // The event itself carries no reason, so it is read from the element.
  hear('error', () => created.error && unload && news?.onFailure(elementFailure(created.error)));
  return created;
}

/** The browser may refuse: then it stands paused, and the next press counts. */
const play = () => void element?.play().catch((error: Error) => error.name === 'NotAllowedError' && news?.onPlaying(false));

/** Media keys, headsets and the system's own controls. */
function offerControls(metadata: MediaMetadataInit | undefined) {
  // The types promise a media session, but a browser may have none.
  const session = navigator.mediaSession as MediaSession | undefined;
  if (!session) return;
  session.metadata = metadata ? new MediaMetadata(metadata) : null;
  // A handler of null takes the control away again.
  session.setActionHandler('play', metadata ? play : null);
  session.setActionHandler('pause', metadata ? () => element?.pause() : null);
}

function reset() {
  element ??= create();
  unload?.();
  // Cleared before load(), so a pause or an error that comes of the emptying is not told.
  unload = undefined;
  element.load();
  offerControls(undefined);
}

export const audioPlayer = {
  listen: (listener) => void (news = listener),
  playTrack({ url = '', title, artist, album, artwork }, position, rate) {
    element ??= create();
    unload?.();
    unload = loadMedia(element, url, (failure) => news?.onFailure(failure));
    // A browser puts the speed back to the default one when it loads a file, so a track at speed 2
    // needs both set.
    element.defaultPlaybackRate = rate;
    element.playbackRate = rate;
    if (position) element.currentTime = position;
    offerControls({ title, artist, album, artwork: artwork ? [{ src: artwork }] : [] });
    play();
  },
  play,
  pause: () => element?.pause(),
  seekTo(position) {
    if (element) element.currentTime = position;
  },
  setRate(rate) {
    // Leaves the default speed alone; the next playTrack sets both.
    if (element) element.playbackRate = rate;
  },
  expectTrack: reset,
  reset,
} satisfies AudioPlayer;
