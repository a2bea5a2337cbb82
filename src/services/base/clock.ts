let ahead = 0;

/**
 * The back end's time, in milliseconds. People turn the clocks of their devices, and some are wrong: what somebody has
 * paid for would have run out, and be sold to them again.
 */
export const clock = {
  now: () => Date.now() - ahead,

  /** An answer says when it was sent, where a browser may read that. */
  set(sent = '') {
    const time = Date.parse(sent);
    if (time) ahead = Date.now() - time;
  },
};
