import { useEffect, useState, type ReactNode } from 'react';
import { Dimensions } from 'react-native';
import { SafeAreaView } from 'react-native-safe-area-context';
import { PlatformUtility } from '../../base/PlatformUtility';
import { useColorPalette } from '../../core/hooks/ThemeHooks';

const isWide = ({ width, height }: { width: number; height: number }) => width > height;

/** Keeps the app clear of the system's edges, on the theme's ground. */
export function DynamicStatusBar({ children }: { children: ReactNode }) {
  const { backgroundColor } = useColorPalette();
  const [isLandscape, setLandscape] = useState(false);

  useEffect(() => {
    if (!PlatformUtility.isIOS()) return undefined;
    const subscription = Dimensions.addEventListener('change', ({ window }) => setLandscape(isWide(window)));
    return () => subscription.remove();
  }, []);

  return (
    <SafeAreaView
      edges={['top', 'bottom']}
      // Turned on its side an iPhone shows video, whose ground is black.
      style={{ flex: 1, backgroundColor: isLandscape ? '#000000' : backgroundColor }}
    >
      {children}
    </SafeAreaView>
  );
}
