import { createNews } from '../../../base/createSource';
import type { Toast } from './Message';

/** Long enough to be read. */
const SHOWN_FOR = 3000;

const { tell, subscribe } = createNews();
let current: Toast | undefined;
let timer: ReturnType<typeof setTimeout> | undefined;

function put(next: Toast | undefined) {
  // An earlier message must not take this one with it before it could be read.
  clearTimeout(timer);
  current = next;
  tell();
}

/** The one message that shows, until its time is over or somebody closes it. */
export const currentToast = {
  get: () => current,
  show(toast: Toast) {
    put(toast);
    timer = setTimeout(currentToast.hide, SHOWN_FOR);
  },
  hide: () => put(undefined),
  /** Where it shows is another place now. */
  tell,
  subscribe,
};
