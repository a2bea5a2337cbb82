/*
 * Hands the window's size down the tree, along with a flag for desktop web worked out from the
 * same width, so both follow a resize in the same render.
 */
import { createContext, use, useMemo, type ReactNode } from 'react';
import { useWindowDimensions } from 'react-native';
import { createPlatformUtility } from '../../base/PlatformUtility';
import { platformName } from '../../platform/target';
import { IsDesktopContext } from '../form';

const DimensionsContext = createContext<{ height: number; width: number } | undefined>(undefined);

/** The window's size as it is now; nothing outside the provider. */
export const useDimensionsContext = () => use(DimensionsContext);
/**
 * Gives 0, not undefined, where no provider is above, so that callers can calculate with it.
 */
export const useWindowWidth = () => use(DimensionsContext)?.width ?? 0;

export function DimensionsProvider({ children }: { children: ReactNode }) {
  const { height, width } = useWindowDimensions();
  // The object stays the same while both numbers do, so a redraw for another reason leaves readers
  // of the context alone.
  const size = useMemo(() => ({ height, width }), [height, width]);
  return (
    <DimensionsContext value={size}>
      <IsDesktopContext value={createPlatformUtility(platformName, () => width).isDesktopWeb()}>{children}</IsDesktopContext>
    </DimensionsContext>
  );
}
