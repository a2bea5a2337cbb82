import { useEffect, useEffectEvent, useRef, useState } from 'react';
import type { VideoFailure } from '../../platform/video/contract';

/** Milliseconds before a stream that failed is tried again. */
const PAUSES = [1000, 2000, 3000];

/** Counts the players that a film has had: another one comes after a failure, and when a dead one is to play again. */
export function useAttempts(runs: boolean, renew: () => Promise<unknown>) {
  const [attempt, setAttempt] = useState(0);
  const [hasFailed, setHasFailed] = useState(false);
  const failures = useRef(0);
  const why = useRef<VideoFailure>(undefined);
  const timer = useRef<ReturnType<typeof setTimeout>>(undefined);
  useEffect(() => () => clearTimeout(timer.current), []);

  const tryAgain = async () => {
    // Without a connection there is nobody to ask.
    if (why.current !== 'unreachable') await renew();
    setAttempt((before) => before + 1);
  };
  const tryIn = (pause: number) => {
    clearTimeout(timer.current);
    timer.current = setTimeout(() => void tryAgain(), pause);
  };
  const tryDead = useEffectEvent(() => {
    if (failures.current < PAUSES.length) return;
    failures.current = 0;
    tryIn(0);
  });
  useEffect(() => {
    if (runs) tryDead();
  }, [runs]);

  return {
    attempt,
    hasFailed,
    fail(failure: VideoFailure) {
      why.current = failure;
      setHasFailed(true);
      const pause = PAUSES[failures.current++];
      if (pause) tryIn(pause);
    },
    succeed() {
      failures.current = 0;
      setHasFailed(false);
    },
  };
}
