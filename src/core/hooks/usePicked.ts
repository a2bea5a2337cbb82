import { useRef, useSyncExternalStore } from 'react';

/** State that lives outside React, so that a change reaches only the components that read it. */
export interface Source<Value> {
  get(): Value;
  subscribe(listener: () => void): () => void;
}

const sameParts = (one: unknown, other: unknown) => {
  if (Object.is(one, other)) return true;
  if (typeof one !== 'object' || typeof other !== 'object' || !one || !other) return false;
  const [first, second] = [one, other] as Record<string, unknown>[];
  const keys = Object.keys(first!);
  return keys.length === Object.keys(second!).length && keys.every((key) => Object.is(first![key], second![key]));
};

/** What `pick` takes of the state. The component redraws only when that, or a member of it, is another. */
export function usePicked<Value, Picked>({ get, subscribe }: Source<Value>, pick: (value: Value) => Picked): Picked {
  const held = useRef<Picked>(undefined);
  const read = () => {
    const picked = pick(get());
    if (!sameParts(held.current, picked)) held.current = picked;
    return held.current as Picked;
  };
  return useSyncExternalStore(subscribe, read, read);
}
