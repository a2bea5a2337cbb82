import type { Splash } from './contract';

const FADE = 500;

/** The page server puts the splash into the page, so that it shows before any script has loaded. */
export const splash = {
  keep: () => undefined,
  hide() {
    const element = document.getElementById('app-loader');
    if (!element || element.dataset.leaving) return;
    element.dataset.leaving = 'true';
    element.style.pointerEvents = 'none';
    element.style.transition = `opacity ${FADE}ms ease-out`;
    element.style.opacity = '1';
    // Read, so that the browser has the fade's start before its end.
    void element.offsetHeight;
    element.style.opacity = '0';
    const remove = () => element.remove();
    element.addEventListener('transitionend', remove);
    // A hidden tab, and a visitor who wants no motion, get no transition and no end of one.
    setTimeout(remove, FADE + 200);
  },
} satisfies Splash;
