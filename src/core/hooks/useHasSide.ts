import { useWindowDimensions } from 'react-native';
import { useIsDesktop } from '../form';

/** Narrower than this, two columns can't be read. */
const LEAST = 700;

/**
 * Whether a second column finds its place beside the first: in no window that stands upright, and in the phone app only where
 * a page wants it `onTablets` too.
 */
export function useHasSide(onTablets = false): boolean {
  const { width, height } = useWindowDimensions();
  return (useIsDesktop() || onTablets) && width > height && width >= LEAST;
}
