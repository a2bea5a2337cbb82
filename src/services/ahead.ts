import { stay } from './base/stay';

/** So long, in milliseconds, what was asked for at the start is as good as new. */
const FRESH = 30000;

/**
 * An answer that the start has asked for while the app's code was still on its way, for the first screen that wants it.
 * Somebody else than who it was meant for asks anew.
 */
export function createAhead<Answer>() {
  let kept: { id: string; time: number; answer: Promise<Answer>; signal: AbortSignal } | undefined;
  return {
    keep(id: string, answer: Promise<Answer>, signal = stay.signal) {
      kept = { id, time: Date.now(), answer, signal };
    },
    take(id: string): Promise<Answer> | undefined {
      const taken = kept;
      kept = undefined;
      return taken?.id === id && Date.now() - taken.time < FRESH && !taken.signal.aborted ? taken.answer : undefined;
    },
  };
}
