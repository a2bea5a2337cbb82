import { useWindowDimensions } from 'react-native';
import { useIsDesktop } from '../form';

/** Narrower than this, two columns can't be read. */
const LEAST = 700;

/** Whether a second column finds its place beside the first: on no phone, and in no window that stands upright. */
export function useHasSide(): boolean {
  const { width, height } = useWindowDimensions();
  return useIsDesktop() && width > height && width >= LEAST;
}
