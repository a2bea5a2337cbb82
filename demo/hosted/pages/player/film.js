const isStream = (source) => /\.m3u8($|\?)/.test(source);

/** Such answers don't change with another try: the key in the address has run out. */
const REFUSED = [401, 403, 404, 410];
/** So long a film may stand still before the viewer is told why. */
const PATIENCE = 8000;

/**
 * A film on a video element. It tells "play", "pause", "timeupdate", "progress", "waiting", "canplay", "playing", "ended"
 * and "failed". A film that this browser has never shown a picture of is replaced by a clock, so that positions still come.
 */
export function openFilm(video, { source, duration = 0, startTime = 0 }) {
  const listeners = {};
  const emit = (event) => listeners[event]?.forEach((listener) => listener());
  const clock = { runs: false, at: startTime, paused: true };
  let stream;
  let hasShown = false;
  /** Why nothing more comes. */
  let trouble;

  const length = () => (clock.runs ? duration || 600 : Number.isFinite(video.duration) ? video.duration : duration);
  const now = () => (clock.runs ? clock.at : video.currentTime);
  const isPaused = () => (clock.runs ? clock.paused : video.paused);

  function runClock() {
    if (clock.runs) return;
    clock.runs = true;
    clock.paused = !wantsToPlay;
    emit('playing');
    emit(clock.paused ? 'pause' : 'play');
    setInterval(() => {
      if (clock.paused) return;
      clock.at = Math.min(clock.at + 1, length());
      emit('timeupdate');
      if (clock.at >= length()) finish();
    }, 1000);
  }

  function finish() {
    if (clock.runs) {
      clock.at = length();
      clock.paused = true;
      emit('pause');
      emit('ended');
    } else {
      // The video tells of its end by itself.
      video.currentTime = length();
      video.play().catch(() => {});
    }
  }

  /** What can't be fetched may come with another try; what can't be read never will. A film that has begun is no clock's. */
  function stop({ status = 0, canComeBack = false }) {
    if (!hasShown && (status === 404 || !canComeBack)) return runClock();
    trouble = { isRefused: REFUSED.includes(status), isFinal: true };
    return tellTrouble();
  }

  /** What is in store is shown first, and behind a tunnel the rest may come again. */
  let patience;
  function tellTrouble() {
    const isDry = () => video.readyState < HTMLMediaElement.HAVE_FUTURE_DATA;
    if (!trouble || !isDry()) return;
    if (trouble.isFinal) return emit('failed');
    patience ??= setTimeout(() => {
      patience = undefined;
      if (trouble && isDry()) emit('failed');
    }, PATIENCE);
  }

  async function load() {
    trouble = undefined;
    if (!source) return runClock();
    const { default: Hls } = isStream(source) ? await import('/embed6/hls.js') : {};
    if (!Hls?.isSupported()) {
      video.src = source;
      if (startTime) video.currentTime = startTime;
      return undefined;
    }
    stream?.destroy();
    stream = new Hls({ startPosition: startTime || -1, maxBufferLength: 30 });
    stream.on(Hls.Events.ERROR, (_event, { fatal, type, details, response }) => {
      const isRefused = REFUSED.includes(response?.code);
      if (isRefused) stream.stopLoad();
      if (fatal || isRefused) stop({ status: response?.code, canComeBack: type === Hls.ErrorTypes.NETWORK_ERROR });
      else if (type === Hls.ErrorTypes.NETWORK_ERROR && details !== Hls.ErrorDetails.INTERNAL_ABORTED) {
        trouble ??= {};
        tellTrouble();
      }
    });
    stream.on(Hls.Events.FRAG_LOADED, () => (trouble = undefined));
    stream.loadSource(source);
    stream.attachMedia(video);
    return undefined;
  }

  for (const event of ['play', 'pause', 'timeupdate', 'progress', 'waiting', 'canplay', 'playing', 'ended', 'volumechange']) {
    video.addEventListener(event, () => clock.runs || emit(event));
  }
  video.addEventListener('waiting', tellTrouble);
  video.addEventListener('loadeddata', () => (hasShown = true));
  video.addEventListener('error', () => video.error && stop({ canComeBack: video.error.code === MediaError.MEDIA_ERR_NETWORK }));

  let wantsToPlay = false;
  const begin = () => load().catch(() => stop({ canComeBack: true }));
  let loading = begin();

  /** Goes on from where it broke off. */
  function retry() {
    startTime = now() || startTime;
    loading = begin();
  }
  function comeBack() {
    if (!trouble || trouble.isRefused) return;
    if (stream && hasShown) return stream.startLoad();
    retry();
    if (wantsToPlay) film.play();
  }
  addEventListener('online', comeBack);
  // Behind a router that has lost the world, a browser tells nothing.
  setInterval(() => wantsToPlay && trouble?.isFinal && comeBack(), PATIENCE);

  const film = {
    on: (event, listener) => (listeners[event] ??= []).push(listener),
    now,
    length,
    isPaused,
    hasPicture: () => !clock.runs && video.readyState > 1,
    loadedTo: () => {
      for (let part = video.buffered.length - 1; part >= 0; part -= 1)
        if (video.buffered.start(part) <= now()) return video.buffered.end(part);
      return 0;
    },

    /** False when the browser wants a touch first. */
    async play() {
      wantsToPlay = true;
      // A source that is attached later would cancel it, and nobody would start it again.
      await loading;
      if (!wantsToPlay) return true;
      if (length() && now() >= length() - 0.5) film.seek(0);
      if (clock.runs) {
        clock.paused = false;
        emit('play');
        return true;
      }
      return video.play().then(
        () => true,
        (failure) => failure.name !== 'NotAllowedError',
      );
    },

    pause() {
      wantsToPlay = false;
      if (!clock.runs) return video.pause();
      clock.paused = true;
      emit('pause');
    },

    seek(seconds) {
      const target = Math.max(0, Math.min(seconds, length()));
      if (clock.runs) clock.at = target;
      else video.currentTime = target;
      emit('timeupdate');
    },

    finish,

    /** Whether only another address can help. */
    isRefused: () => Boolean(trouble?.isRefused),

    retry,

    close() {
      film.pause();
      stream?.destroy();
      video.removeAttribute('src');
      video.load();
    },
  };
  return film;
}
