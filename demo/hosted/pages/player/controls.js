const find = (selector) => document.querySelector(selector);
const QUIET_AFTER = 3000;
const STEP = 10;
/** Whoever has shown this page may have no other address, either. */
const ANSWER_TIME = 10000;

export function asTime(seconds) {
  const whole = Math.floor(seconds || 0);
  const [hours, minutes] = [Math.floor(whole / 3600), Math.floor(whole / 60) % 60];
  const tail = String(whole % 60).padStart(2, '0');
  return hours ? `${hours}:${String(minutes).padStart(2, '0')}:${tail}` : `${minutes}:${tail}`;
}

/** Everything that lies over the picture, and the hands on it. */
export function showControls({ film, video, media, wishes, tell, mute }) {
  const { body } = document;
  const slider = find('.seek input');
  const loudness = find('.loudness');
  const isDesk = matchMedia('(hover: hover) and (pointer: fine)').matches;

  // --- What shows --------------------------------------------------------------------------------------

  body.classList.toggle('bare', wishes.bare);
  const show = (selector, isShown) => find(selector).toggleAttribute('hidden', !isShown);
  show('[data-do=back]', wishes.back);
  show('[data-do=full]', !wishes.hides('full_screen'));
  show('[data-do=pip]', wishes.appPip || (!wishes.hides('pip') && document.pictureInPictureEnabled));
  show('.middle', !wishes.hides('play'));
  show('.top h1', !wishes.untitled);
  show('.live', media.live);
  for (const part of ['.seek', '.times', '[data-do=rewind]', '[data-do=forward]']) show(part, !media.live);
  if (wishes.topPadding) find('.top').style.paddingTop = `${wishes.topPadding}px`;
  if (media.poster) find('.poster').style.backgroundImage = `url("${media.poster}")`;

  let isSeeking = false;
  function draw() {
    const paused = film.isPaused();
    const length = film.length();
    const at = isSeeking ? (slider.value / 1000) * length : film.now();
    body.classList.toggle('paused', paused);
    body.classList.toggle('muted', video.muted || !video.volume);
    // Films begin in black: until then the poster says more.
    body.classList.toggle('started', film.hasPicture() && (!paused || film.now() > 0));
    find('[data-do=toggle]').ariaLabel = paused ? 'Play' : 'Pause';
    find('[data-do=mute]').ariaLabel = video.muted ? 'Sound on' : 'Mute';
    find('.now').textContent = asTime(at);
    find('.length').textContent = asTime(length);
    const share = length ? at / length : 0;
    find('.seek').style.setProperty('--at', share);
    find('.seek').style.setProperty('--loaded', length ? Math.min(1, film.loadedTo() / length) : 0);
    if (!isSeeking) slider.value = share * 1000;
    slider.ariaValueText = `${asTime(at)} of ${asTime(length)}`;
    loudness.value = video.muted ? 0 : video.volume * 100;
    loudness.style.setProperty('--at', loudness.value / 100);
  }

  let quietTimer;
  function wake() {
    body.classList.remove('quiet');
    clearTimeout(quietTimer);
    quietTimer = setTimeout(() => {
      const isBusy = film.isPaused() || isSeeking || body.matches('.waiting, .failed');
      body.classList.toggle('quiet', !isBusy);
    }, QUIET_AFTER);
  }

  let waitTimer;
  const wait = (isWaiting) => {
    clearTimeout(waitTimer);
    // A short stop is over before anybody has seen a spinner.
    waitTimer = setTimeout(() => body.classList.toggle('waiting', isWaiting), isWaiting ? 250 : 0);
  };

  for (const event of ['play', 'pause', 'timeupdate', 'progress', 'volumechange', 'playing', 'ended']) film.on(event, draw);
  for (const event of ['play', 'pause', 'ended']) film.on(event, wake);
  film.on('waiting', () => wait(true));
  film.on('canplay', () => body.classList.remove('failed'));
  film.on('playing', () => {
    wait(false);
    wake();
  });
  film.on('pause', () => wait(false));
  const tellRefusal = () => tell({ refused: true, currentTime: film.now(), duration: film.length() });
  function fail() {
    wait(false);
    // Nobody could press the button.
    if (wishes.bare && film.isRefused()) return tellRefusal();
    find('.failure p').textContent = film.isRefused()
      ? 'The film has rested for too long to go on by itself.'
      : 'The film has stopped coming. Is your connection still there?';
    body.classList.add('failed');
    wake();
  }
  film.on('failed', fail);
  // What follows is offered around this page, where nobody would see it.
  film.on('ended', () => document.fullscreenElement && document.exitFullscreen());

  // --- What it does ------------------------------------------------------------------------------------

  function step(seconds) {
    if (media.live) return;
    film.seek(film.now() + seconds);
    const side = find(seconds < 0 ? '.jump.left' : '.jump.right');
    side.classList.remove('shown');
    // The animation begins anew with each step.
    void side.offsetWidth;
    side.classList.add('shown');
  }

  const actions = {
    back: () => tell({ backButtonClick: true }),
    toggle: () => (film.isPaused() ? film.play() : film.pause()),
    rewind: () => step(-STEP),
    forward: () => step(STEP),
    mute: () => {
      mute(!video.muted);
      if (!video.muted && !video.volume) video.volume = 0.5;
      find('.sound').hidden = true;
    },
    // A phone's film has the screen already. On a desktop it has a window, whatever buttons it is to go without.
    full: () => (!wishes.hides('full_screen') || (isDesk && !window.ReactNativeWebView)) && window.player.requestFullscreen(),
    retry: () => {
      body.classList.remove('failed');
      wait(true);
      if (film.isRefused()) {
        // Only the app can get a film another address. It then opens this page anew.
        tellRefusal();
        setTimeout(fail, ANSWER_TIME);
        return;
      }
      film.retry();
      film.play();
    },
    pip: () => {
      if (wishes.appPip) tell({ cpip: true });
      else if (document.pictureInPictureElement) document.exitPictureInPicture();
      else video.requestPictureInPicture?.().catch(() => {});
    },
  };

  // --- Hands on the picture ----------------------------------------------------------------------------

  const isPicture = (target) => !target.closest('button, input, .bottom');
  let lastTap = 0;
  let wasDragged = false;
  let gaveSound = false;

  document.addEventListener('click', ({ target, clientX, pointerType, detail }) => {
    const action = target.closest('[data-do]')?.dataset.do;
    if (action) {
      actions[action]();
      return wake();
    }
    if (!isPicture(target) || wasDragged) return undefined;
    // It began without its sound: whoever presses it first wants to hear it, not to stop it.
    const isDouble = gaveSound && detail > 1;
    gaveSound = !find('.sound').hidden;
    if (gaveSound) actions.mute();
    if (gaveSound || isDouble) return wake();
    if (pointerType === 'mouse' || isDesk) {
      actions.toggle();
      return wake();
    }
    // A finger's first tap shows or hides the controls, a second one jumps to its side.
    const isSecond = performance.now() - lastTap < 300;
    lastTap = performance.now();
    if (isSecond) return step(clientX < innerWidth / 2 ? -STEP : STEP);
    return body.classList.contains('quiet') ? wake() : body.classList.toggle('quiet', !film.isPaused());
  });
  document.addEventListener('dblclick', ({ target }) => isDesk && isPicture(target) && actions.full());
  document.addEventListener('mousemove', () => isDesk && wake());

  const keys = {
    ' ': 'toggle',
    k: 'toggle',
    ArrowLeft: 'rewind',
    j: 'rewind',
    ArrowRight: 'forward',
    l: 'forward',
    m: 'mute',
    f: 'full',
    Escape: 'back',
  };
  document.addEventListener('keydown', (event) => {
    wake();
    const { key, target, ctrlKey, metaKey, altKey } = event;
    if (ctrlKey || metaKey || altKey) return;
    // A key that is held goes through the film or turns the sound up. Anything else it would switch on and off.
    if (event.repeat && !/^Arrow|^[jl]$/.test(key)) {
      event.preventDefault();
      return;
    }
    if (key === 'Escape' && document.fullscreenElement) {
      document.exitFullscreen();
      return;
    }
    if (key === 'i') find('#told').toggleAttribute('hidden');
    // A control that has the focus keeps its own keys.
    if (target.matches('button') && key === ' ') return;
    if (target.matches('input') && key.startsWith('Arrow')) return;
    if (key === 'ArrowUp' || key === 'ArrowDown') {
      video.volume = Math.max(0, Math.min(1, video.volume + (key === 'ArrowUp' ? 0.1 : -0.1)));
      tellVolume();
    } else if (/^\d$/.test(key) && !media.live) film.seek((Number(key) / 10) * film.length());
    else if (keys[key] && !(key === 'Escape' && !wishes.back)) actions[keys[key]]();
    else return;
    event.preventDefault();
  });

  slider.addEventListener('input', () => {
    isSeeking = true;
    draw();
    wake();
  });
  slider.addEventListener('change', () => {
    isSeeking = false;
    film.seek((slider.value / 1000) * film.length());
  });
  find('.seek').addEventListener('pointermove', ({ clientX, currentTarget }) => {
    const { left, width } = currentTarget.getBoundingClientRect();
    const share = Math.max(0, Math.min(1, (clientX - left) / width));
    currentTarget.style.setProperty('--hover', share);
    find('.hint').textContent = asTime(share * film.length());
  });
  // The app takes 0 for nothing said.
  const tellVolume = () => tell({ currentVolume: Math.max(0.01, video.volume) });
  loudness.addEventListener('input', () => {
    video.volume = loudness.value / 100;
    video.muted = !video.volume;
    tellVolume();
    find('.sound').hidden = true;
  });

  // A finger that moves up or down sets brightness on the left half and volume on the right.
  const levels = { currentBrightnes: 0.5, currentVolume: 0.5 };
  let drag;
  document.addEventListener('pointerdown', ({ pointerType, clientX, clientY, target }) => {
    wasDragged = false;
    const isFree = pointerType === 'touch' && isPicture(target);
    drag = isFree ? { y: clientY, key: clientX < innerWidth / 2 ? 'currentBrightnes' : 'currentVolume' } : undefined;
  });
  document.addEventListener('pointermove', ({ clientY }) => {
    if (!drag || Math.abs(clientY - drag.y) < 12) return;
    wasDragged = true;
    // The app takes 0 for nothing said.
    levels[drag.key] = Math.max(0.01, Math.min(1, levels[drag.key] + (drag.y - clientY) / innerHeight));
    drag.y = clientY;
    tell({ [drag.key]: Math.round(levels[drag.key] * 100) / 100 });
  });
  document.addEventListener('pointerup', () => (drag = undefined));
  document.addEventListener('pointercancel', () => (drag = undefined));

  draw();
  wake();

  let markTimer;
  return {
    /** The film is to play, or no longer: until it does so it tells nothing of that. */
    wait,

    /** The film began without its sound. */
    offerSound: () => (find('.sound').hidden = false),

    /** Shows now and then who is watching, so that a copy tells where it came from. */
    mark({ appearance, delay }, text) {
      clearInterval(markTimer);
      const mark = find('.mark');
      markTimer = setInterval(
        () => {
          mark.textContent = text() ?? '';
          mark.hidden = false;
          setTimeout(() => (mark.hidden = true), (Number(appearance) || 5) * 1000);
        },
        (Number(delay) || 60) * 1000,
      );
    },
  };
}
