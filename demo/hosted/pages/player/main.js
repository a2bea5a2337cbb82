// The hosted player: the app shows it in a web view or a frame and talks to it with window messages.
import { wishes } from './address.js';
import { showControls } from './controls.js';
import { openFilm } from './film.js';

const media = JSON.parse(document.querySelector('#media').textContent);
const video = document.querySelector('video');
const told = { query: wishes.text };
const tell = (message) => window.parent.postMessage(message, '*');

const film = openFilm(video, {
  source: wishes.source ?? media.source,
  duration: wishes.duration || media.duration,
  startTime: media.live ? 0 : wishes.startTime,
});

function mute(isMuted) {
  video.muted = isMuted;
  if (!isMuted) document.querySelector('.sound').hidden = true;
  tell(isMuted ? { mute: true } : { unmute: true });
}

/** What the app's scripts call. They may replace single functions. */
window.player = {
  on: (event, listener) => (event === 'fullscreenchange' ? document.addEventListener(event, listener) : film.on(event, listener)),
  play: () => film.play(),
  pause: () => film.pause(),
  currentTime: film.now,
  duration: film.length,
  isFullscreen: () => Boolean(document.fullscreenElement),
  muted: (isMuted) => (isMuted === undefined ? video.muted : mute(Boolean(isMuted))),
  requestFullscreen: () => (document.fullscreenElement ? document.exitFullscreen() : document.documentElement.requestFullscreen?.()),
  dispose: () => film.close(),
};

/** For tests: reaches any moment of a film and says anything to the app. */
window.demo = { seek: (seconds) => film.seek(seconds), finish: film.finish, send: tell };

const controls = showControls({ film, video, media, wishes, tell, mute });

// --- Where the viewer is -----------------------------------------------------------------------------

let reported = -1;
function report(ended = false) {
  const at = ended ? film.length() : film.now();
  if (!ended && (media.live || Math.floor(at) === reported)) return;
  reported = Math.floor(at);
  tell({ currentTime: at, duration: film.length(), ...(ended && { ended }) });
}
film.on('timeupdate', () => report());
film.on('ended', () => report(true));

// --- What the app says -------------------------------------------------------------------------------

const remember = (words) => {
  Object.assign(told, words);
  document.querySelector('#told').textContent = JSON.stringify(told, null, 2);
};
remember({});

/** Without a touch a browser lets only silent films start. */
async function begin() {
  if (film.isPaused()) controls.wait(true);
  if (await film.play()) return;
  video.muted = true;
  controls.offerSound();
  await film.play();
}

function pause() {
  controls.wait(false);
  film.pause();
}

const commands = { play: begin, pause, unmute: () => mute(false) };

// In a phone's web view this page also hears itself, so it takes only what it never says.
addEventListener('message', ({ data, source }) => {
  if (source !== window.parent && source !== window) return;
  if (typeof data === 'string' && commands[data]) {
    commands[data]();
    remember({ command: data });
  }
  if (!data || typeof data !== 'object') return;
  const known = ['userId', 'videoId', 'videoAppId', 'qr', 'setVolume'].filter((key) => data[key] !== undefined);
  if (!known.length) return;
  remember(Object.fromEntries(known.map((key) => [key, data[key]])));
  if (data.setVolume !== undefined) video.volume = Math.max(0, Math.min(1, Number(data.setVolume) || 0));
  if (data.qr) controls.mark(data.qr, () => told.userId);
});

// --- Beginning ---------------------------------------------------------------------------------------

tell({ loaded: { videoId: media.videoId, appId: media.appId } });
// The keys should work before the first press on the picture. A silent film in a row leaves them to its page.
if (wishes.muted) video.muted = true;
else window.focus();
if (wishes.autoplay) await begin();
