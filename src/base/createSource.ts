/** State that lives outside React, so that a change reaches only the components that read it. */
export interface Source<Value> {
  get(): Value;
  /** Returns the operation that ends it. */
  subscribe(listener: () => void): () => void;
}

/** Whoever wants to hear that something is another now. */
export function createNews() {
  const listeners = new Set<() => void>();
  return {
    tell: () => listeners.forEach((listener) => listener()),
    subscribe(listener: () => void) {
      listeners.add(listener);
      return () => void listeners.delete(listener);
    },
  };
}

/** A value outside React that tells its readers when it is another. */
export function createSource<Value>(initial: Value): Source<Value> & { set(next: Value): void } {
  const { tell, subscribe } = createNews();
  let value = initial;
  return {
    get: () => value,
    set(next) {
      value = next;
      tell();
    },
    subscribe,
  };
}
