import { createSource } from '../base/createSource';
import { eventBus } from '../base/eventBus';
import { DataContext } from '../core/context/DataContext';
import { loadDetails } from '../core/data/contentDetails';
import { usePicked } from '../core/hooks/usePicked';
import { getContentId } from '../core/utilities/contentKey';
import { ContentUtility } from '../core/utilities/ContentUtility';
import { audioPlayer as device } from '../platform/audioPlayer';
import type { AudioFailure } from '../platform/audioPlayer/contract';
import { sound } from '../playback/sound';
import { RouteNames } from '../routes/RouteNames';
import type { ContentRecord } from '../services/records';
import { createTrack } from './createTrack';
import { currentOf, queueOf, step, withShuffle, type Queue } from './queue';
import { whenReachable } from './whenReachable';

/** A track of a page's list. */
export interface AudioItem extends ContentRecord {
  /** The key under which its page opens, with the list around it. */
  shareId: string;
  isContentPaid?: boolean;
}

/** The list that a track is pressed in. */
export interface AudioCollection {
  /** The key of the page. */
  id: string;
  content: readonly AudioItem[];
  isAlbum: boolean;
  /** An album that the viewer has to buy first. */
  isPaidAlbum: boolean;
}

export interface AudioPlayerState {
  /** What plays, or is about to. */
  current?: AudioItem;
  isLive: boolean;
  paused: boolean;
  /** It stands still because something has not come yet. */
  isWaiting: boolean;
  failure?: AudioFailure;
  repeat: 'all' | 'one';
  shuffle: boolean;
  speed: number;
  /** The full view is open. */
  nowPlaying: boolean;
  /** The key of something that was to play and has to be bought first: the audio page offers it. */
  locked?: string;
}

const SILENT: AudioPlayerState = {
  isLive: false,
  paused: false,
  isWaiting: false,
  repeat: 'all',
  shuffle: false,
  speed: 1,
  nowPlaying: false,
};

/** Music goes on while the viewer looks around on these, and while there is no connection. A channel's page is its home. */
const ROUTES_WITH_MUSIC: readonly string[] = [
  RouteNames.PODCAST_PLAYER,
  RouteNames.PODCAST,
  RouteNames.HOME,
  RouteNames.APP,
  RouteNames.CHANNEL,
  RouteNames.MORE_PLAYLIST,
  RouteNames.NO_INTERNET,
];

const MAX_SPEED = 4;
/** Seconds that are played again after a failure in the middle of a track. */
const A_LITTLE = 5;
/** What a browser can't tell from a lost connection may be the end of a live stream. */
const TRIES = 3;
/** Milliseconds in which the player may still tell the place from which it was moved away. */
const SETTLING = 400;

const state = createSource(SILENT);
/** Where the track stands, in seconds. It moves several times a second, so it has readers of its own. */
export const place = createSource({ position: 0, duration: 0 });

let collection: AudioCollection | undefined;
let queue: Queue<AudioItem> | undefined;
/** Counts the starts. One that had to wait plays nothing after a newer one, or after a reset. */
let starts = 0;
/** The device holds the current track. */
let isLoaded = false;
/** It has been heard. Players tell an end twice, and the second time it would end the next track. */
let isHeard = false;
let settledAt = 0;
/** The place in the track where it failed last. */
let failedAt = NaN;
/** An album whose addresses came with it and have run out since: each track's own is asked for. */
let outdated: AudioCollection | undefined;
/** How often a live stream has failed since it was heard. One that never was is not worth another try. */
let misses = TRIES;
let endRetries = () => {};
let endRouteNews = () => {};

const currentRoute = () => DataContext.get().navigationRef.current?.getCurrentRoute();

function change(next: Partial<AudioPlayerState>) {
  state.set({ ...state.get(), ...next });
  const { current, paused } = state.get();
  const { selectTrack, setIsPlaying } = DataContext.get();
  selectTrack(current);
  setIsPlaying(Boolean(current) && !paused);
}

/** The page that shows the list follows its tracks, so that its address is the one that plays. */
function showOnPage({ shareId }: AudioItem) {
  const route = currentRoute();
  const shown = (route?.params as { id?: string } | undefined)?.id;
  const isOfList = shown === collection?.id || collection?.content.some((track) => track.shareId === shown);
  if (route?.name !== RouteNames.PODCAST_PLAYER || !isOfList || shown === shareId) return;
  DataContext.get().navigationRef.current?.setParams({ id: shareId } as never);
}

