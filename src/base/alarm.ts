interface Alarm {
  at: number;
  ring(): void;
}

const alarms = new Set<Alarm>();

/**
 * A timer for what has to go on behind a locked screen: there a phone lets the app's music play, and stops the app's timers.
 * Whoever hears another clock then asks for what is due.
 */
export const alarm = {
  /** Calls once, after so many milliseconds. What calls it off comes back. */
  set(time: number, call: () => void): () => void {
    const end = () => {
      clearTimeout(timer);
      alarms.delete(own);
    };
    const own: Alarm = {
      at: Date.now() + time,
      ring() {
        end();
        call();
      },
    };
    const timer = setTimeout(own.ring, time);
    alarms.add(own);
    return end;
  },
  ringDue() {
    const now = Date.now();
    for (const { at, ring } of alarms) if (at <= now) ring();
  },
};
