// The hosted player: the app shows it in a web view or a frame and talks to it with window messages.

const address = location.search;
const query = new URLSearchParams(address);
/**
 * The key may be repeated and may hold lists: hide=pip,play&hide=full_screen gives three names.
 */
const hidden = new Set(query.getAll('hide').flatMap((list) => list.split(',')));
const media = JSON.parse(document.querySelector('#media').textContent);
const find = (selector) => document.querySelector(selector);
const video = find('video');
const slider = find('input');
const listeners = {};
const told = { query: address };

/** A trailer's address comes as it is, its own query included, and ends where the app's keys begin. */
function givenSource() {
  // Matches the raw address, because URLSearchParams would cut the source at its first ampersand.
  // From ?sourceUrl=/a.mp4?x=1&y=2&controls=1 it takes /a.mp4?x=1&y=2.
  const [, given] = address.match(/[?&]sourceUrl=(.*?)(?=&back_button=|&controls=|$)/) ?? [];
  if (!given) return undefined;
  // Decodes only when the scheme itself is escaped, so a plain address keeps the escapes that
  // belong to it. Anything that then starts with neither http(s):// nor a slash counts as not
  // given, and the page's own media is loaded.
  const source = /^https?%3A/i.test(given) ? decodeURIComponent(given) : given;
  return /^(https?:\/)?\//.test(source) ? source : undefined;
}

const tell = (message) => window.parent.postMessage(message, '*');

// A clip that this browser cannot play is replaced by a clock, so that positions and the end still come.
const clock = {
  runs: false,
  at: 0,
  length: Number(query.get('duration')) || media.duration || 600,
  paused: true,
};

const isPaused = () => (clock.runs ? clock.paused : video.paused);
const now = () => (clock.runs ? clock.at : video.currentTime);
/**
 * A video's duration is NaN before its metadata and Infinity for an endless stream; both fall back
 * to the page's data. 0 means unknown, so callers check for it before they divide.
 */
const length = () => (clock.runs ? clock.length : Number.isFinite(video.duration) ? video.duration : media.duration || 0);

function emit(event) {
  for (const listener of listeners[event] ?? []) listener();
}

async function play() {
  // Playing from the last tenth of a second starts over, as there would be nothing left to show.
  if (length() && now() >= length() - 0.1) seek(0);
  if (clock.runs) {
    clock.paused = false;
    // The clock has to emit this itself, since the video element fires no event for it. For a real
    // film the video's own play listener does so.
    emit('play');
    draw();
    return;
  }
  try {
    await video.play();
  } catch (failure) {
    // Only a refusal to start with sound is worth a second try without it. Other failures end here
    // quietly, as does one of a film that was already muted.
    if (failure.name !== 'NotAllowedError' || video.muted) return;
    // Without a touch a browser lets only silent films start.
    video.muted = true;
    find('.unmute').hidden = false;
    await video.play().catch(() => {});
  }
}

function pause() {
  if (!clock.runs) return video.pause();
  clock.paused = true;
  emit('pause');
  draw();
}

function seek(seconds) {
  // Keeps the target within the film; while the length is unknown, and so 0, any seek lands at the
  // start. The new position is reported at once instead of with the next second's tick.
  const target = Math.max(0, Math.min(seconds, length()));
  if (clock.runs) clock.at = target;
  else video.currentTime = target;
  draw();
  report();
}

function mute(isMuted) {
  video.muted = isMuted;
  if (!isMuted) find('.unmute').hidden = true;
  tell(isMuted ? { mute: true } : { unmute: true });
  draw();
}

function report(ended = false) {
  const message = { currentTime: ended ? length() : now(), duration: length() };
  tell(ended ? { ...message, ended: true } : message);
  emit('timeupdate');
}

/**
 * 65 gives 1:05 and 3725 gives 1:02:05. NaN counts as 0.
 */
function asTime(seconds) {
  const whole = Math.floor(seconds || 0);
  const [hours, minutes] = [Math.floor(whole / 3600), Math.floor(whole / 60) % 60];
  const tail = String(whole % 60).padStart(2, '0');
  return hours ? `${hours}:${String(minutes).padStart(2, '0')}:${tail}` : `${minutes}:${tail}`;
}

function draw() {
  const paused = isPaused();
  find('[data-icon=play]').toggleAttribute('hidden', !paused);
  find('[data-icon=pause]').toggleAttribute('hidden', paused);
  find('[data-do=toggle]').ariaLabel = paused ? 'Play' : 'Pause';
  find('[data-icon=sound]').toggleAttribute('hidden', video.muted);
  find('[data-icon=silence]').toggleAttribute('hidden', !video.muted);
  find('.now').textContent = asTime(now());
  find('.length').textContent = asTime(length());
  // The slider runs from 0 to 1000 whatever the length. While it is held it keeps its own value,
  // or playback would pull it from under the finger.
  if (!slider.matches(':active')) slider.value = length() ? (now() / length()) * 1000 : 0;
  // The clock has no picture of its own, so the poster stays.
  document.body.classList.toggle('started', !clock.runs && (!paused || now() > 0));
}

