import { createContext, use, useMemo } from 'react';
import { type Edge, type EdgeInsets, useSafeAreaInsets } from 'react-native-safe-area-context';

/** The edges that whoever stands around has kept clear. */
export const ClearEdges = createContext<readonly Edge[]>([]);

/**
 * How far a phone's bars, its camera and its corners reach into what asks, in points. The screens are kept clear of most of
 * them; a window lies under them all.
 */
export function useEdges(): EdgeInsets {
  const insets = useSafeAreaInsets();
  const clear = use(ClearEdges);
  return useMemo(() => ({ ...insets, ...Object.fromEntries(clear.map((edge) => [edge, 0])) }), [insets, clear]);
}
