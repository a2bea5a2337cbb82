import { View } from 'react-native';
import { PlatformUtility } from '../../base/PlatformUtility';
import { loadedScreen, type LoadScreen } from '../../component/UI/loadedScreen';
import { useThemeConfig } from '../../core/hooks/ThemeHooks';
import type { ThemeConfig } from '../../services/records';
import { chooseHeader, type HeaderName } from './chooseHeader';
import type { HeaderProps } from './HeaderProps';

/** The height is kept free until the bar is there, so that the page below it stays where it is. */
const variant = (height: number, load: LoadScreen<HeaderProps>) => loadedScreen(load, <View style={{ height }} />);

const VARIANTS: Record<HeaderName, ReturnType<typeof variant>> = {
  DefaultHeader: variant(64, () => import('./DefaultHeader')),
  Header0: variant(70, () => import('./variants/Header0')),
  Header1: variant(74, () => import('./variants/Header1')),
  Header2: variant(72, () => import('./variants/Header2')),
  Header3: variant(70, () => import('./variants/Header3')),
  Header4: variant(71, () => import('./variants/Header4')),
  Header5: variant(72, () => import('./variants/Header5')),
  Header6: variant(55, () => import('./variants/Header6')),
  Header7: variant(105, () => import('./variants/Header7')),
};

/** Fetches the bar before anything is drawn: the rows below it wait for the channel that it picks. */
export const preloadHeader = (theme: ThemeConfig) => VARIANTS[chooseHeader(theme, PlatformUtility)].preload();

/** The top bar of the home and channel screens, in the look that the theme picks. */
export function Header(props: HeaderProps) {
  const Bar = VARIANTS[chooseHeader(useThemeConfig(), PlatformUtility)];
  return <Bar {...props} />;
}