let quietTimer;
function wake() {
  document.body.classList.remove('quiet');
  clearTimeout(quietTimer);
  // Whether the film is paused is asked when the time is up, not when it starts, so controls stay
  // on a film that was paused in between.
  quietTimer = setTimeout(() => !isPaused() && document.body.classList.add('quiet'), 3000);
}

function startClock() {
  // Several errors may lead here; without this check a later one would throw the clock back to its
  // start time.
  if (clock.runs) return;
  clock.runs = true;
  clock.at = Number(query.get('startTime')) || 0;
  clock.paused = query.get('autoplay') !== '1';
  find('.wait').hidden = true;
  draw();
}

function finish() {
  if (clock.runs) {
    clock.at = clock.length;
    clock.paused = true;
  } else {
    video.pause();
    video.currentTime = length();
  }
  report(true);
  draw();
}

const actions = {
  back: () => tell({ backButtonClick: true }),
  toggle: () => (isPaused() ? play() : pause()),
  rewind: () => seek(now() - 10),
  forward: () => seek(now() + 10),
  mute: () => mute(!video.muted),
  // Goes through window.player, so a replacement set by the app's scripts is used here too. The
  // other actions call this page's own functions.
  full: () => window.player.requestFullscreen(),
  pip: () => {
    if (query.get('cpip') === '1') tell({ cpip: true });
    else if (document.pictureInPictureElement) document.exitPictureInPicture();
    else video.requestPictureInPicture?.().catch(() => {});
  },
};

/** What the app's scripts call. They may replace single functions. */
window.player = {
  on: (event, listener) => (listeners[event] ??= []).push(listener),
  play,
  pause,
  currentTime: now,
  duration: length,
  isFullscreen: () => Boolean(document.fullscreenElement),
  muted: (isMuted) => (isMuted === undefined ? video.muted : mute(Boolean(isMuted))),
  requestFullscreen: () => (document.fullscreenElement ? document.exitFullscreen() : document.documentElement.requestFullscreen?.()),
  dispose: () => {
    pause();
    video.removeAttribute('src');
    video.load();
  },
};

/** For tests: reaches any moment of a film and says anything to the app. */
window.demo = { seek, finish, send: tell };

// --- What the app says -------------------------------------------------------------------------------

let markTimer;
/**
 * A new call replaces the earlier rhythm. By default the mark comes every 60 seconds for 5, first
 * after one full delay. The user id is read at each showing, so one that arrives later still
 * appears.
 */
function showMark({ appearance, delay }) {
  clearInterval(markTimer);
  const mark = find('.mark');
  const flash = () => {
    mark.textContent = told.userId ?? '';
    mark.hidden = false;
    setTimeout(() => (mark.hidden = true), (Number(appearance) || 5) * 1000);
  };
  markTimer = setInterval(flash, (Number(delay) || 60) * 1000);
}

// In a phone's web view this page also hears itself, so it takes only what it never says.
addEventListener('message', ({ data, source }) => {
  if (source !== window.parent && source !== window) return;
  if (data === 'pause') pause();
  else if (data === 'play') play();
  else if (data === 'unmute') mute(false);
  else if (!data || typeof data !== 'object' || data.loaded) return;

  if (typeof data === 'string') told.command = data;
  for (const key of ['userId', 'videoId', 'videoAppId', 'qr', 'setVolume']) if (data[key] !== undefined) told[key] = data[key];
  // Volume must lie between 0 and 1, or the element throws. What is not a number becomes 0.
  if (data.setVolume !== undefined) video.volume = Math.max(0, Math.min(1, Number(data.setVolume) || 0));
  if (data.qr) showMark(data.qr);
  find('#told').textContent = JSON.stringify(told);
});

// --- Hands on the screen -----------------------------------------------------------------------------

document.addEventListener('click', (event) => {
  const action = event.target.closest('[data-do]')?.dataset.do;
  // Noted before the action runs. A click on hidden controls only brings them back; one on the
  // bare picture hides them, unless it is the click that ends a drag.
  const showsControls = !document.body.classList.contains('quiet');
  if (action) actions[action]();
  if (action || !showsControls) wake();
  else if (!event.target.closest('.bottom') && !dragged) document.body.classList.add('quiet');
});
document.addEventListener('mousemove', wake);
document.addEventListener('keydown', ({ key }) => {
  const move = { ArrowLeft: 'rewind', ArrowRight: 'forward', ' ': 'toggle', m: 'mute', f: 'full' }[key];
  if (move && document.activeElement === document.body) actions[move]();
  wake();
});
slider.addEventListener('input', () => seek((slider.value / 1000) * length()));