/** An album is sold as a whole, and its page has told whether it was. Other tracks are asked for one by one. */
async function withAccess(track: AudioItem): Promise<AudioItem> {
  const sold = collection?.isAlbum ? { playable: !collection.isPaidAlbum } : undefined;
  if (sold && collection !== outdated) return { ...track, ...sold };
  const { content } = (await loadDetails(getContentId(track._id, 'video', track._id))) ?? {};
  // Addresses expire, and a list may have been open for long.
  const webhookResponse = content?.webhookResponse ?? track.webhookResponse;
  return { ...track, webhookResponse, playable: content?.playable, isLive: content?.isLive, ...sold };
}

/** A live stream that was on the air a moment ago is waited for. */
function mayComeBack(reason: AudioFailure): boolean {
  if (!state.get().isLive) return false;
  if (isHeard) misses = 0;
  return isHeard || (reason === 'unplayable' && misses++ < TRIES);
}

function fail(reason: AudioFailure) {
  const failure = mayComeBack(reason) ? 'unreachable' : reason;
  const { position, duration } = place.get();
  isLoaded = false;
  if (reason === 'refused' && collection?.isAlbum && collection !== outdated) {
    outdated = collection;
    return void start();
  }
  // A track is tried a little before the place. When it fails there again, the place itself is at fault.
  if (failure !== 'unreachable' && isHeard && !(Math.abs(position - failedAt) <= A_LITTLE)) {
    failedAt = position;
    place.set({ duration, position: Math.max(position - A_LITTLE, 0) });
    return void start();
  }
  change({ failure, isWaiting: false });
  if (failure === 'unreachable') endRetries = whenReachable(() => !state.get().paused && void start());
}

/** Plays the current track of the queue from its place. */
async function start(): Promise<void> {
  const track = queue && currentOf(queue);
  if (!track) return;
  const own = ++starts;
  // Only what still sounds is stopped. After a pause, a phone with a locked screen would not let the next track begin.
  if (isLoaded) device.pause();
  isLoaded = false;
  isHeard = false;
  endRetries();
  sound.begin(player);
  change({ current: track, isWaiting: true, failure: undefined, locked: undefined });
  showOnPage(track);
  try {
    const told = await withAccess(track);
    if (own !== starts) return;
    if (!told.playable) return offer(track);
    change({ isLive: Boolean(told.isLive) });
    // Its newest moment is its only beginning.
    if (told.isLive) place.set({ position: 0, duration: 0 });
    if (state.get().paused) return change({ isWaiting: false });
    const source = createTrack(told, DataContext.get().configuration?.videoAppId);
    if (!source.url) return fail('unplayable');
    isLoaded = true;
    device.playTrack(source, place.get().position, state.get().speed);
  } catch (error) {
    console.error('error while starting a track: ', error);
    if (own === starts) fail('unreachable');
  }
}

const startAtBeginning = () => {
  const track = queue && currentOf(queue);
  failedAt = NaN;
  misses = TRIES;
  place.set({ position: 0, duration: track?.videoMetadata?.duration ?? 0 });
  change({ paused: false });
  return start();
};

/** Leads to the purchase, which is made on an audio page. */
function offer(track: AudioItem) {
  const isOnPage = currentRoute()?.name === RouteNames.PODCAST_PLAYER;
  const locked = isOnPage && collection?.isAlbum ? track.shareId : getContentId(track._id, 'video', track._id);
  AudioPlayer.reset();
  change({ locked });
  if (!isOnPage) openPage(track);
}

function openPage(track: AudioItem) {
  const params = { id: track.shareId, title: ContentUtility.getContentUrlTitle(track) };
  DataContext.get().navigationRef.current?.navigate(RouteNames.PODCAST_PLAYER, params);
}

function move(by: number) {
  if (!queue) return;
  queue = step(queue, by);
  void startAtBeginning();
}

function seek(seconds: number) {
  const { duration } = place.get();
  const position = Math.max(seconds, 0);
  settledAt = Date.now() + SETTLING;
  place.set({ duration, position: duration ? Math.min(position, duration) : position });
  if (isLoaded) device.seekTo(position);
}

