import { useCallback, useEffect, useRef } from 'react';

/**
 * Lets only the newest answer through: `const latest = useLatest(tab)`, then `latest(load(tab)).then(show)`.
 * The promise never settles when the key changed, something newer was asked, or the component went away.
 * Requests that don't replace each other need one each.
 */
export function useLatest(key?: unknown) {
  const held = useRef({ key, turn: 0 });
  if (!Object.is(held.current.key, key)) held.current = { key, turn: held.current.turn + 1 };
  useEffect(() => () => void held.current.turn++, []);

  return useCallback(<Answer>(answer: Promise<Answer>): Promise<Answer> => {
    const turn = ++held.current.turn;
    const isNewest = () => turn === held.current.turn;
    return new Promise((resolve, reject) =>
      answer.then(
        (value) => isNewest() && resolve(value),
        (error) => isNewest() && reject(error),
      ),
    );
  }, []);
}
