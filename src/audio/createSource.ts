import type { Source } from '../core/hooks/usePicked';

/** A value outside React that tells its readers when it is another. */
export function createSource<Value>(initial: Value): Source<Value> & { set(next: Value): void } {
  let value = initial;
  const listeners = new Set<() => void>();
  return {
    get: () => value,
    set(next) {
      value = next;
      listeners.forEach((listener) => listener());
    },
    subscribe(listener) {
      listeners.add(listener);
      return () => void listeners.delete(listener);
    },
  };
}
