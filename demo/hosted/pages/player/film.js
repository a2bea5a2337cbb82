const isStream = (source) => /\.m3u8($|\?)/.test(source);

/**
 * A film on a video element. It tells "play", "pause", "timeupdate", "progress", "waiting", "playing", "ended"
 * and "failed". Where this browser can't play it, a clock runs in its place, so that positions still come.
 */
export function openFilm(video, { source, duration = 0, startTime = 0 }) {
  const listeners = {};
  const emit = (event) => listeners[event]?.forEach((listener) => listener());
  const clock = { runs: false, at: startTime, paused: true };
  let stream;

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

  /** What can't be fetched may come with another try; what can't be read never will. */
  function stop(canComeBack) {
    if (canComeBack) emit('failed');
    else runClock();
  }

  async function load() {
    if (!source) return runClock();
    const { default: Hls } = isStream(source) ? await import('/embed6/hls.js') : {};
    if (!Hls?.isSupported()) {
      video.src = source;
      if (startTime) video.currentTime = startTime;
      return undefined;
    }
    stream?.destroy();
    stream = new Hls({ startPosition: startTime || -1, maxBufferLength: 30 });
    stream.on(Hls.Events.ERROR, (_event, { fatal, type, response }) => {
      if (fatal) stop(type === Hls.ErrorTypes.NETWORK_ERROR && response?.code !== 404);
    });
    stream.loadSource(source);
    stream.attachMedia(video);
    return undefined;
  }

  for (const event of ['play', 'pause', 'timeupdate', 'progress', 'waiting', 'playing', 'ended', 'volumechange']) {
    video.addEventListener(event, () => clock.runs || emit(event));
  }
  video.addEventListener('error', () => video.error && stop(video.error.code === MediaError.MEDIA_ERR_NETWORK));

  let wantsToPlay = false;
  load().catch(() => stop(true));

  return {
    on: (event, listener) => (listeners[event] ??= []).push(listener),
    now,
    length,
    isPaused,
    hasPicture: () => !clock.runs && video.readyState > 1,
    loadedTo: () => {
      for (let part = video.buffered.length - 1; part >= 0; part -= 1) if (video.buffered.start(part) <= now()) return video.buffered.end(part);
      return 0;
    },

    /** False when the browser wants a touch first. */
    async play() {
      wantsToPlay = true;
      if (length() && now() >= length() - 0.5) this.seek(0);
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

    /** Goes on from where it broke off. */
    retry() {
      startTime = now() || startTime;
      load().then(() => this.play(), () => stop(true));
    },

    close() {
      this.pause();
      stream?.destroy();
      video.removeAttribute('src');
      video.load();
    },
  };
}
