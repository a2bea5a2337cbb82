/**
 * Safari lets a film sound only if something was done to its element during a press. A viewer who swipes doesn't press, so
 * that elements are used again, and a press anywhere allows all of them.
 */
const all: HTMLVideoElement[] = [];
const free: HTMLVideoElement[] = [];
const allowed = new WeakSet<HTMLVideoElement>();
/** A feed has the film in view, and one on each side of it. */
const AT_ONCE = 3;

function make() {
  const film = document.createElement('video');
  all.push(film);
  free.push(film);
}

function allow() {
  for (const film of all.filter((each) => !allowed.has(each))) {
    allowed.add(film);
    film.muted = !film.muted;
    film.muted = !film.muted;
  }
}

export const films = {
  take(): HTMLVideoElement {
    if (!all.length) {
      document.addEventListener('click', allow, { capture: true });
      while (all.length < AT_ONCE) make();
    }
    if (!free.length) make();
    return free.pop()!;
  },
  giveBack(film: HTMLVideoElement) {
    film.remove();
    free.push(film);
  },
};