// A finger that moves up or down sets brightness on the left half and volume on the right.
let drag;
/**
 * Outlives the pointerup, because the click that follows still has to know of the drag. The next
 * pointerdown resets it.
 */
let dragged = false;
const levels = { currentBrightnes: 0.5, currentVolume: 0.5 };
document.addEventListener('pointerdown', ({ pointerType, clientX, clientY, target }) => {
  dragged = false;
  const isFree = pointerType === 'touch' && !target.closest('button, input, select');
  drag = isFree ? { y: clientY, key: clientX < innerWidth / 2 ? 'currentBrightnes' : 'currentVolume' } : undefined;
});
document.addEventListener('pointermove', ({ clientY }) => {
  // Moves under 12 pixels count as a tap. Each step is measured from the last one taken: on a
  // screen 800 pixels high, 80 upwards raise the level from 0.5 to 0.6.
  if (!drag || Math.abs(clientY - drag.y) < 12) return;
  dragged = true;
  levels[drag.key] = Math.max(0, Math.min(1, levels[drag.key] + (drag.y - clientY) / innerHeight));
  drag.y = clientY;
  tell({ [drag.key]: Math.round(levels[drag.key] * 100) / 100 });
});
document.addEventListener('pointerup', () => (drag = undefined));
document.addEventListener('fullscreenchange', () => emit('fullscreenchange'));

// --- The film ----------------------------------------------------------------------------------------

video.addEventListener('play', () => (emit('play'), draw(), wake()));
video.addEventListener('pause', () => (emit('pause'), draw(), wake()));
video.addEventListener('timeupdate', draw);
video.addEventListener('loadedmetadata', draw);
video.addEventListener('volumechange', draw);
video.addEventListener('waiting', () => (find('.wait').hidden = false));
video.addEventListener('playing', () => (find('.wait').hidden = true));
video.addEventListener('ended', () => report(true));
video.addEventListener('error', startClock);

async function load(source) {
  if (!source) return startClock();
  // A plain file, or a playlist the browser can play by itself, goes straight to the element. Only
  // otherwise is the library fetched, and only its fatal errors start the clock.
  if (!/\.m3u8($|\?)/.test(source) || video.canPlayType('application/vnd.apple.mpegurl')) {
    video.src = source;
    return undefined;
  }
  const { default: Hls } = await import('/embed6/hls.js');
  if (!Hls.isSupported()) return startClock();
  const stream = new Hls();
  stream.on(Hls.Events.ERROR, (_event, { fatal }) => fatal && startClock());
  stream.loadSource(source);
  stream.attachMedia(video);
  return undefined;
}

const formats = query.get('formats')?.split(',').filter(Boolean) ?? [];
const quality = find('select');
quality.hidden = !formats.length;
quality.append(...['Auto', ...formats].map((format) => new Option(format)));

find('[data-do=back]').hidden = !query.has('back_button');
find('[data-do=full]').hidden = hidden.has('full_screen');
// With cpip=1 the button shows even where the browser has no picture-in-picture, because the app
// is then told to do it.
find('[data-do=pip]').hidden = (hidden.has('pip') || !document.pictureInPictureEnabled) && query.get('cpip') !== '1';
if (hidden.has('play')) find('.middle').hidden = true;
if (media.live) {
  find('.live').hidden = false;
  for (const part of ['input', '.now', '.length', '[data-do=rewind]', '[data-do=forward]']) find(part).hidden = true;
  // A live channel is played as a film that starts over, so it doesn't come to an end.
  video.loop = true;
}
find('.top').style.paddingTop = query.has('T_padding') ? `${Number(query.get('T_padding')) || 0}px` : '';
if (media.poster) find('.poster').style.backgroundImage = `url("${media.poster}")`;
find('#told').textContent = JSON.stringify(told);

// Once a second, moves the clock if it runs and reports the position. At the clock's end finish
// sends the last report itself and pauses, so this tick returns without a second one.
setInterval(() => {
  if (isPaused()) return;
  if (clock.runs) {
    clock.at += 1;
    if (clock.at >= clock.length) return finish();
    draw();
  }
  report();
}, 1000);

// Waits until the source is set or the clock has started, since the lines below depend on which it
// is. The clock has read its start time by then, so only a real film is moved here.
await load(givenSource() ?? media.source);
const start = Number(query.get('startTime'));
if (start && !clock.runs) video.currentTime = start;
if (query.get('autoplay') === '1') play();
tell({ loaded: { videoId: media.videoId, appId: media.appId } });
draw();
wake();