/** The app's one player for music and podcasts. It lives outside React and plays on while screens come and go. */
export const AudioPlayer = {
  get: state.get,
  subscribe: state.subscribe,

  /** A press on a track of a page. Its list follows; the order stays random if it was. */
  playIndex(from: AudioCollection, index: number) {
    const { shuffle } = state.get();
    const next = queueOf(from.content, index, shuffle);
    if (!currentOf(next)) return console.warn('No track found at index: ', index, from.content);
    device.expectTrack();
    collection = from;
    queue = next;
    endRouteNews();
    endRouteNews =
      DataContext.get().navigationRef.current?.addListener('state', () => {
        const route = currentRoute();
        if (route && !ROUTES_WITH_MUSIC.includes(route.name)) AudioPlayer.reset();
      }) ?? endRouteNews;
    change({ ...SILENT, shuffle, nowPlaying: state.get().nowPlaying });
    void startAtBeginning();
  },

  setPaused(paused: boolean) {
    const { current, isWaiting } = state.get();
    if (!current) return;
    change({ paused });
    if (paused) device.pause();
    else if (isLoaded) device.play();
    else if (!isWaiting) void start();
  },

  next: () => move(1),
  previous: () => move(-1),

  seek,
  forward15: () => seek(place.get().position + 15),
  rewind15: () => seek(place.get().position - 15),

  speed() {
    const next = state.get().speed + 0.5;
    const speed = next > MAX_SPEED ? 1 : next;
    device.setRate(speed);
    change({ speed });
  },
  toggleRepeat: () => change({ repeat: state.get().repeat === 'one' ? 'all' : 'one' }),
  shuffle() {
    const shuffle = !state.get().shuffle;
    if (queue) queue = withShuffle(queue, shuffle);
    change({ shuffle });
  },

  closeNowPlaying: () => state.get().nowPlaying && change({ nowPlaying: false }),
  /** Opens the page of what plays; there, the full view, where the bar doesn't have everything already. */
  openCurrentPlaying(hasFullView: boolean) {
    const { current } = state.get();
    if (!current) return;
    if (currentRoute()?.name === RouteNames.PODCAST_PLAYER && hasFullView) change({ nowPlaying: true });
    else openPage(current);
  },

  /** The page has taken it over to offer what is locked. */
  takeLocked: () => change({ locked: undefined }),

  /** Silence, and nothing that follows. */
  reset() {
    starts += 1;
    isLoaded = false;
    queue = undefined;
    collection = undefined;
    endRetries();
    endRouteNews();
    if (!state.get().current) return;
    device.reset();
    sound.end(player);
    change({ ...SILENT, current: undefined, failure: undefined, locked: undefined });
  },
};

/** Something else begins to sound: the music waits where it is. */
const player = { stop: () => AudioPlayer.setPaused(true) };

// What the device tells changes what is shown, and commands nothing.
device.listen({
  onPlaying(isPlaying) {
    if (!isLoaded) return;
    if (isPlaying) sound.begin(player);
    change({ paused: !isPlaying });
  },
  onWaiting: (isWaiting) => isLoaded && change({ isWaiting }),
  onMoment(position, duration) {
    if (!isLoaded) return;
    isHeard ||= position > 0;
    const known = place.get();
    place.set({ duration: duration || known.duration, position: Date.now() < settledAt ? known.position : position });
  },
  onEnd() {
    if (!isLoaded || !isHeard) return;
    isLoaded = false;
    if (state.get().repeat === 'one') void startAtBeginning();
    else move(1);
  },
  onFailure: (failure) => isLoaded && fail(failure),
});

eventBus.on('LOGOUT', () => AudioPlayer.reset());

export const useAudioPlayer = <Picked>(pick: (state: AudioPlayerState) => Picked): Picked => usePicked(AudioPlayer, pick);

/** What the player does with this track; "other" while it holds another one, or none. */
export const useTrackState = ({ _id }: AudioItem) =>
  // One that has failed is begun again by the next press.
  useAudioPlayer(({ current, paused, failure }) => (current?._id !== _id ? 'other' : paused || failure ? 'paused' : 'playing'));
