import { requireOptionalNativeModule } from 'expo';
import { createVideoPlayer, type VideoPlayer } from 'expo-video';
import { alarm } from '../../base/alarm';
import { applyRate } from '../video/applyRate';
import { failureOf } from '../video/failureOf';
import type { AudioNews, AudioPlayer } from './contract';

/** An iPhone opens the app by itself from what it shows of a player, and has no such module. */
const notification = requireOptionalNativeModule<{ leadToApp(): Promise<void> }>('PlaybackNotification');

let news: AudioNews | undefined;
let player: VideoPlayer | undefined;
let wantedRate = 1;
/** The system is handed one track after the other; only the last one that was asked for plays. */
let loads = 0;
/** The one that it has taken. Until then it goes on telling the place of the track before. */
let taken = 0;

function create(): VideoPlayer {
  const created = createVideoPlayer(null);
  created.staysActiveInBackground = true;
  created.audioMixingMode = 'doNotMix';
  created.preservesPitch = true;
  // There is nothing to see, but it would light every film's screen.
  created.keepScreenOnWhilePlaying = false;
  created.timeUpdateEventInterval = 0.5;
  created.addListener('playingChange', ({ isPlaying }) => {
    if (created !== player) return;
    // It also tells "not playing" while it waits for the rest.
    if (isPlaying || created.status !== 'loading') news?.onPlaying(isPlaying);
    if (isPlaying) applyRate(created, wantedRate);
  });
  created.addListener('statusChange', ({ status, error }) => {
    if (created !== player) return;
    news?.onWaiting(status === 'loading');
    if (status === 'error') news?.onFailure(failureOf(error?.message));
  });
  created.addListener('timeUpdate', ({ currentTime }) => {
    if (created !== player || taken !== loads) return;
    alarm.ringDue();
    // Android's player posts it anew whenever something changes, and does not tell.
    void notification?.leadToApp();
    news?.onMoment(currentTime, created.duration || 0);
  });
  created.addListener('playToEnd', () => created === player && news?.onEnd());
  return created;
}

/** Plays what video players play, up to 4 times as fast; players made for sound alone stop at twice the speed. */
export const audioPlayer = {
  listen: (listener) => void (news = listener),
  async playTrack({ url, type, title, artist, artwork }, position, rate) {
    player ??= create();
    const own = ++loads;
    wantedRate = rate;
    try {
      await player.replaceAsync({ uri: url, contentType: type ?? 'auto', metadata: { title, artist, artwork } });
      if (own !== loads) return;
      taken = own;
      player.showNowPlayingNotification = true;
      if (position) player.currentTime = position;
      player.play();
    } catch (error) {
      if (own === loads) news?.onFailure(failureOf((error as Error).message));
    }
  },
  play: () => player?.play(),
  pause: () => player?.pause(),
  seekTo(position) {
    if (player) player.currentTime = position;
  },
  setRate(rate) {
    wantedRate = rate;
    if (player) applyRate(player, wantedRate);
  },
  // One player serves all songs: with another, Android would clear the app's unread notifications.
  expectTrack() {},
  reset() {
    loads += 1;
    // One that was kept would have lost its place on the lock screen by the next song, and Android's service would outlive it.
    const before = player;
    player = undefined;
    before?.release();
  },
} satisfies AudioPlayer;
