import { NavigationContext } from '@react-navigation/native';
import { use, useCallback, useRef, useSyncExternalStore } from 'react';
import type { Source } from '../../base/createSource';

const sameParts = (one: unknown, other: unknown) => {
  if (Object.is(one, other)) return true;
  if (typeof one !== 'object' || typeof other !== 'object' || !one || !other) return false;
  const [first, second] = [one, other] as Record<string, unknown>[];
  const keys = Object.keys(first!);
  return keys.length === Object.keys(second!).length && keys.every((key) => Object.is(first![key], second![key]));
};

/**
 * Hears of changes while the screen around it shows. What happens under another screen is told once, when it shows again:
 * all screens of the stack stay mounted, and would else draw every change.
 */
function useSeenChanges(subscribe: Source<unknown>['subscribe']): Source<unknown>['subscribe'] {
  const navigation = use(NavigationContext);
  return useCallback(
    (listener) => {
      let endWaiting: (() => void) | undefined;
      const tell = () => {
        endWaiting?.();
        endWaiting = undefined;
        listener();
      };
      const end = subscribe(() => {
        if (navigation?.isFocused() ?? true) listener();
        else endWaiting ??= navigation!.addListener('focus', tell);
      });
      return () => {
        end();
        endWaiting?.();
      };
    },
    [navigation, subscribe],
  );
}

/** What `pick` takes of the state. The component redraws only when that, or a member of it, is another. */
export function usePicked<Value, Picked>({ get, subscribe }: Source<Value>, pick: (value: Value) => Picked): Picked {
  const held = useRef<Picked>(undefined);
  const read = () => {
    const picked = pick(get());
    if (!sameParts(held.current, picked)) held.current = picked;
    return held.current as Picked;
  };
  return useSyncExternalStore(useSeenChanges(subscribe), read, read);
}
