import type { Turn } from './contract';

/** Milliseconds without an event end a gesture. */
const PAUSE = 150;
/** By then a flick has reached its full speed: what grows later is another one. */
const RISE = 350;
/** Whoever still rolls after this time, as fast as ever, wants to go on. */
const HOLD = 600;
/** Points that are no accident. */
const LEAST = 10;

/**
 * Finds the gestures in a stream of wheel events. A mouse sends one event a notch; a trackpad sends many, and goes on
 * for a second after the fingers have left it.
 */
export function createWheelReader(): (time: number, delta: number) => Turn | undefined {
  let last = { time: -Infinity, delta: 0 };
  let gesture = { moved: 0, peak: 0, turnedAt: -Infinity };

  return (time, delta) => {
    const size = Math.abs(delta);
    const before = Math.abs(last.delta);
    const sinceTurn = time - gesture.turnedAt;
    const begins =
      time - last.time > PAUSE ||
      delta * last.delta < 0 ||
      (sinceTurn > RISE && size > before * 1.5 + LEAST) ||
      (sinceTurn > HOLD && size >= gesture.peak);
    last = { time, delta };
    if (begins) gesture = { moved: 0, peak: 0, turnedAt: -Infinity };

    gesture.moved += size;
    gesture.peak = Math.max(gesture.peak, size);
    if (gesture.turnedAt > -Infinity || gesture.moved < LEAST) return undefined;
    gesture.turnedAt = time;
    return delta > 0 ? 1 : -1;
  };
}
