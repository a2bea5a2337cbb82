import { createNews } from '../../base/createSource';

/**
 * A stay lasts from one sign-in or sign-out to the next. What takes time belongs to the stay in which it began: an upload,
 * a draft, a choice, a timer, an answer that comes late. It keeps the stay's signal and asks that before it changes
 * anything:
 *
 *     const { signal } = stay;
 *     const answer = await ask();
 *     if (signal.aborted) return;
 *
 * A write that must not get lost goes through the outbox, in the name that it began with.
 */
let current = new AbortController();
const { tell, subscribe } = createNews();

export const stay = {
  get signal() {
    return current.signal;
  },

  /** Whatever is kept for one person is dropped here. Returns the operation that ends the subscription. */
  onEnd: subscribe,

  /** Somebody has come or gone. Called where requests begin to go out in another name, and nowhere else. */
  end() {
    const ended = current;
    current = new AbortController();
    ended.abort();
    tell();
  },
};
