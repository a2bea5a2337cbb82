import { useEffect, useMemo, useState, type ReactNode } from 'react';
import { Dimensions } from 'react-native';
import { type Edge, SafeAreaView } from 'react-native-safe-area-context';
import { PlatformUtility } from '../../base/PlatformUtility';
import { useDataContext } from '../../core/context/DataContext';
import { useFilmShown } from '../../core/hooks/barVisibility';
import { ClearEdges } from '../../core/hooks/edges';
import { useColorPalette } from '../../core/hooks/ThemeHooks';

const SIDES: Edge[] = ['left', 'right'];

const isWide = ({ width, height }: { width: number; height: number }) => width > height;

/**
 * The edges that nothing reaches into. A picture may lie behind a see-through status bar, and a film, which wants neither that
 * nor the tabs, beside the camera of a phone that lies down.
 */
function useClearEdges(isFilm: boolean): Edge[] {
  const isSeeThrough = useDataContext(({ themeConfig }) => Boolean(themeConfig?.transparentStatusBar));
  return useMemo(() => ['bottom', ...(isSeeThrough ? [] : ['top' as const]), ...(isFilm ? [] : SIDES)], [isSeeThrough, isFilm]);
}

/** Keeps the app clear of the system's edges, on the theme's ground; around a film these are black as it is. */
export function DynamicStatusBar({ children }: { children: ReactNode }) {
  const { backgroundColor } = useColorPalette();
  const isFilm = useFilmShown();
  const edges = useClearEdges(isFilm);
  const [isLandscape, setLandscape] = useState(false);

  useEffect(() => {
    if (!PlatformUtility.isIOS()) return undefined;
    const subscription = Dimensions.addEventListener('change', ({ window }) => setLandscape(isWide(window)));
    return () => subscription.remove();
  }, []);

  return (
    <SafeAreaView
      edges={edges}
      // Turned on its side an iPhone shows video, whose ground is black.
      style={{ flex: 1, backgroundColor: isLandscape || isFilm ? '#000000' : backgroundColor }}
    >
      <ClearEdges value={edges}>{children}</ClearEdges>
    </SafeAreaView>
  );
}
